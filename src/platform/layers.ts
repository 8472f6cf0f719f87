import { settleNow } from './finger'

/**
 * Things that lie over every screen (a dialog, a sheet, a preview), the newest last. The next back press is theirs, and
 * they go with the screen that opened them, unless they stay until somebody has answered.
 */
const layers: { close: () => void, stays: boolean }[] = []

/** The second tap on what has opened or closed it means neither what lies in it nor what lies below. */
export function openLayer(close: () => void, { stays = false } = {}) {
  const layer = { close, stays }
  layers.push(layer)
  settleNow()
  return () => {
    settleNow()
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
export function leaveLayers() {
  const left = layers.filter(({ stays }) => !stays)
  layers.splice(0, layers.length, ...layers.filter(({ stays }) => stays))
  left.forEach(({ close }) => close())
}
