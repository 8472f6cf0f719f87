import type { OrderAction } from './useOrderActions'
import type { StoreOrder } from '@/records/orders'
import { handover } from '@/kit/handover'
import * as orders from './orderActions'

// What a buyer can do with an order of a convenience store, in the list and on the order's own screen.

export const cancelOrder = orders.cancelOrder($API.supermarket.bldcancelOrder)
export const sureReceipt = orders.sureReceipt($API.supermarket.bldconfirmOrder)
export const applyRefund = orders.applyRefund('/pages/mine/order/bldshop/refund', (order: StoreOrder) => order.shopSupermarketOrderGoodsList)

export const surePay: OrderAction<StoreOrder> = {
  name: '确认支付',
  pay: ({ id, totalRealPrice }) => ({ price: totalRealPrice, orderApi: 'supermarket.bldpayOrderSign', orderParams: { orderId: id } }),
}

/** The server doesn't give single orders: the list hands its own record on. */
export const bldshoplist = handover<StoreOrder>('bldshoplist')
