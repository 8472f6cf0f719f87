import type { World } from '../world'
import type { Order, Shipment } from './orders'
import { refuse } from '../route'
import { step } from './orders'
import { refundOf } from './refunds'
import { timeText } from './time'

interface Parcel { courierName: string, courierNumber: string }

/** Sends the given lines, or all that are left; a line whose refund is under way stays. */
export function ship(world: World, order: Order, { courierName, courierNumber }: Parcel, lineIds = order.lines.map(({ id }) => id)) {
  const waiting = order.lines.filter(line => !line.shipped && !refundOf(world, line))
  const sent = waiting.filter(({ id }) => lineIds.includes(id))
  if (!sent.length)
    refuse('没有可发货的商品')
  step(world, order, sent.length < waiting.length ? 'shipPart' : 'ship')
  sent.forEach(line => line.shipped = true)
  order.shipments.push({ lineIds: sent.map(({ id }) => id), courierName, courierNumber, time: world.now() })
}

const HOUR = 3_600_000

const STOPS: [afterHours: number, context: string][] = [
  [0, '商家已发货，等待快递员揽收'],
  [2, '快递员已揽收'],
  [8, '快件已到达始发地转运中心'],
  [26, '快件已到达目的地转运中心'],
  [34, '快递员正在派送，请保持电话畅通'],
]

/** How far a parcel has come, the latest first. */
export function trace({ time }: Shipment, now: number, receivedAt?: number) {
  const entries = STOPS.map(([hours, context]) => ({ at: time + hours * HOUR, context }))
    .filter(({ at }) => at <= Math.min(now, receivedAt ?? now))
  if (receivedAt)
    entries.push({ at: receivedAt, context: '已签收，感谢使用' })
  return entries.toReversed().map(({ at, context }) => ({ ftime: timeText(at), context }))
}

/** What a store in the neighbourhood does next with a paid order, until the buyer has it or can fetch it. */
export function serve(world: World, order: Order) {
  const next: Record<number, string> = order.kind === 'community' ? { 20: 'accept', 30: 'offer' } : { 20: 'accept', 21: order.pickupCode ? 'offer' : 'pack', 22: 'send', 30: 'arrive' }
  step(world, order, next[order.status] ?? refuse('商家没有可进行的操作'))
}
