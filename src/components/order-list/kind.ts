import type { OrderAction } from '@/composables/useOrderActions'
import type { Page } from '@/composables/usePagedList'
import type { Numeric } from '@/store/types'

/** A line of any order, as texts. */
export interface OrderedLine {
  id: Numeric
  img: string
  name: string
  spec?: string
  price: string
  count: string
}

/** What a card says of an order, and what a person can do with it there. */
export interface OrderCard<Order> {
  heading?: string
  state?: string
  /** Until then it can be paid. */
  payUntil?: number
  lines: OrderedLine[]
  /** In grey before the amount. */
  note?: string
  amountName?: string
  amount: string
  actions: OrderAction<Order>[]
}

/** One kind of orders, with server calls, codes and words of its own. */
export interface OrderKind<Order extends { id: Numeric } = any> {
  tabs: { name: string, load: (page: Page) => Promise<{ datas?: Order[] }> }[]
  read: (order: Order) => OrderCard<Order>
  open: (order: Order) => unknown
  /** Done when the time to pay runs out before the person's eyes. */
  cancel?: OrderAction<Order>
}
