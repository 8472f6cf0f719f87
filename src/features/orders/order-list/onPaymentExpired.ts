import type { Ref } from 'vue'
import { shallowRef, watch } from 'vue'
import { serverNow } from '@/app/clock'
import { useCountdown } from '@/kit/screen/useCountdown'

/** Calls `run` for each order that expires while it is in the list. Orders that were expired when loaded are ignored. */
export function onPaymentExpired<Order>(orders: Readonly<Ref<Order[]>>, paymentDeadline: (order: Order) => number | undefined, run: (order: Order) => unknown) {
  const unpaid = shallowRef<{ order: Order, deadline: number }[]>([])
  watch(orders, (rows) => {
    const all = rows.map(order => ({ order, deadline: paymentDeadline(order) ?? 0 }))
    unpaid.value = all.filter(({ deadline }) => deadline > serverNow())
  })
  const secondsLeft = useCountdown(() => unpaid.value.length ? Math.min(...unpaid.value.map(({ deadline }) => deadline)) : undefined)
  watch(secondsLeft, () => {
    if (secondsLeft.value !== 0)
      return
    const now = serverNow()
    const expired = unpaid.value.filter(({ deadline }) => deadline <= now)
    unpaid.value = unpaid.value.filter(({ deadline }) => deadline > now)
    expired.forEach(({ order }) => run(order))
  })
}
