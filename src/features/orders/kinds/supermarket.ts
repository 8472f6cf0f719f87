import type { OrderStates } from '@/features/orders/orderStates'
import type { RefundKind } from '@/features/orders/refund/refundKind'
import type { OrderAction } from '@/features/orders/useOrderActions'
import type { RefundPreview, StoreOrder, StoreRefund } from '@/records/orders'
import { goodsLine, refundLine } from '@/features/orders/orderLine'
import { shopGoods } from '@/features/orders/refund/refundKind'
import { handover } from '@/kit/handover'
import * as can from './actions'
import { goodsOrders, openOrder, statusTabs } from './goodsOrders'

// Orders at convenience stores.

type Action = OrderAction<StoreOrder>

/** The server doesn't give single orders: the list hands its own record on. */
export const bldshoplist = handover<StoreOrder>('bldshoplist')
const RECEIVED = 6

const cancelOrder = { ...can.cancelOrder($API.supermarket.bldcancelOrder), after: () => ({ orderStatus: 40 }) }
const sureReceipt = { ...can.sureReceipt($API.supermarket.bldconfirmOrder), after: () => ({ orderStatus: RECEIVED }) }
const applyRefund: Action = {
  ...can.applyRefund('/pages/mine/order/bldshop/refund', (order: StoreOrder) => order.shopSupermarketOrderGoodsList),
  after: ({ shopSupermarketOrderGoodsList: lines }) => ({ shopSupermarketOrderGoodsList: lines.map(line => ({ ...line, refundState: 2 })) }),
}
const surePay: Action = {
  name: '确认支付',
  pay: ({ id, totalRealPrice }) => ({ price: totalRealPrice, orderApi: 'supermarket.bldpayOrderSign', orderParams: { orderId: id } }),
}

export const supermarketStates: OrderStates<StoreOrder> = {
  10: { amountName: '应付现金', list: [cancelOrder, surePay] },
  20: { amountName: '实付现金', list: [applyRefund] },
  21: { amountName: '实付现金', detail: [applyRefund] },
  22: { amountName: '实付现金', detail: [applyRefund] },
  30: { amountName: '实付现金', detail: [sureReceipt] },
  31: { amountName: '实付现金', list: [sureReceipt], detail: [applyRefund] },
  32: { amountName: '实付现金', list: [sureReceipt], detail: [] },
  50: { amountName: '实付现金' },
  [RECEIVED]: { word: '已收货' },
  40: { amountName: '应付现金', word: '已取消' },
  41: { amountName: '实付现金' },
}

export const supermarketOrders = goodsOrders<StoreOrder>({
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
  states: supermarketStates,
  read: order => ({ heading: order.shopName, lines: order.shopSupermarketOrderGoodsList.map(goodsLine) }),
  open(order, isRefund) {
    if (isRefund)
      return openOrder(order, '/pages/mine/order/bldshop/Refund/lists')
    bldshoplist.give(order)
    $navigateToPage('/pages/mine/order/bldshop/detail')
  },
  cancel: cancelOrder,
})

export const supermarketRefund: RefundKind<RefundPreview, StoreRefund> = {
  api: $API.supermarket,
  toReturn: shopGoods,
  returned: ({ shopName, goods }) => ({ seller: shopName, lines: goods?.map(refundLine) }),
  idOf: ({ id }) => id,
}
