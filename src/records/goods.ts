import type { BlocksText, Joined, MediaText, Named } from './common'
import type { Numeric } from './user'

/** A selling shop, as goods carry it and as its front asks for it. */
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

/** A convenience store, found by its distance. */
export interface NearbyStore extends Shop {
  /** Metres. */
  ranges?: Numeric
  shopSelfPickupAddress?: PickUpPlace
}

/** One combination that can be bought. Its `id` is what carts and orders call `goodsId`. */
export interface Spec {
  id: Numeric
  name: string
  /** Missing where goods have a single spec. */
  specsName?: string
  img: string
  price: Numeric
  linePrice?: Numeric
  /** Deduction money usable now. */
  dePrice?: Numeric
  maxDePriceText?: string
  /** By membership level, from the lowest. */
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
  /** What deductions cover; shown unless 0. */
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

/** Mall goods carry their shop in fields of their own, and the channel in each spec. */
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

/** Among welfare goods, prices count coupons. */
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

/** Two levels; a second-level category has no `child`. */
export interface ShopCategory extends Named { child?: ShopCategory[] }

export interface MallCategory extends Named { icon?: string, sub?: MallCategory[] }

/** A laid-out strip of goods; `content` is its JSON text. */
export interface LayoutBlock { id: Numeric, content: string }

/** Goods that a work may carry; `shopId` tells one from another. */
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
  /** What the creator earns by one sale. */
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
  /** What a creator earns by one sale, how many take part, and what they have earned so far. */
  pubHirePrice?: Numeric
  participateNum?: Numeric
  commerceIncome?: Numeric
}
