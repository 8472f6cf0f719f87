import type { OrderGoods } from '@/features/goods/toOrderGoods'
import type { BlocksText, Joined, MediaText, Numeric } from '@/records/common'
import type { FreightRule, Shop, Spec } from '@/records/goods'
import type { PageCode } from '@/records/system'

/** The data of the detail screen, the same for all kinds of goods. */
export interface DetailGoods {
  id: Numeric
  loopImg: MediaText
  goodsInfo?: BlocksText
  /** In the server's order, each with its sales channel. */
  specs: Spec[]
  /** The spec whose name and price the screen shows. */
  displaySpec: Spec
  /** The platform's category and the shop's category. */
  categories: [Joined?, Joined?]
  deliveryAddress?: string
  rules?: FreightRule
  shop: Partial<Shop>
  /** Passes the chosen spec to the checkout, with the data that it needs of the shop. */
  handOver: (chosen: OrderGoods) => void
}

export interface GoodsKind<Reply> {
  load: (id: string) => Promise<Reply>
  read: (reply: NonNullable<Reply>) => DetailGoods
  followType: number
  forwardType: number
  page: PageCode
  poster: { title: string, sign: string }
  /** The screen that shows the shop. Without it, there is no link to the shop. */
  storeFront?: 'specialtyStore' | 'mallStore'
  /** The view is added to the browsing history. */
  isRecorded?: boolean
  checkout: string
}
