import type { OrderAction } from './useOrderActions'

/**
 * The name of an order state, and the actions that the state allows. For example, the buyer can request a refund if
 * `requestRefund` is in `list` or `detail`. Each kind of orders has its table of states in its file in `kinds/`, or in
 * `features/services/orders/`.
 */
export interface OrderState<Listed, Opened = Listed> {
  /** The name on the order detail. Most lists show the server's text. */
  word?: string
  /** The label of the amount in the list. */
  amountName?: string
  /** The buyer's actions in the list. */
  list?: OrderAction<Listed>[]
  /** The buyer's actions on the order detail. Default: `list`. */
  detail?: OrderAction<Opened>[]
  /** The name and the actions for the seller. */
  seller?: { word?: string, list?: OrderAction<Listed>[] }
}

/** The states of one kind of orders, by the server's codes. */
export type OrderStates<Listed, Opened = Listed> = Record<number, OrderState<Listed, Opened>>
