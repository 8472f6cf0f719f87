import { inject, onScopeDispose, watch } from 'vue'
import { screenKey } from '@/shell/hooks'

/**
 * While something is open on a screen, a back press closes that instead of leaving: what was opened last goes
 * first. Every sheet and dialog has this by itself.
 */
export function useBackGuard(isOpen: () => unknown, close: () => unknown) {
  const presses = inject(screenKey, undefined)?.hooks.backPress
  function press() {
    close()
    return true
  }
  watch(() => !!isOpen(), open => open ? presses?.add(press) : presses?.delete(press), { immediate: true, flush: 'sync' })
  onScopeDispose(() => presses?.delete(press))
}
