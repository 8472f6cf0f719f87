import type { Component } from 'vue'
import type { OrderAction } from '@/composables/useOrderActions'
import type { Page } from '@/composables/usePagedList'
import type { Numeric } from '@/store/types'

/** A line of any order, as texts. */
export interface OrderedLine {
  id: Numeric
  img: string
  /** Higher than wide. */
  isPoster?: boolean
  name: string
  /** In red after the name. */
  tag?: string
  /** In one line, or in several. */
  spec?: string | string[]
  /** What it would cost without deductions, struck out. */
  fullPrice?: string
  price?: string
  /** In grey below the price. */
  notes?: string[]
  count?: string
}

/** What a card says of an order, and what a person can do with it there. */
export interface OrderCard<Order> {
  heading?: string
  /** What a tap on the heading does, in place of opening the order. */
  reach?: { icon: string, name?: string, run: () => unknown }
  state?: string
  /** These and the amount belong to the usual card. */
  lines?: OrderedLine[]
  /** In grey before the amount. */
  note?: string
  amountName?: string
  amount?: string
  actions: OrderAction<Order>[]
}

/** One kind of orders, with server calls, codes and words of its own. */
export interface OrderKind<Order extends { id: Numeric } = any> {
  tabs: { name: string, load: (page: Page) => Promise<{ datas?: Order[] }> }[]
  read: (order: Order) => OrderCard<Order>
  open: (order: Order) => unknown
  /** Shows an order in place of the usual lines. It gets the order and its card, and tells by `open` and `act` what was tapped. */
  body?: Component
  /** For what the bodies of a list share. */
  setup?: () => void
  /** Takes the place of the usual cashier, as where something is still to be chosen before paying. */
  cashier?: Component
  /** Until when an unpaid order can be paid, and what is done when that is over before the person's eyes. */
  payUntil?: (order: Order) => number | undefined
  cancel?: OrderAction<Order>
}
