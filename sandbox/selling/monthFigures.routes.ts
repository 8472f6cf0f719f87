/*
 * Calculates a shop's monthly statistics from its orders at each request, and serves them under
 * two paths. Shops of type 3 go to `serviceFigures` instead. Refunds of sold orders are taken off
 * the turnover and added to the cancellations.
 */
import type { Call } from '../route'
import { stateMachineOf } from '../orders/stateMachines'
import { get } from '../route'
import { serviceFigures } from '../services/month'
import { dayOf } from '../time'
import { sum, yuan } from '../wallet/money'
import { incomeOf, settlementState } from './account'

/** A shop's sales and cancellations in a month such as "2024-03". */
function monthFigures({ world, seller: { shop }, input }: Call) {
  if (shop.type === 3)
    return serviceFigures(world, shop.id, `${input.date}`)
  // The month is that of the order's creation, so a later refund still lowers the month of its
  // order.
  const orders = world.orders.filter(({ shopId, createTime }) => shopId === shop.id && dayOf(createTime).startsWith(`${input.date}`))
  // Orders that are neither settled nor waiting give undefined and drop out.
  const sold = orders.filter(settlementState)
  // Refunds of single lines, whose orders still count as sold.
  const refunds = world.refunds.filter(({ orderId, state }) => [91, 93].includes(state) && sold.some(({ id }) => id === orderId))
  // Sums all amounts of a refund except `gift`: a gift of 50 beside 900 and 100 gives 1000.
  const refundedAmount = sum(refunds.flatMap(({ amounts: { gift: _, ...back } }) => Object.values(back)))
  const turnover = sum(sold.map(({ bill }) => bill.goods + bill.freight)) - refundedAmount
  // A user with several orders counts once. A turnover of 1000 from 3 buyers gives 333 each.
  const buyers = new Set(sold.map(({ userId }) => userId)).size
  const cancelled = orders.filter(order => [stateMachineOf(order).transitions.cancel.to, stateMachineOf(order).transitions.close.to].includes(order.status))
  return {
    storeTurnover: yuan(turnover),
    practicePrice: yuan(sum(sold.filter(order => settlementState(order) === 'settled').map(order => incomeOf(world, order)))),
    customerUnitPrice: yuan(buyers ? Math.round(turnover / buyers) : 0),
    buyUserCount: buyers,
    orderCount: sold.length,
    orderGoodsNumber: sum(sold.flatMap(({ lines }) => lines).filter(({ id }) => !refunds.some(({ lineIds }) => lineIds.includes(id))).map(({ count }) => count)),
    cancelOrder: cancelled.length + refunds.length,
    cancelOrderPrice: yuan(sum(cancelled.map(({ bill }) => bill.goods + bill.freight)) + refundedAmount),
  }
}

export default [
  get('/app/store/moveStaff/getStoreStatistics', monthFigures),
  get('/app/store/moveStaff/getShopStoreStatistics', monthFigures),
]
