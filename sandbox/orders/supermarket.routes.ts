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

function record(world: World, order: Order, asLine = lineRecord) {
  return {
    ...orderRecord(world, order),
    deliveryType: order.pickupCode ? 2 : 3,
    deliveryTypeText: order.pickupCode ? '到店自提' : '商家配送',
    ...pickupCodeRecord(order),
    shopSupermarketOrderGoodsList: order.lines.map(line => asLine(world, order, line)),
  }
}

/** Fetched at the shop (2) or brought by it (3). */
function buyHere(call: Call<BuyNow & { deliveryType: Numeric, buyerMobile?: string, lat?: Numeric, lon?: Numeric }>): Checkout {
  const { deliveryType, buyerMobile = '', addressId, lat, lon } = call.input
  const isPickup = Number(deliveryType) === 2
  const checkout = buyNowCheckout(call, { ...call.input, addressId: isPickup ? undefined : addressId })
  return { ...checkout, kind: 'supermarket', at: lat && lon ? { lat: Number(lat), lon: Number(lon) } : undefined, pickupMobile: isPickup ? buyerMobile : undefined }
}

const own = ({ world, user, input }: Call, id = input.id) => findOwnOrder(world, user, 'supermarket', id)

export default [
  priceEndpoint(`${SHOP_ORDER}/nowCalculatePrice`, buyHere),
  placeOrderEndpoint(`${SHOP_ORDER}/buyNowSubmitOrder`, buyHere),
  payEndpoint(`${SHOP_ORDER}/payOrder`),

  orderListEndpoint(`${SHOP_ORDER}/orderBuyList`, 'supermarket', record),
  post(`${SHOP_ORDER}/payOrderSign`, call => ({ orderInfo: payOrders(call.world, call.user, [own(call, call.input.orderId)], call.input.payType) })),
  post(`${SHOP_ORDER}/cancelOrder`, call => cancelOrder(call.world, own(call))),
  post(`${SHOP_ORDER}/confirmOrder`, call => transitionOrder(call.world, own(call), 'receive')),
  redeemEndpoint(`${SHOP_ORDER}/scanConfirm`, 'supermarket', 31),

  ...refundEndpoints('/app/supermarket/shopSupermarketRefundOrder', 'supermarket', record),

  saleListEndpoint(`${SHOP_ORDER}/orderSellList`, 'supermarket', (world, order) => record(world, order, soldLineRecord)),
  transitionEndpoint(`${SHOP_ORDER}/takeOrder`, 'supermarket', 'accept'),
  transitionEndpoint(`${SHOP_ORDER}/stockComplete`, 'supermarket', ({ pickupCode }) => pickupCode ? 'offer' : 'pack'),
  transitionEndpoint(`${SHOP_ORDER}/startDelivery`, 'supermarket', 'send'),
  transitionEndpoint(`${SHOP_ORDER}/confirmArrive`, 'supermarket', 'arrive'),
  ...refundReviewEndpoints('/app/supermarket/shopSupermarketRefundOrder', 'supermarket', 'shopSupermarketOrderGoodsList'),
]
