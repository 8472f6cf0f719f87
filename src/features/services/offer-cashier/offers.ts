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
