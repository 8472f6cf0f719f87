/*
 * Describes voice calls to the order list, with their states, actions and recordings. An accepted
 * call is paid at a fixed price, so the payment needs nothing from the order but its id.
 */
import type { OrderKind } from '@/features/orders/order-list/kind'
import type { OrderAction } from '@/features/orders/useOrderActions'
import type { CallOutOrder } from '@/records/services'
import { provide } from 'vue'
import { serveActions, serveTabs } from '@/features/services/serveOrder'
import { useCallPlayer } from '@/kit/media/useAudioContext'
import { callPlayer } from './callPlayer'
import VoiceBody from './voice-body.vue'

/** Whoever takes the call and whatever they do: so much is paid beforehand. */
const PRICE = 20

const { cancel, sureComplete } = serveActions('呼叫', change => $API.serve.serCCallOrderState.http(change))
const surePay: OrderAction<CallOutOrder> = {
  name: '呼叫预付',
  // The cashier's sum and the one sent with the order come from the same constant and must stay
  // equal.
  pay: ({ id }) => ({ price: PRICE, orderApi: 'serve.serCCallOrderPay', orderParams: { id, price: PRICE } }),
}

const STATES: Record<number, { state: string, actions: OrderAction<CallOutOrder>[] }> = {
  1: { state: '待匹配', actions: [cancel] },
  7: { state: '待付款', actions: [cancel, surePay] },
  2: { state: '待服务', actions: [cancel, sureComplete] },
  3: { state: '已完成', actions: [] },
  4: { state: '已取消', actions: [] },
}

export const callOutVoice: OrderKind<CallOutOrder> = {
  tabs: serveTabs(query => $API.serve.serCCallOrderPage.http(query), [['待匹配', 1], ['待付款', 7], ['待服务', 2], ['已完成', 3], ['已取消', 4]]),
  read: ({ orderState }) => STATES[Number(orderState)] ?? { actions: [] },
  // A call has no detail page, so a tap on its card does nothing.
  open: () => {},
  body: VoiceBody,
  // Must run during a component's setup, where `provide` works. The cards below share this one
  // player, so a new recording can replace the current one.
  setup: () => provide(callPlayer, useCallPlayer()),
}
