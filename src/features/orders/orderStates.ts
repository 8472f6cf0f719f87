import type { OrderAction } from './useOrderActions'

/** What an order in one state is called, and what can be done with it. */
export interface OrderState<Listed, Opened = Listed> {
  /** On the order's own screen. Most lists show the server's word. */
  word?: string
  /** What the amount is called in the list. */
  amountName?: string
  list?: OrderAction<Listed>[]
  /** On the order's own screen, where these aren't the buttons of the list. */
  detail?: OrderAction<Opened>[]
  /** The same for whoever sells it. */
  seller?: { word?: string, list?: OrderAction<Listed>[] }
}

/** By the codes of one kind. */
export type OrderStates<Listed, Opened = Listed> = Record<number, OrderState<Listed, Opened>>
