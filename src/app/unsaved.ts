import { onScopeDispose } from 'vue'
import { hasTypedText } from '@/platform/typing'

const holders = new Set<() => unknown>()

/** For a screen with unsaved work outside its text fields: while the answer is true, the screen isn't closed without a question. */
export function registerUnsavedWork(isUnsaved: () => unknown) {
  holders.add(isUnsaved)
  onScopeDispose(() => holders.delete(isUnsaved))
}

/** Whether closing the screens would lose unsaved work. */
export const hasUnsavedWork = () => hasTypedText() || [...holders].some(isUnsaved => isUnsaved())
