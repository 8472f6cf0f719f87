import type { Ref } from 'vue'
import { shallowRef, watch } from 'vue'
import { serverNow } from '@/app/clock'
import { useCountdown } from '@/kit/screen/useCountdown'

/** Tells of each order whose time to pay runs out, in sight or not. Whose time was over when it came is the server's affair. */
export function onPaymentExpired<Order>(orders: Readonly<Ref<Order[]>>, paymentDeadline: (order: Order) => number | undefined, run: (order: Order) => unknown) {
  const unpaid = shallowRef<{ order: Order, until: number }[]>([])
  watch(orders, (rows) => {
    const all = rows.map(order => ({ order, until: paymentDeadline(order) ?? 0 }))
    unpaid.value = all.filter(({ until }) => until > serverNow())
  })
  const left = useCountdown(() => unpaid.value.length ? Math.min(...unpaid.value.map(({ until }) => until)) : undefined)
  watch(left, () => {
    if (left.value !== 0)
      return
    const now = serverNow()
    const over = unpaid.value.filter(({ until }) => until <= now)
    unpaid.value = unpaid.value.filter(({ until }) => until > now)
    over.forEach(({ order }) => run(order))
  })
}
