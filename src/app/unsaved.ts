import { onScopeDispose } from 'vue'
import { hasTypedText } from '@/platform/typing'
import { $token } from './model/user'

const checks = new Set<() => unknown>()

/** For screens with unsaved work outside their text fields. While `isUnsaved` returns true, the app asks before it closes the screen. */
export function registerUnsavedWork(isUnsaved: () => unknown) {
  checks.add(isUnsaved)
  onScopeDispose(() => checks.delete(isUnsaved))
}

/**
 * Keeps a screen open while the user signs in again after an expired session. It closes if the user doesn't sign in.
 * `isNeeded` can limit this to a state of the screen, such as an open cashier.
 */
export function keepOpenForSignIn(isNeeded: () => unknown = () => true) {
  // The token still exists when the session expires, and is gone when the user closes the sign-in screen.
  registerUnsavedWork(() => $token() && isNeeded())
}

/** Returns true if closing all screens would lose unsaved work. */
export const hasUnsavedWork = () => hasTypedText() || [...checks].some(isUnsaved => isUnsaved())
