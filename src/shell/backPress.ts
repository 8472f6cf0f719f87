import { closeLayer } from '@/platform/layers'
import { leaveApp } from './address'
import { topPanel } from './panels'
import { back, stack, top } from './stack'

const absorbed = (hooks: Set<(value?: any) => unknown>) => [...hooks].reverse().some(handle => handle() === true)

/** What the header's arrow, the browser's and the phone's back key and a swipe from the edge all mean. */
export function pressBack() {
  if (closeLayer())
    return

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
