/** Things that lie over every screen (a dialog, a sheet, a preview) and want the next back press for themselves. */
const layers: (() => void)[] = []

export function openLayer(close: () => void) {
  layers.push(close)
  return () => {
    const at = layers.lastIndexOf(close)
    if (at >= 0)
      layers.splice(at, 1)
  }
}

/** Closes the newest one; false when there is none. */
export function closeLayer() {
  const close = layers.pop()
  close?.()
  return !!close
}
