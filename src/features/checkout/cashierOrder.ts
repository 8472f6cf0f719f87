import type { OrderList } from './showOrders'
import type { EndpointName } from '@/app/api/findEndpoint'
import type { Numeric } from '@/records/user'

/** Something to be paid, as the cashier is told of it. */
export interface CashierOrder {
  /** In yuan, shown as it is. */
  price: Numeric
  /** The order's pay operation. */
  orderApi: EndpointName
  /** Its further fields. */
  orderParams?: object
  /** What is paid, where those also say how. */
  orderKey?: object
  /** Its field for the pay way's code. */
  payWayKeyName?: string
  /** The field of its reply that the payment app needs. */
  payParamsKeyName?: string
  /** A note in red. */
  tip?: string
  /** The open screen (no leading slash) to go back to after paying or on leaving; else one screen back. */
  backPage?: string
  /** Where the user finds the order after closing the cashier. */
  orderList?: OrderList
  /** False: closing asks nothing, and the sheet closes itself after paying. */
  closeBtnAlert?: boolean
  theEndShowToast?: boolean
  /** Ordered only now: nobody has paid it yet. */
  isNew?: boolean
  /** It becomes an order at each shop, and the lists have them one by one. */
  isSplit?: boolean
  /** When it runs out, as far as the host doesn't see to that itself. */
  paymentDeadline?: number
  /** For what has its price only when it is paid: false, and said so, once that isn't the one shown here. */
  confirmAmountUnchanged?: () => Promise<boolean>
  /** Whether it was paid or not, the screen is left a second later. */
  theEndBack?: boolean
}
