/*
 * Hands goodsOrders the tabs, order states and reader functions for project orders and exports the
 * result. A tab pairs a label with a comma-separated string of status codes, and the states table
 * gives a code its price label and the actions offered with it. The read function turns an order
 * into display lines, while open chooses between two list pages depending on whether a refund is
 * opened.
 */
import type { ProjectOrder } from '@/records/orders'
import { priceTag } from '@/app/money'
import { goodsOrders, openOrder, REFUNDS, state, statusTabs } from '@/features/orders/order-list/goodsOrders'
import { lookLogistics } from '@/features/orders/orderActions'
import { applyRefund, cancelOrder, hasDeposit, surePay, sureReceipt } from '@/features/orders/projectOrder'

export const project = goodsOrders<ProjectOrder>({
  tabs: statusTabs({
    orders: query => $API.project.client.orderBuyList.http(query),
    refunds: query => $API.project.client.refundOrderList.http(query),
  }, [
    ['全部订单', ''],
    ['待付款', '10'],
    ['待补款', '20'],
    ['待使用', '30'],
    ['待收货', '31,40'],
    ['退款/售后', '90,91,92,93'],
    ['已完成', '60'],
    ['已关闭', '50'],
    ['已失效', '51,52'],
  ]),

  states: {
    ...REFUNDS,
    10: state('应付现金', cancelOrder, surePay),
    20: state('应付现金'),
    30: state('实付现金', applyRefund),
    31: state('实付现金', applyRefund),
    40: state('实付现金', lookLogistics, sureReceipt),
    50: state('应付现金'),
    51: state('应付现金'),
    52: state('应付现金'),
    60: state('实付现金'),
  },

  // A failed condition adds nothing: the empty array brings no note, and spreading false brings no
  // key. If hasDeposit holds and depositPrice is 50, the line gets the note 定金¥50, but amountName
  // and amount are set only in state 10.
  read: order => ({
    heading: order.projectSquareName,
    lines: order.projectOrderGoodsList.map(line => ({
      id: line.id,
      img: line.projectImg,
      name: line.projectName,
      spec: line.projectSpecItem,
      price: priceTag(line.projectTotalPrice),
      notes: [
        ...Number(order.totalDeOfferPrice) > 0 ? [`抵扣¥${order.totalDeOfferPrice}`] : [],
        ...hasDeposit(order) ? [`定金¥${order.depositPrice}`] : [],
      ],
      count: `x${line.projectNum}`,
    })),
    // What the cashier asks for now; the rest follows at the venue.
    ...Number(order.orderStatus) === 10 && hasDeposit(order) && { amountName: '应付定金', amount: priceTag(order.depositPrice) },
  }),

  open: (order, isRefund) => openOrder(order, isRefund ? '/pages/mine/order/items/Refund/lists' : '/pages/mine/order/items/list'),
  cancel: cancelOrder,
})
