/*
 * Answers for the convenience shops: finding one, its shelf, buying there and the orders up to
 * their receipt. `buyHere` turns a request into a checkout for pickup or delivery. An order's
 * `pickupCode` later tells the two apart, both in `record` and when the shop scans the code. The
 * user's own steps go through `own`, while a scan finds the order by its code.
 */
import type { Checkout, Order } from '../books/orders'
import type { Call, Numeric } from '../route'
import type { World } from '../world'
import type { BuyNow } from './checkout'
import { onShelf } from '../books/goods'
import { cancelOrder, payOrders, step } from '../books/orders'
import { areaGoods, pickupOf, shopRecord } from '../records/goods'
import { codeRecord, lineRecord, orderRecord } from '../records/orders'
import { find, get, post, refuse } from '../route'
import { buyNow, createEndpoint, payEndpoint, priceEndpoint } from './checkout'
import { orderList, ownOrder, refundEndpoints } from './purchases'

const SHOP_ORDER = '/app/supermarket/shopSupermarketOrder'

/** Metres between two places. */
export function distance(one: { lat: number, lon: number }, other: { lat: number, lon: number }) {
  // A degree of longitude shrinks with the cosine of the latitude, and a degree of latitude is
  // about 111,195 metres. So 0.01° north is 1112 m, while 0.01° east at 60° latitude is 556 m. It
  // treats the ground as flat, which suits short distances.
  const east = (other.lon - one.lon) * Math.cos(one.lat * Math.PI / 180)
  return Math.round(Math.hypot(east, other.lat - one.lat) * 111_195)
}

/**
 * The way of delivery isn't read from a stored type but follows from the pickup code: with one it
 * is 2, without one 3.
 */
function record(world: World, order: Order) {
  return {
    ...orderRecord(world, order),
    deliveryType: order.pickupCode ? 2 : 3,
    deliveryTypeText: order.pickupCode ? '到店自提' : '商家配送',
    ...codeRecord(order),
    shopSupermarketOrderGoodsList: order.lines.map(line => lineRecord(world, order, line)),
  }
}

/** Fetched at the shop (2) or brought by it (3). */
function buyHere(call: Call<BuyNow & { deliveryType: Numeric, buyerMobile?: string }>): Checkout {
  const { deliveryType, buyerMobile = '', addressId } = call.input
  // Any type other than 2 counts as delivery and needs an address.
  const isPickup = Number(deliveryType) === 2
  // For pickup the address is dropped even if the request has one.
  const checkout = buyNow(call, { ...call.input, addressId: isPickup ? undefined : addressId })
  // `kind` comes after the spread to replace the one set by `buyNow`; without that, `own` would
  // look for this order under the wrong kind.
  return { ...checkout, kind: 'supermarket', pickupMobile: isPickup ? buyerMobile : undefined }
}

const own = ({ world, user, input }: Call, id = input.id) => ownOrder(world, user, 'supermarket', id)

export default [
  get('/app/store/moveShop/getMoveShopHead', ({ world, input }) => {
    // Both values are compared as text because they come from the query. If no shop matches, the
    // answer is undefined.
    const shop = world.shops.find(({ businessId, type }) => `${businessId}` === input.businessId && `${type}` === input.type)
    return shop && shopRecord(shop)
  }),
  get('/app/store/moveShop/getRecentlyShop', ({ world, input }) => {
    // The query holds text, and `distance` calculates with numbers.
    const here = { lat: Number(input.latitude), lon: Number(input.longitude) }
    const [nearest] = world.shops.filter(({ type }) => type === 4)
      .map(shop => ({ ...shopRecord(shop), shopSelfPickupAddress: pickupOf(shop), ranges: distance(here, shop) }))
      .sort((one, other) => one.ranges - other.ranges)
    // The first after sorting by metres, or undefined if there is no shop of type 4.
    return nearest
  }),
  get('/app/region/appRegionGoods/selectShopGoodsListUser', ({ world, visitor, input, page }) => page(onShelf(world, input).map((goods) => {
    // The shelf shows one stock and one count per goods, both those of the first spec; what the
    // cart holds of other specs isn't counted.
    const [{ id, stock }] = goods.specs
    // A visitor who isn't signed in has no id, matches no cart line and sees 0.
    const number = world.cart.find(({ userId, specId }) => userId === visitor?.id && specId === id)?.number ?? 0
    return { ...areaGoods(world, goods, visitor), stockNumber: stock, number }
  }))),
  get('/app/region/appRegionGoods/shopSelectGoodsById', ({ world, visitor, input }) =>
    areaGoods(world, find(world.goods.filter(({ kind }) => kind === 'supermarket'), input.id, '商品'), visitor)),

  priceEndpoint(`${SHOP_ORDER}/nowCalculatePrice`, buyHere),
  createEndpoint(`${SHOP_ORDER}/buyNowSubmitOrder`, buyHere),
  payEndpoint(`${SHOP_ORDER}/payOrder`),

  orderList(`${SHOP_ORDER}/orderBuyList`, 'supermarket', record),
  post(`${SHOP_ORDER}/payOrderSign`, call => ({ orderInfo: payOrders(call.world, call.user, [own(call, call.input.orderId)], call.input.payType) })),
  post(`${SHOP_ORDER}/cancelOrder`, call => cancelOrder(call.world, own(call))),
  post(`${SHOP_ORDER}/confirmOrder`, call => step(call.world, own(call), 'receive')),
  get(`${SHOP_ORDER}/scanConfirm`, ({ world, user: _, input }) => {
    // Orders for delivery have no code. Without the first condition, a request without `qrCode`
    // would match one of them, as undefined equals undefined.
    const order = world.orders.find(({ pickupCode }) => pickupCode && pickupCode === input.qrCode) ?? refuse('无效的核销码')
    // Only an order waiting for its code to be redeemed, status 31, may go on to receipt.
    if (order.status !== 31)
      refuse('该订单不在待核销状态')
    step(world, order, 'receive')
  }),

  ...refundEndpoints('/app/supermarket/shopSupermarketRefundOrder', 'supermarket', record),
]
