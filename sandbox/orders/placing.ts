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

export interface Choice { goods: Goods, spec: Spec, shop: Shop, count: number }

export interface Checkout {
  kind: OrderKind
  choices: Choice[]
  /** The delivery address. Missing if the buyer picks the order up. */
  address?: Address
  /** The coordinates of the address, for the delivery fee. */
  location?: { lat: number, lon: number }
  /** The buyer's phone number for a pickup. Missing if the order is delivered. */
  pickupMobile?: string
  wish: Wish
  remark?: string
}

/** Splits the choices into one basket per shop and prices each with the buyer's current level and balances. */
export function priceBaskets(world: World, user: User, { choices, address, location, pickupMobile, wish }: Checkout) {
  const shops = [...new Set(choices.map(choice => choice.shop))]
  const baskets = shops.map((shop) => {
    const items = choices.filter(choice => choice.shop === shop)
    const isDelivered = pickupMobile === undefined
    if (!isDelivered && pickupPlaceOf(world, shop) === '')
      refuse(`${shop.shopName}暂不支持自提`)
    // `ways` lists the allowed ways of delivery: pickup (2), delivery by the store (3) or by a rider (4).
    const excluded = shop.type === 4 && items.find(({ goods: { desk } }) => desk?.ways && !(isDelivered ? /[34]/ : /2/).test(desk.ways))
    if (excluded)
      refuse(`${excluded.goods.name}暂不支持${isDelivered ? '配送' : '自提'}`)
    if (isDelivered && address && items.some(({ goods }) => freightOf(world, goods)?.cityIds.includes(Number(address.cityId))))
      refuse(`${shop.shopName}的商品暂不支持配送到${address.addressDetail.split(' ')[1]}`)
    const total = (amountOf: (choice: Choice) => number) => sum(items.map(choice => amountOf(choice) * choice.count))
    const isGift = items[0].goods.kind === 'welfare'
    const totalPrice = total(({ spec }) => spec.price)
    return {
      shop,
      items,
      goods: isGift ? 0 : totalPrice,
      gift: isGift ? totalPrice : 0,
      freight: isDelivered ? shop.type === 4 ? deliveryFee(world, shop, totalPrice, location) : freightFee(world, items) : 0,
      deductible: isGift ? 0 : total(({ spec }) => maxDeduction(spec, memberLevel(user))),
    }
  })
  return calculateBills(baskets, user, wish).map((bill, index) => ({ ...baskets[index], bill }))
}

/** Returns 0 if the deposit would cover the whole amount, because nothing would be left to pay at the venue. */
export function depositOf(items: Choice[], bill: Bill) {
  const deposit = sum(items.map(({ spec, count }) => (spec.deposit ?? 0) * count))
  return deposit < bill.cash ? deposit : 0
}

function receiverOf(world: World, user: User, shop: Shop, { address, pickupMobile, choices: [{ goods }] }: Checkout) {
  if (pickupMobile !== undefined)
    return { name: user.realName || user.nickName, mobile: pickupMobile, address: (pickupPlaceOf(world, shop) || undefined)?.address || venueOf(shop, goods) }
  const { name, tep, addressDetail } = address ?? refuse('请先选择收货地址')
  return { name, mobile: tep, address: addressDetail }
}

/** Creates unpaid orders, reserves the goods and deducts the buyer's balances. */
export function placeOrders(world: World, user: User, checkout: Checkout): Order[] {
  const { kind, choices, pickupMobile, remark = '' } = checkout
  for (const { spec, count } of choices) {
    if (!Number.isInteger(count) || count < 1)
      refuse('购买数量不正确')
    if (spec.stock < count)
      refuse('商品库存不足')
  }
  const baskets = priceBaskets(world, user, checkout)
  if (sum(baskets.map(({ bill }) => bill.gift)) > user.wallet.gift)
    refuse('福利卷不足')

  const receivers = baskets.map(({ shop }) => receiverOf(world, user, shop, checkout))

  // All checks are above this line, so a refused order changes nothing.
  const groupCode = `G${world.nextId()}`
  const orders = baskets.map(({ shop, items, bill }, index): Order => {
    const id = world.nextId()
    items.forEach(({ spec, count }) => spec.stock -= count)
    SHARES.forEach(account => changeBalance(world, user, account, -bill[account], '购物抵扣'))
    return {
      id,
      orderNo: orderNumber(id, world.now()),
      groupCode,
      kind,
      goodsKind: items[0].goods.kind,
      status: stateMachineOf({ kind }).unpaid,
      userId: user.id,
      shopId: shop.id,
      lines: items.map(({ goods, spec, count }) => ({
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
      deposit: depositOf(items, bill),
      receiver: receivers[index],
      pickupCode: pickupMobile === undefined ? undefined : `${id}${Math.floor(1000 + Math.random() * 9000)}`,
      usePeriod: kind === 'project' && pickupMobile !== undefined ? validityOf(items[0].goods, world.now()) : undefined,
      isNonRefundable: items[0].goods.project?.isRefundable === false,
      remark,
      createTime: world.now(),
      shipments: [],
    }
  })
  world.orders.push(...orders)
  return orders
}
