import type { Goods, Spec } from '../goods/goods'
import type { User } from '../people/users'
import type { Address } from '../places/addresses'
import type { ShopSeed as Shop } from '../shops/shops.seed'
import type { Bill, Wish } from '../wallet/money'
import type { World } from '../world'
import { allGoods } from '../goods/editing'
import { deductible } from '../goods/goods'
import { memberLevel } from '../people/users'
import { useOf, venueOf } from '../projects/venues'
import { find, refuse } from '../route'
import { worksIn } from '../selling/subjects'
import { deliveryFee, pickupOf } from '../shops/convenience'
import { freightFee, freightOf } from '../shops/freights'
import { dayOf } from '../time'
import { priceAll, SHARES, sum } from '../wallet/money'
import { openPayment } from '../wallet/payments'
import { move } from '../wallet/wallets'
import { isAskedBack } from './refunds'

const DAY = 86_400_000

/** The states of a kind of order, by codes of its own, and what leads from one to another. */
interface Machine {
  unpaid: number
  steps: Record<string, { from: number[], to: number }>
  texts: Record<number, string>
}

const MACHINES = {
  eCommerce: {
    unpaid: 10,
    steps: {
      pay: { from: [10], to: 20 },
      cancel: { from: [10], to: 40 },
      shipPart: { from: [20, 21], to: 21 },
      ship: { from: [20, 21], to: 30 },
      receive: { from: [21, 30], to: 50 },
      close: { from: [20, 21, 30, 50], to: 41 },
    },
    texts: { 10: '待付款', 20: '待发货', 21: '发货中', 30: '待收货', 50: '已完成', 40: '已取消', 41: '已关闭' },
  },
  supermarket: {
    unpaid: 10,
    steps: {
      pay: { from: [10], to: 20 },
      cancel: { from: [10], to: 40 },
      accept: { from: [20], to: 21 },
      offer: { from: [21], to: 31 },
      pack: { from: [21], to: 22 },
      send: { from: [22], to: 30 },
      arrive: { from: [30], to: 32 },
      receive: { from: [30, 31, 32], to: 50 },
      close: { from: [20, 21, 22, 30, 31, 32, 50], to: 41 },
    },
    texts: { 10: '待付款', 20: '待接单', 21: '备货中', 22: '待配送', 30: '配送中', 31: '待自提', 32: '已送达', 50: '已完成', 40: '已取消', 41: '已关闭' },
  },
  // Fetched at the community's own store, from its shelves or as part of a group purchase.
  community: {
    unpaid: 10,
    steps: {
      pay: { from: [10], to: 20 },
      cancel: { from: [10], to: 40 },
      decline: { from: [20], to: 21 },
      accept: { from: [20], to: 30 },
      offer: { from: [30], to: 31 },
      receive: { from: [31], to: 50 },
      close: { from: [20], to: 40 },
    },
    texts: { 10: '待付款', 20: '待接单', 21: '商家拒绝接单', 30: '备货中', 31: '待自提', 50: '已完成', 40: '订单取消' },
  },
  // Used at a venue or sent to the buyer. With a deposit, the rest of the price is paid at the venue.
  project: {
    unpaid: 10,
    steps: {
      pay: { from: [10], to: 30 },
      payToBeSent: { from: [10], to: 31 },
      payDeposit: { from: [10], to: 20 },
      payRest: { from: [20], to: 60 },
      missRest: { from: [20], to: 51 },
      missUse: { from: [30], to: 52 },
      cancel: { from: [10], to: 50 },
      ship: { from: [31], to: 40 },
      receive: { from: [30, 40], to: 60 },
      close: { from: [30, 31, 40], to: 50 },
    },
    texts: { 10: '待付款', 20: '待补款', 30: '待使用', 31: '待发货', 40: '待收货', 50: '已关闭', 51: '未补款，已失效', 52: '未使用，已失效', 60: '已完成' },
  },
} satisfies Record<string, Machine>

export type OrderKind = keyof typeof MACHINES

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
  isFinal?: boolean
  /** The article (1) or video (2) that recommended it. Its creator earns the commission once the buyer has it. */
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

export const machineOf = ({ kind }: Pick<Order, 'kind'>): Machine => MACHINES[kind]

export function step(world: World, order: Order, name: string) {
  const { from, to } = machineOf(order).steps[name]
  if (!from.includes(order.status))
    refuse('订单状态已变更，请刷新后重试')
  order.status = to
  if (['receive', 'payRest', 'close'].includes(name))
    order.finishTime = world.now()
  if (name === 'receive' && order.work)
    move(world, find(world.users, order.work.userId), 'shopCommercePrice', order.work.commission, `${order.work.type === 1 ? '图文' : '视频'}带货 ${order.orderNo}`)
}

export interface Choice { goods: Goods, spec: Spec, shop: Shop, count: number }

export interface Checkout {
  kind: OrderKind
  choices: Choice[]
  /** Where it goes; not needed by who fetches it. */
  address?: Address
  /** Where that is on the map, for who brings it. */
  at?: { lat: number, lon: number }
  /** The phone number of who fetches it at the shop. */
  pickupMobile?: string
  wish: Wish
  remark?: string
}

/** One basket for each shop, priced as the buyer stands now. */
export function priceChoices(world: World, user: User, { choices, address, at, pickupMobile, wish }: Checkout) {
  const shops = [...new Set(choices.map(choice => choice.shop))]
  const baskets = shops.map((shop) => {
    const chosen = choices.filter(choice => choice.shop === shop)
    const isSent = pickupMobile === undefined
    if (!isSent && pickupOf(world, shop) === '')
      refuse(`${shop.shopName}暂不支持自提`)
    // A store ticks for each goods how it is handed over: fetched (2), brought by the store (3) or by a rider (4).
    const other = shop.type === 4 && chosen.find(({ goods: { desk } }) => desk?.ways && !(isSent ? /[34]/ : /2/).test(desk.ways))
    if (other)
      refuse(`${other.goods.name}暂不支持${isSent ? '配送' : '自提'}`)
    if (isSent && address && chosen.some(({ goods }) => freightOf(world, goods)?.cityIds.includes(Number(address.cityId))))
      refuse(`${shop.shopName}的商品暂不支持配送到${address.addressDetail.split(' ')[1]}`)
    const total = (of: (choice: Choice) => number) => sum(chosen.map(choice => of(choice) * choice.count))
    const isGift = chosen[0].goods.kind === 'welfare'
    const worth = total(({ spec }) => spec.price)
    return {
      shop,
      chosen,
      goods: isGift ? 0 : worth,
      gift: isGift ? worth : 0,
      freight: isSent ? shop.type === 4 ? deliveryFee(world, shop, worth, at) : freightFee(world, chosen) : 0,
      deductible: isGift ? 0 : total(({ spec }) => deductible(spec, memberLevel(user))),
    }
  })
  return priceAll(baskets, user, wish).map((bill, index) => ({ ...baskets[index], bill }))
}

/** None where it would be all that is left to pay: nothing could follow at the venue. */
export function depositOf(chosen: Choice[], bill: Bill) {
  const deposit = sum(chosen.map(({ spec, count }) => (spec.deposit ?? 0) * count))
  return deposit < bill.cash ? deposit : 0
}

function receiverOf(world: World, user: User, shop: Shop, { address, pickupMobile, choices: [{ goods }] }: Checkout) {
  if (pickupMobile !== undefined)
    return { name: user.realName || user.nickName, mobile: pickupMobile, address: (pickupOf(world, shop) || undefined)?.address || venueOf(shop, goods) }
  const { name, tep, addressDetail } = address ?? refuse('请先选择收货地址')
  return { name, mobile: tep, address: addressDetail }
}

/** Prices again, reserves the goods and takes what the buyer's accounts give. The cash follows. */
export function placeOrders(world: World, user: User, checkout: Checkout): Order[] {
  const { kind, choices, pickupMobile, remark = '' } = checkout
  for (const { spec, count } of choices) {
    if (!Number.isInteger(count) || count < 1)
      refuse('购买数量不正确')
    if (spec.stock < count)
      refuse('商品库存不足')
  }
  const parts = priceChoices(world, user, checkout)
  if (sum(parts.map(({ bill }) => bill.gift)) > user.wallet.gift)
    refuse('福利卷不足')

  const receivers = parts.map(({ shop }) => receiverOf(world, user, shop, checkout))

  // From here on nothing fails: an order is made whole or not at all.
  const groupCode = `G${world.nextId()}`
  const orders = parts.map(({ shop, chosen, bill }, index): Order => {
    const id = world.nextId()
    chosen.forEach(({ spec, count }) => spec.stock -= count)
    SHARES.forEach(account => move(world, user, account, -bill[account], '购物抵扣'))
    return {
      id,
      orderNo: `${dayOf(world.now()).replaceAll('-', '')}${id}`,
      groupCode,
      kind,
      goodsKind: chosen[0].goods.kind,
      status: MACHINES[kind].unpaid,
      userId: user.id,
      shopId: shop.id,
      lines: chosen.map(({ goods, spec, count }) => ({
        id: world.nextId(),
        goodsId: goods.id,
        specId: spec.id,
        name: goods.name,
        specsName: spec.specsName,
        img: spec.img,
        price: spec.price,
        purchase: spec.purchase,
        commission: spec.commission,
        count,
        channelId: goods.channelId,
      })),
      bill,
      deposit: depositOf(chosen, bill),
      receiver: receivers[index],
      pickupCode: pickupMobile === undefined ? undefined : `${id}${Math.floor(1000 + Math.random() * 9000)}`,
      use: kind === 'project' && pickupMobile !== undefined ? useOf(chosen[0].goods, world.now()) : undefined,
      isFinal: chosen[0].goods.project?.isRefundable === false,
      remark,
      createTime: world.now(),
      shipments: [],
    }
  })
  world.orders.push(...orders)
  return orders
}

/** What of the cash is due in the app. */
export const dueOf = ({ deposit, bill }: Order) => deposit || bill.cash

function payStep({ kind, deposit, pickupCode }: Order) {
  if (kind !== 'project')
    return 'pay'
  return deposit ? 'payDeposit' : pickupCode ? 'pay' : 'payToBeSent'
}

export const isUnpaid = (order: Order) => order.status === machineOf(order).unpaid

const goodsOf = (world: World, { goodsId }: Line) => allGoods(world).find(({ id }) => id === goodsId)

/** Who has to serve an order at once hears that it has come in. */
function ring(world: World, { kind, shopId }: Order) {
  const shop = world.shops.find(({ id }) => id === shopId)
  if (shop && ['supermarket', 'community'].includes(kind))
    world.users.filter(user => worksIn(world, user, shop)).forEach(({ id }) => world.push(id, { type: 'order' }))
}

function settle(world: World, orders: Order[], paymentNo?: string) {
  if (!orders.every(isUnpaid))
    refuse('交易已关闭')
  orders.forEach((order) => {
    step(world, order, payStep(order))
    order.payTime = world.now()
    order.paymentNo = paymentNo
    order.lines.forEach((line) => {
      const goods = goodsOf(world, line)
      if (goods)
        goods.saleNum += line.count
    })
    ring(world, order)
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
  const cash = sum(unpaid.map(dueOf))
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

/** Everything that was taken for an order goes back: goods, money from the buyer's accounts, and cash. */
function giveBack(world: World, order: Order, title: string) {
  const user = find(world.users, order.userId, '用户')
  SHARES.forEach(account => move(world, user, account, order.bill[account], title))
  const payment = world.payments.find(({ no }) => no === order.paymentNo)
  if (payment)
    payment.returned += dueOf(order)
  restock(world, order.lines)
}

/** The buyer's app and the server's own clock both do it when the time to pay is over: whoever comes second finds it done. */
export function cancelOrder(world: World, order: Order) {
  if (order.status === machineOf(order).steps.cancel.to)
    return
  step(world, order, 'cancel')
  giveBack(world, order, '订单取消返还')
}

/** A community's store may have reasons of its own. */
export function declineOrder(world: World, order: Order) {
  step(world, order, 'decline')
  giveBack(world, order, '商家拒绝接单返还')
}

/** Until when what remains of a project's price can be paid, or until when it can be used. */
export const projectEnd = ({ status, use, createTime, payTime = createTime }: Order) => status === 20 ? payTime + 15 * DAY : use?.until ?? payTime + 90 * DAY

/** What the buyer has paid is lost; the place is free again. Whoever asked for it back in time gets an answer first. */
export function endProjects(world: World) {
  world.orders
    .filter(order => order.kind === 'project' && [20, 30].includes(order.status) && world.now() >= projectEnd(order) && !isAskedBack(world, order))
    .forEach((order) => {
      step(world, order, order.status === 20 ? 'missRest' : 'missUse')
      restock(world, order.lines)
    })
}
