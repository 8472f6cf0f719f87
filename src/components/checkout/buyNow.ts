import type { Deduction } from '@/app/api/types/checkout'
import type { handover } from '@/composables/handover'
import type { OrderGoods } from '@/composables/orderGoods'
import type { CheckoutKind, PlacedOrder, Price } from '@/composables/useCheckout'
import type { Numeric } from '@/store/types'

interface Buyer { addressId: Numeric, dePrices: Deduction[] }

/** What differs between the kinds of goods that are bought at once. */
export interface BuyNowKind<Goods extends OrderGoods> extends Pick<CheckoutKind<object, Price>, 'accounts' | 'backPage' | 'thanks'> {
  /** Where the goods detail has left the choice. */
  goodsInfo: Pick<ReturnType<typeof handover<Goods>>, 'take'>
  shop?: (goods: Goods) => { shopName?: string, logo?: string, tep?: string }
  price: (goods: Goods, buyer: Buyer) => Promise<Price>
  create: (goods: Goods, order: Buyer & { remark: string }, price: Price) => Promise<PlacedOrder | undefined>
  /** What the amount of the goods is called. */
  goodsTitle?: string
  /** Stands before the price of one. */
  sign?: string
}
