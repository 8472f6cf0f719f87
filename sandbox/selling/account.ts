import type { Order } from '../orders/orders'
import type { World } from '../world'
import type { Subject } from './subjects'
import { machineOf } from '../orders/orders'
import { refundOf } from '../orders/refunds'
import { serviceIncome } from '../services/services'
import { sum } from '../wallet/money'
import { withdrawalsOf } from '../wallet/withdrawals'

/** What an order brings its shop: the supply price of everything that isn't given back. */
export function incomeOf(world: World, { lines }: Pick<Order, 'lines'>) {
  const kept = lines.filter(line => ![91, 93].includes(refundOf(world, line)?.state ?? 0))
  return sum(kept.map(({ purchase, count }) => purchase * count))
}

/** An order is settled once the buyer has what was ordered. */
export function stageOf(order: Order): 'settled' | 'waiting' | undefined {
  const { receive, cancel, close } = machineOf(order).steps
  if (order.status === receive.to)
    return 'settled'
  return order.payTime && ![cancel.to, close.to].includes(order.status) ? 'waiting' : undefined
}

/** The account that all shops of a company earn into. It follows from the orders, so it can't differ from them. */
export function accountOf(world: World, { id }: Subject) {
  const shopIds = world.shops.filter(({ businessId, type }) => businessId === id && type < 5).map(({ id }) => id)
  const orders = world.orders.filter(({ shopId }) => shopIds.includes(shopId))
  const services = world.serviceOrders.filter(({ shopId }) => shopIds.includes(shopId!))
  const earned = (stage: 'settled' | 'waiting', state: number) =>
    sum(orders.filter(order => stageOf(order) === stage).map(order => incomeOf(world, order)))
    + sum(services.filter(order => order.state === state).map(serviceIncome))
  const withdrawals = withdrawalsOf(world, id)
  const total = (states: number[]) => sum(withdrawals.filter(({ state }) => states.includes(state)).map(({ cents }) => cents))
  const settled = earned('settled', 3)
  return { settled, waiting: earned('waiting', 2), taken: total([3]), balance: settled - total([1, 3]), underWay: withdrawals.filter(({ state }) => state === 1).length }
}
