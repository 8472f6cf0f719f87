import type { Numeric } from './common'

/**
 * Wallet money that pays for an order: type 30 is consumption money, 40 the balance. Price requests and orders
 * need both rows.
 */
export interface Deduction {
  type: number
  price: Numeric
  /** The balance of the account. */
  totalPrice?: Numeric
  title?: string
  alertText?: string
}

/** `payType`: 20 through the payment app, 99 when no cash is due. */
export interface GroupPayment { groupOrderCode: Numeric, payType: Numeric }

/** The data for the payment app; missing if no cash was due. */
export interface PaymentOrder { orderInfo?: string }

/** Like `PaymentOrder`, for requests with `payWay`. */
export interface PaymentInfo { payInfo?: string }

/** `price` is the cash still due. */
export interface OrderGroup { price: Numeric, groupOrderCode: Numeric }

/** `needPay` is 1 if cash is still due. */
export interface CreatedOrder { needPay: Numeric, orderId: Numeric }

/** The used amount and the balance of each account. */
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

/** The same amounts under the mall's field names. */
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

/** Goods paid with coupons have no deductions. */
export type Coupons = Omit<BuyNow, 'moveShopId' | 'dePrices'>

/** `goodsid` is the chosen spec. */
export interface MallBuyNow {
  goodsid: Numeric
  goodsNum: Numeric
  addressId: Numeric
  moveShopId: Numeric
  dePrices: Deduction[]
}

/** The goods at the time of the order. */
export interface Ordered { goodsImg: string, goodsSpecItem?: string, remark?: string }

/** `deliveryType`: 2 pickup, 3 delivery. */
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
  /** The type of the shop. */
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

/** A kind without goods is missing. */
export type Cart = Partial<Record<'电商' | '便利店', CartKind>>

/** The totals of an order with one or more lines. */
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

/** The used amount and the balance of one account. */
export interface DeductPrice { payType?: Numeric, deVal: Numeric, orgVal: Numeric }
