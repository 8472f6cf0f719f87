/*
 * Defines what a buyer sees and can do with project orders, and how their refunds are previewed
 * and shown. The status constants key the projectStates table, and soldProjects uses some of them
 * for the serving side. goodsOrders combines that table with the tabs, the card reader and the
 * open step given here. An order may be paid in full or start with a deposit, and hasDeposit
 * decides which amount is due, both in the payment and on the card.
 */
import type { OrderStates } from '@/features/orders/orderStates'
import type { RefundKind } from '@/features/orders/refund/refundKind'
import type { OrderAction } from '@/features/orders/useOrderActions'
import type { Joined, Paging } from '@/records/common'
import type { ProjectOrder, ProjectRefund, ProjectRefundPreview } from '@/records/orders'
import { priceTag } from '@/app/money'
import { projectLine, refundLabel } from '@/features/orders/lineTexts'
import { stateTabs } from '@/kit/lists/stateTabs'
import * as sharedActions from './actions'
import { goodsOrders, openOrder, REFUND_CODES } from './goodsOrders'

// Orders at project parties.

type Action = OrderAction<ProjectOrder>

/** The price or the deposit is due. */
export const TO_PAY = 10
/** The deposit is paid, and the rest is due at the venue. */
export const DEPOSIT_PAID = 20
/** Paid, but not used at the venue yet. */
export const TO_USE = 30
/** Paid, but not sent to the buyer yet. */
export const TO_SHIP = 31
/**
 * Sent to the buyer; this is the status that offers the logistics and receipt buttons.
 */
const SHIPPED = 40
export const CLOSED = 50
/** The rest wasn't paid in time. */
export const REST_EXPIRED = 51
/** The buyer didn't use the project in time. */
const USE_EXPIRED = 52
const DONE = 60

/**
 * A missing, null or zero deposit counts as none, since neither NaN nor 0 is greater than 0; a
 * string such as '50' is converted first.
 */
export const hasDeposit = ({ depositPrice }: ProjectOrder) => Number(depositPrice) > 0

const cancelOrder = sharedActions.cancelOrder($API.project.client.cancelOrder)
const sureReceipt = sharedActions.sureReceipt($API.project.client.confirmOrder, '项目已验收')
/** The order doesn't say whether the project is refundable. If it isn't, the server refuses the request. */
const requestRefund = sharedActions.requestRefund('/pages/mine/order/items/refund', (order: ProjectOrder) => order.projectOrderGoodsList)
const updateAddress = sharedActions.updateAddress(change => $API.project.client.updateOrderAddress.http(change))

function surePay(backPage?: string): Action {
  return {
    name: '确认支付',
    // With a deposit of 50 on a total of 200, the price is 50; without a deposit it is the full
    // 200. When no backPage was given, as for the button in the list, the spread adds no such key
    // at all.
    pay: order => ({
      price: hasDeposit(order) ? order.depositPrice! : order.totalRealPrice,
      orderApi: 'project.client.payOrder',
      orderParams: { id: order.id },
      ...backPage && { backPage },
    }),
  }
}

/**
 * Statuses without a list, such as DEPOSIT_PAID, show no buttons in the buyer's list, because
 * goodsOrders defaults a missing list to an empty one.
 */
export const projectStates: OrderStates<ProjectOrder> = {
  [TO_PAY]: { amountName: '应付现金', list: [cancelOrder, surePay()], detail: [cancelOrder, surePay('pages/project/client/goods/detail')] },
  [DEPOSIT_PAID]: { amountName: '应付现金' },
  [TO_USE]: { amountName: '实付现金', list: [requestRefund] },
  [TO_SHIP]: { amountName: '实付现金', list: [requestRefund], detail: [requestRefund, updateAddress] },
  [SHIPPED]: { amountName: '实付现金', list: [sharedActions.lookLogistics, sureReceipt], detail: [{ ...sharedActions.lookLogistics, name: '物流详情' }, sureReceipt] },
  [CLOSED]: { amountName: '应付现金' },
  [REST_EXPIRED]: { amountName: '应付现金' },
  [USE_EXPIRED]: { amountName: '应付现金' },
  [DONE]: { amountName: '实付现金' },
}

const loadOrders = (page: Paging, orderStatus: Joined) => $API.project.client.orderBuyList.http({ ...page, orderStatus })

export const projectOrders = goodsOrders<ProjectOrder>({
  tabs: [
    ...stateTabs([['全部订单', ''], ['待付款', '10'], ['待补款', '20'], ['待使用', '30'], ['待收货', '31,40']], loadOrders),
    { name: '退款/售后', load: page => $API.project.client.refundOrderList.http({ ...page, orderStatus: REFUND_CODES }) },
    ...stateTabs([['已完成', '60'], ['已关闭', '50'], ['已失效', '51,52']], loadOrders),
  ],
  states: projectStates,

  // goodsOrders spreads this result last, so at status 10 with a deposit, 应付定金 and the deposit
  // replace 应付现金 and the total. In other cases the spread of false adds nothing and the default
  // amount stays.
  read: order => ({
    heading: order.projectSquareName,
    lines: order.projectOrderGoodsList?.map(line => ({
      id: line.id,
      img: line.projectImg,
      label: refundLabel(line),
      name: line.projectName,
      spec: line.projectSpecItem,
      price: priceTag(line.projectTotalPrice),
      notes: [
        ...Number(order.totalDeOfferPrice) > 0 ? [`抵扣¥${order.totalDeOfferPrice}`] : [],
        ...hasDeposit(order) ? [`定金¥${order.depositPrice}`] : [],
      ],
      count: priceTag(line.projectNum, 'x'),
    })),
    // Only the deposit is due now.
    ...Number(order.orderStatus) === TO_PAY && hasDeposit(order) && { amountName: '应付定金', amount: priceTag(order.depositPrice) },
  }),

  open: (order, isRefund) => openOrder(order, isRefund ? '/pages/mine/order/items/Refund/lists' : '/pages/mine/order/items/list'),
  cancel: cancelOrder,
})

export const projectRefund: RefundKind<ProjectRefundPreview, ProjectRefund> = {
  api: $API.project.client,
  question: '确认申请退款吗！',
  // The preview calls the variant specs, while projectLine is handed it as projectSpecItem, so the
  // value is copied across first.
  previewGoods: ({ projectName, projectMobile = '', refundGoodsList }) => ({
    seller: projectName,
    phone: projectMobile,
    lines: refundGoodsList?.map((project, index) => projectLine({ ...project, projectSpecItem: project.specs }, index, project.projectPrice)),
  }),
  refundedGoods: ({ shopName, goods }) => ({
    seller: shopName,
    lines: goods?.map((project, index) => projectLine(project, index, project.projectPrice)),
  }),
  idOf: ({ id }) => id,
}
