/*
 * Binds the app's paths for supermarket orders to the endpoint builders shared with other kinds of
 * orders. Buyers' routes come first, from price and checkout to refunds, then those of the seller.
 * Two local functions supply what is particular to this kind: `storeCheckout` turns the input into
 * a checkout, and `storeOrderRecord` turns an order into the app's fields.
 */
import type { BuyNow } from '../checkout/endpoints'
import type { Call, Numeric } from '../route'
import type { World } from '../world'
import type { Order } from './orders'
import type { Checkout } from './placing'
import { buyNowCheckout, payEndpoint, placeOrderEndpoint, priceEndpoint } from '../checkout/endpoints'
import { post } from '../route'
import { findOwnOrder, orderListEndpoint, redeemEndpoint, refundEndpoints } from './endpoints'
import { cancelOrder, payOrders, transitionOrder } from './orders'
import { lineRecord, orderRecord, pickupCodeRecord } from './orders.records'
import { refundReviewEndpoints, saleListEndpoint, soldLineRecord, transitionEndpoint } from './sales'

const SHOP_ORDER = '/app/supermarket/shopSupermarketOrder'

/**
 * Buyers get the default line record. Sellers pass `soldLineRecord`, which adds the purchase
 * price, so that must not become the default. The delivery type isn't read from the order but
 * follows from whether it has a pickup code.
 */
function storeOrderRecord(world: World, order: Order, toLineRecord = lineRecord) {
  return {
    ...orderRecord(world, order),
    deliveryType: order.pickupCode ? 2 : 3,
    deliveryTypeText: order.pickupCode ? '到店自提' : '商家配送',
    ...pickupCodeRecord(order),
    shopSupermarketOrderGoodsList: order.lines.map(line => toLineRecord(world, order, line)),
  }
}

/** Delivery type 2 is pickup, 3 is delivery by the shop. */
function storeCheckout(call: Call<BuyNow & { deliveryType: Numeric, buyerMobile?: string, lat?: Numeric, lon?: Numeric }>): Checkout {
  const { deliveryType, buyerMobile = '', addressId, lat, lon } = call.input
  const isPickup = Number(deliveryType) === 2
  // For pickup, an address sent along is dropped before the checkout is built.
  const checkout = buyNowCheckout(call, { ...call.input, addressId: isPickup ? undefined : addressId })
  // The fields after the spread replace those of the shared checkout. `pickupMobile` is '' for a
  // pickup without a number, but undefined for delivery.
  return { ...checkout, kind: 'supermarket', location: lat && lon ? { lat: Number(lat), lon: Number(lon) } : undefined, pickupMobile: isPickup ? buyerMobile : undefined }
}

/**
 * Most routes send the order's id as `id`. `payOrderSign` sends `orderId` and passes it
 * explicitly.
 */
const ownOrder = ({ world, user, input }: Call, id = input.id) => findOwnOrder(world, user, 'supermarket', id)

/**
 * `stockComplete` makes the same choice as `nextSellerTransition` for status 21, so the two must
 * change together. The 31 for `scanConfirm` is the status of waiting for pickup. The last entry
 * leaves out the name for the detail's lines, which therefore becomes `shopMallOrderGoodsList`.
 */
export default [
  priceEndpoint(`${SHOP_ORDER}/nowCalculatePrice`, storeCheckout),
  placeOrderEndpoint(`${SHOP_ORDER}/buyNowSubmitOrder`, storeCheckout),
  payEndpoint(`${SHOP_ORDER}/payOrder`),

  orderListEndpoint(`${SHOP_ORDER}/orderBuyList`, 'supermarket', storeOrderRecord),
  post(`${SHOP_ORDER}/payOrderSign`, call => ({ orderInfo: payOrders(call.world, call.user, [ownOrder(call, call.input.orderId)], call.input.payType) })),
  post(`${SHOP_ORDER}/cancelOrder`, call => cancelOrder(call.world, ownOrder(call))),
  post(`${SHOP_ORDER}/confirmOrder`, call => transitionOrder(call.world, ownOrder(call), 'receive')),
  redeemEndpoint(`${SHOP_ORDER}/scanConfirm`, 'supermarket', 31),

  ...refundEndpoints('/app/supermarket/shopSupermarketRefundOrder', 'supermarket', storeOrderRecord),

  saleListEndpoint(`${SHOP_ORDER}/orderSellList`, 'supermarket', (world, order) => storeOrderRecord(world, order, soldLineRecord)),
  transitionEndpoint(`${SHOP_ORDER}/takeOrder`, 'supermarket', 'accept'),
  transitionEndpoint(`${SHOP_ORDER}/stockComplete`, 'supermarket', ({ pickupCode }) => pickupCode ? 'offer' : 'pack'),
  transitionEndpoint(`${SHOP_ORDER}/startDelivery`, 'supermarket', 'send'),
  transitionEndpoint(`${SHOP_ORDER}/confirmArrive`, 'supermarket', 'arrive'),
  ...refundReviewEndpoints('/app/supermarket/shopSupermarketRefundOrder', 'supermarket', 'shopSupermarketOrderGoodsList'),
]
