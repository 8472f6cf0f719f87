import type { OrderCard, OrderKind } from '@/features/orders/order-list/orderKind'
import type { OrderStates } from '@/features/orders/orderStates'
import type { OrderAction } from '@/features/orders/useOrderActions'
import type { Paging } from '@/records/common'
import type { Order, OrderLine, RefundDecision, SellerRefundRow } from '@/records/orders'
import type { Numeric } from '@/records/user'
import { priceTag } from '@/app/money'
import { goodsLine } from '@/features/orders/lineTexts'
import { customer } from '@/features/orders/order-detail/customer'
import { sendText } from '@/kit/sheets/askText'
import { unlessOver } from '@/kit/unlessOver'

// Orders of goods, as the shops have them that serve them.

/** Whose orders they are. */
export interface Seller { shopId: Numeric, businessId: Numeric }

const askWhy = (send: (remark: string) => Promise<unknown>) => sendText({ title: '拒绝退款', pl: '请输入拒绝原因', confirmVal: '提交', send })

const WAITING = 90

interface Refunds {
  sellerRefund: { http: (decision: RefundDecision) => Promise<unknown> }
  sellerRefundOrderInfo: { http: (refund: { refundOrderid: Numeric }) => Promise<{ state: Numeric }> }
}

/** The seller's word on a refund. The reason for a refusal belongs to that one customer. */
export function decideRefund({ sellerRefund, sellerRefundOrderInfo }: Refunds, ask = askWhy) {
  const agree: OrderAction<{ id: Numeric }> = { name: '同意退款', change: ({ id }) => sellerRefund.http({ refundOrderId: id, type: 1, remark: '' }) }
  const refuse: OrderAction<{ id: Numeric }> = {
    name: '拒绝退款',
    async change({ id }) {
      const isWaiting = async () => Number((await sellerRefundOrderInfo.http({ refundOrderid: id })).state) === WAITING
      return await ask(remark => unlessOver(sellerRefund.http({ refundOrderId: id, type: 2, remark }), isWaiting)) !== undefined
    },
  }
  return { agree, refuse }
}

type Rows<Row> = Promise<{ datas?: Row[] }>
type Sold = Order | SellerRefundRow

interface SoldGoods<Bought extends Order> {
  /** Refunds have a tab without codes, and come from all of the merchant's shops. */
  tabs: [name: string, orderStatus?: string][]
  orders: (query: Paging & { orderStatus: string }) => Rows<Bought>
  refunds: (query: Paging) => Rows<SellerRefundRow>
  states: OrderStates<Bought>
  decisions: OrderAction<{ id: Numeric }>[]
  linesOf: (row: Bought | SellerRefundRow) => OrderLine[] | undefined
  read?: (order: Bought) => Omit<Partial<OrderCard<Bought>>, 'actions'>
  open: (order: Bought) => unknown
  openRefund: (refund: SellerRefundRow) => unknown
}

/** Orders may have a "state" of their own. */
export const isRefund = (row: object): row is SellerRefundRow => 'state' in row && Number(row.state) >= 90

export function soldGoods<Bought extends Order>({ tabs, orders, refunds, states, decisions, linesOf, read, open, openRefund }: SoldGoods<Bought>): OrderKind<Bought | SellerRefundRow> {
  return {
    isDesk: true,
    tabs: tabs.map(([name, orderStatus]) => ({ name, load: (page: Paging): Rows<Bought | SellerRefundRow> => orderStatus === undefined ? refunds(page) : orders({ ...page, orderStatus }) })),
    read: row => ({
      heading: customer(isRefund(row) ? row.cname : row.buyerName),
      state: row.orderNoText,
      lines: linesOf(row)?.map(line => ({ ...goodsLine(line), ...isRefund(row) && { label: undefined }, price: priceTag(line.goodsPurchasePrice, '￥'), count: `共${line.goodsNum}件` })),
      ...isRefund(row)
        ? { actions: Number(row.state) === WAITING ? decisions : [] }
        : { actions: states[Number(row.orderStatus)]?.seller?.list as OrderAction<Sold>[] | undefined ?? [], ...read?.(row) },
    }),
    open: row => isRefund(row) ? openRefund(row) : open(row),
  }
}
