import type { Share } from '../wallet/money'
import type { World } from '../world'
import type { Line, Order } from './orders'
import type { OrderKind } from './stateMachines'
import { find, refuse } from '../route'
import { notifyShopStaff } from '../selling/subjects'
import { SHARES, sum } from '../wallet/money'
import { returnMoney } from '../wallet/payments'
import { restock, transitionOrder } from './orders'
import { stateMachineOf } from './stateMachines'

export const REFUND_TEXTS = { 90: '待商家确认', 91: '退款中', 92: '商家已拒绝', 93: '已退款' }

export interface Refund {
  id: number
  refundNo: string
  orderId: number
  lineIds: number[]
  /** 90 awaits the merchant, 91 agreed and on its way, 92 refused, 93 refunded. */
  state: keyof typeof REFUND_TEXTS
  remark: string
  /** What goes back, to where it came from. */
  back: Record<Share | 'cash', number>
  time: number
  decideTime?: number
  /** What the merchant said to it. */
  reply?: string
}

const PARTS = [...SHARES, 'cash'] as const

export const refundOf = (world: World, line: Line) => world.refunds.find(({ lineIds }) => lineIds.includes(line.id))
export const refundedLines = (order: Order, { lineIds }: Refund) => order.lines.filter(({ id }) => lineIds.includes(id))

/** Something of it has been asked back and isn't decided or paid yet: until then the order stays as it is. */
export const hasPendingRefund = (world: World, { id }: Order) => world.refunds.some(({ orderId, state }) => orderId === id && [90, 91].includes(state))

/** Without what was given back, or is about to be. */
export const linesWithoutRefund = (world: World, { lines }: Pick<Order, 'lines'>) => lines.filter(line => ![91, 93].includes(refundOf(world, line)?.state ?? 0))

/** What hasn't left yet. */
export const linesToShip = (world: World, order: Order) => linesWithoutRefund(world, order).filter(({ shipped }) => !shipped)

/**
 * What the lines give back: their part of everything paid, by their prices. The last lines give back all that
 * is left, freight included, so that no cent is lost or paid twice.
 */
export function refundAmounts(world: World, order: Order, lines: Line[]): Refund['back'] {
  const earlier = world.refunds.filter(({ orderId }) => orderId === order.id)
  const taken = earlier.flatMap(({ lineIds }) => lineIds)
  const isLast = order.lines.every(line => taken.includes(line.id) || lines.includes(line))
  const worth = (lines: Line[]) => sum(lines.map(({ price, count }) => price * count))
  const share = worth(lines) / (order.bill.goods + order.bill.freight)
  return Object.fromEntries(PARTS.map(part => [part, isLast
    ? order.bill[part] - sum(earlier.map(({ back }) => back[part]))
    : Math.floor(order.bill[part] * share)])) as Refund['back']
}

/** The order and those of its lines that a refund would cover: one, or all that have none yet. */
export function refundScope(world: World, userId: number, kind: OrderKind, { orderId, orderGoodsId }: { orderId?: unknown, orderGoodsId?: unknown }) {
  const order = world.orders.find(order => order.userId === userId && order.kind === kind
    && (orderGoodsId ? order.lines.some(({ id }) => `${id}` === `${orderGoodsId}`) : `${order.id}` === `${orderId}`)) ?? refuse('订单不存在')
  const lines = order.lines.filter(line => (!orderGoodsId || `${line.id}` === `${orderGoodsId}`) && !refundOf(world, line))
  return { order, lines }
}

function allowRefund(order: Order) {
  if (!stateMachineOf(order).transitions.close.from.includes(order.status))
    refuse('当前订单状态不支持退款')
}

export function requestRefund(world: World, order: Order, lines: Line[], remark: string) {
  if (!lines.length)
    refuse('该订单退款已申请')
  allowRefund(order)
  if (order.isNonRefundable)
    refuse('该项目不支持退款')
  const id = world.nextId()
  world.refunds.push({
    id,
    refundNo: `R${id}`,
    orderId: order.id,
    lineIds: lines.map(({ id }) => id),
    state: 90,
    remark,
    back: refundAmounts(world, order, lines),
    time: world.now(),
  })
  notifyShopStaff(world, order.shopId)
}

export function requestRefundAgain(world: World, order: Order, refund: Refund, remark: string) {
  if (refund.state !== 92)
    refuse('当前退款状态不支持再次申请')
  // It may have been sent or used since.
  allowRefund(order)
  Object.assign(refund, { state: 90, remark, time: world.now(), decideTime: undefined })
  notifyShopStaff(world, order.shopId)
}

/** The merchant's word. What was agreed is paid back a little later. */
export function decideRefund(world: World, refund: Refund, agree: boolean, reply = '') {
  if (refund.state !== 90)
    refuse('该退款已处理')
  refund.state = agree ? 91 : 92
  refund.decideTime = world.now()
  refund.reply = reply
  // Nothing else may be left to send.
  const order = find(world.orders, refund.orderId, '订单')
  if (agree && order.shipments.length && stateMachineOf(order).transitions.shipPart?.to === order.status && !linesToShip(world, order).length)
    transitionOrder(world, order, 'ship')
}

export function payRefund(world: World, refund: Refund) {
  const order = find(world.orders, refund.orderId, '订单')
  refund.state = 93
  returnMoney(world, order, refund.back, '退款返还')
  if (!order.finishTime)
    restock(world, refundedLines(order, refund))
  if (order.lines.every(line => refundOf(world, line)?.state === 93))
    transitionOrder(world, order, 'close')
}
