import { inject, onScopeDispose, watch } from 'vue'
import { blockTapsBriefly } from '@/platform/layers'
import { screenKey } from '@/shell/hooks'

/**
 * While something is open on a screen, a back press closes that instead of leaving: what was opened last goes
 * first. Every sheet and dialog has this by itself.
 */
export function closeOnBackPress(isOpen: () => unknown, close: () => unknown) {
  const presses = inject(screenKey, undefined)?.hooks.backPress
  function press() {
    close()
    return true
  }
  function end() {
    if (presses?.delete(press))
      blockTapsBriefly()
  }
  watch(() => !!isOpen(), (open) => {
    if (!open)
      return end()
    presses?.add(press)
    blockTapsBriefly()
  }, { immediate: true, flush: 'sync' })
  onScopeDispose(end)
}
