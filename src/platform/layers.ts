/**
 * The open dialogs, action sheets, previews and scanners, the newest last. A back press closes the newest one. When
 * another screen opens, all close except those with `stays`, which need an answer from the user.
 */
const layers: { close: () => void, stays: boolean }[] = []

/** In milliseconds. */
const COVER_TIME = 200
let cover: HTMLElement | undefined

/**
 * Ignores all taps for 200 ms. Otherwise, the second tap of a double tap could hit what has just opened or closed.
 * Screens, panels, sheets and dialogs already call this.
 */
export function blockTapsBriefly() {
  cover?.remove()
  const newCover = cover = document.body.appendChild(document.createElement('div'))
  newCover.style.cssText = 'position: fixed; inset: 0; z-index: 100000'
  // Unlike a timer, an animation begins only when the new content is visible, also on a slow phone.
  newCover.animate(null, COVER_TIME).onfinish = () => newCover.remove()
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

/** Closes the newest layer. Returns false if none is open. */
export function closeLayer() {
  const layer = layers.pop()
  layer?.close()
  return !!layer
}

/** Call this after another screen has come to the front. */
export function closeScreenLayers() {
  const closing = layers.filter(({ stays }) => !stays)
  layers.splice(0, layers.length, ...layers.filter(({ stays }) => stays))
  closing.forEach(({ close }) => close())
}
