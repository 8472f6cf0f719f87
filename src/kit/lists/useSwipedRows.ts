import type { Numeric, Paging } from '@/records/common'
import { computed, ref, watch } from 'vue'
import { endsOnShortPage, usePagedList } from './usePagedList'

/**
 * A paged list that shows one row at a time, for example as cards to swipe. `slots` has a place for every row from the
 * start. A place is undefined until its page has loaded.
 */
export function useSwipedRows<Row>(call: (page: Paging) => Promise<{ datas?: Row[], total?: Numeric } | undefined>) {
  const rows = usePagedList<Awaited<ReturnType<typeof call>>, Row>(call, { isLast: endsOnShortPage })
  const { list, total, loading, ended, loadMore } = rows

  const slots = computed(() => {
    const length = ended.value || !list.value.length ? list.value.length : Math.max(total.value, list.value.length)
    return Array.from({ length }, (_, index) => list.value.at(index))
  })
  const current = ref(0)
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
