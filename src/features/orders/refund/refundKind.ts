import type { OrderedLine } from '@/features/goods/orderedLine'
import type { OrderAction } from '@/features/orders/useOrderActions'
import type { Numeric } from '@/records/common'
import type { Order, RefundAgain, RefundPreview, RefundProgress, RefundRequest, Returned, SellerRefund } from '@/records/orders'
import { formatTime } from '@/app/time'
import { refundLine } from '@/features/orders/lineTexts'

export interface RefundGoods {
  seller?: string
  /** Blank: the button calls the customer service. Missing: there is no call button. */
  phone?: string
  lines?: OrderedLine[]
}

/**
 * How refunds of one kind of orders are requested. The table of states of each kind (`kinds/`) decides when the buyer
 * sees the button for it.
 */
export interface RefundKind<Preview extends Returned = any, Refund extends RefundProgress & Returned = any> {
  api: {
    applyRefundGoodsInfo: { http: (line: { orderGoodsId: Numeric }) => Promise<Preview> }
    applyRefundInfo: { http: (order: { orderId: Numeric }) => Promise<Preview> }
    applyRefund: { http: (request: RefundRequest) => Promise<unknown> }
    refundOrderInfo: { http: (refund: { refundOrderId: Numeric }) => Promise<Refund> }
    reApplyRefund: { http: (again: RefundAgain) => Promise<unknown> }
  }
  /** Shown before the request is sent. */
  question?: string
  previewGoods: (preview: Preview) => RefundGoods
  refundedGoods: (refund: Refund) => RefundGoods
  idOf: (refund: Refund) => Numeric
}

/** The goods that a shop would refund. */
export const shopGoods = ({ shopName, shopMobile = '', refundGoodsList }: RefundPreview): RefundGoods => ({ seller: shopName, phone: shopMobile, lines: refundGoodsList?.map(refundLine) })

/** How a seller reviews refunds of one kind of orders. */
export interface ReviewKind<Refund extends RefundProgress = any> {
  load: (id: Numeric) => Promise<Refund>
  linesOf: (refund: Refund) => OrderedLine[] | undefined
  /** The buttons while the refund is pending. */
  decisions: OrderAction<{ id: Numeric }>[]
  /** Replaces the usual names and steps of the states. */
  states?: Record<number, { word: string, reached: number }>
  /** Shows the buyer instead of the shop. */
  customerOf?: (refund: Refund) => Pick<Order, 'buyerName' | 'buyerMobile'>
  /** The seller's amounts. Default: `lostIncome`. */
  moneyOf?: (refund: Refund) => ReviewedMoney
}

interface ReviewedMoney { groups: [label: string, value: string][][], cashName: string, cash: string }
export function lostIncome({ orderPrice = 0, inPrice = 0, reInPrice = 0 }: Partial<Pick<SellerRefund, 'orderPrice' | 'inPrice' | 'reInPrice'>>): ReviewedMoney {
  return { groups: [[['订单金额', `￥${orderPrice}`], ['预估收益', `￥${inPrice}`]]], cashName: '返还金额', cash: `-${reInPrice}` }
}

export function refundTimes({ orderNo, createTimeL, payTimeL, refundTimeL, workTimeL }: RefundProgress): [string, string | undefined][] {
  return [
    ['订单编号', orderNo],
    ['创建时间', formatTime(createTimeL)],
    ['付款时间', formatTime(payTimeL)],
    ['申请时间', formatTime(refundTimeL)],
    ['处理时间', formatTime(workTimeL)],
  ]
}
