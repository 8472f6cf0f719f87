/*
 * Describes demands, for which shops make offers, to the order list. While a demand is in state 1,
 * the buyer pays by choosing one of the offers. `paymentOf` prepares that payment for both the
 * list, through `payment`, and the detail screen, through `choosePay`. The other actions come from
 * the shared builders, bound to the endpoints for demands.
 */
import type { OrderKind } from '@/features/orders/order-list/orderKind'
import type { OrderStates } from '@/features/orders/orderStates'
import type { OrderAction } from '@/features/orders/useOrderActions'
import type { OfferPayment } from '@/features/services/offer-cashier/offers'
import type { DemandOrder, DemandOrderDetail } from '@/records/services'
import OfferCashier from '@/features/services/offer-cashier/offer-cashier.vue'
import { toOffers } from '@/features/services/offer-cashier/offers'
import { stateTabs } from '@/kit/lists/stateTabs'
import NeedBody from './need-body.vue'
import { cardState, createRefundAction, serveActions } from './serveOrder'

const { cancel, sureComplete } = serveActions('服务', change => $API.serve.serCHallMyOrdersState.http(change))
const requestRefund = createRefundAction(order => $API.serve.serCHallOrderRefund.http(order))

/**
 * Price and parameters are only a start, as nothing is owed until an offer is chosen. `paramsOf`
 * then builds the parameters that replace `orderParams`.
 */
function paymentOf(order: Pick<DemandOrderDetail, 'id' | 'orderPrice'>): OfferPayment {
  return {
    price: 0,
    orderApi: 'serve.serCHallOrderPay',
    orderParams: { id: order.id, dePrices: [] },
    orderKey: { demandId: order.id },
    offers: toOffers(order),
    // The outer `price` is the cash to pay, not the price of the offer. The inner one belongs to a
    // deduction, of which only type and price are sent.
    paramsOf: ({ id: shopPriceid }, dePrices, price) => ({ id: order.id, shopPriceid, price, dePrices: dePrices.map(({ type, price }) => ({ type, price })) }),
  }
}
const choosePay: OrderAction<DemandOrderDetail> = { name: '选择付款', pay: paymentOf }

/**
 * List and detail use different records. `choosePay` stands only under `detail`, as its type asks
 * for a `DemandOrderDetail`; list cards pay through `payment` below.
 */
export const needStates: OrderStates<DemandOrder, DemandOrderDetail> = {
  1: { word: '抢单中', list: [cancel], detail: [cancel, choosePay] },
  2: { word: '待服务', list: [requestRefund, sureComplete] },
  3: { word: '已完成' },
  4: { word: '已取消' },
  5: { word: '退款中' },
  6: { word: '已退款' },
}

export const callOutNeed: OrderKind<DemandOrder> = {
  tabs: stateTabs([['全部', '0'], ['抢单中', '1'], ['待服务', '2'], ['已完成', '3'], ['已取消', '4'], ['退款中', '5'], ['已退款', '6']], (page, state) => $API.serve.serCHallMyOrders.http({ ...page, state })),
  read: ({ orderState }) => cardState(needStates, orderState),
  open: ({ id }) => $navigateToPage($urlEncode({ id }, '/pages/mine/order/hujiao/xqfwlists')),
  body: NeedBody,
  // Only a demand in state 1 can be paid. `Number` lets the state arrive as 1 or '1'.
  payment: order => Number(order.orderState) === 1 ? paymentOf(order) : undefined,
  cashier: OfferCashier,
}
