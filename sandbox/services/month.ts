/*
 * Reduces one shop's service orders of a month to turnover figures, and turns a single order into
 * a row for the sales list. The figures start from the shop and month filter, so an order without
 * a chosen provider, whose `shopId` is unset, counts for no shop. Amounts are added up in cents
 * and converted by `yuan` only at the end.
 */
import type { World } from '../world'
import type { ServiceOrder } from './services'
import { find } from '../route'
import { dayOf } from '../time'
import { sum, yuan } from '../wallet/money'
import { serviceIncome } from './services'

/**
 * State 1 has no entry here or in `SHOP_STATES`, because an order gets its `shopId` only once it
 * leaves that state.
 */
const STATES: Record<number, string> = { 2: '待服务', 3: '已完成', 4: '已取消', 5: '退款中', 6: '已退款', 7: '待付款' }

export function serviceOrdersInMonth(world: World, shopId: number, month: string) {
  return world.serviceOrders.filter(order => order.shopId === shopId && dayOf(order.createTime).startsWith(month)).toSorted((one, other) => other.createTime - one.createTime)
}

/** A provider's month in the fields that the app uses for all shops. */
export function serviceFigures(world: World, shopId: number, month: string) {
  const orders = serviceOrdersInMonth(world, shopId, month)
  // A booking carries its bill before it is paid, so the bill alone proves nothing and the state
  // must be checked too.
  const paid = orders.filter(({ state, bill }) => bill && [2, 3].includes(state))
  const total = (orders: ServiceOrder[]) => yuan(sum(orders.map(({ bill }) => bill?.goods ?? 0)))
  return {
    buyUserCount: new Set(orders.filter(({ kind }) => kind === 'call').map(({ userId }) => userId)).size,
    orderCount: orders.filter(({ kind }) => kind === 'demand').length,
    orderGoodsNumber: new Set(paid.map(({ userId }) => userId)).size,
    storeTurnover: total(paid),
    practicePrice: yuan(sum(paid.filter(({ state }) => state === 3).map(serviceIncome))),
    cancelOrderPrice: total(orders.filter(({ state }) => state === 5 || state === 6)),
  }
}

/** The order states of other shops, for the list of a month's sales. */
const SHOP_STATES: Record<number, number> = { 2: 20, 3: 50, 4: 40, 5: 41, 6: 41, 7: 10 }

export function serviceSaleRecord(world: World, { id, userId, state, createTime, bill }: ServiceOrder) {
  const { nickName, mobile } = find(world.users, userId, '用户')
  return { id, orderNo: `S${id}`, createTime, orderStatus: SHOP_STATES[state], orderNoText: STATES[state], buyerName: nickName, buyerMobile: mobile, totalRealPrice: yuan(bill?.goods ?? 0) }
}
