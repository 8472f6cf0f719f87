import type { Ref } from 'vue'
import type { OrderCards } from './order-list/orderKind'
import type { LoadedRecord } from '@/kit/loading/useRecord'
import type { Numeric } from '@/records/user'
import { computed, watch } from 'vue'
import { useCountdown } from '@/kit/screen/useCountdown'

interface Payable { id: Numeric, orderStatus?: Numeric, orderState?: Numeric }

/**
 * The seconds `left` to pay an order, and its `status`, which is `expired` once they are over. The order is read
 * again then: another phone may have paid it.
 */
export function usePayTime<Order extends Payable>(
  { record, load }: Pick<LoadedRecord, 'load'> & { record: Readonly<Ref<Order | undefined>> },
  { paymentDeadline }: Pick<OrderCards<Order>, 'paymentDeadline'>,
  expired: number,
) {
  const seconds = useCountdown(() => record.value && paymentDeadline?.(record.value))
  watch(seconds, seconds => seconds === 0 && void load())
  const left = computed(() => seconds.value || undefined)
  const status = computed(() => seconds.value === 0 ? expired : Number(record.value?.orderStatus ?? record.value?.orderState))
  return { left, status }
}
