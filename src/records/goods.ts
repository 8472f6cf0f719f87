import type { BlocksText, Joined, MediaText, Named, Numeric } from './common'

/** A shop, in goods records and on its own page. */
export interface Shop {
  id: Numeric
  businessId?: Numeric
  /** 1 e-commerce, 2 catering, 3 services, 4 convenience store. */
  type?: Numeric
  shopName: string
  logo?: string
  /** One line about the shop. */
  businessInfo?: string
  tep?: string
  shopAddress?: string
  lat?: Numeric
  lon?: Numeric
}

export interface PickUpPlace { id: Numeric, address?: string, lat?: Numeric, lon?: Numeric }

/** A convenience store in a list sorted by distance. */
export interface NearbyStore extends Shop {
  /** The distance in metres. */
  ranges?: Numeric
  shopSelfPickupAddress?: PickUpPlace
}

/** A spec of goods. Carts and orders call its `id` `goodsId`. */
export interface Spec {
  id: Numeric
  name: string
  /** Missing if the goods have only one spec. */
  specsName?: string
  img: string
  price: Numeric
  linePrice?: Numeric
  /** The deduction money that the user can use now. */
  dePrice?: Numeric
  maxDePriceText?: string
  /** Prices by membership level, from the lowest. */
  goodsVipDeVoList?: { price: Numeric, vipPrice: Numeric }[]
  luckyPrice?: Numeric
  stockNumber: Numeric
  code?: string
  channelId?: Numeric
}

/** Goods in a list. */
export interface GoodsCard {
  id: Numeric
  name: string
  price: Numeric
  linePrice?: Numeric
  /** The part of the price that deduction money can cover. */
  eggCurrency?: Numeric
  img?: MediaText
  loopImg?: MediaText
}

export interface GiftCard { id: Numeric, name: string, loopImg: MediaText, price: Numeric, luckyPrice?: Numeric }

export interface FreightRule { freight?: string, area?: string }

/** Area specialties, and convenience-store goods. */
export interface Goods {
  id: Numeric
  name?: string
  loopImg: MediaText
  goodsInfo?: BlocksText
  shopGoodsVOList: Spec[]
  moveShop?: Shop
  shopDistributeRules?: FreightRule
  shopSelfPickupAddress?: PickUpPlace
  deliveryAddress?: string
  shopCategoryName?: Joined
  shopStoreCategoryName?: Joined
  channelId?: Numeric
}

/** In mall goods, the shop fields are part of the record, and each spec has its channel. */
export interface MallGoods {
  id: Numeric
  loopImg: MediaText
  goodsInfo?: BlocksText
  shopGoods: Spec[]
  sendAddress?: string
  fastText?: string
  fastNotText?: string
  sysCategory?: Joined
  shopCategory?: Joined
  shopId: Numeric
  shopName: string
  shopLogo?: string
  shopText?: string
  shopMobile?: string
  shopType?: Numeric
  businessId?: Numeric
}

/** Prices of welfare goods are numbers of coupons. */
export interface GiftGoods {
  id: Numeric
  loopImg: MediaText
  goodsInfo?: BlocksText
  luckyPrice?: Numeric
  shopGoodsVOList: Spec[]
}

/** Goods in a shop front, with their specs. */
export interface ShelfGoods {
  id: Numeric
  name?: string
  loopImg?: MediaText
  saleNum?: Numeric
  stockNumber?: Numeric
  number?: Numeric
  moveShopId?: Numeric
  channelId?: Numeric
  shopGoodsVOList: Spec[]
}

/** A category in one of two levels. The second level has no `child`. */
export interface ShopCategory extends Named { child?: ShopCategory[] }

export interface MallCategory extends Named { icon?: string, sub?: MallCategory[] }

/** A block of goods with a layout. `content` is its JSON text. */
export interface LayoutBlock { id: Numeric, content: string }

/** Goods that a creator can add to a work. `shopId` is the unique id. */
export interface PromotedCard {
  shopId: Numeric
  shopGroupId: Numeric
  img: string
  name: string
  specsName?: string
  labelName?: Joined
  price: Numeric
  linePrice?: Numeric
  maxDePrice?: Numeric
  /** The creator's commission for one sale. */
  pubHirePrice?: Numeric
}

export interface PromotedGoods {
  name: string
  specsName?: string
  price: Numeric
  dePrice?: Numeric
  maxDePrice?: Numeric
  img: string
  loopImg: MediaText
  goodsInfo?: BlocksText
  deliveryAddress?: string
  shopCategoryName?: Joined
  shopStoreCategoryName?: Joined
  shopDistributeRules?: FreightRule
  moveShop: Shop
  /** The commission for one sale, the number of participants, and their total income. */
  pubHirePrice?: Numeric
  participateNum?: Numeric
  commerceIncome?: Numeric
}
