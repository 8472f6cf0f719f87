import type { PagedList } from '@/kit/usePagedList'
import { watch } from 'vue'

/** Keeps the orders of a list about which no answer came, until the list can tell what became of them. */
export function useUnheard<Order>({ list, ended, listed }: Pick<PagedList<Order>, 'list' | 'ended' | 'listed'>) {
  let unheardOf: Order[] = []
  watch(list, (rows) => {
    // One that begins anew is empty until its answer comes.
    if (!rows.length && !ended.value)
      return
    const isGone = unheardOf.some(order => !listed(order))
    unheardOf = []
    // The same person's next order may have come to its place and look just like it: nobody should take that for a failure.
    if (isGone)
      $toolTipBox({ content: '刚才没有收到答复，该订单可能已处理。请先核实，以免重复操作', delCancel: true }).catch(() => {})
  })
  return {
    note: (order: Order) => void (listed(order) && unheardOf.push(order)),
    forget: () => void (unheardOf = []),
  }
}
