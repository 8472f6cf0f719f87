import type { Component, Ref } from 'vue'
import type { OrderedLine } from '@/features/goods/orderedLine'
import type { OrderAction } from '@/features/orders/useOrderActions'
import type { Paging } from '@/records/common'
import type { Numeric } from '@/records/user'

/** What a card says of an order, and what a person can do with it there. */
export interface OrderCard<Order> {
  /** Before the heading. */
  logo?: string
  heading?: string
  /** What a tap on the heading does, in place of opening the order. */
  headingAction?: { icon: string, name?: string, run: () => unknown }
  state?: string
  /** These and the amount belong to the usual card. */
  lines?: OrderedLine[]
  /** The latest that has happened to it. */
  progress?: { content: string, dateTime: string }
  /** In grey before the amount. */
  note?: string
  amountName?: string
  amount?: string
  /** What it brings whoever sells it. */
  income?: string
  /** Where that isn't "预估收益". */
  incomeName?: string
  actions: OrderAction<Order>[]
}

/** How orders of one kind show in any list. */
export interface OrderCards<Order extends { id: Numeric } = any> {
  read: (order: Order) => OrderCard<Order>
  /** Missing where all there is to know stands on the card. */
  open?: (order: Order) => unknown
  /** Shows an order in place of the usual lines. It gets the order and its card, and tells by `open` and `act` what was tapped. */
  body?: Component
  /** What follows below the buttons. It gets the order, and tells by `act` what was tapped. */
  below?: Component
  /** Until when an unpaid order can be paid. */
  paymentDeadline?: (order: Order) => number | undefined
}

/** Orders that somebody has looked for. */
export interface FoundOrders<Order extends { id: Numeric } = any> extends OrderCards<Order> {
  /** One of them as it stands now, whether or not it would still be found. */
  load: (id: Numeric) => Promise<Order>
}

/** One kind of orders, with server calls, codes and words of its own. */
export interface OrderKind<Order extends { id: Numeric } = any> extends OrderCards<Order> {
  /** The orders that somebody has to serve: nothing is paid here. */
  isDesk?: boolean
  tabs: { name: string, load: (page: Paging) => Promise<{ datas?: Order[] }> }[]
  pageSize?: number
  /** For what the bodies of a list share. `tab` is the place of the open one. */
  setup?: (tab: Ref<number>) => void
  /** Takes the place of the usual cashier, as where something is still to be chosen before paying. */
  cashier?: Component
  /** What is done when the time to pay is over before the person's eyes. */
  cancel?: OrderAction<Order>
}
