import type { CheckoutKind, PlacedOrder, Price } from './checkoutKind'
import type { OrderGoods } from '@/features/goods/toOrderGoods'
import type { handover } from '@/kit/screen/handover'
import type { Deduction } from '@/records/checkout'
import type { Numeric } from '@/records/user'

interface Buyer { addressId: Numeric, dePrices: Deduction[] }

/** What differs between the kinds of goods that are bought at once. */
export interface BuyNowKind<Goods extends OrderGoods> extends Pick<CheckoutKind<object, Price>, 'accounts' | 'backPage' | 'onPaidWithoutCash'> {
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
