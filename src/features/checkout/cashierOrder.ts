import type { OrderList } from './showOrders'
import type { EndpointName, ParamsOf } from '@/app/api/findEndpoint'
import type { Numeric } from '@/records/common'

export type PayWay = 'payType' | 'payWay'
type Params<Api extends EndpointName> = Exclude<ParamsOf<Api>, void>

/** The server calls with a field for the payment method. */
type PaymentApi = { [Api in EndpointName]: Extract<keyof Params<Api>, PayWay> extends never ? never : Api }[EndpointName]

/** A server call that pays an order, and its parameters. The cashier adds the payment method if it is missing. */
export type PaymentCall<Api extends PaymentApi = PaymentApi> = {
  [Name in Api]: { orderApi: Name, orderParams: Partial<Params<Name>> & Omit<Params<Name>, PayWay> }
}[Api]

/** The payment calls that identify the order by this parameter. */
export type PaidBy<Param extends string> = { [Api in PaymentApi]: Param extends keyof Params<Api> ? Api : never }[PaymentApi]

/** An order to pay at the cashier. */
export type CashierOrder = PaymentCall & CashierOptions

export interface CashierOptions {
  /** In yuan. */
  price: Numeric
  /** Identifies the order if `orderParams` also holds other fields. */
  orderKey?: object
  /** The call's field for the payment method. */
  payWayKeyName?: PayWay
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
  /** The order comes from a list of orders. A checkout may have paid it just now under another id. */
  isListed?: boolean
  /** The server makes one order per shop, and the lists show these orders. */
  isSplit?: boolean
  /** When the order expires, in milliseconds. Missing if the screen closes the cashier itself. */
  paymentDeadline?: number
  /** For orders whose price can still change. False: it has changed, and the user was told. */
  confirmAmountUnchanged?: () => Promise<boolean>
  /** Leaves the screen one second after a payment, successful or not. Default: true. */
  theEndBack?: boolean
}
