/*
 * Configures goodsOrders for store orders: which requests fill the tabs, what can be done in which
 * state, and how an order is read and opened. Several codes can share one tab while offering
 * different actions, as 20 allows a refund request but 21, 22 and 30 under the same tab do not.
 */
import type { StoreOrder } from '@/records/orders'
import { goodsLine, goodsOrders, openOrder, REFUNDS, state, statusTabs } from '@/features/orders/order-list/goodsOrders'
import { applyRefund, bldshoplist, cancelOrder, surePay, sureReceipt } from '@/features/orders/storeOrder'

export const supermarket = goodsOrders<StoreOrder>({
  tabs: statusTabs({
    orders: query => $API.supermarket.bldorderBuyList.http(query),
    refunds: query => $API.supermarket.refundOrderList.http(query),
  }, [
    ['全部订单', ''],
    ['待付款', '10'],
    ['待送达', '20,21,22,30'],
    ['待到店/收货', '31,32'],
    ['退换/售后', '90,91,92,93'],
    ['已完成', '50'],
    ['已取消', '40'],
    ['已关闭', '41'],
  ]),

  states: {
    ...REFUNDS,
    10: state('应付现金', cancelOrder, surePay),
    20: state('实付现金', applyRefund),
    21: state('实付现金'),
    22: state('实付现金'),
    30: state('实付现金'),
    31: state('实付现金', sureReceipt),
    32: state('实付现金', sureReceipt),
    50: state('实付现金'),
    40: state('应付现金'),
    41: state('实付现金'),
  },

  read: order => ({ heading: order.shopName, lines: order.shopSupermarketOrderGoodsList.map(goodsLine) }),

  // A refund goes to its list page through openOrder. Other orders are passed through bldshoplist
  // because the detail URL carries no id, so give has to run before the navigation.
  open(order, isRefund) {
    if (isRefund)
      return openOrder(order, '/pages/mine/order/bldshop/Refund/lists')
    bldshoplist.give(order)
    $navigateToPage('/pages/mine/order/bldshop/detail')
  },
  cancel: cancelOrder,
})
