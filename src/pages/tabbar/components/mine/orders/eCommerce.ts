/*
 * Describes mall orders to the order list, including those paid with coupons. Both sorts share
 * tabs and `STATES`; for coupon orders, `read` lays its own state, lines and note over that.
 * Refunds come from a separate query and open their own page.
 */
import type { OrderAction } from '@/features/orders/useOrderActions'
import type { MallOrder } from '@/records/orders'
import { priceTag } from '@/app/money'
import { applyRefund, cancelOrder, delOrder, lookLogistics, putIntoCart, surePay, sureReceipt, updateAddress } from '@/features/orders/mallOrder'
import { goodsLine, goodsOrders, openOrder, REFUNDS, state, statusTabs } from '@/features/orders/order-list/goodsOrders'

const againBuy: OrderAction<MallOrder> = { name: '再次购买', open: order => putIntoCart(order, order.shopMallOrderGoodsList) }

/**
 * `REFUNDS` comes first, so an entry below would win if both had the same number.
 */
const STATES = {
  ...REFUNDS,
  10: state('应付现金', cancelOrder, surePay),
  20: state('实付现金', applyRefund, updateAddress),
  21: state('实付现金', lookLogistics, sureReceipt),
  30: state('实付现金', lookLogistics, sureReceipt),
  50: state('实付现金', delOrder, againBuy),
  40: state('应付现金', delOrder, againBuy),
  41: state('实付现金', delOrder),
  100: state('返还现金'),
}

/** What was paid in coupons can't be changed, asked back or bought again from here. */
const WELFARE_STATES: typeof REFUNDS = {
  20: state('实付现金'),
  50: state('实付现金', delOrder),
  40: state('应付现金', delOrder),
}

/**
 * The conversion makes '3' and 3 count alike.
 */
const isWelfare = ({ goodsSource }: MallOrder) => Number(goodsSource) === 3

export const eCommerce = goodsOrders<MallOrder>({
  tabs: statusTabs({
    orders: query => $API.eCommerce.getorderBuyList.http(query),
    refunds: query => $API.eCommerce.refundOrderList.http(query),
  }, [
    ['全部订单', ''],
    ['待付款', '10'],
    ['待发货', '20'],
    ['待收货', '21,30'],
    ['退换/售后', '90,91,92,93'],
    ['已完成', '50'],
    ['已取消', '40'],
    ['已关闭', '41'],
  ]),
  states: STATES,

  // For a state that `WELFARE_STATES` lacks, the spread adds nothing and `read` returns no state
  // of its own.
  read: order => isWelfare(order)
    ? {
        ...WELFARE_STATES[Number(order.orderStatus)],
        heading: order.shopName,
        lines: order.shopMallOrderGoodsList.map(line => ({ ...goodsLine(line), price: priceTag(line.giftPrice, '福利卷') })),
        note: `福利卷：${order.giftPrice || 0}，运费：${priceTag(order.fastTotalPrice)}，`,
      }
    : { heading: order.shopName, lines: order.shopMallOrderGoodsList.map(goodsLine) },

  // For coupon orders, `||` stops at `true`, so a tap opens no page.
  open: (order, isRefund) => isWelfare(order) || openOrder(order, isRefund ? '/pages/mine/order/shop/Refund/lists' : '/pages/mine/order/shop/detail'),
  cancel: cancelOrder,
})
