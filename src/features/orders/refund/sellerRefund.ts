import type { OrderAction } from '@/features/orders/useOrderActions'
import type { RefundDecision, SellerRefundRow } from '@/records/orders'
import type { Numeric } from '@/records/user'
import { sendText } from '@/kit/sheets/askText'
import { unlessOver } from '@/kit/unlessOver'

// Refunds, as those have them whose goods are asked back.

/** Whether a row of a seller's list is one. Orders may have a "state" of their own. */
export const isSellerRefund = (row: object): row is SellerRefundRow => 'state' in row && Number(row.state) >= 90

/** The seller has yet to decide. */
export const awaitsSeller = ({ state }: { state?: Numeric }) => Number(state) === 90

const askWhy = (send: (remark: string) => Promise<unknown>) => sendText({ title: '拒绝退款', pl: '请输入拒绝原因', confirmVal: '提交', send })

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
      const isWaiting = async () => awaitsSeller(await sellerRefundOrderInfo.http({ refundOrderid: id }))
      return await ask(remark => unlessOver(sellerRefund.http({ refundOrderId: id, type: 2, remark }), isWaiting)) !== undefined
    },
  }
  return { agree, refuse }
}
