import type { Deduction } from '@/app/api/types/checkout'
import type { OrderPayment } from '@/composables/useOrderActions'
import type { Numeric } from '@/store/types'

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
