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
import { openPayment, returnMoney } from '../wallet/payments'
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
  /** What the shop is paid for a piece. */
  purchase: number
  /** What whoever sells another's goods earns with a piece. */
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
  /** Orders of one checkout, which are paid together. */
  groupCode: string
  kind: OrderKind
  goodsKind: Goods['kind']
  status: number
  userId: number
  shopId: number
  lines: Line[]
  bill: Bill
  /** The part of the cash that is paid at once, if the rest follows at the venue. */
  deposit: number
  receiver: { name: string, mobile: string, address: string }
  /** The code with which it is fetched at the shop, unless it gets delivered. */
  pickupCode?: string
  /** Of a project used at a venue: from when, and until when if its party has said. */
  use?: { from: number, until?: number }
  /** Nothing of it is given back. */
  isNonRefundable?: boolean
  /** The article (1) or video (2) that recommended it. Its creator earns the commission once the buyer has it, and loses it with what is given back. */
  work?: { userId: number, type: number, id: number, commission: number }
  remark: string
  createTime: number
  payTime?: number
  /** The cash payment that settled it, if there was any. */
  paymentNo?: string
  finishTime?: number
  /** When the regional company had its goods ready for the community's store. */
  mateTime?: number
  shipments: Shipment[]
  /** Gone from the buyer's list; the seller keeps it. */
  isDeleted?: boolean
}

export function transitionOrder(world: World, order: Order, name: string) {
  const { transitions: steps } = stateMachineOf(order)
  const { from, to } = steps[name]
  if (!from.includes(order.status))
    refuse('订单状态已变更，请刷新后重试')
  const wasReceived = order.status === steps.receive.to
  order.status = to
  if (['receive', 'payRest', 'close'].includes(name))
    order.finishTime = world.now()
  if (order.kind === 'project' && !wasReceived && to === steps.receive.to)
    shareProfit(world, order)
  if (order.work && (name === 'receive' || wasReceived))
    changeBalance(world, find(world.users, order.work.userId), 'shopCommercePrice', wasReceived ? -order.work.commission : order.work.commission, `${order.work.type === 1 ? '图文' : '视频'}带货 ${order.orderNo}`)
}

/** What of the cash is due in the app. */
export const cashDue = ({ deposit, bill }: Order) => deposit || bill.cash

function payStep({ kind, deposit, pickupCode }: Order) {
  if (kind !== 'project')
    return 'pay'
  return deposit ? 'payDeposit' : pickupCode ? 'pay' : 'payToBeSent'
}

export const isUnpaid = (order: Order) => order.status === stateMachineOf(order).unpaid

const goodsOf = (world: World, { goodsId }: Line) => allGoods(world).find(({ id }) => id === goodsId)

function settle(world: World, orders: Order[], paymentNo?: string) {
  if (!orders.every(isUnpaid))
    refuse('交易已关闭')
  orders.forEach((order) => {
    transitionOrder(world, order, payStep(order))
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
 * Pays what is left in cash: with the code 99 at once, as long as nothing is; else through the payment service,
 * whose success counts only while every order is still unpaid.
 */
export function payOrders(world: World, user: User, orders: Order[], payType: number | string) {
  const unpaid = orders.filter(isUnpaid)
  if (!unpaid.length)
    refuse('订单已支付或已取消')
  const cash = sum(unpaid.map(cashDue))
  if (Number(payType) !== 99)
    return openPayment(world, user, cash, '订单支付', no => settle(world, unpaid, no))
  if (cash > 0)
    refuse('订单还有现金未支付')
  settle(world, unpaid)
  return ''
}

/** Goods that never left go back on the shelf. */
export function restock(world: World, lines: Line[]) {
  lines.filter(line => !line.shipped).forEach((line) => {
    const spec = goodsOf(world, line)?.specs.find(({ id }) => id === line.specId)
    if (spec)
      spec.stock += line.count
  })
}

/** Everything that was taken for an order goes back: goods and money. */
function giveBack(world: World, order: Order, title: string) {
  returnMoney(world, order, { ...order.bill, cash: cashDue(order) }, title)
  restock(world, order.lines)
}

/** The buyer's app and the server's own clock both do it when the time to pay is over: whoever comes second finds it done. */
export function cancelOrder(world: World, order: Order) {
  if (order.status === stateMachineOf(order).transitions.cancel.to)
    return
  transitionOrder(world, order, 'cancel')
  giveBack(world, order, '订单取消返还')
}

/** A community's store may have reasons of its own. */
export function declineOrder(world: World, order: Order) {
  transitionOrder(world, order, 'decline')
  giveBack(world, order, '商家拒绝接单返还')
}

/** Until when a project can be used at the venue. */
export const usableUntil = ({ use, createTime, payTime = createTime }: Order) => use?.until ?? payTime + 90 * DAY
/** A deposit expires after 15 days, unless the rest is paid. */
const projectEnd = (order: Order) => order.status === 20 ? (order.payTime ?? order.createTime) + 15 * DAY : usableUntil(order)

/** What the buyer has paid is lost; the place is free again. Whoever asked for it back in time gets an answer first. */
export function expireProjectOrders(world: World) {
  world.orders
    .filter(order => order.kind === 'project' && [20, 30].includes(order.status) && world.now() >= projectEnd(order) && !hasPendingRefund(world, order))
    .forEach((order) => {
      transitionOrder(world, order, order.status === 20 ? 'missRest' : 'missUse')
      restock(world, order.lines)
    })
}
