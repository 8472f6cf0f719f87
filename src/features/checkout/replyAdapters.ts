import type { PaidBy, PaymentCall } from './cashierOrder'
import type { PlacedOrder, Price } from './checkoutKind'
import type { CreatedOrder, OrderGroup, OrderPrice, OrderTotals } from '@/records/checkout'
import type { Numeric } from '@/records/common'
import type { ActivityPrice, CommunityOrderCreated, CommunityOrderPrice } from '@/records/community'
import { serverNow } from '@/app/clock'
import { money } from '@/app/money'
import { paymentDeadline } from './paymentDeadline'

// Convert server replies to the `Price` and `PlacedOrder` of the checkout.

/** For an order of one spec. */
export function specOrderPrice(reply: OrderPrice): Price {
  return {
    goods: reply.goodsPrice,
    freight: reply.freight,
    offset: reply.useDeductPrice,
    accounts: [{ used: reply.useUsePrice, balance: reply.usePrice }, { used: reply.useAccPrice, balance: reply.accPrice }],
    total: reply.orderPrice,
    deducted: reply.deTotalPrice,
    cash: reply.practicalPrice,
  }
}

/** For orders with several lines. */
export function orderTotals(reply: OrderTotals): Price {
  return {
    offset: reply.totalOfferPrice,
    accounts: [{ used: reply.totalUsePrice, balance: reply.usePrice }, { used: reply.totalAccPrice, balance: reply.accPrice }],
    total: reply.totalOrderPrice,
    cash: reply.totalRealOrderPrice,
  }
}

/** This reply also contains the store and the lines. */
export function communityPrice(reply: CommunityOrderPrice) {
  const { communityShop: store, shopMobile, communityBagsVoList = [], totalOrderPrice, totalDePrice, freight } = reply
  const lines = communityBagsVoList.map(({ number, ...line }) => ({ ...line, goodsNumber: number }))
  return {
    ...orderTotals(reply),
    deducted: totalDePrice,
    store,
    shops: store ? [{ shopName: store.name, logo: store.logo, shopMobile, shopOrderPrice: totalOrderPrice, freight: freight ?? 0, shopGoodsCartVoList: lines }] : [],
  }
}

/** For replies with the amount of cash due. */
export function pricedOrder(payment: PaymentCall, price: Numeric): PlacedOrder {
  return { ...payment, needPay: money(price).moreThan(0), price, payWayKeyName: 'payType', freePayCode: 99, paymentDeadline: paymentDeadline(serverNow()) }
}

export function communityOrder(reply?: CommunityOrderCreated) {
  if (reply?.orderNo)
    return pricedOrder({ orderApi: 'community.client.communityShopGoodsUserOrderPay', orderParams: { orderNo: reply.orderNo } }, reply.price)
}

/** For a place at an activity, or the phone number of a participant. */
export function activityPrice(reply: ActivityPrice): Price {
  return {
    accounts: [{ used: reply.useUsePrice, balance: reply.usePrice }, { used: reply.useAccPrice, balance: reply.accPrice }],
    total: reply.orderPrice,
    deducted: reply.deToPrice,
    cash: reply.practicalPrice,
  }
}

/** The payment call takes the order number as `orderId`. */
export function activityOrder(orderApi: PaidBy<'orderId'>, reply?: CommunityOrderCreated) {
  if (reply?.orderNo)
    return pricedOrder({ orderApi, orderParams: { orderId: reply.orderNo } }, reply.price)
}

/** The group code pays all orders of one checkout together: the server makes one order for each shop. */
export function groupOrder(orderApi: PaidBy<'groupOrderCode'>, reply?: OrderGroup) {
  if (reply?.groupOrderCode)
    return pricedOrder({ orderApi, orderParams: { groupOrderCode: reply.groupOrderCode } }, reply.price)
}

/** Tells whether the reply contains an order. Only an order that must be paid needs its number. */
export const hasOrder = (reply?: CreatedOrder): reply is CreatedOrder => !!reply?.orderId || Number(reply?.needPay ?? 1) !== 1

/** For replies with a single order, which only say whether cash is due. The amount comes from the price shown. */
export function singleOrder(orderApi: PaidBy<'orderid'>, reply: CreatedOrder | undefined, cash: PlacedOrder['price']): PlacedOrder | undefined {
  if (!hasOrder(reply))
    return
  const { needPay, orderId: orderid } = reply
  return { needPay: Number(needPay) === 1, price: cash, orderApi, orderParams: { orderid }, payWayKeyName: 'payWay', payParamsKeyName: 'payInfo', paymentDeadline: paymentDeadline(serverNow()) }
}
