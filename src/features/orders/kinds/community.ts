import type { OrderStates } from '@/features/orders/orderStates'
import type { OrderAction } from '@/features/orders/useOrderActions'
import type { CommunityOrder } from '@/records/orders'
import { goodsLine } from '@/features/orders/orderLine'
import * as can from './actions'
import { goodsOrders, openOrder, statusTabs } from './goodsOrders'

// Orders at community stores.

type Action = OrderAction<CommunityOrder>

const cancelOrder = can.cancelOrder($API.community.client.cancelOrder)

const surePay = {
  name: '确认支付',
  pay: ({ orderNo, totalRealPrice }) => ({ price: totalRealPrice, orderApi: 'community.client.communityShopGoodsUserOrderPay', orderParams: { orderNo } }),
} satisfies Action
/** Leads back to wherever the order was opened. */
const surePayOpened: Action = { name: '确认付款', pay: order => ({ ...surePay.pay(order), backPage: undefined }) }

/** The whole order, without a screen of its own. */
function applyRefund(question: string, remark: string): Action {
  return {
    name: '申请退款',
    question,
    change: ({ id: orderId }) => $API.community.client.applyRefund.http({ orderId, remark }),
    done: '退款已申请，请耐心等待',
  }
}

export const communityStates: OrderStates<CommunityOrder> = {
  10: { word: '待付款', amountName: '应付现金', list: [cancelOrder, surePay], detail: [cancelOrder, surePayOpened] },
  20: { word: '待接单', amountName: '实付现金', list: [applyRefund('是否申请退款', '不想要了')], detail: [applyRefund('是否确认退款！', '不要了')] },
  21: { word: '商家拒绝接单', amountName: '应付现金' },
  30: { word: '备货中', amountName: '实付现金' },
  31: { word: '待自提', amountName: '实付现金' },
  40: { word: '订单取消', amountName: '应付现金' },
  50: { word: '已完成', amountName: '实付现金' },
}

/** Bought from the shelf of a community's store, or together with the neighbours: `orderSource` 2. */
function communityOrders(waiting: string, source: { orderSource?: 2 }) {
  return goodsOrders<CommunityOrder>({
    tabs: statusTabs({ orders: query => $API.community.client.orderBuyList.http({ ...query, ...source }) }, [
      ['全部订单', ''],
      ['待付款', '10'],
      [waiting, '20'],
      ['备货中', '30'],
      ['待自提', '31'],
      ['已完成', '50'],
      ['退款/取消', '40,21'],
    ]),
    states: communityStates,

    read: ({ shopName, shopTep, communityShopOrderGoods }) => ({
      heading: `${shopName}（${phoneFilter(shopTep)}）`,
      reach: { icon: 'phone-o', name: '联系他们', run: () => $phone(shopTep) },
      lines: communityShopOrderGoods.map(line => ({ ...goodsLine(line), fullPrice: `应付¥${line.goodsPrice ?? 0}`, price: `实付¥${line.goodsRealPrice}` })),
    }),

    open: order => openOrder(order, '/pages/mine/order/community/index'),
    cancel: cancelOrder,
  })
}

export const communityStoreOrders = communityOrders('待接单', {})
export const communityChainOrders = communityOrders('已接龙', { orderSource: 2 })
