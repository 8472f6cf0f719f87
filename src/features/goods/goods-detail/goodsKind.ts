import type { OrderGoods } from '@/features/goods/toOrderGoods'
import type { BlocksText, Joined, MediaText } from '@/records/common'
import type { FreightRule, Shop, Spec } from '@/records/goods'
import type { PageCode } from '@/records/system'
import type { Numeric } from '@/records/user'

/** A goods as the detail screen shows it, whatever its kind calls the fields. */
export interface DetailGoods {
  id: Numeric
  loopImg: MediaText
  goodsInfo?: BlocksText
  /** In the server's order, each with its sales channel. */
  specs: Spec[]
  /** Whose name and price stand for the goods. */
  shown: Spec
  /** The platform's and the shop's. */
  categories: [Joined?, Joined?]
  deliveryAddress?: string
  rules?: FreightRule
  shop: Partial<Shop>
  /** Leaves the choice to the checkout, with what that needs to know of shop and goods. */
  handOver: (chosen: OrderGoods) => void
}

/** What differs between the kinds of goods that shops sell. */
export interface GoodsKind<Found> {
  load: (id: string) => Promise<Found>
  read: (found: NonNullable<Found>) => DetailGoods
  followType: number
  forwardType: number
  page: PageCode
  poster: { title: string, sign: string }
  /** The shop's own kind of detail screen; without one, nothing leads there. */
  storeFront?: number
  /** Whether it goes into the history of what was looked at. */
  isRecorded?: boolean
  checkout: string
}
