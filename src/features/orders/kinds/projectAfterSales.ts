/*
 * Covers the serving side of project refunds on two desks, the order desk and the after-sales
 * desk. Each has its own pair of decisions, made by refundDecisions on the same manage API, and
 * cards builds the list rows around whichever pair and detail screen it is given. The two review
 * objects load a refund through the same call but differ in line prices, button texts and detail
 * sections.
 */
import type { OrderCards, OrderKind } from '@/features/orders/order-list/orderKind'
import type { ReviewKind } from '@/features/orders/refund/refundKind'
import type { Numeric } from '@/records/common'
import type { ProjectSellerRefund, ProjectSellerRefundRow } from '@/records/orders'
import { priceTag } from '@/app/money'
import { projectLine, withCountBelow } from '@/features/orders/lineTexts'
import { customerText } from '@/features/orders/order-detail/customerText'
import { isRefundPending, refundDecisions } from '@/features/orders/refund/sellerRefund'
import { stateTabs } from '@/kit/lists/stateTabs'
import { askText } from '@/kit/sheets/askText'
import { openOrder } from './goodsOrders'

// Refunds that project parties decide.

const { manage } = $API.project

// The order desk and the after-sales desk have different refund screens and texts.
const orderDeskDecisions = refundDecisions(manage)
/**
 * Refusing gets its own text sheet for the reason here; the order desk passes no second argument
 * and so takes what refundDecisions does without one.
 */
const afterSalesDecisions = refundDecisions(manage, send => askText({ title: '拒绝退款原因', type: 'textarea', send }))

function cards({ agree, refuse }: typeof afterSalesDecisions, screen: string): OrderCards<ProjectSellerRefundRow> {
  return {
    // A pending refund shows estimated income and both buttons, a decided one shows order income
    // and none. The note on the returned amount appears only at state 93, so a refused refund at
    // 92 has just the paid amount.
    read({ state, cname, cmobile, orderNoText, totalRealPrice = 0, projectOrderGoodsList }) {
      const isPending = isRefundPending({ state })
      return {
        heading: customerText(cname, cmobile),
        headingAction: { icon: 'phone-o', run: () => $phone(cmobile) },
        state: orderNoText,
        lines: projectOrderGoodsList?.map(line => withCountBelow({
          ...projectLine(line, line.id),
          price: `总金额¥${line.projectPrice ?? 0}`,
          notes: [`实付金额¥${line.projectPrice ?? 0}`, ...Number(state) === 93 ? [`返还金额¥${line.projectPrice ?? 0}`] : []],
          count: `x${line.projectNum ?? 1}`,
        })),
        incomeName: isPending ? '预估收益：' : '订单收益：',
        income: priceTag(totalRealPrice),
        actions: isPending ? [refuse, agree] : [],
      }
    },
    open: refund => openOrder(refund, screen),
  }
}
const orderDeskCards = cards(orderDeskDecisions, '/pages/project/manage/order/tklists')
/** Among orders, refunds show no income. */
export const refundsInOrderList: typeof orderDeskCards = { ...orderDeskCards, read: refund => ({ ...orderDeskCards.read(refund), income: undefined }) }

/**
 * The tab's code is sent as refundStatus, not as orderStatus like in the order lists.
 */
export function projectAfterSales(projectSquareId: Numeric): OrderKind<ProjectSellerRefundRow> {
  return {
    isDesk: true,
    pageSize: 20,
    tabs: stateTabs(
      [['全部', ''], ['待处理', '90'], ['已同意', '93'], ['已拒绝', '92']],
      (page, refundStatus) => manage.sellerRefundOrderList.http({ ...page, projectSquareId, refundStatus }),
    ),
    ...cards(afterSalesDecisions, '/pages/project/manage/afterSale/detail'),
  }
}

const load = (refundOrderid: Numeric) => manage.sellerRefundOrderInfo.http({ refundOrderid })

export const reviewInOrderList: ReviewKind<ProjectSellerRefund> = {
  load,
  linesOf: ({ shopProjectOrderGoodsList }) => shopProjectOrderGoodsList?.map((line, index) => projectLine(line, index, line.projectPurchasePrice)),
  decisions: [{ ...orderDeskDecisions.refuse, name: '拒绝申请' }, { ...orderDeskDecisions.agree, name: '同意申请' }],
}

/**
 * Both outcomes, 92 and 93, have the same reached value of 2, while a refund still waiting at 90
 * has 1.
 */
export const afterSaleReview: ReviewKind<ProjectSellerRefund> = {
  load,
  // No price is passed to projectLine here, whereas the order desk's review hands it the purchase
  // price.
  linesOf: ({ shopProjectOrderGoodsList }) => shopProjectOrderGoodsList?.map((line, index) => projectLine(line, index)),
  states: { 90: { word: '退款待处理', reached: 1 }, 92: { word: '已拒绝', reached: 2 }, 93: { word: '已同意', reached: 2 } },
  customerOf: ({ cname, cmobile }) => ({ buyerName: cname, buyerMobile: cmobile }),
  moneyOf: ({ orderPrice, realPrice, reInPrice }) => ({
    groups: [[['订单金额', priceTag(orderPrice)], ['实付金额', priceTag(realPrice)], ['预估收益', priceTag(reInPrice)]]],
    cashName: '返还金额',
    cash: priceTag(orderPrice),
  }),
  decisions: [afterSalesDecisions.refuse, afterSalesDecisions.agree],
}
