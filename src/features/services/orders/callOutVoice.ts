/*
 * Describes voice call orders to the order list. Cancelling and completing come from the shared
 * builders, while the prepayment is a fixed sum. Unlike the other service orders here, these have
 * no refund action and set up an audio player for the cards of the list.
 */
import type { OrderKind } from '@/features/orders/order-list/orderKind'
import type { OrderStates } from '@/features/orders/orderStates'
import type { OrderAction } from '@/features/orders/useOrderActions'
import type { CallOutOrder } from '@/records/services'
import { provide, watch } from 'vue'
import { stateTabs } from '@/kit/lists/stateTabs'
import { useVoicePlayer } from '@/kit/media/useAudioContext'
import { callPlayer } from './callPlayer'
import { cardState, serveActions } from './serveOrder'
import VoiceBody from './voice-body.vue'

// Recorded voice calls for home services.

/** The prepayment in yuan, the same for all services. */
const PREPAYMENT = 20

const { cancel, sureComplete } = serveActions('呼叫', change => $API.serve.serCCallOrderState.http(change))
const surePay: OrderAction<CallOutOrder> = {
  name: '呼叫预付',
  // The price is needed twice, for the cashier and for the endpoint. Both take it from the
  // constant so that they can't differ.
  pay: ({ id }) => ({ price: PREPAYMENT, orderApi: 'serve.serCCallOrderPay', orderParams: { id, price: PREPAYMENT } }),
}

/**
 * A call in state 2 can still be cancelled, where appointments and demands offer a refund request
 * instead.
 */
const STATES: OrderStates<CallOutOrder> = {
  1: { word: '待匹配', list: [cancel] },
  7: { word: '待付款', list: [cancel, surePay] },
  2: { word: '待服务', list: [cancel, sureComplete] },
  3: { word: '已完成' },
  4: { word: '已取消' },
}

export const callOutVoice: OrderKind<CallOutOrder> = {
  tabs: stateTabs([['全部', '0'], ['待匹配', '1'], ['待付款', '7'], ['待服务', '2'], ['已完成', '3'], ['已取消', '4']], (page, state) => $API.serve.serCCallOrderPage.http({ ...page, state })),
  read: ({ orderState }) => cardState(STATES, orderState),
  body: VoiceBody,
  // Must run synchronously during the setup of the component that shows the list, because
  // `provide` and `watch` attach to the current component.
  setup(tab) {
    const player = useVoicePlayer()
    // Components below the list get the player by injecting `callPlayer`.
    provide(callPlayer, player)
    // The card of the playing recording is not in the new tab.
    watch(tab, player.stop)
  },
}
