/*
 * Tells a seller's refund rows from orders by their state code, and builds the two actions for a
 * pending refund. Agreeing first fetches the amounts for its question, while refusing collects a
 * remark in a dialog. Both end in the same server call, with type 1 or 2.
 */
import type { OrderAction } from '@/features/orders/useOrderActions'
import type { Numeric } from '@/records/common'
import type { RefundDecision, Returned, SellerRefundRow } from '@/records/orders'
import { priceTag, sum } from '@/app/money'
import { askTextInDialog } from '@/kit/sheets/askText'

/** Orders may have a `state`, too, but with lower codes. */
export const isSellerRefund = (row: object): row is SellerRefundRow => 'state' in row && Number(row.state) >= 90

/**
 * The state may be the number 90 or the text "90". A missing state becomes NaN and isn't pending.
 */
export const isRefundPending = ({ state }: { state?: Numeric }) => Number(state) === 90

const askRefusalReason = (send: (remark: string) => Promise<unknown>) => askTextInDialog({ title: '拒绝退款', pl: '请输入拒绝原因', confirmVal: '提交', send })

interface RefundApi {
  sellerRefund: { http: (decision: RefundDecision) => Promise<unknown> }
  sellerRefundOrderInfo: { http: (refund: { refundOrderid: Numeric }) => Promise<Partial<Returned>> }
}

/** What the buyer gets back, or the amount of the order if the server doesn't say. */
function refundedText({ reOffer, reUse, reAccMoney, reReal, orderPrice }: Partial<Returned> = {}) {
  // Only an undefined total falls back to the order's price, so a total of 0 is still shown as the
  // refund.
  const total = sum([reOffer, reUse, reAccMoney, reReal]).number
  return total === undefined ? `订单金额：${priceTag(orderPrice)}` : `退给顾客：${priceTag(total)}`
}

/** The seller's actions for a pending refund. */
export function refundDecisions({ sellerRefund, sellerRefundOrderInfo }: RefundApi, askReason = askRefusalReason) {
  const agree: OrderAction<{ id: Numeric }> = {
    name: '同意退款',
    // This call spells its key `refundOrderid`, the decision below `refundOrderId`.
    question: async ({ id }) => ({ title: '同意退款', content: refundedText(await sellerRefundOrderInfo.http({ refundOrderid: id })) }),
    change: ({ id }) => sellerRefund.http({ refundOrderId: id, type: 1, remark: '' }),
  }
  const refuse: OrderAction<{ id: Numeric }> = {
    name: '拒绝退款',
    // Undefined from the dialog becomes false, which `useOrderActions` takes as cancelled: no
    // toast and no `finish`.
    change: async ({ id }) => await askReason(remark => sellerRefund.http({ refundOrderId: id, type: 2, remark })) !== undefined,
  }
  return { agree, refuse }
}
