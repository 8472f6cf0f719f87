import { computed, onScopeDispose, ref } from 'vue'
import { onActiveChange } from '@/platform/lifecycle'

/** Whether the user sees this screen: no other screen covers it, and the app isn't in the background. */
export function useScreenVisible() {
  const isShown = ref(false)
  const isActive = ref(true)
  onShow(() => isShown.value = true)
  onHide(() => isShown.value = false)
  onScopeDispose(onActiveChange(active => isActive.value = active))
  return computed(() => isShown.value && isActive.value)
}
