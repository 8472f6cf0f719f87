import type { PaymentCall } from '@/features/checkout/cashierOrder'
import type { Deduction } from '@/records/checkout'
import type { Numeric } from '@/records/common'
import type { DemandOrderDetail } from '@/records/services'

export interface Offer { id: Numeric, shop: string, price: Numeric }

/** An order that the buyer pays by choosing an offer. */
export interface OfferPayment extends PaymentCall<'serve.serCHallOrderPay'> {
  price: Numeric
  orderKey: { demandId: Numeric }
  offers: Offer[]
  /** Set if the buyer has already chosen an offer. */
  chosen?: Offer
  /** Replaces `orderParams` when the buyer has chosen an offer. */
  paramsOf: (offer: Offer, dePrices: Deduction[], cash: number) => OfferPayment['orderParams']
}

export const toOffers = ({ orderPrice }: Pick<DemandOrderDetail, 'orderPrice'>): Offer[] => (orderPrice ?? []).map(({ shopPriceid, shopName, price }) => ({ id: shopPriceid, shop: shopName, price }))

/** The current offers. Empty after the buyer has chosen one. */
export async function loadOffers(id: Numeric) {
  const demand = await $API.serve.serCHallOrderInfo.http({ id })
  return Number(demand.orderState) === 1 ? toOffers(demand) : []
}
