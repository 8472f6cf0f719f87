import { inject, onScopeDispose, watch } from 'vue'
import { screenKey } from '@/shell/hooks'

/**
 * While something is open on a screen, a back press closes that instead of leaving: what was opened last goes
 * first. Every sheet and dialog has this by itself, except on screens that the route table says are left at once.
 */
export function useBackGuard(isOpen: () => unknown, close: () => unknown) {
  const screen = inject(screenKey, undefined)
  const presses = screen?.definition?.leavesAtOnce ? undefined : screen?.hooks.backPress
  function press() {
    close()
    return true
  }
  watch(() => !!isOpen(), open => open ? presses?.add(press) : presses?.delete(press), { immediate: true, flush: 'sync' })
  onScopeDispose(() => presses?.delete(press))
}
