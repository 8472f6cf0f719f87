/**
 * Things that lie over every screen (a dialog, a sheet, a preview), the newest last. The next back press is theirs, and
 * they go with the screen that opened them, unless they stay until somebody has answered.
 */
const layers: { close: () => void, stays: boolean }[] = []

const COVER_TIME = 200
let cover: HTMLElement | undefined

/**
 * Covers the whole window for a moment, for what has just opened or closed: the second tap of a double tap was meant
 * for what was there before. Screens, panels, sheets and dialogs call this by themselves.
 */
export function blockTapsBriefly() {
  cover?.remove()
  const mine = cover = document.body.appendChild(document.createElement('div'))
  mine.style.cssText = 'position: fixed; inset: 0; z-index: 100000'
  // An animation begins with the first frame that shows what has opened, however slow the phone.
  mine.animate(null, COVER_TIME).onfinish = () => mine.remove()
}

export function openLayer(close: () => void, { stays = false } = {}) {
  const layer = { close, stays }
  layers.push(layer)
  blockTapsBriefly()
  return () => {
    blockTapsBriefly()
    if (layers.includes(layer))
      layers.splice(layers.indexOf(layer), 1)
  }
}

/** Closes the newest one; false when there is none. */
export function closeLayer() {
  const layer = layers.pop()
  layer?.close()
  return !!layer
}

/** Another screen has come to the front. */
export function closeScreenLayers() {
  const left = layers.filter(({ stays }) => !stays)
  layers.splice(0, layers.length, ...layers.filter(({ stays }) => stays))
  left.forEach(({ close }) => close())
}
