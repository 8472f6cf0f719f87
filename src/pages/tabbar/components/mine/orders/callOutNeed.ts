import type { DemandOrder } from '@/app/api/types/services'
import type { OrderKind } from '@/components/order-list/kind'
import type { OrderAction } from '@/composables/useOrderActions'
import OfferCashier from '@/components/offer-cashier/offer-cashier.vue'
import { askBack, serveActions, serveTabs } from '@/composables/serveOrder'
import NeedBody from './needBody.vue'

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
  read: ({ orderState }) => STATES[Number(orderState)] ?? { actions: [] },
  open: ({ id }) => $navigateToPage($urlEncode({ id }, '/pages/mine/order/hujiao/xqfwlists')),
  body: NeedBody,
  cashier: OfferCashier,
}
