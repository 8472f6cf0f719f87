import type { Numeric } from './user'

/** Money of the buyer that an order uses: 30 consumption money, 40 balance. Price and order requests take both. */
export interface Deduction {
  type: number
  price: Numeric
  /** The buyer's whole account. */
  totalPrice?: Numeric
  title?: string
  alertText?: string
}

/** `payType`: 20 through the payment app, 99 when no cash is due. */
export interface GroupPayment { groupOrderCode: Numeric, payType: Numeric }

/** What the payment app needs; nothing when no cash was due. */
export interface PaymentOrder { orderInfo?: string }

/** The same, where the pay way goes in as `payWay`. */
export interface PaymentInfo { payInfo?: string }

/** `price` is the cash still due. */
export interface OrderGroup { price: Numeric, groupOrderCode: Numeric }

/** Cash is still due when `needPay` is 1. */
export interface CreatedOrder { needPay: Numeric, orderId: Numeric }

/** Of each kind of the buyer's money, what the order uses and what there is. */
export interface UsedMoney {
  useUsePrice: Numeric
  usePrice: Numeric
  useAccPrice: Numeric
  accPrice: Numeric
}

export interface OrderPrice extends UsedMoney {
  goodsPrice: Numeric
  freight: Numeric
  /** Deduction money, which the server applies by itself. */
  useDeductPrice: Numeric
  orderPrice: Numeric
  deTotalPrice: Numeric
  /** The cash still due. */
  practicalPrice: Numeric
}

/** The mall's own words for the same amounts. */
export interface MallPrice {
  goodsTotalPrice: Numeric
  fastPrice: Numeric
  useDeofferPrice: Numeric
  useDeUsePrice: Numeric
  orgUsePrice: Numeric
  useDeAccmonyPrice: Numeric
  orgAccmonyPrice: Numeric
  payTotalPrice: Numeric
  deTotalPrice: Numeric
  payRealPrice: Numeric
}

/** `goodsId` is the chosen spec. */
export interface BuyNow {
  goodsId: Numeric
  number: Numeric
  addressId: Numeric
  moveShopId: Numeric
  dePrices: Deduction[]
}

/** Paid with coupons, so without deductions. */
export type Coupons = Omit<BuyNow, 'moveShopId' | 'dePrices'>

/** `goodsid` is the chosen spec. */
export interface MallBuyNow {
  goodsid: Numeric
  goodsNum: Numeric
  addressId: Numeric
  moveShopId: Numeric
  dePrices: Deduction[]
}

/** Goods as the buyer saw them when ordering. */
export interface Ordered { goodsImg: string, goodsSpecItem?: string, remark?: string }

/** Where convenience-store goods go: 2 picked up, 3 delivered. */
interface Delivery {
  deliveryType: Numeric
  buyerMobile?: string
  addressId?: Numeric
  selfPickupAddressId?: Numeric
  lat?: Numeric
  lon?: Numeric
}

export type StoreBuyNow = Omit<BuyNow, 'addressId'> & Delivery
export type StoreCartOrder = { cartId: Numeric[], dePrices: Deduction[] } & Delivery

export interface NewCartLine {
  /** The spec. */
  goodsId: Numeric
  goodsSpecDetailsValue?: string
  goodsUrl: string
  number: Numeric
  shopId: Numeric
  /** The shop's. */
  type: Numeric
  shopChannelId?: Numeric
}

export interface CartLine {
  cartId: Numeric
  /** The spec. */
  id: Numeric
  name: string
  img: string
  specValue?: string
  price: Numeric
  linePrice?: Numeric
  number: Numeric
  stockNumber: Numeric
  channelName?: string
}

export interface CartKind {
  typeName: string
  cartInfoList: { shopName: string, shopSelfPickupAddress?: { id: Numeric }, shopGoodsList: CartLine[] }[]
}

/** A kind without lines is missing. */
export type Cart = Partial<Record<'电商' | '便利店', CartKind>>

/** Of an order that may hold several lines. */
export interface OrderTotals {
  totalOrderPrice: Numeric
  /** Deduction money, which the server applies by itself. */
  totalOfferPrice: Numeric
  totalUsePrice: Numeric
  usePrice: Numeric
  totalAccPrice: Numeric
  accPrice: Numeric
  /** The cash still due. */
  totalRealOrderPrice: Numeric
}

export interface CartPrice extends OrderTotals {
  moveShopCartInfoList: {
    shopName: string
    shopMobile?: string
    shopOrderPrice: Numeric
    freight: Numeric
    shopGoodsCartVoList: { img: string, goodsName: string, goodsSpecItem?: string, price: Numeric, goodsNumber: Numeric }[]
  }[]
}

/** Of one deduction: what is used and what there is. */
export interface DeductPrice { payType?: Numeric, deVal: Numeric, orgVal: Numeric }
