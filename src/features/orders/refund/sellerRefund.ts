import type { OrderAction } from '@/features/orders/useOrderActions'
import type { Numeric } from '@/records/common'
import type { RefundDecision, SellerRefundRow } from '@/records/orders'
import { priceTag } from '@/app/money'
import { askTextInDialog } from '@/kit/sheets/askText'

/** Orders may have a `state`, too, but with lower codes. */
export const isSellerRefund = (row: object): row is SellerRefundRow => 'state' in row && Number(row.state) >= 90

export const isRefundPending = ({ state }: { state?: Numeric }) => Number(state) === 90

const askRefusalReason = (send: (remark: string) => Promise<unknown>) => askTextInDialog({ title: '拒绝退款', pl: '请输入拒绝原因', confirmVal: '提交', send })

interface RefundApi<Refund> {
  sellerRefund: { http: (decision: RefundDecision) => Promise<unknown> }
  sellerRefundOrderInfo: { http: (refund: { refundOrderid: Numeric }) => Promise<Refund> }
}

interface DecisionOptions<Refund> {
  askReason?: typeof askRefusalReason
  /** The amount that the refund detail labels "返还金额". */
  returnedAmount?: (refund: Refund) => Numeric
}

/** The seller's actions for a pending refund. */
export function refundDecisions<Refund extends { state: Numeric, reInPrice: Numeric }>(
  { sellerRefund, sellerRefundOrderInfo }: RefundApi<Refund>,
  { askReason = askRefusalReason, returnedAmount = refund => refund.reInPrice }: DecisionOptions<Refund> = {},
) {
  const agree: OrderAction<{ id: Numeric }> = {
    name: '同意退款',
    question: async ({ id }) => ({ title: '同意退款', content: `返还金额：${priceTag(returnedAmount(await sellerRefundOrderInfo.http({ refundOrderid: id })))}` }),
    change: ({ id }) => sellerRefund.http({ refundOrderId: id, type: 1, remark: '' }),
  }
  const refuse: OrderAction<{ id: Numeric }> = {
    name: '拒绝退款',
    change: async ({ id }) => await askReason(remark => sellerRefund.http({ refundOrderId: id, type: 2, remark })) !== undefined,
  }
  return { agree, refuse }
}
