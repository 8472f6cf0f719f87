/*
 * Binds the paths of eCommerce orders to their handlers, for buyers and sellers. Many come from
 * shared endpoint builders that are given the kind 'eCommerce'; the handlers written out here
 * cover the mall's checkout and calls with their own rules. A buyer's order is looked up with
 * ownOrder before it is paid, cancelled, received or deleted. Buyer and seller records share one
 * base, and the seller's version changes the lines and some status texts.
 */
import type { BuyNow } from '../checkout/endpoints'
import type { Call } from '../route'
import type { World } from '../world'
import type { Order } from './orders'
import { buyNowCheckout, payEndpoint, placeOrderEndpoint, priceEndpoint } from '../checkout/endpoints'
import { find, get, post, refuse } from '../route'
import { requireShopAccess } from '../selling/subjects'
import { addressEndpoint, findOwnOrder, orderListEndpoint, refundEndpoints } from './endpoints'
import { cancelOrder, payOrders, transitionOrder } from './orders'
import { lineRecord, mallPrice, orderRecord } from './orders.records'
import { placeOrders, priceBaskets } from './placing'
import { findSoldOrder, refundReviewEndpoints, saleListEndpoint, shipEndpoint, soldLineRecord } from './sales'
import { COURIERS, parcelTrace } from './shipping'

/**
 * The id defaults to `input.id`. Payment calls pass it themselves, because they send it as
 * `orderid` or `orderId`.
 */
const ownOrder = ({ world, user, input }: Call, id = input.id) => findOwnOrder(world, user, 'eCommerce', id)

/**
 * The line function can be replaced so that sellers get their own line fields under the same list
 * name.
 */
const buyerRecord = (world: World, order: Order, toLineRecord = lineRecord) => ({ ...orderRecord(world, order), shopMallOrderGoodsList: order.lines.map(line => toLineRecord(world, order, line)) })

const SOLD_TEXTS: Record<number, string> = { 20: '待处理', 21: '配货中', 30: '已发货' }
function sellerRecord(world: World, order: Order) {
  const record = buyerRecord(world, order, soldLineRecord)
  // Status 20 reads 待处理 for sellers. A status without an entry in SOLD_TEXTS keeps the text from
  // the common record.
  return { ...record, orderNoText: SOLD_TEXTS[order.status] ?? record.orderNoText }
}

/** The mall's checkout sends the same values under other names. */
const mallCheckout = (call: Call) => buyNowCheckout(call, { ...call.input as BuyNow, goodsId: call.input.goodsid, number: call.input.goodsNum })

export default [
  priceEndpoint('/app/region/appRegionOrder/nowCalculatePrice'),
  placeOrderEndpoint('/app/region/appRegionOrder/buyNowSubmitOrder'),
  payEndpoint('/app/region/appRegionOrder/payOrder'),

  post('/app/mall/mallPayinfo', call => mallPrice(priceBaskets(call.world, call.user, mallCheckout(call))[0].bill, call.user)),
  // The mall's checkout sends no payment request if no cash is due, so the order is paid here.
  post('/app/mall/mallPreSubmit', (call) => {
    // A direct purchase covers a single choice of goods, so the first order is the one to pay.
    const [order] = placeOrders(call.world, call.user, mallCheckout(call))
    if (!order.bill.cash)
      payOrders(call.world, call.user, [order], 99)
    // With no cash due, needPay is 0 and the order has already been paid above. Otherwise it is 1,
    // and the app pays this order id through mallPaySubmit.
    return { needPay: order.bill.cash ? 1 : 0, orderId: order.id }
  }),
  post('/app/mall/mallPaySubmit', call => ({ payInfo: payOrders(call.world, call.user, [ownOrder(call, call.input.orderid)], call.input.payWay) })),

  orderListEndpoint('/app/region/appRegionOrder/orderBuyList', 'eCommerce', buyerRecord),
  // Buyers and sellers use the same path.
  get('/app/region/appRegionOrder/getOrderById', ({ world, user, input }) => {
    // The user's own purchase is tried first, so someone who buys from their own shop sees the
    // buyer's record. Ids are compared as text because the input may be a string.
    const order = world.orders.find(({ id, kind, userId }) => `${id}` === `${input.id}` && kind === 'eCommerce' && userId === user.id)
    return order ? buyerRecord(world, order) : sellerRecord(world, findSoldOrder(world, user, 'eCommerce', ({ id }) => `${id}` === `${input.id}`))
  }),
  post('/app/region/appRegionOrder/payOrderSign', call => ({ orderInfo: payOrders(call.world, call.user, [ownOrder(call, call.input.orderId)], call.input.payType) })),
  post('/app/region/appRegionOrder/cancleOrder', call => cancelOrder(call.world, ownOrder(call))),
  post('/app/region/appRegionOrder/confirmReceipt', call => transitionOrder(call.world, ownOrder(call), 'receive')),
  get('/app/region/appRegionOrder/buyDeleteOrder', (call) => {
    const order = ownOrder(call)
    // Only orders in these three states can be deleted; every other state counts as still in
    // progress.
    if (![40, 41, 50].includes(order.status))
      refuse('进行中的订单不能删除')
    // The order is only flagged. The buyer's list leaves it out, but it stays in the world, so
    // refunds and lookups by id still find it.
    order.isDeleted = true
  }),
  addressEndpoint('/app/region/appRegionOrder/updateOrderAddress', 'eCommerce', 20),

  get('/app/region/appRegionDispatchBill/getDispatchBill', ({ world, user, input }) => {
    // This call sends the order number, not the id, so ownOrder can't be used.
    const order = world.orders.find(({ orderNo }) => orderNo === input.orderSn) ?? refuse('订单不存在')
    // The buyer may read the shipments directly. Anyone else needs access to the shop that sold
    // the order.
    if (order.userId !== user.id)
      requireShopAccess(world, user, find(world.shops, order.shopId, '店铺'))
    // The trace is worked out from the current clock on each call and sent as JSON text inside the
    // record. An order with no shipments gives an empty list.
    return order.shipments.map(shipment => ({
      courierName: shipment.courierName,
      courierNumber: shipment.courierNumber,
      trailUrl: `/h5/trail?number=${shipment.courierNumber}`,
      logistics: JSON.stringify(parcelTrace(shipment, world.now(), order.finishTime)),
    }))
  }),

  ...refundEndpoints('/app/refund', 'eCommerce', buyerRecord),

  saleListEndpoint('/app/region/appRegionOrder/orderSellList', 'eCommerce', sellerRecord),
  ...refundReviewEndpoints('/app/refund', 'eCommerce', 'shopMallOrderGoodsList'),
  get('/app/sys/sysExpressCode/getExpressList', ({ user: _, input, page }) => page(COURIERS.filter(({ name }) => name.includes(input.name ?? '')))),
  shipEndpoint('/app/region/appRegionDispatchBill/addDispatchBill', 'eCommerce'),
]
