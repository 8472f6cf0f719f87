/*
 * Serves the seller's side of project orders: listing and searching them, taking the rest of a
 * payment, shipping and reviewing refunds. The work is done by the shared sales endpoints, which
 * get the kind 'project' and, for the list, `record` and `matchesSearch`. `record` extends the
 * buyer's record from `projectOrder` with what the seller earns.
 */
import type { Order } from '../orders/orders'
import type { World } from '../world'
import { findSoldOrder, refundReviewEndpoints, saleListEndpoint, shipEndpoint, soldLineRecord, transitionEndpoint } from '../orders/sales'
import { get } from '../route'
import { incomeOf } from '../selling/account'
import { yuan } from '../wallet/money'
import { receivedCash } from './party'
import { projectOrder } from './projects.routes'

/** The seller's record, with the income of the order. */
function record(world: World, order: Order) {
  // The fields after the spread replace the buyer's values, so they must stay below it.
  // `totalRealPrice` here is the cash received, not the cash still due.
  const income = yuan(incomeOf(world, order))
  return {
    ...projectOrder(world, order),
    totalRealPrice: yuan(receivedCash(order)),
    totalPayment: yuan(order.bill.cash - order.deposit),
    totalRealPayment: income,
    projectPredictPrice: income,
    projectOrderGoodsList: order.lines.map(line => soldLineRecord(world, order, line)),
  }
}

/** Searches by the complete phone number, order number or pickup code. */
function matchesSearch({ orderNo, pickupCode, receiver }: Order, { orderNoAndTep, qrCodeAndTep }: Record<string, string>) {
  // Without a search term, all orders match.
  const text = orderNoAndTep ?? qrCodeAndTep
  return text === undefined || [orderNo, pickupCode, receiver.mobile].includes(text.trim())
}

export default [
  saleListEndpoint('/app/project/projectOrder/orderSellList', 'project', record, matchesSearch),
  get('/app/project/projectOrder/getOrderById', ({ world, user, input }) => record(world, findSoldOrder(world, user, 'project', ({ id }) => `${id}` === `${input.id}`))),
  transitionEndpoint('/app/project/projectOrder/paymentOrder', 'project', 'payRest'),
  shipEndpoint('/app/project/projectDispatchBill/addDispatchBill', 'project'),
  ...refundReviewEndpoints('/app/project/projectRefundOrder', 'project', 'projectOrderGoodsList', 'shopProjectOrderGoodsList'),
]
