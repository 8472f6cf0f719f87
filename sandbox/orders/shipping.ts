/*
 * Ships order lines in parcels, works out their tracking history and picks the seller's next step
 * for an order. `shipLines` records each parcel with its time in `order.shipments`, and
 * `parcelTrace` later derives the history from that time alone, so no tracking events are stored.
 * `advanceOrder` plays the seller: it asks `nextSellerTransition` for the step and then ships or
 * just changes the state.
 */
import type { World } from '../world'
import type { Order, Shipment } from './orders'
import type { OrderKind } from './stateMachines'
import { refuse } from '../route'
import { HOUR, timeText } from '../time'
import { transitionOrder } from './orders'
import { linesToShip, refundOf } from './refunds'

interface Parcel { courierName: string, courierNumber: string }

/**
 * Codes in the second list come from the position, from EX10 to EX27. Inserting a name in the
 * middle would change the codes of all names after it.
 */
export const COURIERS = [
  ...[['顺丰速运', 'SF'], ['中通快递', 'ZTO'], ['圆通速递', 'YTO'], ['韵达速递', 'YD'], ['申通快递', 'STO'], ['邮政快递包裹', 'YZPY'], ['EMS', 'EMS'], ['极兔速递', 'JTSD']],
  ...['安能物流', '百世快运', '德邦快递', '丰网速运', '国通快递', '京东物流', '汇通快运', '佳吉快运', '佳怡物流', '快捷速递', '龙邦快递', '民航快递', '全峰快递', '速尔快递', '天地华宇', '天天快递', '优速快递', '宅急送'].map((name, index) => [name, `EX${index + 10}`]),
].map(([name, code]) => ({ name, code }))

/** Ships the given lines, or all remaining ones. Lines with a pending refund request can't be shipped. */
export function shipLines(world: World, order: Order, { courierName, courierNumber }: Parcel, lineIds?: number[]) {
  const unshipped = linesToShip(world, order)
  const available = unshipped.filter(line => refundOf(world, line)?.state !== 90)
  const shippedNow = lineIds ? available.filter(({ id }) => lineIds.includes(id)) : available
  // Nothing is shipped unless every requested id was found. A repeated id is refused too: [4, 4]
  // finds one line for two ids.
  if (!shippedNow.length || (lineIds && shippedNow.length < lineIds.length))
    refuse('所选商品已发货或正在退款，请重新选择')
  // The comparison is with all unshipped lines, including those with a pending refund. With three
  // unshipped and one of them pending, shipping the other two is still `shipPart`. The transition
  // comes first, so that if it throws, no line is marked and no parcel is recorded.
  transitionOrder(world, order, shippedNow.length < unshipped.length ? 'shipPart' : 'ship')
  shippedNow.forEach(line => line.shipped = true)
  order.shipments.push({ lineIds: shippedNow.map(({ id }) => id), courierName, courierNumber, time: world.now() })
}

const STOPS: [afterHours: number, context: string][] = [
  [0, '商家已发货，等待快递员揽收'],
  [2, '快递员已揽收'],
  [8, '快件已到达始发地转运中心'],
  [26, '快件已到达目的地转运中心'],
  [34, '快递员正在派送，请保持电话畅通'],
]

/** The tracking history of a parcel, newest first. */
export function parcelTrace({ time }: Shipment, now: number, receivedAt?: number) {
  // Ten hours after shipping, the stops at 0, 2 and 8 hours are shown. If the parcel was received
  // after five hours, only those at 0 and 2 remain, below the receipt.
  const entries = STOPS.map(([hours, context]) => ({ at: time + hours * HOUR, context }))
    .filter(({ at }) => at <= Math.min(now, receivedAt ?? now))
  if (receivedAt)
    entries.push({ at: receivedAt, context: '已签收，感谢使用' })
  return entries.toReversed().map(({ at, context }) => ({ ftime: timeText(at), context }))
}

/**
 * Maps the current status to a transition name of the same kind in the state machines. The result
 * is undefined where the seller has nothing to do, such as `eCommerce` 30.
 */
export function nextSellerTransition({ kind, status, pickupCode }: Order) {
  const steps: Record<OrderKind, Record<number, string>> = {
    eCommerce: { 20: 'ship', 21: 'ship' },
    supermarket: { 20: 'accept', 21: pickupCode ? 'offer' : 'pack', 22: 'send', 30: 'arrive' },
    community: { 20: 'accept', 30: 'offer', 31: 'receive' },
    project: { 20: 'payRest', 30: 'receive', 31: 'ship' },
  }
  return steps[kind][status]
}

export function advanceOrder(world: World, order: Order) {
  const transition = nextSellerTransition(order) ?? refuse('商家没有可进行的操作')
  // Shipping must go through `shipLines`, which also marks the lines and records the parcel.
  // Without ids it takes every available line.
  if (transition === 'ship')
    shipLines(world, order, { courierName: '顺丰速运', courierNumber: `SF${world.nextId()}` })
  else
    transitionOrder(world, order, transition)
}
