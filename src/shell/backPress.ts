import { closeLayer } from '@/platform/layers'
import { leaveApp } from './address'
import { topPanel } from './panels'
import { back, stack, top } from './stack'

/** An event of the window before each back press. */
export const BACK_PRESS = 'backpress'

/** Calls the handlers, the newest first, until one returns true. */
const isHandledBy = (handlers: Set<(value?: any) => unknown>) => [...handlers].reverse().some(handle => handle() === true)

/** Lets the top screen handle a back press. Returns true if the screen stays open. */
export const screenHandlesBack = () => isHandledBy(top.value!.hooks.backPress)

/** Handles the back button of the browser or phone, and a swipe from the left edge. */
export function pressBack() {
  dispatchEvent(new Event(BACK_PRESS))
  if (closeLayer())
    return

  const panel = topPanel()
  if (panel) {
    if (!isHandledBy(panel.hooks.backPress))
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
