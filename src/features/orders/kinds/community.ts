import type { OrderKind } from '@/features/orders/order-list/orderKind'
import type { OrderStates } from '@/features/orders/orderStates'
import type { OrderAction } from '@/features/orders/useOrderActions'
import type { Desk } from '@/records/community'
import type { CommunityOrder } from '@/records/orders'
import { priceTag } from '@/app/money'
import { goodsLine, refundLabel } from '@/features/orders/lineTexts'
import { scanCodeOf } from '@/features/orders/redeem/redeem'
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

const serve = (name: string, step: 'refuseOrder' | 'takeOrder' | 'stockOrder', done: string): Action => ({ name, change: ({ id }) => $API.community.client[step].http({ id }), done })
/** The code names the order, which may be another than the one it was scanned from. */
const redeem: Action = {
  name: '扫码核销',
  async change() {
    const { scanConfirm } = $API.community.client
    const code = await scanCodeOf(scanConfirm)
    return code ? scanConfirm.http(code) : false
  },
  done: '核销成功',
}

export const communityStates: OrderStates<CommunityOrder> = {
  10: { word: '待付款', amountName: '应付现金', list: [cancelOrder, surePay], detail: [cancelOrder, surePayOpened] },
  20: {
    word: '待接单',
    amountName: '实付现金',
    list: [applyRefund('是否申请退款', '不想要了')],
    detail: [applyRefund('是否确认退款！', '不要了')],
    seller: { list: [serve('拒绝接单', 'refuseOrder', '订单已取消'), serve('接单备货', 'takeOrder', '已接单请及时备货')] },
  },
  21: { word: '商家拒绝接单', amountName: '应付现金' },
  30: { word: '备货中', amountName: '实付现金', seller: { list: [serve('备货完成', 'stockOrder', '备货完成')] } },
  31: { word: '待自提', amountName: '实付现金', seller: { list: [redeem] } },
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

    read: ({ shopName, shopTep, communityShopOrderGoods = [] }) => ({
      // Name and number fill the line.
      logo: undefined,
      heading: `${shopName ?? ''}（${phoneFilter(shopTep)}）`,
      headingAction: { icon: 'phone-o', name: '联系他们', run: () => $phone(shopTep) },
      lines: communityShopOrderGoods.map(line => ({ ...goodsLine(line), fullPrice: `应付¥${line.goodsPrice ?? 0}`, price: priceTag(line.goodsRealPrice, '实付¥') })),
    }),

    open: order => openOrder(order, '/pages/mine/order/community/index'),
    cancel: cancelOrder,
  })
}

export const communityStoreOrders = communityOrders('待接单', {})
export const communityChainOrders = communityOrders('已接龙', { orderSource: 2 })

const GOODS_LABELS: Record<number, string> = { 1: '自备商品', 2: '预售商品' }

/** What a community's store has to serve, and what the neighbours have ordered together. */
export function communityDesk(desk: Desk, waiting: string, [stocking, done]: string[], source: { orderSource?: 2 } = {}): OrderKind<CommunityOrder> {
  return {
    isDesk: true,
    tabs: statusTabs({ orders: query => $API.community.client.orderSellList.http({ ...query, ...desk, activityStatus: query.orderStatus, status: query.orderStatus, ...source }) }, [
      ['全部', ''],
      [waiting, '20'],
      [stocking, '30'],
      ['待自提', '31'],
      [done, '50'],
      ['退款/取消', '40'],
    ]),
    read({ buyerName, buyerMobile = '', orderNoText, communityShopOrderGoods = [], communityShopOrderLog, totalRealPrice, orderStatus }) {
      const actions = communityStates[Number(orderStatus)]?.seller?.list ?? []
      // What was asked back of an order that is over has been decided.
      const labelOf = actions.length ? refundLabel : () => undefined
      return {
        heading: `顾客：${buyerName ?? ''}(${phoneFilter(buyerMobile)})`,
        headingAction: { icon: 'phone-o', name: '联系顾客', run: () => $phone(buyerMobile) },
        state: orderNoText,
        lines: communityShopOrderGoods.map(line => ({ ...goodsLine(line), isWhole: true, price: undefined, count: `x${line.goodsNum ?? 1}`, label: labelOf(line) ?? GOODS_LABELS[Number(line.goodsLabel)] })),
        progress: communityShopOrderLog,
        incomeName: '预估收益：',
        income: priceTag(totalRealPrice),
        actions,
      }
    },
  }
}
