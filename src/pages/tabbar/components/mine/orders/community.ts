/*
 * Builds two kinds of community orders from one description. They share states, actions, card and
 * detail page, and differ only in the name of the tab for state 20 and in the filter sent with the
 * query.
 */
import type { CommunityOrder } from '@/records/orders'
import { applyRefund, cancelOrder, surePay } from '@/features/orders/communityOrder'
import { goodsLine, goodsOrders, openOrder, state, statusTabs } from '@/features/orders/order-list/goodsOrders'

/** Bought from the shelf of a community's store, or together with the neighbours: `orderSource` 2. */
function communityOrders(waiting: string, source: { orderSource?: 2 }) {
  // `source` is spread after the query, so its filter goes along with each request. For the store
  // it is empty and adds nothing.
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

    states: {
      10: state('应付现金', cancelOrder, surePay),
      20: state('实付现金', applyRefund('是否申请退款', '不想要了')),
      21: state('应付现金'),
      30: state('实付现金'),
      31: state('实付现金'),
      40: state('应付现金'),
      50: state('实付现金'),
    },

    // Each line shows the price due beside the price paid. A missing `goodsPrice` appears as ¥0.
    read: ({ shopName, shopTep, communityShopOrderGoods }) => ({
      heading: `${shopName}（${phoneFilter(shopTep)}）`,
      reach: { icon: 'phone-o', name: '联系他们', run: () => $phone(shopTep) },
      lines: communityShopOrderGoods.map(line => ({ ...goodsLine(line), fullPrice: `应付¥${line.goodsPrice ?? 0}`, price: `实付¥${line.goodsRealPrice}` })),
    }),

    open: order => openOrder(order, '/pages/mine/order/community/index'),
    cancel: cancelOrder,
  })
}

export const communityStore = communityOrders('待接单', {})
export const communityChain = communityOrders('已接龙', { orderSource: 2 })
