/** Noto Emoji icons by name, for packages and cutouts. */
export const icons = {}

export async function loadIcons() {
  const set = await (await fetch('/node_modules/@iconify-json/noto/icons.json')).json()
  Object.assign(icons, set.icons)
}
