import { onScopeDispose } from 'vue'
import { holdsTyped } from '@/platform/typing'

const holders = new Set<() => unknown>()

/** For a screen that holds more than what is typed into its fields: as long as the answer is yes, it isn't closed unasked. */
export function holdUnsaved(isUnsaved: () => unknown) {
  holders.add(isUnsaved)
  onScopeDispose(() => holders.delete(isUnsaved))
}

/** Whether closing the screens would lose somebody's work. */
export const isWorkUnsaved = () => holdsTyped() || [...holders].some(isUnsaved => isUnsaved())
