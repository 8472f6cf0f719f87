/*
 * Describes bookings to the order list. The tabs load orders by state, and `read` turns each
 * record into what its card shows, with the actions that `STATES` allows. The requests for
 * cancelling, completing and refunding are handed to shared helpers, while `surePay` only supplies
 * the price and the parameters of the payment.
 */
import type { OrderKind } from '@/features/orders/order-list/kind'
import type { OrderAction } from '@/features/orders/useOrderActions'
import type { AppointmentOrder } from '@/records/services'
import { priceTag } from '@/app/money'
import { askBack, serveActions, serveTabs } from '@/features/services/serveOrder'
import AppointmentBody from './appointment-body.vue'

const { cancel, sureComplete } = serveActions('服务', change => $API.serve.serCPreMyOrdersState.http(change))
const applyRefund = askBack(order => $API.serve.serCPreOrderRefund.http(order))
const surePay: OrderAction<AppointmentOrder> = {
  name: '确认付款',
  // This endpoint takes the id as `orderId`, unlike the detail page, which gets it as `id`.
  pay: ({ id, realPrice }) => ({ price: realPrice, orderApi: 'serve.serPrePay', orderParams: { orderId: id } }),
}

const STATES: Record<number, { state: string, amountName: string, actions: OrderAction<AppointmentOrder>[] }> = {
  7: { state: '待付款', amountName: '待付金额', actions: [cancel, surePay] },
  2: { state: '待服务', amountName: '实付金额', actions: [applyRefund, sureComplete] },
  3: { state: '已完成', amountName: '实付金额', actions: [] },
  4: { state: '已取消', amountName: '服务金额', actions: [] },
  5: { state: '退款中', amountName: '实付金额', actions: [] },
  6: { state: '已退款', amountName: '实付金额', actions: [] },
}

export const callOutAppointment: OrderKind<AppointmentOrder> = {
  tabs: serveTabs(query => $API.serve.serCPreMyOrders.http(query), [['待付款', 7], ['待服务', 2], ['已完成', 3], ['已取消', 4], ['退款中', 5], ['已退款', 6]]),
  // `Number` lets the state arrive as text or number. An unknown state gets no name and no
  // actions, but its amount is still shown.
  read: ({ orderState, realPrice }) => ({ ...STATES[Number(orderState)] ?? { actions: [] }, amount: priceTag(realPrice) }),
  open: ({ id }) => $navigateToPage($urlEncode({ id }, '/pages/mine/order/hujiao/yyfwlists')),
  body: AppointmentBody,
}
