import { tappedButton } from './tappedButton'

/**
 * The open dialogs, action sheets, previews and scanners, the newest last. A back press closes the newest one. When
 * another screen opens, all close except those with `stays`, which need an answer from the user.
 */
const layers: { close: () => void, stays: boolean }[] = []

/** In milliseconds. */
const COVER_TIME = 200
/** How long the second tap of a slow double tap can take, in ms. */
const DOUBLE_TAP_TIME = 500
let lastTap = { x: 0, y: 0, time: -DOUBLE_TAP_TIME, button: null as Element | null, isShort: false }
const restOfDoubleTap = () => lastTap.time + DOUBLE_TAP_TIME - performance.now()

let covers: HTMLElement[] = []
function cover(area: string, time: number) {
  const element = document.body.appendChild(document.createElement('div'))
  element.style.cssText = `position: fixed; z-index: 100000; ${area}`
  // Unlike a timer, an animation begins only when the new content is visible, also on a slow phone.
  element.animate(null, time).onfinish = () => element.remove()
  covers.push(element)
}
const coverLastTap = () => cover(`left: ${lastTap.x - 40}px; top: ${lastTap.y - 40}px; width: 80px; height: 80px`, restOfDoubleTap())

/**
 * Ignores all taps for 200 ms, and taps at the place of the last one until 500 ms after it. Otherwise, the second tap of
 * a double tap could hit what has just opened or closed. Screens, panels, sheets and dialogs already call this.
 */
export function blockTapsBriefly() {
  covers.forEach(element => element.remove())
  covers = []
  cover('inset: 0', COVER_TIME)
  if (restOfDoubleTap() > COVER_TIME)
    coverLastTap()
}

/** If the tapped button disappears, the second tap could hit what was behind it, or what moves to its place. */
const removals = new MutationObserver(() => {
  if (restOfDoubleTap() > 0 && lastTap.button?.isConnected)
    return
  removals.disconnect()
  // `v-dim.short` lets users delete several things in a row, until the last one is gone.
  const isNextShort = lastTap.isShort && document.elementFromPoint(lastTap.x, lastTap.y)?.closest('[data-short]')
  if (restOfDoubleTap() > 0 && !isNextShort)
    coverLastTap()
})

addEventListener('click', ({ detail, clientX, clientY }) => {
  // 0: the click comes from a keyboard or a screen reader.
  if (!detail)
    return
  const button = tappedButton()
  lastTap = { x: clientX, y: clientY, time: performance.now(), button, isShort: !!button?.closest('[data-short]') }
  if (lastTap.button)
    removals.observe(document.body, { childList: true, subtree: true })
  else
    removals.disconnect()
}, true)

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
