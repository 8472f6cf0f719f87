import type { Share } from '../wallet/money'
import type { World } from '../world'
import type { Line, Order } from './orders'
import type { OrderKind } from './stateMachines'
import { find, refuse } from '../route'
import { notifyShopStaff } from '../selling/subjects'
import { SHARES, sum } from '../wallet/money'
import { refundMoney } from '../wallet/payments'
import { restock, transitionOrder } from './orders'
import { stateMachineOf } from './stateMachines'

export const REFUND_TEXTS = { 90: '待商家确认', 91: '退款中', 92: '商家已拒绝', 93: '已退款' }

export interface Refund {
  id: number
  refundNo: string
  orderId: number
  lineIds: number[]
  /** 90 requested, 91 accepted but not paid yet, 92 rejected, 93 paid. */
  state: keyof typeof REFUND_TEXTS
  remark: string
  /** The amount that each account gets back, in cents. */
  amounts: Record<Share | 'cash', number>
  time: number
  decideTime?: number
  /** The merchant's message to the buyer. */
  reply?: string
}

const PARTS = [...SHARES, 'cash'] as const

export const refundOf = (world: World, line: Line) => world.refunds.find(({ lineIds }) => lineIds.includes(line.id))
export const refundedLines = (order: Order, { lineIds }: Refund) => order.lines.filter(({ id }) => lineIds.includes(id))

/** Whether a refund of this order is requested or accepted but not paid yet. */
export const hasPendingRefund = (world: World, { id }: Order) => world.refunds.some(({ orderId, state }) => orderId === id && [90, 91].includes(state))

/** The lines without an accepted or paid refund. */
export const linesWithoutRefund = (world: World, { lines }: Pick<Order, 'lines'>) => lines.filter(line => ![91, 93].includes(refundOf(world, line)?.state ?? 0))

export const linesToShip = (world: World, order: Order) => linesWithoutRefund(world, order).filter(({ shipped }) => !shipped)

/**
 * Splits the paid amounts in proportion to the prices of the lines. The last refund of an order returns the whole
 * remainder, including freight and rounding differences.
 */
export function refundAmounts(world: World, order: Order, lines: Line[]): Refund['amounts'] {
  const otherRefunds = world.refunds.filter(({ orderId }) => orderId === order.id)
  const refundedIds = otherRefunds.flatMap(({ lineIds }) => lineIds)
  const isLast = order.lines.every(line => refundedIds.includes(line.id) || lines.includes(line))
  const totalPrice = (lines: Line[]) => sum(lines.map(({ price, count }) => price * count))
  const share = totalPrice(lines) / (order.bill.goods + order.bill.freight)
  return Object.fromEntries(PARTS.map(part => [part, isLast
    ? order.bill[part] - sum(otherRefunds.map(({ amounts }) => amounts[part]))
    : Math.floor(order.bill[part] * share)])) as Refund['amounts']
}

/** Finds the order and its lines without a refund request: one line with `orderGoodsId`, otherwise all. */
export function refundScope(world: World, userId: number, kind: OrderKind, { orderId, orderGoodsId }: { orderId?: unknown, orderGoodsId?: unknown }) {
  const order = world.orders.find(order => order.userId === userId && order.kind === kind
    && (orderGoodsId ? order.lines.some(({ id }) => `${id}` === `${orderGoodsId}`) : `${order.id}` === `${orderId}`)) ?? refuse('订单不存在')
  const lines = order.lines.filter(line => (!orderGoodsId || `${line.id}` === `${orderGoodsId}`) && !refundOf(world, line))
  return { order, lines }
}

function requireRefundableStatus(order: Order) {
  if (!stateMachineOf(order).transitions.close.from.includes(order.status))
    refuse('当前订单状态不支持退款')
}

export function requestRefund(world: World, order: Order, lines: Line[], remark: string) {
  if (!lines.length)
    refuse('该订单退款已申请')
  requireRefundableStatus(order)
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
    amounts: refundAmounts(world, order, lines),
    time: world.now(),
  })
  notifyShopStaff(world, order.shopId)
}

export function requestRefundAgain(world: World, order: Order, refund: Refund, remark: string) {
  if (refund.state !== 92)
    refuse('当前退款状态不支持再次申请')
  // The status may have changed since the first request.
  requireRefundableStatus(order)
  Object.assign(refund, { state: 90, remark, time: world.now(), decideTime: undefined })
  notifyShopStaff(world, order.shopId)
}

/** The money of an accepted refund is paid one minute later by `processDeadlines`. */
export function decideRefund(world: World, refund: Refund, agree: boolean, reply = '') {
  if (refund.state !== 90)
    refuse('该退款已处理')
  refund.state = agree ? 91 : 92
  refund.decideTime = world.now()
  refund.reply = reply
  // The order counts as shipped if no other lines are left to ship.
  const order = find(world.orders, refund.orderId, '订单')
  if (agree && order.shipments.length && stateMachineOf(order).transitions.shipPart?.to === order.status && !linesToShip(world, order).length)
    transitionOrder(world, order, 'ship')
}

export function payRefund(world: World, refund: Refund) {
  const order = find(world.orders, refund.orderId, '订单')
  refund.state = 93
  refundMoney(world, order, refund.amounts, '退款返还')
  if (!order.finishTime)
    restock(world, refundedLines(order, refund))
  if (order.lines.every(line => refundOf(world, line)?.state === 93))
    transitionOrder(world, order, 'close')
}
