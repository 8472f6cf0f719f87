/*
 * Takes chosen goods through pricing, ordering, payment and cancelling. `priceChoices` splits them
 * by shop, and `placeOrders` turns each basket into an order, lowering stock and wallet balances
 * at once. `payOrders` then settles the unpaid orders of a group, directly or when the payment
 * comes in, while `cancelOrder` gives back what placing took. Every change of an existing order's
 * status here goes through `step`, which refuses a wrong starting state, so call it before the
 * side effects that depend on it.
 */
import type { ShopSeed as Shop } from '../seed/shops'
import type { World } from '../world'
import type { Address } from './addresses'
import type { Goods, Spec } from './goods'
import type { Bill, Wish } from './money'
import type { User } from './users'
import { find, refuse } from '../route'
import { deductible } from './goods'
import { priceAll, SHARES, sum } from './money'
import { openPayment } from './payments'
import { memberLevel } from './users'
import { move } from './wallets'

/** What can happen to an order: from which states, and into which. Every kind has codes of its own. */
interface Machine {
  /**
   * The code that a new order starts with, and by which `isUnpaid` knows it.
   */
  unpaid: number
  steps: Record<'pay' | 'cancel' | 'shipPart' | 'ship' | 'receive' | 'close', { from: number[], to: number }>
  texts: Record<number, string>
}

/**
 * `shipPart` may repeat, since 21 leads to 21 again, until `ship` ends at 30. `cancel` works only
 * before payment and `close` only after it. `satisfies` checks the shape but keeps the literal
 * keys, from which `OrderKind` is derived.
 */
export const MACHINES = {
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
} satisfies Record<string, Machine>

export type OrderKind = keyof typeof MACHINES

/**
 * Name, image and price are copied when the order is placed, so later changes to the goods don't
 * alter it. The price is for one piece, in cents.
 */
export interface Line {
  id: number
  goodsId: number
  specId: number
  name: string
  specsName: string
  img: string
  price: number
  count: number
  channelId: number
  /**
   * Set by `ship`; `restock` passes over such lines.
   */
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
  /**
   * A code from the machine of this order's `kind`.
   */
  status: number
  userId: number
  shopId: number
  lines: Line[]
  /**
   * Keeps what each account gave, which `cancelOrder` reads to pay it back.
   */
  bill: Bill
  receiver: { name: string, mobile: string, address: string }
  remark: string
  createTime: number
  payTime?: number
  /** The cash payment that settled it, if there was any. */
  paymentNo?: string
  /**
   * Set by `step` on receipt or closing; closing a received order overwrites the earlier time.
   */
  finishTime?: number
  shipments: Shipment[]
  /** Gone from the buyer's list; the seller keeps it. */
  isDeleted?: boolean
}

/**
 * The check comes before any change, so a refused order stays as it was. A second `cancel`, for
 * example, finds 40 where only 10 is allowed, and is refused.
 */
export function step(world: World, order: Order, name: keyof Machine['steps']) {
  const { from, to } = MACHINES[order.kind].steps[name] as Machine['steps']['pay']
  if (!from.includes(order.status))
    refuse('订单状态已变更，请刷新后重试')
  order.status = to
  if (name === 'receive' || name === 'close')
    order.finishTime = world.now()
}

/**
 * `spec` has to be the object held in the world's goods, not a copy, because `placeOrders` lowers
 * the stock on it.
 */
export interface Choice { goods: Goods, spec: Spec, shop: Shop, count: number }

/** One basket for each shop, priced as the buyer stands now. */
export function priceChoices(user: User, choices: Choice[], address: Address | undefined, wish: Wish) {
  // Shops are told apart by identity, so choices from one shop must share the same object. Baskets
  // follow the order in which the shops first appear.
  const shops = [...new Set(choices.map(choice => choice.shop))]
  const baskets = shops.map((shop) => {
    const chosen = choices.filter(choice => choice.shop === shop)
    // The province is what stands before the first space. Without an address the delivery check is
    // skipped, so a price can be shown before one is chosen.
    const province = address?.addressDetail.split(' ')[0]
    if (province && shop.notTo.includes(province))
      refuse(`${shop.shopName}的商品暂不支持配送到${province}`)
    // Multiplies after the amount for one piece is rounded: with 780 deductible at level 3, one
    // piece covers 585 and two cover 1170.
    const total = (of: (choice: Choice) => number) => sum(chosen.map(choice => of(choice) * choice.count))
    const isGift = chosen[0].goods.kind === 'welfare'
    // Welfare goods count as `gift` instead of `goods` and allow no deduction, but their worth
    // still decides the freight. With a fee of 800 and free delivery from 9900, a basket worth
    // 9000 pays 800 and one worth 9900 pays nothing.
    const worth = total(({ spec }) => spec.price)
    return {
      shop,
      chosen,
      goods: isGift ? 0 : worth,
      gift: isGift ? worth : 0,
      freight: worth >= shop.freight.freeFrom ? 0 : shop.freight.fee,
      deductible: isGift ? 0 : total(({ spec }) => deductible(spec, memberLevel(user))),
    }
  })
  // Bills are matched to baskets by index, so `priceAll` must return one for each basket in the
  // same order.
  return priceAll(baskets, user, wish).map((bill, index) => ({ ...baskets[index], bill }))
}

interface Checkout {
  kind: OrderKind
  choices: Choice[]
  address: Address
  wish: Wish
  remark?: string
}

/** Prices again, reserves the goods and takes what the buyer's accounts give. The cash follows. */
export function placeOrders(world: World, user: User, { kind, choices, address, wish, remark = '' }: Checkout): Order[] {
  // These checks and the pricing come before the first change, so a refusal in them leaves stock
  // and wallet untouched. The integer test also stops NaN, which a count read from bad text
  // becomes.
  for (const { spec, count } of choices) {
    if (!Number.isInteger(count) || count < 1)
      refuse('购买数量不正确')
    if (spec.stock < count)
      refuse('商品库存不足')
  }
  const parts = priceChoices(user, choices, address, wish)
  // Compares the total of all baskets: two shops asking 4000 each need 8000 in the wallet, though
  // either would pass alone.
  if (sum(parts.map(({ bill }) => bill.gift)) > user.wallet.gift)
    refuse('福利卷不足')

  // Shared by all orders of this checkout, so that they can be found and paid together.
  const groupCode = `G${world.nextId()}`
  const orders = parts.map(({ shop, chosen, bill }): Order => {
    // Also ends the order number, behind eight digits for the UTC day.
    const id = world.nextId()
    // Goods are held from now on, before any payment; `restock` returns them on cancelling.
    chosen.forEach(({ spec, count }) => spec.stock -= count)
    // The minus sign takes the amount out of the account; `cancelOrder` passes the same amount
    // without it.
    SHARES.forEach(account => move(world, user, account, -bill[account], '购物抵扣'))
    return {
      id,
      orderNo: `${new Date(world.now()).toISOString().slice(0, 10).replaceAll('-', '')}${id}`,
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
        count,
        channelId: goods.channelId,
      })),
      bill,
      receiver: { name: address.name, mobile: address.tep, address: address.addressDetail },
      remark,
      createTime: world.now(),
      shipments: [],
    }
  })
  world.orders.push(...orders)
  return orders
}

export const isUnpaid = ({ kind, status }: Order) => status === MACHINES[kind].unpaid

/**
 * All or nothing: one order that is no longer unpaid refuses the whole group before the first is
 * changed. `paymentNo` stays undefined when no cash was due.
 */
function settle(world: World, orders: Order[], paymentNo?: string) {
  if (!orders.every(isUnpaid))
    refuse('交易已关闭')
  orders.forEach((order) => {
    step(world, order, 'pay')
    order.payTime = world.now()
    order.paymentNo = paymentNo
  })
}

/**
 * Pays what is left in cash: with the code 99 at once, as long as nothing is; else through the payment service,
 * whose success counts only while every order is still unpaid.
 */
export function payOrders(world: World, user: User, orders: Order[], payType: number | string) {
  // Orders already paid or cancelled drop out, so the cash is asked for the rest only.
  const unpaid = orders.filter(isUnpaid)
  if (!unpaid.length)
    refuse('订单已支付或已取消')
  const cash = sum(unpaid.map(order => order.bill.cash))
  // The callback settles the same list that the cash was summed over. States can change before it
  // runs, which is why `settle` checks them again.
  if (Number(payType) !== 99)
    return openPayment(world, user, cash, '订单支付', no => settle(world, unpaid, no))
  if (cash > 0)
    refuse('订单还有现金未支付')
  settle(world, unpaid)
  return ''
}

/**
 * Undefined once the goods or the spec is gone; `restock` then skips the line.
 */
const specOf = (world: World, { goodsId, specId }: Line) => world.goods.find(({ id }) => id === goodsId)?.specs.find(({ id }) => id === specId)

/** Goods that never left go back on the shelf. */
export function restock(world: World, lines: Line[]) {
  lines.filter(line => !line.shipped).forEach((line) => {
    const spec = specOf(world, line)
    if (spec)
      spec.stock += line.count
  })
}

export function cancelOrder(world: World, order: Order) {
  // Must come first: it refuses an order that is paid or already cancelled, so money and goods
  // can't be given back twice.
  step(world, order, 'cancel')
  const user = find(world.users, order.userId, '用户')
  // Only the account shares go back; an order that could still be cancelled has had no cash
  // settled.
  SHARES.forEach(account => move(world, user, account, order.bill[account], '订单取消返还'))
  restock(world, order.lines)
}
