import type { handover } from '@/kit/screen/handover'
import { ref, shallowRef } from 'vue'
import { latest } from '@/kit/loading/latest'

/** An order that a list handed over. The server has no call for a single order, so `find` searches the list to reload it. */
export function useHandoverOrder<Order extends object>(from: ReturnType<typeof handover<Order>>, find: (order: Order) => Promise<Order | undefined>) {
  const record = shallowRef(from.take())
  onLoad(() => record.value || $backPage())

  const read = latest(async () => record.value && find(record.value))
  async function load() {
    record.value = await read() ?? record.value
  }
  return { record, failed: ref(false), load }
}
