import type { Ref } from 'vue'
import type { OrderCards } from './order-list/orderKind'
import type { LoadedRecord } from '@/kit/loading/useRecord'
import type { Numeric } from '@/records/common'
import { computed, watch } from 'vue'
import { useCountdown } from '@/kit/screen/useCountdown'

interface Payable { id: Numeric, orderStatus?: Numeric, orderState?: Numeric }

/**
 * Counts the seconds left to pay an order. At 0, `status` becomes `expired`, and the order reloads, because it may have
 * been paid on another phone.
 */
export function usePayTime<Order extends Payable>(
  { record, load }: Pick<LoadedRecord, 'load'> & { record: Readonly<Ref<Order | undefined>> },
  { paymentDeadline }: Pick<OrderCards<Order>, 'paymentDeadline'>,
  expired: number,
) {
  const seconds = useCountdown(() => record.value && paymentDeadline?.(record.value))
  watch(seconds, seconds => seconds === 0 && void load())
  const secondsLeft = computed(() => seconds.value || undefined)
  const status = computed(() => seconds.value === 0 ? expired : Number(record.value?.orderStatus ?? record.value?.orderState))
  return { secondsLeft, status }
}
