import type { OrderAction } from '@/features/orders/useOrderActions'
import type { RefundDecision, SellerRefundRow } from '@/records/orders'
import type { Numeric } from '@/records/user'
import { priceTag } from '@/app/money'
import { askTextInDialog } from '@/kit/sheets/askText'

// Refunds, as those have them whose goods are asked back.

/** Whether a row of a seller's list is one. Orders may have a "state" of their own. */
export const isSellerRefund = (row: object): row is SellerRefundRow => 'state' in row && Number(row.state) >= 90

/** The seller has yet to decide. */
export const isRefundPending = ({ state }: { state?: Numeric }) => Number(state) === 90

const askWhy = (send: (remark: string) => Promise<unknown>) => askTextInDialog({ title: '拒绝退款', pl: '请输入拒绝原因', confirmVal: '提交', send })

interface Refunds<Refund> {
  sellerRefund: { http: (decision: RefundDecision) => Promise<unknown> }
  sellerRefundOrderInfo: { http: (refund: { refundOrderid: Numeric }) => Promise<Refund> }
}

interface DecisionOptions<Refund> {
  askReason?: typeof askWhy
  /** The amount that the refund's own screen calls "返还金额". */
  returnedAmount?: (refund: Refund) => Numeric
}

/** The seller's word on a refund. The reason for a refusal belongs to that one customer. */
export function decideRefund<Refund extends { state: Numeric, reInPrice: Numeric }>(
  { sellerRefund, sellerRefundOrderInfo }: Refunds<Refund>,
  { askReason = askWhy, returnedAmount = refund => refund.reInPrice }: DecisionOptions<Refund> = {},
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
