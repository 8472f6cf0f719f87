import type { OrderPayment } from '@/features/orders/useOrderActions'
import type { Deduction } from '@/records/checkout'
import type { Numeric } from '@/records/user'

export interface Offer { id: Numeric, shop: string, price: Numeric }

/** An order that is paid by choosing what somebody would do it for. */
export interface OfferPayment extends OrderPayment {
  offers: Offer[]
  /** The buyer has chosen already. */
  chosen?: Offer
  paramsOf: (offer: Offer, dePrices: Deduction[], cash: number) => object
}

/** The buyer's accounts as these payments call them. */
export const ACCOUNTS = [
  { title: '用消费金', alertText: '消费金', type: 30 },
  { title: '使用余额', alertText: '余额', type: 40 },
]
