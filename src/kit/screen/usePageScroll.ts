import type { Ref } from 'vue'
import { onMounted, ref } from 'vue'

/** Reads and changes the scroll position of this screen, in pixels. `inside` is any element of the screen. */
export function usePageScroll(inside: Readonly<Ref<HTMLElement | null>>) {
  const scrollTop = ref(0)
  const scroller = () => inside.value?.closest('.screen-scroll')
  onMounted(() => scrollTop.value = scroller()?.scrollTop ?? 0)
  onPageScroll(event => scrollTop.value = event.scrollTop)
  return {
    scrollTop,
    scrollTo(top: number, behavior: ScrollBehavior = 'smooth') {
      scroller()?.scrollTo({ top, behavior })
    },
  }
}
