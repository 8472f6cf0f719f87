/*
 * Builds the routes through which sellers list orders, move them on, ship them and decide refunds.
 * Each builder takes a path and an order kind, so the modules of the different kinds can share the
 * same handlers. Handlers for a single order or refund go through `findSoldOrder`, which ties the
 * request to an order of that kind and to a shop the user may act for. The lists instead filter by
 * the seller's own shop or company. Changes to the data are left to `transitionOrder`, `shipLines`
 * and `decideRefund`.
 */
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
import { parseNumbers, parseStates } from './endpoints'
import { transitionOrder } from './orders'
import { lineRecord, refundRecord } from './orders.records'
import { decideRefund, linesToShip, REFUND_TEXTS, refundedLines, refundOf } from './refunds'
import { shipLines } from './shipping'

// Sellers' endpoints that all kinds of orders share. Only paths and field names differ.

/** For the seller, a line with a rejected refund looks like a normal line, because it must still be delivered. */
export function soldLineRecord(world: World, order: Order, line: Line) {
  // The order of the spreads matters: `refundState: 1` must come after `lineRecord` to replace its
  // value. For any other refund state the condition is false, and spreading false adds nothing.
  return {
    ...lineRecord(world, order, line),
    ...refundOf(world, line)?.state === 92 && { refundState: 1 },
    [order.kind === 'project' ? 'projectPurchasePrice' : 'goodsPurchasePrice']: yuan(line.purchase),
  }
}

/** Refuses the request if the user has no access to the order's shop. */
export function findSoldOrder(world: World, user: User, kind: OrderKind, matches: (order: Order) => boolean) {
  // The kind is part of the match, so an id of another kind of order is answered as if the order
  // didn't exist.
  const order = world.orders.find(order => order.kind === kind && matches(order)) ?? refuse('订单不存在')
  requireShopAccess(world, user, find(world.shops, order.shopId, '店铺'))
  return order
}

/** A shop's orders, filtered by status or month ("2024-03"). `matchesSearch` adds a search filter. */
export function saleListEndpoint(path: string, kind: OrderKind, record: (world: World, order: Order) => object, matchesSearch = (_order: Order, _input: any, _world: World) => true): Route {
  return get(path, ({ world, seller: { shop }, input, page }) => {
    // Shops of type 3 list service orders instead. The kind, the status filter, `record` and
    // `matchesSearch` have no effect for them.
    if (shop.type === 3)
      return page(serviceOrdersInMonth(world, shop.id, input.date ?? '').map(order => serviceSaleRecord(world, order)))
    // An empty list means that no status was asked for, so orders of every status pass.
    const wanted = parseStates(kind, input.orderStatus)
    // The month is compared as the start of the day's text, and a missing date becomes '', which
    // every day starts with. `filter` returns a new array, so sorting doesn't reorder
    // `world.orders`.
    return page(world.orders
      .filter(order => order.kind === kind && order.shopId === shop.id && (!wanted.length || wanted.includes(order.status)) && dayOf(order.createTime).startsWith(input.date ?? '') && matchesSearch(order, input, world))
      .sort((one, other) => other.createTime - one.createTime)
      .map(order => record(world, order)))
  })
}

/**
 * `name` can be a function for steps that depend on the order, such as packing for delivery or
 * offering for pickup.
 */
export function transitionEndpoint(path: string, kind: OrderKind, name: string | ((order: Order) => string)): Route {
  return post(path, ({ world, user, input }) => {
    // Both ids are compared as text, because the input may hold a number or a string.
    const order = findSoldOrder(world, user, kind, ({ id }) => `${id}` === `${input.id}`)
    if (!linesToShip(world, order).length)
      refuse('该订单正在退款')
    transitionOrder(world, order, typeof name === 'string' ? name : name(order))
  })
}

/** Ships the lines with the given ids in one parcel. */
export function shipEndpoint(path: string, kind: OrderKind): Route {
  return post(path, ({ world, user, input: { orderSn, orderGoodsIds, courierName, courierNumber } }) => {
    const order = findSoldOrder(world, user, kind, ({ orderNo }) => orderNo === orderSn)
    if (!courierName || !courierNumber)
      refuse('请填写物流公司和物流单号')
    // The template turns an array such as [4, 7] into "4,7", so arrays and comma-separated texts
    // are parsed alike. `shipLines` always gets a list here and so checks that every requested
    // line can be shipped.
    shipLines(world, order, { courierName, courierNumber }, parseNumbers(`${orderGoodsIds}`))
  })
}

/** Refund requests to all shops of a company. The lines are in the field `linesName` of the list and `ownLinesName` of the detail. */
export function refundReviewEndpoints(base: string, kind: OrderKind, linesName: string, ownLinesName = linesName.replace('Supermarket', 'Mall')): Route[] {
  // An empty real name also falls back to the nickname.
  const buyerOf = (world: World, { userId }: Order) => {
    const { nickName, realName, mobile } = find(world.users, userId, '用户')
    return { cname: realName || nickName, cmobile: mobile }
  }
  const soldLineRecords = (world: World, order: Order, refund: Refund) => refundedLines(order, refund).map(line => soldLineRecord(world, order, line))
  // Access is checked through the refund's order. The inner `id` is the order's, and hides the
  // outer one, which is the refund's.
  const findRequest = (world: World, user: User, id: Numeric) => {
    const refund = find(world.refunds, id, '退款单')
    return { refund, order: findSoldOrder(world, user, kind, ({ id }) => id === refund.orderId) }
  }
  return [
    get(`${base}/sellerRefundOrderList`, ({ world, seller: { subject }, input, page }) => {
      const wanted = parseNumbers(input.refundStatus)
      // The list covers all shops of the company, not just the one the seller is signed in to.
      const shopIds = world.shops.filter(({ businessId }) => businessId === subject.id).map(({ id }) => id)
      // Each refund is paired with its order first, because the kind, the shop and the buyer are
      // known only from the order.
      return page(world.refunds
        .map(refund => ({ refund, order: find(world.orders, refund.orderId, '订单') }))
        .filter(({ refund, order }) => order.kind === kind && shopIds.includes(order.shopId) && (!wanted.length || wanted.includes(refund.state)))
        .sort((one, other) => other.refund.time - one.refund.time)
        .map(({ refund, order }) => ({
          id: refund.id,
          state: refund.state,
          ...buyerOf(world, order),
          orderNoText: REFUND_TEXTS[refund.state],
          // Project parties see their income from the order in this field.
          totalRealPrice: yuan(kind === 'project' ? incomeOf(world, order) : order.bill.cash),
          [linesName]: soldLineRecords(world, order, refund),
        })))
    }),
    get(`${base}/sellerRefundOrderInfo`, ({ world, user, input }) => {
      const { refund, order } = findRequest(world, user, input.refundOrderid)
      const lines = refundedLines(order, refund)
      // If the other lines earn 3000 and these are worth 1200, `inPrice` shows 4200 and
      // `reInPrice` 1200, both converted by `yuan`. The income is calculated on a copy of the
      // order, so the stored one keeps its lines.
      const refundedValue = supplyValue(order, lines)
      return {
        ...refundRecord(world, order, refund),
        ...buyerOf(world, order),
        [ownLinesName]: soldLineRecords(world, order, refund),
        // The income from the order before this refund.
        inPrice: yuan(incomeOf(world, { ...order, lines: order.lines.filter(line => !lines.includes(line)) }) + refundedValue),
        reInPrice: yuan(refundedValue),
      }
    }),
    post(`${base}/sellerRefund`, ({ world, user, input }) => {
      // The order isn't needed here, but the lookup also refuses users without access to its shop.
      const { refund } = findRequest(world, user, input.refundOrderId)
      // The number 1 and the text "1" both pass true. Any other type, or none, passes false.
      decideRefund(world, refund, Number(input.type) === 1, input.remark)
    }),
  ]
}
