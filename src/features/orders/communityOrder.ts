import type { OrderAction } from './useOrderActions'
import type { CommunityOrder } from '@/records/orders'
import * as orders from './orderActions'

// What a buyer can do with an order of a community's store, in the list and on the order's own screen.

export const cancelOrder = orders.cancelOrder($API.community.client.cancelOrder)

export const surePay = {
  name: '确认支付',
  pay: ({ orderNo, totalRealPrice }) => ({ price: totalRealPrice, orderApi: 'community.client.communityShopGoodsUserOrderPay', orderParams: { orderNo } }),
} satisfies OrderAction<CommunityOrder>

/** The whole order, without a screen of its own. */
export function applyRefund(question: string, remark: string): OrderAction<CommunityOrder> {
  return {
    name: '申请退款',
    question,
    change: ({ id: orderId }) => $API.community.client.applyRefund.http({ orderId, remark }),
    done: '退款已申请，请耐心等待',
  }
}
