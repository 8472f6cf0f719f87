import { onScopeDispose } from 'vue'
import { holdsTyped } from '@/platform/typing'

const holders = new Set<() => unknown>()

/** For a screen that holds more than what is typed into its fields: as long as the answer is yes, it isn't closed unasked. */
export function holdUnsaved(isUnsaved: () => unknown) {
  holders.add(isUnsaved)
  onScopeDispose(() => holders.delete(isUnsaved))
}

let acts = 0
/** For what a person has set going: while it is under way, they are in the middle of something. */
export function beginAct() {
  acts++
  return () => void acts--
}

/** Whether closing the screens would lose somebody's work. */
export const isWorkUnsaved = () => holdsTyped() || [...holders].some(isUnsaved => isUnsaved())

/** Whether somebody whose session runs out just now wants to go on here, once they have signed in again. */
export const isInTheMiddle = () => acts > 0 || isWorkUnsaved()
