import type { OrderedLine } from '@/features/goods/orderedLine'
import type { RefundAgain, RefundPreview, RefundProgress, RefundRequest, Returned } from '@/records/orders'
import type { Numeric } from '@/records/user'
import { refundLine } from '@/features/orders/orderLine'

export interface RefundGoods {
  seller?: string
  /** Blank for the customer service's; missing where nobody can be called. */
  phone?: string
  lines?: OrderedLine[]
}

/** How one kind of orders is asked back: the way is the same, endpoints and names of fields aren't. */
export interface RefundKind<Preview extends Returned = any, Refund extends RefundProgress & Returned = any> {
  api: {
    applyRefundGoodsInfo: { http: (line: { orderGoodsId: Numeric }) => Promise<Preview> }
    applyRefundInfo: { http: (order: { orderId: Numeric }) => Promise<Preview> }
    applyRefund: { http: (request: RefundRequest) => Promise<unknown> }
    refundOrderInfo: { http: (refund: { refundOrderId: Numeric }) => Promise<Refund> }
    reApplyRefund: { http: (again: RefundAgain) => Promise<unknown> }
  }
  /** Asked before the application is sent. */
  question?: string
  toReturn: (preview: Preview) => RefundGoods
  returned: (refund: Refund) => RefundGoods
  idOf: (refund: Refund) => Numeric
}

/** What shops say they would give back. */
export const shopGoods = ({ shopName, shopMobile = '', refundGoodsList }: RefundPreview): RefundGoods => ({ seller: shopName, phone: shopMobile, lines: refundGoodsList?.map(refundLine) })
