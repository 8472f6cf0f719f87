/*
 * Binds the shared order actions to the e-commerce endpoints and adds the paths, amounts and
 * parameters these orders need. `delOrder` and `surePay` are written out here: `change` sends a
 * request, while `pay` only describes a payment for its caller to carry out.
 */
import type { OrderAction } from './useOrderActions'
import type { MallOrder, OrderLine } from '@/records/orders'
import * as orders from './orderActions'

// What a buyer can do with an e-commerce order, in the list and on the order's own screen.

type Action = OrderAction<MallOrder>

export const REFUND = '/pages/mine/order/shop/refund'

export const cancelOrder = orders.cancelOrder($API.eCommerce.cancleOrder)
export const sureReceipt = orders.sureReceipt($API.eCommerce.confirmReceipt)
export const delOrder = { name: '删除订单', change: ({ id }) => $API.eCommerce.buyDeleteOrder.http({ id }), done: '订单已删除' } satisfies Action
export const updateAddress: Action = orders.updateAddress(change => $API.eCommerce.updateOrderAddress.http(change))
export const applyRefund: Action = orders.applyRefund(REFUND, order => order.shopMallOrderGoodsList)
export const lookLogistics: Action = orders.lookLogistics

export const surePay: Action = {
  name: '确认支付',
  pay: ({ id, totalRealPrice }) => ({ price: totalRealPrice, orderApi: 'eCommerce.payOrderSign', orderParams: { orderId: id } }),
}

/**
 * Sends all lines in one request, each with the order's `shopId`, since the lines are not asked
 * for theirs. If the request rejects, the cart does not open and the caller gets the error.
 */
export async function putIntoCart({ shopId }: MallOrder, lines: OrderLine[]) {
  await $API.cart.addCartList.http(lines.map(line => ({
    sellBusinessUserId: line.goodsSource,
    goodsId: line.goodsId,
    goodsSpecDetailsValue: line.goodsSpecItem,
    goodsUrl: line.goodsImg,
    number: line.goodsNum,
    shopChannelId: line.channelId,
    shopId,
    type: 1,
  })))
  $navigateToPage('/pages/mine/cart/index')
}
