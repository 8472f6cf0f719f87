import type { Paging } from '@/records/common'
import type { Numeric } from '@/records/user'
import { computed, ref, watch } from 'vue'
import { endsOnShortPage, usePagedList } from './usePagedList'

/**
 * Rows that are seen one at a time, all of them from the start as places to swipe through: the records follow page
 * by page, before somebody gets there.
 */
export function useSwipedRows<Row>(call: (page: Paging) => Promise<{ datas?: Row[], total?: Numeric } | undefined>) {
  const rows = usePagedList<Awaited<ReturnType<typeof call>>, Row>(call, { isLast: endsOnShortPage })
  const { list, total, loading, ended, loadMore } = rows

  const slots = computed(() => {
    const length = ended.value || !list.value.length ? list.value.length : Math.max(total.value, list.value.length)
    return Array.from({ length }, (_, index) => list.value.at(index))
  })
  const current = ref(0)
  /** Missing while its page is on the way. */
  const row = computed(() => slots.value[current.value])

  function loadFirstPage() {
    current.value = 0
    return rows.loadFirstPage()
  }

  watch([current, () => list.value.length], ([index, loaded]) => {
    if (loaded >= 10 && index >= loaded - 4 && !loading.value)
      void loadMore()
  })

  return { ...rows, loadFirstPage, slots, current, row }
}
