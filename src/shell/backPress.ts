import { leaveApp } from './address'
import { topPanel } from './panels'
import { back, stack, top } from './stack'

/** Things that lie over every screen (a dialog, a preview) and want the next back press for themselves. */
const layers: (() => void)[] = []

export function openLayer(close: () => void) {
  layers.push(close)
  return () => {
    const at = layers.lastIndexOf(close)
    if (at >= 0)
      layers.splice(at, 1)
  }
}

const absorbed = (hooks: Set<(value?: any) => unknown>) => [...hooks].reverse().some(handle => handle() === true)

/** What the header's arrow, the browser's and the phone's back key and a swipe from the edge all mean. */
export function pressBack() {
  const layer = layers.pop()
  if (layer)
    return layer()

  const panel = topPanel()
  if (panel) {
    if (!absorbed(panel.hooks.backPress))
      panel.close()
    return
  }
  if (!top.value || absorbed(top.value.hooks.backPress))
    return
  if (stack.length > 1)
    back()
  else
    leaveApp()
}
