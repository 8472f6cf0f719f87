/*
 * Describes convenience store orders for the buyer's list, the seller's desk, refunds and code
 * redemption. supermarketStates is the shared table: goodsOrders takes the buyer's buttons from
 * it, soldGoods the seller's. For the seller, statuses 20 to 31 each offer one step, from
 * accepting the order to confirming its delivery or redeeming it at pickup. Orders open by handing
 * their record over, refunds by an id in the URL.
 */
import type { Seller } from './soldGoods'
import type { OrderStates } from '@/features/orders/orderStates'
import type { RedeemKind } from '@/features/orders/redeem/redeem'
import type { RefundKind, ReviewKind } from '@/features/orders/refund/refundKind'
import type { OrderAction } from '@/features/orders/useOrderActions'
import type { Joined, Paging } from '@/records/common'
import type { RefundPreview, SellerRefund, StoreOrder, StoreRefund } from '@/records/orders'
import { priceTag } from '@/app/money'
import { goodsLine, refundLine } from '@/features/orders/lineTexts'
import { shopGoods } from '@/features/orders/refund/refundKind'
import { refundDecisions } from '@/features/orders/refund/sellerRefund'
import { stateTabs } from '@/kit/lists/stateTabs'
import * as sharedActions from './actions'
import { goodsOrders, openOrder, REFUND_CODES } from './goodsOrders'
import { soldGoods } from './soldGoods'
import { openBought, openSold } from './storeOrder'

// Orders at convenience stores.

type Action = OrderAction<StoreOrder>

const cancelOrder = sharedActions.cancelOrder($API.supermarket.bldcancelOrder)
const sureReceipt = sharedActions.sureReceipt($API.supermarket.bldconfirmOrder)
const requestRefund: Action = sharedActions.requestRefund('/pages/mine/order/bldshop/refund', order => order.shopSupermarketOrderGoodsList)
const surePay: Action = {
  name: '确认支付',
  pay: ({ id, totalRealPrice }) => ({ price: totalRealPrice, orderApi: 'supermarket.bldpayOrderSign', orderParams: { orderId: id } }),
}

/**
 * The step doubles as the endpoint's name, so takeOrder calls $API.merchant.supermarket.takeOrder
 * with the order id. The union type keeps other names from compiling.
 */
function sellerStep(name: string, step: 'takeOrder' | 'stockComplete' | 'startDelivery' | 'confirmArrive'): Action {
  return { name, change: ({ id }) => $API.merchant.supermarket[step].http({ id }) }
}
const redeem: Action = {
  name: '扫码核销',
  // Leaves the redeeming to the verification page, which gets the order id, instead of calling the
  // server from the list.
  open: ({ id }) => $askPage<true>('/pages/sellerManage/supermarket/verification/index', id),
}

/**
 * 10 unpaid, 20 to be accepted, 21 to be packed, 22 to be sent, 30 on the way, 31 ready for pickup, 32 delivered,
 * 50 received, 40 cancelled, 41 closed after a refund.
 */
export const supermarketStates: OrderStates<StoreOrder> = {
  10: { amountName: '应付现金', list: [cancelOrder, surePay] },
  20: { amountName: '实付现金', list: [requestRefund], seller: { list: [sellerStep('接单备货', 'takeOrder')] } },
  21: { amountName: '实付现金', detail: [requestRefund], seller: { list: [sellerStep('备货完成', 'stockComplete')] } },
  22: { amountName: '实付现金', detail: [requestRefund], seller: { list: [sellerStep('开始配送', 'startDelivery')] } },
  30: { amountName: '实付现金', detail: [sureReceipt], seller: { list: [sellerStep('确认送达', 'confirmArrive')] } },
  31: { amountName: '实付现金', list: [sureReceipt], detail: [requestRefund], seller: { list: [redeem] } },
  32: { amountName: '实付现金', list: [sureReceipt], detail: [] },
  50: { amountName: '实付现金' },
  40: { amountName: '应付现金', word: '已取消' },
  41: { amountName: '实付现金' },
}

const loadOrders = (page: Paging, orderStatus: Joined) => $API.supermarket.bldorderBuyList.http({ ...page, orderStatus })

/**
 * A tab may join several codes: 待送达 stands for '20,21,22,30', so four statuses share one paged
 * list.
 */
export const supermarketOrders = goodsOrders<StoreOrder>({
  tabs: [
    ...stateTabs([['全部订单', ''], ['待付款', '10'], ['待送达', '20,21,22,30'], ['待到店/收货', '31,32']], loadOrders),
    { name: '退换/售后', load: page => $API.supermarket.refundOrderList.http({ ...page, orderStatus: REFUND_CODES }) },
    ...stateTabs([['已完成', '50'], ['已取消', '40'], ['已关闭', '41']], loadOrders),
  ],
  states: supermarketStates,
  read: order => ({ heading: order.shopName, lines: order.shopSupermarketOrderGoodsList?.map(goodsLine) }),
  // A refund needs just its id to open, while an order goes through openBought, which passes the
  // whole record on.
  open: (order, isRefund) => isRefund ? openOrder(order, '/pages/mine/order/bldshop/Refund/lists') : openBought(order),
  cancel: cancelOrder,
})

export const supermarketRefund: RefundKind<RefundPreview, StoreRefund> = {
  api: $API.supermarket,
  previewGoods: shopGoods,
  refundedGoods: ({ shopName, goods }) => ({ seller: shopName, lines: goods?.map(refundLine) }),
  // A store refund is identified by its own id, unlike a mall refund, which uses refundOrderId.
  idOf: ({ id }) => id,
}

const { agree, refuse } = refundDecisions($API.merchant.supermarket)

/**
 * Both ids are needed: orders are queried by shopId, refunds by businessId, sent as moveId.
 */
export function supermarketDesk({ shopId, businessId }: Seller) {
  return soldGoods<StoreOrder>({
    tabs: [
      ...stateTabs(
        [['全部', ''], ['待接单', '20'], ['待打包', '21,22'], ['待送达', '30'], ['待核销', '31']],
        (page, orderStatus) => $API.merchant.supermarket.orderSellList.http({ ...page, shopId, orderStatus }),
      ),
      { name: '退换/售后', load: page => $API.merchant.supermarket.sellerRefundOrderList.http({ ...page, moveId: businessId }) },
    ],
    states: supermarketStates,
    decisions: [refuse, agree],
    linesOf: ({ shopSupermarketOrderGoodsList }) => shopSupermarketOrderGoodsList,
    // soldGoods spreads this into order rows only, so refund rows show no income.
    read: ({ totalRealPrice }) => ({ income: priceTag(totalRealPrice, '￥') }),
    open: openSold,
    openRefund: refund => openOrder(refund, '/pages/sellerManage/supermarket/orderlist/tklists'),
  })
}

/** The seller decides refunds in the list, so the detail has no buttons. */
export const supermarketReview: ReviewKind<SellerRefund> = {
  load: refundOrderid => $API.merchant.supermarket.sellerRefundOrderInfo.http({ refundOrderid }),
  // The mall lines win when present, and the store lines are used only if those are null or
  // undefined. An empty mall list still counts as present and gives no lines.
  linesOf: ({ shopMallOrderGoodsList, shopSupermarketOrderGoodsList }) => (shopMallOrderGoodsList ?? shopSupermarketOrderGoodsList)?.map(refundLine),
  decisions: [],
}

export const supermarketCodes: RedeemKind = {
  scanned: $API.supermarket.scanCode,
  // A typed code has to be wrapped into the qrCode parameter here, while the scanned entry hands
  // over its endpoint as it is.
  typed: qrCode => $API.merchant.supermarket.scanConfirm.http({ qrCode }),
  success: '/pages/sellerManage/supermarket/verification/success',
}
