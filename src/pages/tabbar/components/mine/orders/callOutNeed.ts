/*
 * Describes demands, for which providers make offers, to the order list. Tabs and `read` share the
 * same state numbers: a tab requests them, and `STATES` gives the name and actions for the card.
 * Payment isn't among these actions but left to the `cashier` component, since the price depends
 * on the chosen offer.
 */
import type { OrderKind } from '@/features/orders/order-list/kind'
import type { OrderAction } from '@/features/orders/useOrderActions'
import type { DemandOrder } from '@/records/services'
import OfferCashier from '@/features/services/offer-cashier/offer-cashier.vue'
import { askBack, serveActions, serveTabs } from '@/features/services/serveOrder'
import NeedBody from './need-body.vue'

const { cancel, sureComplete } = serveActions('服务', change => $API.serve.serCHallMyOrdersState.http(change))
const applyRefund = askBack(order => $API.serve.serCHallOrderRefund.http(order))

const STATES: Record<number, { state: string, actions: OrderAction<DemandOrder>[] }> = {
  1: { state: '抢单中', actions: [cancel] },
  2: { state: '待服务', actions: [applyRefund, sureComplete] },
  3: { state: '已完成', actions: [] },
  4: { state: '已取消', actions: [] },
  5: { state: '退款中', actions: [] },
  6: { state: '已退款', actions: [] },
}

export const callOutNeed: OrderKind<DemandOrder> = {
  tabs: serveTabs(query => $API.serve.serCHallMyOrders.http(query), [['抢单中', 1], ['待服务', 2], ['已完成', 3], ['已取消', 4], ['退款中', 5], ['已退款', 6]]),
  // An unknown state leaves the card without a name and buttons instead of failing.
  read: ({ orderState }) => STATES[Number(orderState)] ?? { actions: [] },
  open: ({ id }) => $navigateToPage($urlEncode({ id }, '/pages/mine/order/hujiao/xqfwlists')),
  body: NeedBody,
  cashier: OfferCashier,
}
