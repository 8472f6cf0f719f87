import type { Joined, Numeric } from './common'

export interface OrderLine {
  /** Refund requests use this id. */
  id: Numeric
  goodsId: Numeric
  goodsName: string
  goodsImg: string
  goodsSpecItem?: string
  goodsNum: Numeric
  goodsPrice: Numeric
  /** Only sellers get this field. */
  goodsPurchasePrice?: Numeric
  channelId?: Numeric
  /** The id of the company that sells the goods. */
  goodsSource?: Numeric
  /** 1 refundable, 2 refund requested. */
  refundState?: Numeric
}

/** The fields that all kinds of orders share. Each kind has its own codes for `orderStatus`. */
export interface Order {
  /** In a list of refunds, the id of the refund. */
  id: Numeric
  orderNo: string
  orderStatus: Numeric
  /** The text of the status. */
  orderNoText?: string
  createTime: Numeric
  payFinnishTime?: Numeric
  buyerName?: string
  buyerMobile?: string
  buyerAddress?: string
  buyerRemark?: string
  goodsTotalPrice?: Numeric
  fastTotalPrice?: Numeric
  /** The price before deductions. */
  totalPrice?: Numeric
  totalDePrice?: Numeric
  /** Deduction money, consumption money, balance. */
  totalDeOfferPrice?: Numeric
  totalDeUsePrice?: Numeric
  totalDeAccMonyPrice?: Numeric
  /** The cash part, due or paid. */
  totalRealPrice: Numeric
}

interface ShopOrder extends Order {
  /** Empty if the shop was closed. */
  shopId?: Numeric
  shopName?: string
  shopTep?: string
}

/** `orderGoodsIds` are the ids of the lines in the parcel. */
export interface SentParcel { deliveryTime?: string, courierNumber?: string, orderGoodsIds?: Joined }

export interface MallOrder extends ShopOrder {
  /** 3 means welfare goods, which are paid with coupons. */
  goodsSource?: Numeric
  giftPrice?: Numeric
  shopMallOrderGoodsList?: (OrderLine & { giftPrice?: Numeric })[]
  appRegionDispatchBillList?: SentParcel[]
}

export interface StoreOrder extends ShopOrder {
  shopSupermarketOrderGoodsList?: OrderLine[]
  /** 2 picked up, 3 delivered. */
  deliveryType?: Numeric
  deliveryTypeText?: string
  /** The picture of the pickup code, and its text. */
  qrCodeUrl?: string
  qrCode?: string
}

export interface CommunityOrder extends ShopOrder {
  communityShopOrderGoods?: (OrderLine & {
    goodsRealPrice?: Numeric
    goodsTotalPrice?: Numeric
    /** 1 own stock, 2 pre-sale. */
    goodsLabel?: Numeric
  })[]
  communityShopOrderLog?: { content: string, dateTime: string }
  sendAddress?: string
  sendLonLat?: string
  /** The picture of the pickup code, and its text. */
  qrCodeUrl?: string
  qrCode?: string
}

interface ProjectOrderLine {
  id: Numeric
  projectImg: string
  projectName: string
  projectSpecItem?: string
  projectNum: Numeric
  projectPrice?: Numeric
  projectTotalPrice?: Numeric
  projectDeOfferPrice?: Numeric
  refundState?: Numeric
}

export interface ProjectOrder extends Order {
  projectOrderGoodsList: ProjectOrderLine[]
  projectSquareName?: string
  projectSquareTep?: string
  /** 0 or missing if no deposit is needed. */
  depositPrice?: Numeric
  payState?: Numeric
  /** 1 shipped, 2 used at the venue. */
  deliveryType?: Numeric
  sendAddress?: string
  cancelStartTime?: string
  cancelEndTime?: string
  finishTime?: Numeric
  /** The picture of the redemption code, and its text. */
  qrCodeUrl?: string
  qrCode?: string
  /** The income of the project party. */
  totalRealPayment?: Numeric
  totalPayment?: Numeric
  projectPredictPrice?: Numeric
}

/** Send `orderGoodsId` for one line or `orderId` for the whole order. */
export interface RefundRequest { orderGoodsId?: Numeric, orderId?: Numeric, remark: string }
export interface RefundAgain { refundOrderId: Numeric, remark: string }
/** `type`: 1 agree, 2 refuse. */
export interface RefundDecision { refundOrderId: Numeric, type: Numeric, remark?: string }

/** The refunded amounts by payment method. */
export interface Returned {
  orderPrice: Numeric
  realPrice: Numeric
  /** Deduction money, consumption money, balance, cash. */
  reOffer: Numeric
  reUse: Numeric
  reAccMoney: Numeric
  reReal: Numeric
}

export type RefundLine = Pick<OrderLine, 'goodsImg' | 'goodsName' | 'goodsSpecItem' | 'goodsPrice' | 'goodsNum'>
export type ProjectRefundLine = Pick<ProjectOrderLine, 'projectImg' | 'projectName' | 'projectSpecItem' | 'projectPrice' | 'projectNum'>

export interface RefundPreview extends Returned {
  shopName: string
  shopMobile?: string
  refundGoodsList: RefundLine[]
}

export interface ProjectRefundPreview extends Returned {
  projectName: string
  projectMobile?: string
  refundGoodsList: { projectImg: string, projectName: string, specs?: string, projectPrice: Numeric, projectNum: Numeric }[]
}

export interface RefundProgress {
  /** 90 requested, 91 agreed, 92 refused, 93 refunded. */
  state: Numeric
  refundNo: string
  refundRemark?: string
  orderNo: string
  shopName: string
  createTimeL?: Numeric
  payTimeL?: Numeric
  refundTimeL?: Numeric
  workTimeL?: Numeric
}

export interface MallRefund extends RefundProgress, Returned {
  refundOrderId: Numeric
  shopMobile?: string
  goods: RefundLine[]
}

export interface StoreRefund extends RefundProgress, Returned {
  id: Numeric
  goods: RefundLine[]
}

export interface ProjectRefund extends RefundProgress, Returned {
  id: Numeric
  goods: ProjectRefundLine[]
}

export interface SellerRefund extends RefundProgress, Partial<Returned> {
  shopMallOrderGoodsList?: RefundLine[]
  shopSupermarketOrderGoodsList?: RefundLine[]
  orderPrice: Numeric
  /** The shop's income from the order, and the part that it loses by the refund. */
  inPrice: Numeric
  reInPrice: Numeric
}

export interface ProjectSellerRefund extends RefundProgress, Partial<Returned> {
  shopProjectOrderGoodsList: (ProjectRefundLine & { projectPurchasePrice?: Numeric })[]
  cname?: string
  cmobile?: string
  orderPrice: Numeric
  realPrice: Numeric
  inPrice: Numeric
  reInPrice: Numeric
}

export interface SellerRefundRow {
  id: Numeric
  state: Numeric
  /** The buyer's name. */
  cname?: string
  orderNoText?: string
  shopMallOrderGoodsList?: OrderLine[]
  shopSupermarketOrderGoodsList?: OrderLine[]
}

export interface ProjectSellerRefundRow {
  id: Numeric
  state: Numeric
  cname?: string
  cmobile?: string
  orderNoText?: string
  totalRealPrice?: Numeric
  projectOrderGoodsList: ProjectOrderLine[]
}

/** A parcel. `logistics` is a list of `TraceStep` as JSON text. */
export interface Shipment { trailUrl?: string, courierName: string, courierNumber: string, logistics?: string }
export interface TraceStep { ftime: string, context: string }

/** `orderGoodsIds` are the ids of the lines in the parcel, joined by ",". */
export interface NewShipment {
  /** The order number. */
  orderSn: string
  orderGoodsIds: string
  courierName: string
  courierCode: string
  courierNumber: string
}
