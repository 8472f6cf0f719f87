import type { Ref } from 'vue'
import { nextTick, watch } from 'vue'
import { usePageScroll } from '@/kit/screen/usePageScroll'

/** Whoever changes between the tabs of a screen finds each one where it was left. `inside` is any element of the screen. */
export function useTabScroll(tab: Readonly<Ref<unknown>>, inside: Readonly<Ref<HTMLElement | null>>) {
  const { scrollTop, scrollTo } = usePageScroll(inside)
  const places = new Map<unknown, number>()
  watch(tab, async (now, before) => {
    places.set(before, scrollTop.value)
    await nextTick()
    scrollTo(places.get(now) ?? 0, 'instant')
  })
}
