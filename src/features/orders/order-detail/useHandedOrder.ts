import type { OrderAction } from '@/features/orders/useOrderActions'
import type { handover } from '@/kit/handover'
import { ref, shallowRef } from 'vue'

/**
 * An order that a list has handed on, where the server gives no single ones. There is nothing to load again: what
 * has become of it is known here by what was done with it.
 */
export function useHandedOrder<Order extends object>(from: ReturnType<typeof handover<Order>>) {
  const record = shallowRef(from.take())
  onLoad(() => record.value || $backPage())

  function follow({ after }: OrderAction<Order>) {
    if (record.value)
      record.value = { ...record.value, ...after?.(record.value) }
  }
  return { record, failed: ref(false), load: async () => {}, follow }
}
