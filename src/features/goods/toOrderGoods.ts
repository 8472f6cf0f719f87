import type { CartLine } from '@/records/checkout'
import type { Joined } from '@/records/common'
import type { Activity, ChainOrder, Person } from '@/records/community'
import type { PickUpPlace, Shop, Spec } from '@/records/goods'
import type { Numeric } from '@/records/user'
import { handover } from '@/kit/screen/handover'

// What a goods detail leaves for its checkout: `give` there; `take` here, which removes it with the screen.

/** The chosen spec, as the buyer saw it. */
export interface OrderGoods {
  /** The spec: what price and order requests call the goods. */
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
  /** An empty record where the store has none. */
  shopSelfPickupAddress: Partial<PickUpPlace>
}

/** Handed over directly, with the work that recommends the goods. */
export interface PromotedOrderGoods extends OrderGoods {
  worksUserId: Numeric
  worksId: Numeric
  /** 1 article, 2 video. */
  worksType: Numeric
  storeInfo?: Shop
}

/** What the checkout of a project shows beyond this comes with its price. */
interface ProjectOrderGoods extends Pick<OrderGoods, 'id' | 'specName' | 'buyNum'> {
  projectSquareId: Numeric
  /** 1 shipped, 2 used at the venue. */
  distributeType: Joined
}

export const specialtyOrderGoodsInfo = handover<SpecialtyOrderGoods>('specialtyOrderGoodsInfo')
export const buyGoodsOrderGoodsInfo = handover<MallOrderGoods>('buyGoodsOrderGoodsInfo')
export const supermarketOrderGoodsInfo = handover<SupermarketOrderGoods>('supermarketOrderGoodsInfo')
export const selectGoodsOrderGoodsInfo = handover<OrderGoods>('selectGoodsOrderGoodsInfo')
export const welfareGoodsOrderGoodsInfo = handover<OrderGoods>('welfareGoodsOrderGoodsInfo')
export const projectOrderGoodsInfo = handover<ProjectOrderGoods>('projectOrderGoodsInfo')
/** Lines of the cart that are ordered together, all of one kind: from the cart itself or from a shop's bag. */
export const cartOrderGoodsInfo = handover<CartLine[]>('cartOrderGoodsInfo')
/** Everything in the bag of a community's store, line by line. */
export const communitySupermarketCartId = handover<Numeric[]>('communitySupermarketCartId')
/** What somebody takes of a group purchase, and the store where it is fetched. */
export const communitySolitaireGoodsVoList = handover<{ shopId: Numeric, communitySolitaireGoodsVoList: ChainOrder['solitaireGoodsFormList'] }>('communitySolitaireGoodsVoList')
/** The activity that somebody wants to go to. */
export const communityActivityOrderInfo = handover<Activity>('communityActivityOrderInfo')
/** The person whom somebody wants to reach. */
export const communityActivityCrowdOrderInfo = handover<Person>('communityActivityCrowdOrderInfo')
