/*
 * Runs the desk of a project party: confirming the rest payment, redeeming codes and sending
 * parcels. soldProjectStates ties these actions to statuses from project.ts, and cards turns an
 * order into a row with the list or detail actions its caller selects. The desk mixes in refund
 * rows by delegating them to refundsInOrderList. Redeeming starts from an order or through
 * projectCodes, and both ways share one question and one success page.
 */
import type { FoundOrders, OrderCards, OrderKind } from '@/features/orders/order-list/orderKind'
import type { OrderState, OrderStates } from '@/features/orders/orderStates'
import type { RedeemKind } from '@/features/orders/redeem/redeem'
import type { OrderAction } from '@/features/orders/useOrderActions'
import type { Numeric } from '@/records/common'
import type { ProjectOrder } from '@/records/orders'
import { priceTag } from '@/app/money'
import { projectLine, refundLabel, withCountBelow } from '@/features/orders/lineTexts'
import { customerText } from '@/features/orders/order-detail/customerText'
import { createSuccessOpener } from '@/features/orders/redeem/redeem'
import { isSellerRefund } from '@/features/orders/refund/sellerRefund'
import { confirmNewReceiver } from '@/features/orders/shipping/confirmNewReceiver'
import { sendParcel } from '@/features/orders/shipping/parcel'
import { stateTabs } from '@/kit/lists/stateTabs'
import { confirmResend } from '@/kit/saving/confirmResend'
import { openOrder } from './goodsOrders'
import { DEPOSIT_PAID, TO_SHIP, TO_USE } from './project'
import { refundsInOrderList } from './projectAfterSales'

// Orders that project parties serve.

type Action = OrderAction<ProjectOrder>

const { manage } = $API.project
const SUCCESS = '/pages/project/manage/verification/success'

const redeemQuestion = { content: '是否确认核销该订单，请谨慎操作!', confirmVal: '核销' }

function confirmRestPayment(confirmVal: string): Action {
  return {
    name: '确认补款',
    question: { content: '是否确认该用户已打款，请谨慎操作!', confirmVal },
    change: ({ id }) => manage.paymentOrder.http({ id }),
  }
}
/** Uses the code in the order, so the buyer doesn't have to show it. */
const redeem: Action = {
  name: '扫码核销',
  question: redeemQuestion,
  async change({ qrCode = '' }) {
    // The opener is created before the request goes out and called only once the answer has
    // arrived, so a failed request opens nothing.
    const showSuccess = createSuccessOpener(SUCCESS)
    showSuccess(await manage.scanConfirm.http({ qrCode }))
  },
}
const send = confirmResend('projectDispatchBill')
const ship: Action = {
  name: '快递发货',
  async change(order) {
    // The id of the first goods line is what the dispatch bill gets as orderGoodsIds. The order
    // must have at least one line, since destructuring an empty list throws here.
    const { orderNo: orderSn, projectOrderGoodsList: [{ id }] } = order
    const parcel = await sendParcel(async (parcel) => {
      // The order as listed and a fresh copy from the server both go to confirmNewReceiver before
      // the bill is added. The step is awaited, so a rejection here keeps the bill from being
      // sent.
      await confirmNewReceiver(order, await manage.getOrderById.http({ id: order.id }))
      await send(id, () => manage.addDispatchBill.http({ ...parcel, orderSn, orderGoodsIds: `${id}` }))
    })
    // An undefined parcel yields false, so the caller can tell a dispatch that didn't go through
    // from a finished one.
    return parcel !== undefined
  },
}

export const soldProjectStates: OrderStates<ProjectOrder> = {
  [DEPOSIT_PAID]: { list: [confirmRestPayment('确认')], detail: [confirmRestPayment('核销')] },
  [TO_USE]: { list: [redeem] },
  [TO_SHIP]: { list: [ship] },
}

/**
 * A status missing from the table, such as 60, becomes an empty state; actionsOf then returns
 * undefined and the card gets no buttons.
 */
function cards(actionsOf: (state: OrderState<ProjectOrder>) => Action[] | undefined): OrderCards<ProjectOrder> {
  return {
    read: order => ({
      heading: customerText(order.buyerName, order.buyerMobile),
      state: order.orderNoText,
      lines: order.projectOrderGoodsList?.map(line => withCountBelow({
        ...projectLine(line, line.id, order.totalPrice),
        label: refundLabel(line),
        notes: [`抵扣金额￥${order.totalDePrice ?? 0}`, priceTag(order.totalRealPrice, '实付金额￥')],
      })),
      income: priceTag(order.totalRealPayment, '￥'),
      actions: actionsOf(soldProjectStates[Number(order.orderStatus)] ?? {}) ?? [],
    }),
    open: order => openOrder(order, '/pages/project/manage/order/dslist'),
  }
}

/** Search results offer the same actions as the order detail. */
export const foundProjects: FoundOrders<ProjectOrder> = { ...cards(({ list, detail = list }) => detail), load: id => manage.getOrderById.http({ id }) }

/** The orders and refunds that a project party serves. */
export function projectDesk(projectSquareId: Numeric): OrderKind {
  const orders = cards(({ list }) => list)
  // The choice is made per row, not per tab, so reading and opening a row follow the same test.
  const cardsOf = (row: object): OrderCards => isSellerRefund(row) ? refundsInOrderList : orders
  return {
    isDesk: true,
    tabs: [
      ...stateTabs([
        ['全部', ''],
        ['待补款', '20'],
        ['待发货', '31'],
        ['待核销', '30'],
        ['待收货', '40'],
        ['已完成', '60'],
      ], (page, orderStatus) => manage.orderSellList.http({ ...page, projectSquareId, orderStatus })),
      { name: '售后', load: page => manage.sellerRefundOrderList.http({ ...page, projectSquareId }) },
    ],
    read: row => cardsOf(row).read(row),
    open: row => cardsOf(row).open?.(row),
  }
}

export const projectCodes: RedeemKind = {
  scanned: manage.scanCode,
  typed: qrCode => manage.scanConfirm.http({ qrCode }),
  question: redeemQuestion,
  keepsSheet: true,
  success: SUCCESS,
}
