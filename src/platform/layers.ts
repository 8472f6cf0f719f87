/**
 * The open dialogs, action sheets, previews and scanners, the newest last. A back press closes the newest one. When
 * another screen opens, all close except those with `stays`, which need an answer from the user.
 */
const layers: { close: () => void, stays: boolean }[] = []

/** In milliseconds. */
const COVER_TIME = 200
/** How long the second tap of a slow double tap can take, in ms. */
const DOUBLE_TAP_TIME = 500
let lastTap = { x: 0, y: 0, time: -DOUBLE_TAP_TIME }
addEventListener('click', ({ detail, clientX, clientY }) => {
  // 0: the click comes from a keyboard or a screen reader.
  if (detail)
    lastTap = { x: clientX, y: clientY, time: performance.now() }
}, true)

let covers: HTMLElement[] = []
function cover(area: string, time: number) {
  const element = document.body.appendChild(document.createElement('div'))
  element.style.cssText = `position: fixed; z-index: 100000; ${area}`
  // Unlike a timer, an animation begins only when the new content is visible, also on a slow phone.
  element.animate(null, time).onfinish = () => element.remove()
  return element
}

/**
 * Ignores all taps for 200 ms, and taps at the place of the last one until 500 ms after it. Otherwise, the second tap of
 * a double tap could hit what has just opened or closed. Screens, panels, sheets and dialogs already call this.
 */
export function blockTapsBriefly() {
  covers.forEach(element => element.remove())
  covers = [cover('inset: 0', COVER_TIME)]
  const { x, y, time } = lastTap
  const rest = time + DOUBLE_TAP_TIME - performance.now()
  if (rest > COVER_TIME)
    covers.push(cover(`left: ${x - 40}px; top: ${y - 40}px; width: 80px; height: 80px`, rest))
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
