import type { Goods, Spec } from '../goods/goods'
import type { User } from '../people/users'
import type { Address } from '../places/addresses'
import type { ShopSeed as Shop } from '../shops/shops.seed'
import type { Bill, Wish } from '../wallet/money'
import type { World } from '../world'
import type { Order } from './orders'
import type { OrderKind } from './stateMachines'
import { maxDeduction } from '../goods/goods'
import { memberLevel } from '../people/users'
import { validityOf, venueOf } from '../projects/venues'
import { refuse } from '../route'
import { deliveryFee, pickupPlaceOf } from '../shops/convenience'
import { freightFee, freightOf } from '../shops/freights'
import { orderNumber } from '../time'
import { calculateBills, SHARES, sum } from '../wallet/money'
import { changeBalance } from '../wallet/wallets'
import { stateMachineOf } from './stateMachines'

// From what somebody chooses to an order: what it costs, and what it takes from stock and accounts.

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
export function priceBaskets(world: World, user: User, { choices, address, at, pickupMobile, wish }: Checkout) {
  const shops = [...new Set(choices.map(choice => choice.shop))]
  const baskets = shops.map((shop) => {
    const chosen = choices.filter(choice => choice.shop === shop)
    const isSent = pickupMobile === undefined
    if (!isSent && pickupPlaceOf(world, shop) === '')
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
      deductible: isGift ? 0 : total(({ spec }) => maxDeduction(spec, memberLevel(user))),
    }
  })
  return calculateBills(baskets, user, wish).map((bill, index) => ({ ...baskets[index], bill }))
}

/** None where it would be all that is left to pay: nothing could follow at the venue. */
export function depositOf(chosen: Choice[], bill: Bill) {
  const deposit = sum(chosen.map(({ spec, count }) => (spec.deposit ?? 0) * count))
  return deposit < bill.cash ? deposit : 0
}

function receiverOf(world: World, user: User, shop: Shop, { address, pickupMobile, choices: [{ goods }] }: Checkout) {
  if (pickupMobile !== undefined)
    return { name: user.realName || user.nickName, mobile: pickupMobile, address: (pickupPlaceOf(world, shop) || undefined)?.address || venueOf(shop, goods) }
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
  const parts = priceBaskets(world, user, checkout)
  if (sum(parts.map(({ bill }) => bill.gift)) > user.wallet.gift)
    refuse('福利卷不足')

  const receivers = parts.map(({ shop }) => receiverOf(world, user, shop, checkout))

  // From here on nothing fails: an order is made whole or not at all.
  const groupCode = `G${world.nextId()}`
  const orders = parts.map(({ shop, chosen, bill }, index): Order => {
    const id = world.nextId()
    chosen.forEach(({ spec, count }) => spec.stock -= count)
    SHARES.forEach(account => changeBalance(world, user, account, -bill[account], '购物抵扣'))
    return {
      id,
      orderNo: orderNumber(id, world.now()),
      groupCode,
      kind,
      goodsKind: chosen[0].goods.kind,
      status: stateMachineOf({ kind }).unpaid,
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
      use: kind === 'project' && pickupMobile !== undefined ? validityOf(chosen[0].goods, world.now()) : undefined,
      isNonRefundable: chosen[0].goods.project?.isRefundable === false,
      remark,
      createTime: world.now(),
      shipments: [],
    }
  })
  world.orders.push(...orders)
  return orders
}
