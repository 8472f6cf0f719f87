import type { OrderedLine } from '@/features/goods/orderedLine'
import type { OrderAction } from '@/features/orders/useOrderActions'
import type { Order, RefundAgain, RefundPreview, RefundProgress, RefundRequest, Returned, SellerRefund } from '@/records/orders'
import type { Numeric } from '@/records/user'
import { formatTime } from '@/app/time'
import { refundLine } from '@/features/orders/lineTexts'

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

/** How a seller reviews what a buyer asks back. */
export interface ReviewKind<Refund extends RefundProgress = any> {
  load: (id: Numeric) => Promise<Refund>
  linesOf: (refund: Refund) => OrderedLine[] | undefined
  /** As long as it awaits the seller. */
  decisions: OrderAction<{ id: Numeric }>[]
  /** Where its states aren't called or counted as usual. */
  states?: Record<number, { word: string, reached: number }>
  /** Named in place of the shop. */
  customerOf?: (refund: Refund) => Pick<Order, 'buyerName' | 'buyerMobile'>
  /** What it costs the seller, in place of `lostIncome`. */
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
