import type { Goods } from '../goods/goods'
import type { User } from '../people/users'
import type { Bill } from '../wallet/money'
import type { World } from '../world'
import type { OrderKind } from './stateMachines'
import { allGoods } from '../goods/editing'
import { shareProfit } from '../joint/units'
import { find, refuse } from '../route'
import { notifyShopStaff } from '../selling/subjects'
import { DAY } from '../time'
import { sum } from '../wallet/money'
import { openPayment, refundMoney } from '../wallet/payments'
import { changeBalance } from '../wallet/wallets'
import { hasPendingRefund } from './refunds'
import { stateMachineOf } from './stateMachines'

export interface Line {
  id: number
  goodsId: number
  specId: number
  name: string
  specsName: string
  img: string
  price: number
  /** What the shop earns per piece, in cents. */
  purchase: number
  /** What a community store or a recommending creator earns per piece, in cents. */
  commission?: number
  count: number
  channelId: number
  shipped?: boolean
}

export interface Shipment {
  lineIds: number[]
  courierName: string
  courierNumber: string
  time: number
}

export interface Order {
  id: number
  orderNo: string
  /** Orders of one checkout share this code and are paid together. */
  groupCode: string
  kind: OrderKind
  goodsKind: Goods['kind']
  status: number
  userId: number
  shopId: number
  lines: Line[]
  bill: Bill
  /** The cash to pay now if the buyer pays the rest at the venue, otherwise 0. */
  deposit: number
  receiver: { name: string, mobile: string, address: string }
  /** The code that the buyer shows at the shop. Missing if the order is delivered. */
  pickupCode?: string
  /** When the buyer can use a project at its venue. */
  usePeriod?: { from: number, until?: number }
  isNonRefundable?: boolean
  /** The article (type 1) or video (type 2) that led to the order. Its creator earns the commission when the buyer receives the goods, and loses it after a refund. */
  work?: { userId: number, type: number, id: number, commission: number }
  remark: string
  createTime: number
  payTime?: number
  /** The number of the cash payment. Missing if no cash was due. */
  paymentNo?: string
  finishTime?: number
  /** When the regional company had the goods ready for the community store. */
  mateTime?: number
  shipments: Shipment[]
  /** The buyer has deleted the order. The seller still sees it. */
  isDeleted?: boolean
}

export function transitionOrder(world: World, order: Order, transition: string) {
  const { transitions } = stateMachineOf(order)
  const { from, to } = transitions[transition]
  if (!from.includes(order.status))
    refuse('订单状态已变更，请刷新后重试')
  const wasReceived = order.status === transitions.receive.to
  order.status = to
  if (['receive', 'payRest', 'close'].includes(transition))
    order.finishTime = world.now()
  if (order.kind === 'project' && !wasReceived && to === transitions.receive.to)
    shareProfit(world, order)
  if (order.work && (transition === 'receive' || wasReceived))
    changeBalance(world, find(world.users, order.work.userId), 'shopCommercePrice', wasReceived ? -order.work.commission : order.work.commission, `${order.work.type === 1 ? '图文' : '视频'}带货 ${order.orderNo}`)
}

/** The cash that the buyer pays in the app: the deposit or the whole amount. */
export const cashDue = ({ deposit, bill }: Order) => deposit || bill.cash

function paymentTransition({ kind, deposit, pickupCode }: Order) {
  if (kind !== 'project')
    return 'pay'
  return deposit ? 'payDeposit' : pickupCode ? 'pay' : 'payToBeSent'
}

export const isUnpaid = (order: Order) => order.status === stateMachineOf(order).unpaid

const goodsOf = (world: World, { goodsId }: Line) => allGoods(world).find(({ id }) => id === goodsId)

function markPaid(world: World, orders: Order[], paymentNo?: string) {
  if (!orders.every(isUnpaid))
    refuse('交易已关闭')
  orders.forEach((order) => {
    transitionOrder(world, order, paymentTransition(order))
    order.payTime = world.now()
    order.paymentNo = paymentNo
    order.lines.forEach((line) => {
      const goods = goodsOf(world, line)
      if (goods)
        goods.saleNum += line.count
    })
    notifyShopStaff(world, order.shopId)
  })
}

/**
 * Returns the payment service's order info. The payment fails if an order was cancelled or paid meanwhile.
 * With `payType` 99 the orders are paid at once, which is only allowed if no cash is due.
 */
export function payOrders(world: World, user: User, orders: Order[], payType: number | string) {
  const unpaid = orders.filter(isUnpaid)
  if (!unpaid.length)
    refuse('订单已支付或已取消')
  const cash = sum(unpaid.map(cashDue))
  if (Number(payType) !== 99)
    return openPayment(world, user, cash, '订单支付', no => markPaid(world, unpaid, no))
  if (cash > 0)
    refuse('订单还有现金未支付')
  markPaid(world, unpaid)
  return ''
}

/** Returns unshipped goods to the stock. */
export function restock(world: World, lines: Line[]) {
  lines.filter(line => !line.shipped).forEach((line) => {
    const spec = goodsOf(world, line)?.specs.find(({ id }) => id === line.specId)
    if (spec)
      spec.stock += line.count
  })
}

function returnMoneyAndStock(world: World, order: Order, title: string) {
  refundMoney(world, order, { ...order.bill, cash: cashDue(order) }, title)
  restock(world, order.lines)
}

/** Does nothing if the order is cancelled already, because both the app and the server cancel an expired order. */
export function cancelOrder(world: World, order: Order) {
  if (order.status === stateMachineOf(order).transitions.cancel.to)
    return
  transitionOrder(world, order, 'cancel')
  returnMoneyAndStock(world, order, '订单取消返还')
}

export function declineOrder(world: World, order: Order) {
  transitionOrder(world, order, 'decline')
  returnMoneyAndStock(world, order, '商家拒绝接单返还')
}

/** When the right to use a project ends. The default is 90 days after the payment. */
export const usableUntil = ({ usePeriod, createTime, payTime = createTime }: Order) => usePeriod?.until ?? payTime + 90 * DAY
/** A deposit expires after 15 days if the rest isn't paid. */
const expiryTime = (order: Order) => order.status === 20 ? (order.payTime ?? order.createTime) + 15 * DAY : usableUntil(order)

/** Expires unused projects without returning the money. An order with a pending refund stays until the refund is decided. */
export function expireProjectOrders(world: World) {
  world.orders
    .filter(order => order.kind === 'project' && [20, 30].includes(order.status) && world.now() >= expiryTime(order) && !hasPendingRefund(world, order))
    .forEach((order) => {
      transitionOrder(world, order, order.status === 20 ? 'missRest' : 'missUse')
      restock(world, order.lines)
    })
}
