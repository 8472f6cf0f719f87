import type { Ref } from 'vue'
import { onScopeDispose, ref, watch } from 'vue'

type Target = HTMLElement | { $el: HTMLElement } | null

/** The height of an element or of a component's root in pixels, as it changes. Out of sight it keeps the last one. */
export function useElementHeight(target: Readonly<Ref<Target>>) {
  const height = ref(0)
  const observer = new ResizeObserver(([{ target }]) => height.value = (target as HTMLElement).offsetHeight || height.value)
  watch(target, (now) => {
    observer.disconnect()
    if (now)
      observer.observe('$el' in now ? now.$el : now)
  }, { immediate: true, flush: 'post' })
  onScopeDispose(() => observer.disconnect())
  return height
}
