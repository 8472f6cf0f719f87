import type { CheckoutKind, NewOrder, PlacedOrder, Price } from './checkoutKind'
import type { OrderGoods } from '@/features/goods/toOrderGoods'
import type { handover } from '@/kit/screen/handover'
import type { Numeric } from '@/records/common'

interface SentOrder extends NewOrder { addressId: Numeric }

/** The differences between the kinds of goods that can be bought without the cart. */
export interface BuyNowKind<Goods extends OrderGoods> extends Pick<CheckoutKind<object, Price>, 'accounts' | 'backPage' | 'onPaidWithoutCash'> {
  /** The chosen spec, handed over by the goods detail. */
  goodsInfo: Pick<ReturnType<typeof handover<Goods>>, 'take'>
  shop?: (goods: Goods) => { shopName?: string, logo?: string, tep?: string }
  price: (goods: Goods, order: Omit<SentOrder, 'remark'>) => Promise<Price>
  create: (goods: Goods, order: SentOrder, price: Price) => Promise<PlacedOrder | undefined>
  /** The label of the goods amount. */
  goodsTitle?: string
  /** The text before the unit price. */
  sign?: string
}
