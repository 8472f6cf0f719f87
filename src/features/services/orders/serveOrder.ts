/*
 * Builds what the kinds of service orders have in common. `serveActions` and `createRefundAction`
 * turn an endpoint into buttons, and `cardState` looks up what a card shows for its state. The
 * endpoint is passed in because each kind of order has its own.
 */
import type { OrderStates } from '@/features/orders/orderStates'
import type { OrderAction } from '@/features/orders/useOrderActions'
import type { Numeric } from '@/records/common'
import type { ServiceOrderEnd } from '@/records/services'

type Action = OrderAction<{ id: Numeric }>

/** The actions that voice calls, demands and appointments share. */
export function serveActions(what: '服务' | '呼叫', end: (change: ServiceOrderEnd) => Promise<unknown>) {
  // Both actions use the same call and differ in the target state: 4 cancels, 3 completes. Only
  // these two fields are sent, not the whole order.
  return {
    cancel: { name: `取消${what}`, change: ({ id }) => end({ id, state: 4 }), done: `${what}已取消` } satisfies Action,
    sureComplete: { name: '确认完成', change: ({ id }) => end({ id, state: 3 }), done: `${what}已完成` } satisfies Action,
  }
}

/**
 * Unlike the actions above, this one has a `question` to put to the user, and its call gets no
 * target state.
 */
export function createRefundAction(call: (order: { id: Numeric }) => Promise<unknown>): Action {
  return { name: '申请退款', question: '是否申请退款', change: ({ id }) => call({ id }), done: '退款已申请，请耐心等待' }
}

export function cardState<Order>(states: OrderStates<Order, any>, orderState: Numeric) {
  // A state without an entry yields no word and no buttons instead of an error. '2' and 2 find the
  // same entry.
  const { word, amountName, list = [] } = states[Number(orderState)] ?? {}
  return { state: word, amountName, actions: list }
}
