import type { User } from '../people/users'
import type { Numeric, Route } from '../route'
import type { World } from '../world'
import type { Line, Order } from './orders'
import type { Refund } from './refunds'
import type { OrderKind } from './stateMachines'
import { find, get, post, refuse } from '../route'
import { incomeOf, supplyValue } from '../selling/account'
import { requireShopAccess } from '../selling/subjects'
import { serviceOrdersInMonth, serviceSaleRecord } from '../services/month'
import { dayOf } from '../time'
import { yuan } from '../wallet/money'
import { parseNumbers } from './endpoints'
import { transitionOrder } from './orders'
import { lineRecord, refundRecord } from './orders.records'
import { decideRefund, linesToShip, REFUND_TEXTS, refundedLines, refundOf } from './refunds'
import { shipLines } from './shipping'

// What sellers do with orders, alike in every kind: only paths and the names of records differ.

/** A line as its seller sees it: where a refund was refused, it is to be served like any other. */
export function soldLineRecord(world: World, order: Order, line: Line) {
  return {
    ...lineRecord(world, order, line),
    ...refundOf(world, line)?.state === 92 && { refundState: 1 },
    [order.kind === 'project' ? 'projectPurchasePrice' : 'goodsPurchasePrice']: yuan(line.purchase),
  }
}

/** An order for whoever works in the shop that has to serve it. */
export function findSoldOrder(world: World, user: User, kind: OrderKind, isMeant: (order: Order) => boolean) {
  const order = world.orders.find(order => order.kind === kind && isMeant(order)) ?? refuse('订单不存在')
  requireShopAccess(world, user, find(world.shops, order.shopId, '店铺'))
  return order
}

/** The orders of one shop, of some states or of one month ("2024-03"). With `isFound`, what is searched for. */
export function saleListEndpoint(path: string, kind: OrderKind, record: (world: World, order: Order) => object, isFound = (_order: Order, _input: any, _world: World) => true): Route {
  return get(path, ({ world, seller: { shop }, input, page }) => {
    if (shop.type === 3)
      return page(serviceOrdersInMonth(world, shop.id, input.date ?? '').map(order => serviceSaleRecord(world, order)))
    const wanted = parseNumbers(input.orderStatus)
    return page(world.orders
      .filter(order => order.kind === kind && order.shopId === shop.id && (!wanted.length || wanted.includes(order.status)) && dayOf(order.createTime).startsWith(input.date ?? '') && isFound(order, input, world))
      .sort((one, other) => other.createTime - one.createTime)
      .map(order => record(world, order)))
  })
}

/** One step on the way to the buyer; which one may depend on the order. */
export function transitionEndpoint(path: string, kind: OrderKind, name: string | ((order: Order) => string)): Route {
  return post(path, ({ world, user, input }) => {
    const order = findSoldOrder(world, user, kind, ({ id }) => `${id}` === `${input.id}`)
    if (!linesToShip(world, order).length)
      refuse('该订单正在退款')
    transitionOrder(world, order, typeof name === 'string' ? name : name(order))
  })
}

/** Puts lines of an order, by their ids, into a parcel. */
export function shipEndpoint(path: string, kind: OrderKind): Route {
  return post(path, ({ world, user, input: { orderSn, orderGoodsIds, courierName, courierNumber } }) => {
    const order = findSoldOrder(world, user, kind, ({ orderNo }) => orderNo === orderSn)
    if (!courierName || !courierNumber)
      refuse('请填写物流公司和物流单号')
    shipLines(world, order, { courierName, courierNumber }, parseNumbers(`${orderGoodsIds}`))
  })
}

/** What buyers ask back, for all shops of a company. `linesName` is where the list keeps the lines, `ownLinesName` where a single one does. */
export function refundReviewEndpoints(base: string, kind: OrderKind, linesName: string, ownLinesName = linesName.replace('Supermarket', 'Mall')): Route[] {
  const buyerOf = (world: World, { userId }: Order) => {
    const { nickName, realName, mobile } = find(world.users, userId, '用户')
    return { cname: realName || nickName, cmobile: mobile }
  }
  const sold = (world: World, order: Order, refund: Refund) => refundedLines(order, refund).map(line => soldLineRecord(world, order, line))
  const asked = (world: World, user: User, id: Numeric) => {
    const refund = find(world.refunds, id, '退款单')
    return { refund, order: findSoldOrder(world, user, kind, ({ id }) => id === refund.orderId) }
  }
  return [
    get(`${base}/sellerRefundOrderList`, ({ world, seller: { subject }, input, page }) => {
      const wanted = parseNumbers(input.refundStatus)
      const shopIds = world.shops.filter(({ businessId }) => businessId === subject.id).map(({ id }) => id)
      return page(world.refunds
        .map(refund => ({ refund, order: find(world.orders, refund.orderId, '订单') }))
        .filter(({ refund, order }) => order.kind === kind && shopIds.includes(order.shopId) && (!wanted.length || wanted.includes(refund.state)))
        .sort((one, other) => other.refund.time - one.refund.time)
        .map(({ refund, order }) => ({
          id: refund.id,
          state: refund.state,
          ...buyerOf(world, order),
          orderNoText: REFUND_TEXTS[refund.state],
          // A project party reads there what the order brings it.
          totalRealPrice: yuan(kind === 'project' ? incomeOf(world, order) : order.bill.cash),
          [linesName]: sold(world, order, refund),
        })))
    }),
    get(`${base}/sellerRefundOrderInfo`, ({ world, user, input }) => {
      const { refund, order } = asked(world, user, input.refundOrderid)
      const lines = refundedLines(order, refund)
      const returned = supplyValue(order, lines)
      return {
        ...refundRecord(world, order, refund),
        ...buyerOf(world, order),
        [ownLinesName]: sold(world, order, refund),
        // What the order would have brought without it.
        inPrice: yuan(incomeOf(world, { ...order, lines: order.lines.filter(line => !lines.includes(line)) }) + returned),
        reInPrice: yuan(returned),
      }
    }),
    post(`${base}/sellerRefund`, ({ world, user, input }) => {
      const { refund } = asked(world, user, input.refundOrderId)
      decideRefund(world, refund, Number(input.type) === 1, input.remark)
    }),
  ]
}
