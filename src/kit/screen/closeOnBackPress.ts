import { inject, onScopeDispose, watch } from 'vue'
import { screenKey } from '@/shell/hooks'

/**
 * Makes a back press close something on the screen, for example a menu, instead of leaving the screen. Sheets and dialogs
 * do this themselves.
 *
 *     closeOnBackPress(() => isMenuOpen.value, () => isMenuOpen.value = false)
 */
export function closeOnBackPress(isOpen: () => unknown, close: () => unknown) {
  const handlers = inject(screenKey, undefined)?.hooks.backPress
  function closeInstead() {
    close()
    return true
  }
  const stop = () => void handlers?.delete(closeInstead)
  watch(() => !!isOpen(), open => open ? handlers?.add(closeInstead) : stop(), { immediate: true, flush: 'sync' })
  onScopeDispose(stop)
}
