import { onScopeDispose } from 'vue'
import { hasTypedText } from '@/platform/typing'

const checks = new Set<() => unknown>()

/** For screens with unsaved work outside their text fields. While `isUnsaved` returns true, the app asks before it closes the screen. */
export function registerUnsavedWork(isUnsaved: () => unknown) {
  checks.add(isUnsaved)
  onScopeDispose(() => checks.delete(isUnsaved))
}

/** Returns true if closing all screens would lose unsaved work. */
export const hasUnsavedWork = () => hasTypedText() || [...checks].some(isUnsaved => isUnsaved())
