/*
 * Describes mall orders for both sides of a sale: the buyer's list, the refund screens, the
 * seller's desk and the seller's refund review. One table, eCommerceStates, maps a status code to
 * its wording and actions, and both lists read it, the buyer's through goodsOrders and the
 * seller's through soldGoods. Actions call the server with the order id or open another screen.
 * Welfare orders run through the same buyer's list but get their own lines, note and, for some
 * codes, their own buttons.
 */
import type { Seller } from './soldGoods'
import type { OrderStates } from '@/features/orders/orderStates'
import type { RefundKind, ReviewKind } from '@/features/orders/refund/refundKind'
import type { OrderAction } from '@/features/orders/useOrderActions'
import type { Joined, Paging } from '@/records/common'
import type { MallOrder, MallRefund, OrderLine, RefundPreview, SellerRefund } from '@/records/orders'
import { priceTag } from '@/app/money'
import { goodsLine, refundLine } from '@/features/orders/lineTexts'
import { shopGoods } from '@/features/orders/refund/refundKind'
import { refundDecisions } from '@/features/orders/refund/sellerRefund'
import { stateTabs } from '@/kit/lists/stateTabs'
import { handover } from '@/kit/screen/handover'
import * as sharedActions from './actions'
import { againBuy, againBuyOnDetail, buyLinesAgain } from './buyAgain'
import { goodsOrders, openOrder, REFUND_CODES } from './goodsOrders'
import { soldGoods } from './soldGoods'

// Orders at e-commerce shops.

type Action = OrderAction<MallOrder>

const REFUND = '/pages/mine/order/shop/refund'

const cancelOrder = sharedActions.cancelOrder($API.eCommerce.cancleOrder)
const sureReceipt = sharedActions.sureReceipt($API.eCommerce.confirmReceipt)
/** Confirming the receipt cancels the delivery of unsent goods. */
const sureReceiptEarly: Action = { ...sureReceipt, question: '还有商品未发出，确认收货后将不再发货，是否继续？' }
const updateAddress: Action = sharedActions.updateAddress(change => $API.eCommerce.updateOrderAddress.http(change))
const requestRefund: Action = sharedActions.requestRefund(REFUND, order => order.shopMallOrderGoodsList)
const surePay: Action = {
  name: '确认支付',
  // Makes no request itself: it returns the price, the name of the payment call and that call's
  // parameters for the payment step to use.
  pay: ({ id, totalRealPrice }) => ({ price: totalRealPrice, orderApi: 'eCommerce.payOrderSign', orderParams: { orderId: id } }),
}
const delOrder: Action = { name: '删除订单', change: ({ id }) => $API.eCommerce.buyDeleteOrder.http({ id }), done: '订单已删除', removes: true }

const requestRefundAfterReceipt: Action = { name: '申请售后', open: order => sharedActions.openRefund(REFUND, order, 'order') }

/** Passes the order to the shipping screen. */
export const deliverGoods = handover<MallOrder>('deliverGoods')
const deliver: Action = {
  name: '去发货',
  // The order has to be given before navigating, because the URL carries no id by which the next
  // screen could find it.
  open(order) {
    deliverGoods.give(order)
    $navigateToPage('/pages/sellerManage/eCommerce/order/deliver')
  },
}

/**
 * The seller part holds the wording and buttons for the same status on the other side. Status 20,
 * for instance, reads 待发货 with refund and address buttons for the buyer, but 待处理 with the shipping
 * button for the seller. A status without a seller part gives the desk no buttons.
 */
export const eCommerceStates: OrderStates<MallOrder> = {
  10: { word: '待付款', amountName: '应付现金', list: [cancelOrder, surePay] },
  20: { word: '待发货', amountName: '实付现金', list: [requestRefund, updateAddress], seller: { word: '待处理', list: [deliver] } },
  21: { word: '发货中', amountName: '实付现金', list: [sharedActions.lookLogistics, sureReceiptEarly], seller: { word: '配货中', list: [deliver] } },
  30: { word: '待收货', amountName: '实付现金', list: [sharedActions.lookLogistics, sureReceipt], seller: { word: '已发货', list: [sharedActions.lookLogistics] } },
  50: { word: '已完成', amountName: '实付现金', list: [delOrder, againBuy], detail: [requestRefundAfterReceipt, againBuyOnDetail] },
  40: { word: '已取消', amountName: '应付现金', list: [delOrder, againBuy], detail: [delOrder, againBuyOnDetail] },
  41: { word: '已关闭', amountName: '实付现金', list: [delOrder], detail: [] },
  100: { amountName: '返还现金' },
}

/** The order's state in the seller's words. */
export function sellerStatus(order?: MallOrder) {
  // A missing order gives Number(undefined), which is NaN, so no state matches and the result is
  // undefined. Status 30 gives the seller's 已发货; status 50 has no seller part and falls back to
  // 已完成.
  const state = eCommerceStates[Number(order?.orderStatus)]
  return state?.seller?.word ?? state?.word
}

/** Welfare orders are paid with coupons and can't be changed, refunded or bought again. */
const WELFARE: Record<number, { actions: Action[] }> = { 20: { actions: [] }, 50: { actions: [delOrder] }, 40: { actions: [delOrder] } }
const isWelfare = ({ goodsSource }: MallOrder) => Number(goodsSource) === 3

const loadOrders = (page: Paging, orderStatus: Joined) => $API.eCommerce.getorderBuyList.http({ ...page, orderStatus })

export const eCommerceOrders = goodsOrders<MallOrder>({
  tabs: [
    ...stateTabs([['全部订单', ''], ['待付款', '10'], ['待发货', '20'], ['待收货', '21,30']], loadOrders),
    { name: '退换/售后', load: page => $API.eCommerce.refundOrderList.http({ ...page, orderStatus: REFUND_CODES }) },
    ...stateTabs([['已完成', '50'], ['已取消', '40'], ['已关闭', '41']], loadOrders),
  ],
  states: eCommerceStates,

  // goodsOrders spreads this result over its default card, so actions from WELFARE replace those
  // of the state table. A welfare order at 20 shows no buttons, while one at 30 has no WELFARE
  // entry and keeps the logistics and receipt buttons.
  read: order => isWelfare(order)
    ? {
        ...WELFARE[Number(order.orderStatus)],
        heading: order.shopName,
        lines: order.shopMallOrderGoodsList?.map(line => ({ ...goodsLine(line), price: priceTag(line.giftPrice, '福利卷') })),
        note: `福利卷：${order.giftPrice || 0}，运费：${priceTag(order.fastTotalPrice)}，`,
      }
    : { heading: order.shopName, lines: order.shopMallOrderGoodsList?.map(goodsLine) },

  // For a welfare order the left side is true, so openOrder never runs and a tap stays on the
  // list.
  open: (order, isRefund) => isWelfare(order) || openOrder(order, isRefund ? '/pages/mine/order/shop/Refund/lists' : '/pages/mine/order/shop/detail'),
  cancel: cancelOrder,
})

/** The buttons of one line on the order detail. */
export function lineActions(order: MallOrder, line: OrderLine, status: number) {
  // A refund is offered per line only while the order is at 20 and the line's refundState is 1;
  // the cart button needs a shopId. With status 30 and a shopId, just the cart button remains.
  return [
    { name: '申请退款', run: () => sharedActions.openRefund(REFUND, line, 'line'), isShown: status === 20 && Number(line.refundState) === 1 },
    { name: '加入购物车', run: () => buyLinesAgain(order, [line]), isShown: !!order.shopId },
  ].filter(({ isShown }) => isShown)
}

export const eCommerceRefund: RefundKind<RefundPreview, MallRefund> = {
  api: $API.eCommerce,
  previewGoods: shopGoods,
  refundedGoods: ({ shopName, shopMobile = '', goods }) => ({ seller: shopName, phone: shopMobile, lines: goods?.map(refundLine) }),
  idOf: ({ refundOrderId }) => refundOrderId,
}

const { agree, refuse } = refundDecisions($API.merchant.eCommerce)

/**
 * The two ids are not interchangeable: orders are queried by shopId, refunds by businessId, which
 * is sent as moveId.
 */
export function eCommerceDesk({ shopId, businessId }: Seller) {
  return soldGoods<MallOrder>({
    tabs: [
      ...stateTabs(
        [['全部', ''], ['待处理', '20'], ['配货中', '21'], ['已发货', '30']],
        (page, orderStatus) => $API.merchant.eCommerce.orderSellList.http({ ...page, shopId, orderStatus }),
      ),
      { name: '退换/售后', load: page => $API.merchant.eCommerce.sellerRefundOrderList.http({ ...page, moveId: businessId }) },
    ],
    states: eCommerceStates,
    decisions: [refuse, agree],
    linesOf: ({ shopMallOrderGoodsList }) => shopMallOrderGoodsList,
    open: order => openOrder(order, '/pages/sellerManage/eCommerce/order/orderList'),
    openRefund: refund => openOrder(refund, '/pages/sellerManage/eCommerce/order/tklists'),
  })
}

/**
 * The spreads copy the decisions under longer names, so the buttons in the desk's list keep
 * theirs.
 */
export const eCommerceReview: ReviewKind<SellerRefund> = {
  load: refundOrderid => $API.merchant.eCommerce.sellerRefundOrderInfo.http({ refundOrderid }),
  linesOf: ({ shopMallOrderGoodsList }) => shopMallOrderGoodsList?.map(refundLine),
  decisions: [{ ...refuse, name: '拒绝申请' }, { ...agree, name: '同意申请' }],
}
