import { closeLayer } from '@/platform/layers'
import { leaveApp } from './address'
import { topPanel } from './panels'
import { back, stack, top } from './stack'

const absorbed = (hooks: Set<(value?: any) => unknown>) => [...hooks].reverse().some(handle => handle() === true)

/** Whether the screen in front has used the press up, to close what is open on it or to stay. */
export const screenHandlesBack = () => absorbed(top.value!.hooks.backPress)

/** What the browser's and the phone's back key and a swipe from the edge all mean. */
export function pressBack() {
  if (closeLayer())
    return

  const panel = topPanel()
  if (panel) {
    if (!absorbed(panel.hooks.backPress))
      panel.close()
    return
  }
  if (!top.value || screenHandlesBack())
    return
  if (stack.length > 1)
    back()
  else
    leaveApp()
}
