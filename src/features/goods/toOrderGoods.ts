import type { CartLine } from '@/records/checkout'
import type { Joined, Numeric } from '@/records/common'
import type { Activity, ChainOrder, Person } from '@/records/community'
import type { PickUpPlace, Shop, Spec } from '@/records/goods'
import { handover } from '@/kit/screen/handover'

// A detail screen passes its goods with `give`; the checkout reads them with `take`.

/** The chosen spec, as the buyer saw it. */
export interface OrderGoods {
  /** The id of the spec. */
  id: Numeric
  name: string
  specName?: string
  goodsImg: string
  price: Numeric
  /** At least 1. */
  buyNum: number
}

export function toOrderGoods({ id, name, specsName, img, price }: Spec, buyNum: number): OrderGoods {
  return { id, name, specName: specsName, goodsImg: img, price, buyNum }
}

export interface SpecialtyOrderGoods extends OrderGoods {
  shopName?: string
  logo?: string
  storeInfo?: Shop
}

export interface MallOrderGoods extends OrderGoods {
  storeId: Numeric
  /** The shop's phone number. */
  storeTep?: string
  shopName: string
  logo?: string
  fastText?: string
}

interface SupermarketOrderGoods extends OrderGoods {
  storeInfo?: Shop
  /** Empty if the store has no pickup place. */
  shopSelfPickupAddress: Partial<PickUpPlace>
}

/** Includes the work that recommends the goods. */
export interface PromotedOrderGoods extends OrderGoods {
  worksUserId: Numeric
  worksId: Numeric
  /** 1 article, 2 video. */
  worksType: Numeric
  storeInfo?: Shop
}

/** The checkout gets the other data together with the price. */
interface ProjectOrderGoods extends Pick<OrderGoods, 'id' | 'specName' | 'buyNum'> {
  projectSquareId: Numeric
  /** 1 shipped, 2 redeemed at the venue. */
  distributeType: Joined
}

export const specialtyOrderGoodsInfo = handover<SpecialtyOrderGoods>('specialtyOrderGoodsInfo')
export const buyGoodsOrderGoodsInfo = handover<MallOrderGoods>('buyGoodsOrderGoodsInfo')
export const supermarketOrderGoodsInfo = handover<SupermarketOrderGoods>('supermarketOrderGoodsInfo')
export const selectGoodsOrderGoodsInfo = handover<OrderGoods>('selectGoodsOrderGoodsInfo')
export const welfareGoodsOrderGoodsInfo = handover<OrderGoods>('welfareGoodsOrderGoodsInfo')
export const projectOrderGoodsInfo = handover<ProjectOrderGoods>('projectOrderGoodsInfo')
/** Cart lines of one kind that are ordered together. */
export const cartOrderGoodsInfo = handover<CartLine[]>('cartOrderGoodsInfo')
/** The ids of all cart lines of a community store. */
export const communitySupermarketCartId = handover<Numeric[]>('communitySupermarketCartId')
/** The lines of a group purchase, and the store for pickup. */
export const communitySolitaireGoodsVoList = handover<{ shopId: Numeric, communitySolitaireGoodsVoList: ChainOrder['solitaireGoodsFormList'] }>('communitySolitaireGoodsVoList')
export const communityActivityOrderInfo = handover<Activity>('communityActivityOrderInfo')
export const communityActivityCrowdOrderInfo = handover<Person>('communityActivityCrowdOrderInfo')
