/**
 * The open dialogs, action sheets, previews and scanners, the newest last. A back press closes the newest one. When
 * another screen opens, all close except those with `stays`, which need an answer from the user.
 */
const layers: { close: () => void, stays: boolean }[] = []

export function openLayer(close: () => void, { stays = false } = {}) {
  const layer = { close, stays }
  layers.push(layer)
  return () => {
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
