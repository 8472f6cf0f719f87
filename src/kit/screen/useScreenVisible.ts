import { computed, onScopeDispose, ref } from 'vue'
import { onActiveChange } from '@/platform/lifecycle'

/** Whether this screen is looked at: no other one covers it, and the app isn't in the background. */
export function useScreenVisible() {
  const isShown = ref(false)
  const isActive = ref(true)
  onShow(() => isShown.value = true)
  onHide(() => isShown.value = false)
  onScopeDispose(onActiveChange(active => isActive.value = active))
  return computed(() => isShown.value && isActive.value)
}
