import type { Ref } from 'vue'
import { onMounted, ref } from 'vue'

/** How far this screen has been scrolled, in pixels, and the way to scroll it. `inside` is any element of the screen. */
export function usePageScroll(inside: Readonly<Ref<HTMLElement | null>>) {
  const scrollTop = ref(0)
  const scroller = () => inside.value?.closest('.screen-scroll')
  onMounted(() => scrollTop.value = scroller()?.scrollTop ?? 0)
  onPageScroll(page => scrollTop.value = page.scrollTop)
  return {
    scrollTop,
    scrollTo(top: number, behavior: ScrollBehavior = 'smooth') {
      scroller()?.scrollTo({ top, behavior })
    },
  }
}
