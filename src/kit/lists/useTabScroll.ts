import type { Ref } from 'vue'
import { nextTick, watch } from 'vue'
import { usePageScroll } from '@/kit/screen/usePageScroll'

/** Restores the scroll position of each tab when the user returns to it. `inside` is any element of the screen. */
export function useTabScroll(tab: Readonly<Ref<unknown>>, inside: Readonly<Ref<HTMLElement | null>>) {
  const { scrollTop, scrollTo } = usePageScroll(inside)
  const positions = new Map<unknown, number>()
  watch(tab, async (tab, previousTab) => {
    positions.set(previousTab, scrollTop.value)
    await nextTick()
    scrollTo(positions.get(tab) ?? 0, 'instant')
  })
}
