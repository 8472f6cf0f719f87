import type { Component, Ref } from 'vue'
import type { OrderedLine } from '@/features/goods/orderedLine'
import type { OrderAction, OrderPayment } from '@/features/orders/useOrderActions'
import type { Numeric, Paging } from '@/records/common'

export interface OrderCard<Order> {
  /** Before the heading. */
  logo?: string
  heading?: string
  /** Runs after a tap on the heading, which otherwise opens the order. With `isApart`, it runs only after a tap on its icon or name. */
  headingAction?: { icon: string, name?: string, isApart?: boolean, run: () => unknown }
  state?: string
  /** The card shows lines and amounts only if the kind has no `body`. */
  lines?: OrderedLine[]
  /** The latest event. */
  progress?: { content: string, dateTime: string }
  /** A grey text before the amount. */
  note?: string
  amountName?: string
  amount?: string
  /** The seller's income. */
  income?: string
  /** Default: "预估收益". */
  incomeName?: string
  actions: OrderAction<Order>[]
}

/** How orders of one kind look in all lists. */
export interface OrderCards<Order extends { id: Numeric } = any> {
  read: (order: Order) => OrderCard<Order>
  /** Missing if the order has no detail. */
  open?: (order: Order) => unknown
  /** Replaces the heading, lines and amounts. Gets `order` and `card`, emits `open` and `act`. */
  body?: Component
  /** The payment of an unpaid order, if its `actions` contain none because the body shows the pay buttons. */
  payment?: (order: Order) => OrderPayment | undefined
  /** Shown below the buttons. Gets `order`, emits `act`. */
  below?: Component
  /** When an unpaid order expires, in milliseconds. */
  paymentDeadline?: (order: Order) => number | undefined
}

/** The results of a search for orders. */
export interface FoundOrders<Order extends { id: Numeric } = any> extends OrderCards<Order> {
  load: (id: Numeric) => Promise<Order>
}

export interface OrderKind<Order extends { id: Numeric } = any> extends OrderCards<Order> {
  /** A seller's list, which needs no cashier. */
  isDesk?: boolean
  tabs: { name: string, load: (page: Paging) => Promise<{ datas?: Order[] }> }[]
  pageSize?: number
  /** Prepares data that all bodies of a list share. `tab` is the index of the open tab. */
  setup?: (tab: Ref<number>) => void
  /** Replaces the usual cashier, for example if the buyer must choose an offer before paying. */
  cashier?: Component
  /** Runs if an unpaid order expires while the list is visible. */
  cancel?: OrderAction<Order>
}
