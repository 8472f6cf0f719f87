import type { OrderList } from './showOrders'
import type { EndpointName } from '@/app/api/findEndpoint'
import type { Numeric } from '@/records/common'

/** An order to pay at the cashier. */
export interface CashierOrder {
  /** In yuan. */
  price: Numeric
  /** The server call that pays the order. */
  orderApi: EndpointName
  /** Further fields of that call. */
  orderParams?: object
  /** Identifies the order if `orderParams` also holds other fields. */
  orderKey?: object
  /** The call's field for the payment method. */
  payWayKeyName?: string
  /** The reply's field for the payment app. */
  payParamsKeyName?: string
  /** Shown in red above the price. */
  tip?: string
  /** The open screen (no leading slash) to return to after paying or closing. Default: one screen back. */
  backPage?: string
  /** The list that shows the order. */
  orderList?: OrderList
  /** False: closing asks no question, and the sheet closes after a payment. */
  closeBtnAlert?: boolean
  theEndShowToast?: boolean
  /** The order was placed just now, so it can't be paid already. */
  isNew?: boolean
  /** The server makes one order per shop, and the lists show these orders. */
  isSplit?: boolean
  /** When the order expires, in milliseconds. Missing if the screen closes the cashier itself. */
  paymentDeadline?: number
  /** For orders whose price can still change. False: it has changed, and the user was told. */
  confirmAmountUnchanged?: () => Promise<boolean>
  /** Leaves the screen one second after a payment, successful or not. Default: true. */
  theEndBack?: boolean
}
