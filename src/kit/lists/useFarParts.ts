import type { ComponentPublicInstance } from 'vue'
import { onBeforeUnmount, reactive } from 'vue'

/**
 * However long a list, only its parts within a screen of what is seen are drawn: the others keep their room.
 * Each part is an element with `:ref="observe"`, its key in `data-part`, and `roomOf(part)` as its style.
 */
export function useFarParts() {
  /** The parts that aren't drawn, with their height in pixels. */
  const away = reactive(new Map<string, number>())
  let observer: IntersectionObserver | undefined

  function moved(entries: IntersectionObserverEntry[]) {
    for (const { target, isIntersecting, boundingClientRect: { height } } of entries) {
      const part = (target as HTMLElement).dataset.part!
      if (isIntersecting)
        away.delete(part)
      // Without a height it is the whole screen that is out of sight, and to be found as it was left.
      else if (height)
        away.set(part, height)
    }
  }

  function observe(element: Element | ComponentPublicInstance | null) {
    if (!(element instanceof HTMLElement))
      return
    observer ??= new IntersectionObserver(moved, { root: element.closest('.screen-scroll'), rootMargin: '100% 0%' })
    observer.observe(element)
  }
  onBeforeUnmount(() => observer?.disconnect())

  return { away, observe, roomOf: (part: string) => away.has(part) ? { height: `${away.get(part)}px` } : undefined }
}
