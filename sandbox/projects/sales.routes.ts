import type { Order } from '../orders/orders'
import type { World } from '../world'
import { findSoldOrder, refundReviewEndpoints, saleListEndpoint, shipEndpoint, soldLineRecord, transitionEndpoint } from '../orders/sales'
import { get } from '../route'
import { incomeOf } from '../selling/account'
import { yuan } from '../wallet/money'
import { cashOf } from './party'
import { projectOrder } from './projects.routes'

/** An order as the party sees it: beside what the buyer knows, what it brings. */
function record(world: World, order: Order) {
  const income = yuan(incomeOf(world, order))
  return {
    ...projectOrder(world, order),
    totalRealPrice: yuan(cashOf(order)),
    totalPayment: yuan(order.bill.cash - order.deposit),
    totalRealPayment: income,
    projectPredictPrice: income,
    projectOrderGoodsList: order.lines.map(line => soldLineRecord(world, order, line)),
  }
}

/** By the whole of a phone number, an order number or a code. */
function isFound({ orderNo, pickupCode, receiver }: Order, { orderNoAndTep, qrCodeAndTep }: Record<string, string>) {
  const text = orderNoAndTep ?? qrCodeAndTep
  return text === undefined || [orderNo, pickupCode, receiver.mobile].includes(text.trim())
}

/** A project party's side of the orders that buyers have placed. */
export default [
  saleListEndpoint('/app/project/projectOrder/orderSellList', 'project', record, isFound),
  get('/app/project/projectOrder/getOrderById', ({ world, user, input }) => record(world, findSoldOrder(world, user, 'project', ({ id }) => `${id}` === `${input.id}`))),
  transitionEndpoint('/app/project/projectOrder/paymentOrder', 'project', 'payRest'),
  shipEndpoint('/app/project/projectDispatchBill/addDispatchBill', 'project'),
  ...refundReviewEndpoints('/app/project/projectRefundOrder', 'project', 'projectOrderGoodsList', 'shopProjectOrderGoodsList'),
]
