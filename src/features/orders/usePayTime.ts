import type { LoadedRecord } from '@/kit/useRecord'
import { watch } from 'vue'
import { useCountdown } from '@/kit/useCountdown'

/** The seconds in which an order can be paid. When they are over it is read again: another phone may have paid it. */
export function usePayTime({ load }: Pick<LoadedRecord, 'load'>, until: () => number | undefined) {
  const left = useCountdown(until)
  watch(left, left => left === 0 && void load())
  return left
}
