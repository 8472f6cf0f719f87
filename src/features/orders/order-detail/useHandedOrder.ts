import type { OrderAction } from '@/features/orders/useOrderActions'
import type { handover } from '@/kit/handover'
import { ref, shallowRef } from 'vue'

/**
 * An order that a list has handed on, where the server gives no single ones. What was done with it here is known by
 * that; for whatever may have happened elsewhere, `find` looks it up among the others.
 */
export function useHandedOrder<Order extends object>(from: ReturnType<typeof handover<Order>>, find: (order: Order) => Promise<Order | undefined>) {
  const record = shallowRef(from.take())
  onLoad(() => record.value || $backPage())

  const isClosed = useIsClosed()
  function show(order: Order) {
    record.value = order
    if (!isClosed())
      from.give(order)
  }

  async function load() {
    const before = record.value
    const now = before && await find(before)
    if (now && record.value === before)
      show(now)
  }
  function follow({ after }: OrderAction<Order>) {
    if (record.value)
      show({ ...record.value, ...after?.(record.value) })
  }
  return { record, failed: ref(false), load, follow }
}
