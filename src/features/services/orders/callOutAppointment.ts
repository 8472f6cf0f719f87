/*
 * Describes booked appointments to the order list: its tabs, the reading of a card, the detail
 * route and the actions in each state. Cancelling, completing and refunding come from the shared
 * builders and are bound here to the appointment endpoints. A card's `orderState` picks an entry
 * of `appointmentStates`, which supplies its word, amount label and buttons.
 */
import type { OrderKind } from '@/features/orders/order-list/orderKind'
import type { OrderStates } from '@/features/orders/orderStates'
import type { OrderAction } from '@/features/orders/useOrderActions'
import type { Numeric } from '@/records/common'
import type { AppointmentOrder } from '@/records/services'
import { priceTag } from '@/app/money'
import { stateTabs } from '@/kit/lists/stateTabs'
import AppointmentBody from './appointment-body.vue'
import { cardState, createRefundAction, serveActions } from './serveOrder'

const { cancel, sureComplete } = serveActions('服务', change => $API.serve.serCPreMyOrdersState.http(change))
const requestRefund = createRefundAction(order => $API.serve.serCPreOrderRefund.http(order))

/**
 * The payment is the same in the list and on the detail screen except for the endpoint, so that is
 * the parameter. The order's id is sent as `orderId`.
 */
function surePay(orderApi: 'serve.serPrePay' | 'serve.payOrder'): OrderAction<{ id: Numeric, realPrice: Numeric }> {
  return { name: '确认付款', pay: ({ id, realPrice }) => ({ price: realPrice, orderApi, orderParams: { orderId: id } }) }
}

/**
 * The keys are values of `orderState`. State 7 has its own `detail` actions, because paying there
 * goes through `serve.payOrder` instead of `serve.serPrePay`.
 */
export const appointmentStates: OrderStates<{ id: Numeric, realPrice: Numeric }> = {
  7: { word: '待付款', amountName: '待付金额', list: [cancel, surePay('serve.serPrePay')], detail: [cancel, surePay('serve.payOrder')] },
  2: { word: '待服务', amountName: '实付金额', list: [requestRefund, sureComplete] },
  3: { word: '已完成', amountName: '实付金额' },
  4: { word: '已取消', amountName: '服务金额' },
  5: { word: '退款中', amountName: '实付金额' },
  6: { word: '已退款', amountName: '实付金额' },
}

/**
 * Each tab passes its number to the server as `state`. Apart from 0 for all orders, the numbers
 * must match the keys of `appointmentStates`.
 */
export const callOutAppointment: OrderKind<AppointmentOrder> = {
  tabs: stateTabs([['全部', '0'], ['待付款', '7'], ['待服务', '2'], ['已完成', '3'], ['已取消', '4'], ['退款中', '5'], ['已退款', '6']], (page, state) => $API.serve.serCPreMyOrders.http({ ...page, state })),
  // The amount is `realPrice` in all states; only its label changes, for example from 待付金额 to
  // 实付金额.
  read: ({ orderState, realPrice }) => ({ ...cardState(appointmentStates, orderState), amount: priceTag(realPrice) }),
  open: ({ id }) => $navigateToPage($urlEncode({ id }, '/pages/mine/order/hujiao/yyfwlists')),
  body: AppointmentBody,
}
