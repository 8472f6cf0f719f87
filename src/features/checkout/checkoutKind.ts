import type { CashierOrder } from './cashierOrder'
import type { OrderList } from './showOrders'
import type { CartPrice, Deduction } from '@/records/checkout'
import type { Numeric, ReceiveAddress } from '@/records/user'

/** What an order costs, whatever its server area calls the amounts. Those that it doesn't know are missing. */
export interface Price {
  goods?: Numeric
  freight?: Numeric
  /** Deduction money, which the server applies by itself. */
  offset?: Numeric
  /** The buyer's own money, account by account: what the order uses of it, and all there is. */
  accounts?: { used: Numeric, balance: Numeric }[]
  total?: Numeric
  deducted?: Numeric
  /** Still to be paid. */
  cash?: Numeric
  /** All of the cash that is paid now, where the rest follows at the venue. */
  deposit?: Numeric
  /** What is ordered of each shop, where there may be several. */
  shops?: CartPrice['moveShopCartInfoList']
}

/** The buyer's own money of one kind. */
export interface Account { title: string, alertText: string, type: number }

/** What the price of an order needs to know. */
export interface PricedKind<Choice extends object, Found extends Price> {
  /** All that the price depends on beside the deductions: each new one is priced. Undefined while something is missing. */
  choice: () => Choice | undefined
  price: (choice: Choice, dePrices: Deduction[]) => Promise<Found>
  /** The buyer's own money that may pay a part. */
  accounts?: Account[]
  /** The buyer's wishes stand, even where an order could use less; else the server's figures take their place. */
  keepsChosenAmounts?: boolean
}

/** An order that exists, as the cashier needs it. */
export interface PlacedOrder extends Pick<CashierOrder, 'price' | 'orderApi' | 'orderKey' | 'isSplit' | 'payParamsKeyName' | 'paymentDeadline'> {
  /** Cash is due: the buyer pays it at the cashier. */
  needPay: boolean
  orderParams: object
  payWayKeyName: string
  /** The pay code that settles an order without cash due; none where placing it was enough. */
  freePayCode?: number
  /** Nothing is ordered before it is paid: until then, the price may still change. */
  isPaidFirst?: true
  /** The buyer sees the cashier even when no cash is due. */
  showsCashier?: true
}

/** What differs between the kinds of orders, from the first price to the thanks. */
export interface CheckoutKind<Choice extends object, Found extends Price> extends PricedKind<Choice, Found> {
  /** What is bought, by its ids. */
  itemIds: () => Numeric[]
  /** Nothing when the answer names no order. */
  create: (choice: Choice, order: { dePrices: Deduction[], remark: string }, price: Found) => Promise<PlacedOrder | undefined>
  /** What the buyer has yet to do before ordering. */
  validationError?: () => string | undefined | false
  /** Reads anew what a price is made of that the server doesn't work out. */
  reloadPriceData?: () => Promise<unknown>
  /** Reads anew what else the buyer goes by, as when a show begins: true, or what to say of the change. */
  verifyDetails?: () => Promise<true | string>
  /** Where it goes, as long as the buyer is shown that. */
  deliveryAddress?: () => ReceiveAddress | undefined
  /** While the amounts are being worked out, nothing that they depend on can be tapped. */
  locksWhilePricing?: boolean
  /** The open screen (no leading slash) that the buyer returns to. */
  backPage: string
  /** The list that shows such orders. Undefined: there is none, unpaid orders expire, and `backPage` shows what was paid. */
  orderList: OrderList | undefined
  /** Said when an order without cash due is settled, or what is done instead. */
  onPaidWithoutCash?: string | (() => void)
}
