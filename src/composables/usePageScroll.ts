import type { Ref } from 'vue'
import { ref } from 'vue'

/** How far this screen has been scrolled, in pixels, and the way to scroll it. `inside` is any element of the screen. */
export function usePageScroll(inside: Readonly<Ref<HTMLElement | null>>) {
  const scrollTop = ref(0)
  onPageScroll(page => scrollTop.value = page.scrollTop)
  return {
    scrollTop,
    scrollTo(top: number) {
      inside.value?.closest('.screen-scroll')?.scrollTo({ top, behavior: 'smooth' })
    },
  }
}
