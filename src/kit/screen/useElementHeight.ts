import type { Ref } from 'vue'
import { onScopeDispose, ref, watch } from 'vue'

type Target = HTMLElement | { $el: HTMLElement } | null

/** Follows the height of an element or component in pixels. While it is hidden, the last height stays. */
export function useElementHeight(target: Readonly<Ref<Target>>) {
  const height = ref(0)
  const observer = new ResizeObserver(([{ target }]) => height.value = (target as HTMLElement).offsetHeight || height.value)
  watch(target, (current) => {
    observer.disconnect()
    if (current)
      observer.observe('$el' in current ? current.$el : current)
  }, { immediate: true, flush: 'post' })
  onScopeDispose(() => observer.disconnect())
  return height
}
