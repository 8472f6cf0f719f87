/*
 * Defines community orders for both sides of the counter. `communityStates` maps each status to
 * its words and to the actions of buyer and seller; the buyer's lists receive the whole table,
 * while the provider's desk looks up its seller actions row by row. Group purchases and store
 * orders share all of this and differ in a tab name and the `orderSource` filter.
 */
import type { OrderKind } from '@/features/orders/order-list/orderKind'
import type { OrderStates } from '@/features/orders/orderStates'
import type { OrderAction } from '@/features/orders/useOrderActions'
import type { Desk } from '@/records/community'
import type { CommunityOrder } from '@/records/orders'
import { priceTag } from '@/app/money'
import { goodsLine, refundLabel } from '@/features/orders/lineTexts'
import { scanValidCode } from '@/features/orders/redeem/redeem'
import { stateTabs } from '@/kit/lists/stateTabs'
import * as sharedActions from './actions'
import { goodsOrders, openOrder } from './goodsOrders'

// Orders at community stores.

type Action = OrderAction<CommunityOrder>

const cancelOrder = sharedActions.cancelOrder($API.community.client.cancelOrder)

const surePay = {
  name: '确认支付',
  // `orderApi` is the path of a call as text, so renaming that call in the API means changing this
  // string too.
  pay: ({ orderNo, totalRealPrice }) => ({ price: totalRealPrice, orderApi: 'community.client.communityShopGoodsUserOrderPay', orderParams: { orderNo } }),
} satisfies Action
/** After the payment, the detail closes and the previous screen shows. */
const surePayOnDetail: Action = { name: '确认付款', pay: order => ({ ...surePay.pay(order), backPage: undefined }) }

/** Requests a refund of the whole order, without a separate screen. */
function requestRefund(question: string, remark: string): Action {
  return {
    name: '申请退款',
    question,
    // This call expects the id as `orderId`, unlike the seller's steps, which send `id`.
    change: ({ id: orderId }) => $API.community.client.applyRefund.http({ orderId, remark }),
    done: '退款已申请，请耐心等待',
  }
}

/**
 * `step` picks the API call by its name, so the union must list exactly the calls that take just
 * an `id`.
 */
const sellerStep = (name: string, step: 'refuseOrder' | 'takeOrder' | 'stockOrder', done: string): Action => ({ name, change: ({ id }) => $API.community.client[step].http({ id }), done })
/** The scanned code identifies the order, which may differ from the tapped one. */
const redeem: Action = {
  name: '扫码核销',
  // Ignores the order it is given and sends what the scan returned. Without a code it returns
  // false and nothing is sent.
  async change() {
    const { scanConfirm } = $API.community.client
    const code = await scanValidCode(scanConfirm)
    return code ? scanConfirm.http(code) : false
  },
  done: '核销成功',
}

/**
 * Keyed by `orderStatus`. `list` and `detail` are the buyer's actions, `seller` the provider's: at
 * 20 the buyer can ask for a refund while the seller refuses or takes the order. A state without
 * `seller` gives the desk no actions, which also changes its labels.
 */
export const communityStates: OrderStates<CommunityOrder> = {
  10: { word: '待付款', amountName: '应付现金', list: [cancelOrder, surePay], detail: [cancelOrder, surePayOnDetail] },
  20: {
    word: '待接单',
    amountName: '实付现金',
    list: [requestRefund('是否申请退款', '不想要了')],
    detail: [requestRefund('是否确认退款！', '不要了')],
    seller: { list: [sellerStep('拒绝接单', 'refuseOrder', '订单已取消'), sellerStep('接单备货', 'takeOrder', '已接单请及时备货')] },
  },
  21: { word: '商家拒绝接单', amountName: '应付现金' },
  30: { word: '备货中', amountName: '实付现金', seller: { list: [sellerStep('备货完成', 'stockOrder', '备货完成')] } },
  31: { word: '待自提', amountName: '实付现金', seller: { list: [redeem] } },
  40: { word: '订单取消', amountName: '应付现金' },
  50: { word: '已完成', amountName: '实付现金' },
}

/** `orderSource` 2: group purchases (接龙). Without it: orders at the community's store. */
function communityOrders(paidName: string, source: { orderSource?: 2 }) {
  // A tab's second entry is sent as `orderStatus`; the last tab asks for two states at once with
  // '40,21'. An empty `source` adds no filter.
  return goodsOrders<CommunityOrder>({
    tabs: stateTabs([
      ['全部订单', ''],
      ['待付款', '10'],
      [paidName, '20'],
      ['备货中', '30'],
      ['待自提', '31'],
      ['已完成', '50'],
      ['退款/取消', '40,21'],
    ], (page, orderStatus) => $API.community.client.orderBuyList.http({ ...page, orderStatus, ...source })),
    states: communityStates,

    // `goodsLine` is spread first, so the two prices here replace its own. A missing `goodsPrice`
    // shows as 应付¥0.
    read: ({ shopName, shopTep, communityShopOrderGoods = [] }) => ({
      // The shop's name and phone number need the whole width.
      logo: undefined,
      heading: `${shopName ?? ''}（${phoneFilter(shopTep)}）`,
      headingAction: { icon: 'phone-o', name: '联系他们', run: () => $phone(shopTep) },
      lines: communityShopOrderGoods.map(line => ({ ...goodsLine(line), fullPrice: `应付¥${line.goodsPrice ?? 0}`, price: priceTag(line.goodsRealPrice, '实付¥') })),
    }),

    open: order => openOrder(order, '/pages/mine/order/community/index'),
    cancel: cancelOrder,
  })
}

/**
 * Both lists use status 20 for their third tab and just name it differently.
 */
export const communityStoreOrders = communityOrders('待接单', {})
export const communityChainOrders = communityOrders('已接龙', { orderSource: 2 })

/**
 * Keyed by `goodsLabel`; shown on the desk where no refund label applies.
 */
const GOODS_LABELS: Record<number, string> = { 1: '自备商品', 2: '预售商品' }

/** The orders that a community provider serves. `orderSource` 2: group purchases (接龙). */
export function communityDesk(desk: Desk, paidName: string, [stockingName, doneName]: string[], source: { orderSource?: 2 } = {}): OrderKind<CommunityOrder> {
  // The tab's value goes out under three names. It follows `desk` in the spread, so a field of the
  // same name in `desk` can't override it.
  return {
    isDesk: true,
    tabs: stateTabs([
      ['全部', ''],
      [paidName, '20'],
      [stockingName, '30'],
      ['待自提', '31'],
      [doneName, '50'],
      ['退款/取消', '40'],
    ], (page, status) => $API.community.client.orderSellList.http({ ...page, ...desk, orderStatus: status, activityStatus: status, status, ...source })),
    read({ buyerName, buyerMobile = '', orderNoText, communityShopOrderGoods = [], communityShopOrderLog, totalRealPrice, orderStatus }) {
      // A missing or unknown status finds no entry and ends as an empty list, as 40 and 50 do.
      const actions = communityStates[Number(orderStatus)]?.seller?.list ?? []
      // An order without actions is finished, so its refunds are decided.
      const labelOf = actions.length ? refundLabel : () => undefined
      // A refund label wins over the goods label: a line with `goodsLabel` 2 shows 预售商品 only if
      // `labelOf` returns nothing. The line's price is removed, a missing `goodsNum` counts as x1,
      // and the order's total appears as the income.
      return {
        heading: `顾客：${buyerName ?? ''}(${phoneFilter(buyerMobile)})`,
        headingAction: { icon: 'phone-o', name: '联系顾客', isApart: true, run: () => $phone(buyerMobile) },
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
