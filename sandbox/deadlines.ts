/*
 * Moves on orders, refunds and withdrawals that have waited long enough by the world's clock. It
 * sets no timers, so due work happens only when processDeadlines is called.
 */
import type { World } from './world'
import { cancelOrder, expireProjectOrders, isUnpaid } from './orders/orders'
import { payRefund } from './orders/refunds'
import { cancelStaleServices, matchCalls } from './services/services'
import { DAY, MINUTE } from './time'
import { cancelUnpaidPurchases } from './wallet/purchases'

/** Does everything that is due: cancels unpaid orders, pays refunds, completes withdrawals. */
export function processDeadlines(world: World) {
  const now = world.now()
  // The filter builds a separate list first, so cancelling can't disturb the loop. An order is due
  // at exactly 30 minutes.
  world.orders.filter(order => isUnpaid(order) && now - order.createTime >= 30 * MINUTE).forEach(order => cancelOrder(world, order))
  expireProjectOrders(world)
  cancelUnpaidPurchases(world)
  matchCalls(world)
  cancelStaleServices(world)
  world.refunds.filter(({ state, decideTime }) => state === 91 && now - decideTime! >= MINUTE).forEach(refund => payRefund(world, refund))
  world.withdrawals.filter(({ state, time }) => state === 1 && now - time >= DAY).forEach(withdrawal => withdrawal.state = 3)
}
