import type { CashierOptions, PaymentCall, PayWay } from './cashierOrder'
import type { OrderList } from './showOrders'
import type { CartPrice, Deduction } from '@/records/checkout'
import type { Numeric } from '@/records/common'
import type { ReceiveAddress } from '@/records/user'

/** The price of an order, with the same names for all kinds. Amounts that the server doesn't send are missing. */
export interface Price {
  goods?: Numeric
  freight?: Numeric
  /** Deduction money (抵扣金), which the server applies automatically. */
  offset?: Numeric
  /** For each account of the buyer: the amount used for this order, and the balance. */
  accounts?: { used: Numeric, balance: Numeric }[]
  total?: Numeric
  /** Deduction money and accounts together. */
  deducted?: Numeric
  /** The amount due after all deductions. */
  cash?: Numeric
  /** The part of the cash to pay now. The buyer pays the rest at the venue. */
  deposit?: Numeric
  /** The ordered lines, grouped by shop. */
  shops?: CartPrice['moveShopCartInfoList']
}

/** A balance of the buyer that can pay a part of an order. */
export interface Account { title: string, alertText: string, type: number }

/** How the price of an order is loaded. */
export interface PricedKind<Choice extends object, KindPrice extends Price> {
  /** Everything that the price depends on, except the deductions. A new value loads a new price. Undefined: something is missing. */
  choice: () => Choice | undefined
  /** Asks the server for the price. Only home services calculate it here, with `priceWithDeductions`. */
  price: (choice: Choice, dePrices: Deduction[]) => Promise<KindPrice>
  accounts?: Account[]
  /** True: the amounts chosen by the buyer stay. Otherwise, the amounts of the server's reply replace them. */
  keepsChosenAmounts?: boolean
}

/** An order that is ready to be paid. */
export type PlacedOrder = PaymentCall & Pick<CashierOptions, 'price' | 'orderKey' | 'isSplit' | 'payParamsKeyName' | 'paymentDeadline'> & {
  /** The buyer must pay cash at the cashier. */
  needPay: boolean
  payWayKeyName: PayWay
  /** The payment method for an order without cash due. Missing if the order needs no payment call then. */
  freePayCode?: number
  /** The payment creates the order, so the price can change until then. */
  isPaidFirst?: true
  /** Opens the cashier even if no cash is due. */
  showsCashier?: true
}

/** What the buyer adds to the choice. */
export interface NewOrder { dePrices: Deduction[], remark: string }

/** The differences between the kinds of checkouts. */
export interface CheckoutKind<Choice extends object, KindPrice extends Price> extends PricedKind<Choice, KindPrice> {
  /** Used to detect a second order for the same items. */
  itemIds: () => Numeric[]
  /** Nobody needs the same items twice, so the buyer is asked before another order soon after the payment. */
  isBoughtOnce?: true
  /** Undefined: the reply contains no order. */
  create: (choice: Choice, order: NewOrder, price: KindPrice) => Promise<PlacedOrder | undefined>
  validationError?: () => string | undefined | false
  /** Reloads the data of a price that the app calculates itself. */
  reloadPriceData?: () => Promise<unknown>
  /** Reloads other facts, such as the start time of a film. True, or a message about what has changed. */
  verifyDetails?: () => Promise<true | string>
  /** The address that the checkout shows. */
  deliveryAddress?: () => ReceiveAddress | undefined
  /** While the price loads, the buyer can't change choices that affect it. */
  locksWhilePricing?: boolean
  /** The open screen (no leading slash) to return to. */
  backPage: string
  /** The list that shows such orders. Undefined: there is none, unpaid orders expire, and `backPage` shows paid ones. */
  orderList: OrderList | undefined
  /** A toast text, or a function that runs instead. */
  onPaidWithoutCash?: string | (() => void)
}
