import { inject, onScopeDispose, watch } from 'vue'
import { settleNow } from '@/platform/finger'
import { screenKey } from '@/shell/hooks'

/**
 * While something is open on a screen, a back press closes that instead of leaving: what was opened last goes
 * first. The second tap on what opened or closed it means neither what lies in it nor what lies below. Every sheet
 * and dialog has this by itself.
 */
export function useBackGuard(isOpen: () => unknown, close: () => unknown) {
  const presses = inject(screenKey, undefined)?.hooks.backPress
  function press() {
    close()
    return true
  }
  function end() {
    if (presses?.delete(press))
      settleNow()
  }
  watch(() => !!isOpen(), (open) => {
    if (!open)
      return end()
    presses?.add(press)
    settleNow()
  }, { immediate: true, flush: 'sync' })
  onScopeDispose(end)
}
