import type { Ref } from 'vue'
import type { OrderCards } from './order-list/orderKind'
import type { LoadedRecord } from '@/kit/useRecord'
import type { Numeric } from '@/records/user'
import { watch } from 'vue'
import { useCountdown } from '@/kit/useCountdown'

/** The seconds in which an order can be paid, as its kind has it. When they are over it is read again: another phone may have paid it. */
export function usePayTime<Order extends { id: Numeric }>(
  { record, load }: Pick<LoadedRecord, 'load'> & { record: Readonly<Ref<Order | undefined>> },
  { payUntil }: Pick<OrderCards<Order>, 'payUntil'>,
) {
  const left = useCountdown(() => record.value && payUntil?.(record.value))
  watch(left, left => left === 0 && void load())
  return left
}
