import type { Deduction } from './checkout'
import type { BlocksText, Joined, MediaText, Named, Numeric } from './common'

/** The position is that of a community or of the user. */
export interface ServiceQuery { lat?: Numeric, lon?: Numeric, categoryId: Numeric, communityInfoId: Numeric }

/** `price` is the price of an hour. */
export interface ServiceCard extends Named { loopImg: MediaText, serTags?: Joined, price: Numeric }

/** `type`: 1 opens the step-by-step booking, 2 a list of services. */
export interface ServiceCategory extends Named { icon?: string, type?: Numeric }

export interface ServiceProvider { id: Numeric, logo?: string, shopName: string, shopAddress?: string }

/** A kind of work. `price` is the price of an hour. */
export interface ServiceType extends Named { price: Numeric }

export interface Service {
  name: string
  price: Numeric
  turnover?: Numeric
  serTags?: Joined
  loopImg: MediaText
  info?: BlocksText
  shopId: Numeric
  shopName: string
  shopLogo?: string
  shopInfo?: string
  moveName?: string
  moveAddr?: string
  /** The kinds of work. */
  serInfo: ServiceType[]
}

interface WorkPlace { wordAddr: string, wordAddrLat?: Numeric, wordAddrLon?: Numeric }

export interface CallOut { info: string, sound: string, lon?: Numeric, lat?: Numeric, wordAddr: string }

export interface NewDemand extends WorkPlace {
  serCategoryId: Numeric
  serInfo: string
  serRemark: string
  preTimeStr: string
  /** The duration in hours. */
  wordDuration: Numeric
}

export interface Booking extends WorkPlace {
  /** An id from the service's `serInfo`. */
  orderPriceId: Numeric
  /** The chosen day and hours, as the app shows them. */
  preTime: string
  wordDuration: Numeric
  dePrices: Deduction[]
  serRemark: string
  communityInfoId?: Numeric
}

/** A demand in the quote hall. */
export interface HallDemand extends WorkPlace {
  id?: Numeric
  createTime?: Numeric
  userName?: string
  userMobile?: string
  preTime?: Numeric
  wordDuration?: Numeric
  serCategory?: string
  serInfo?: string
  serRemark?: string
  infos?: { shop: string, price: Numeric }[]
  /** The offer of the seller's own shop. */
  myPrice?: Numeric
}

/** The codes depend on the list. */
export interface ServiceOrderQuery { state: Numeric }

/** `state`: 3 done, 4 cancelled. */
export interface ServiceOrderEnd { id: Numeric, state: Numeric }

export interface CallOutOrder {
  id: Numeric
  orderState: Numeric
  serInfo?: string
  serSound?: string
  /** Empty until a provider takes the call. */
  shopId?: Numeric
  shopName?: string
  shopMobile?: string
}

/** A missing time isn't shown. */
interface ServiceOrderTimes { cancelTime?: Numeric, finishTime?: Numeric, applyRefundTime?: Numeric, finishRefundTime?: Numeric }

export interface DemandOrder extends WorkPlace, ServiceOrderTimes {
  id: Numeric
  orderState: Numeric
  serCategory?: string
  serInfo?: string
  serRemark?: string
  preTime?: Numeric
  /** The provider that was chosen. */
  shopId?: Numeric
  shopName?: string
  shopPrice?: Numeric
  infos?: { id: Numeric, shop: string, price: Numeric }[]
}

export interface DemandOrderDetail {
  id: Numeric
  orderState: Numeric
  createTime?: Numeric
  preTime?: Numeric
  wordAddr: string
  wordDuration?: Numeric
  serCategory?: string
  serInfo?: string
  serRemark?: string
  shopPrice?: Numeric
  deMoneyPrice?: Numeric
  deUsePrice?: Numeric
  realPrice?: Numeric
  /** The provider that was chosen. */
  shopName?: string
  shopLogo?: string
  shopMobile?: string
  /** For sellers, the name is in `shop`. */
  orderPrice?: { shopName: string, shop?: string, price: Numeric, shopPriceid: Numeric }[]
}

/** The chosen offer. Its id comes from the list or from the detail. */
export interface OfferPayment {
  id: Numeric
  shopPriceId?: Numeric
  shopPriceid?: Numeric
  price?: Numeric
  dePrices: Deduction[]
  payType: Numeric
}

export interface AppointmentOrder extends ServiceOrderTimes {
  id: Numeric
  orderState: Numeric
  shopName: string
  shopImg?: string
  serInfoName: string
  serInfoLoopImg?: MediaText
  serCategory?: string
  wordDuration?: Numeric
  wordAddr?: string
  /** The text that was sent with the booking. */
  preTime?: string
  shopPrice: Numeric
  deUsePrice?: Numeric
  deMoneyPrice?: Numeric
  realPrice: Numeric
}

export interface AppointmentOrderDetail {
  id: Numeric
  orderState: Numeric
  createTime?: Numeric
  shopName: string
  shopMobile?: string
  shopLogo?: string
  serInfoName?: string
  /** The kind of work. */
  serCategory?: string
  wordAddr?: string
  wordDuration?: Numeric
  preTime?: string
  shopPrice: Numeric
  deUsePrice?: Numeric
  deMoneyPrice?: Numeric
  realPrice: Numeric
  serRemark?: string
}
