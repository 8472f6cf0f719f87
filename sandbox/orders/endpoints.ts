/*
 * Builds the routes for order lists, address changes, pickup and refunds, given a path and a kind
 * of order. Callers add what differs, such as a function that shapes the record or the status an
 * order must have. Lists, addresses and refunds are limited to the calling user's own orders,
 * while pickup checks the seller's access to the shop instead. Handlers first find the order and
 * check its state, then leave the change to transitionOrder or the refund functions; only the
 * address is written directly.
 */
import type { User } from '../people/users'
import type { Numeric, Route } from '../route'
import type { World } from '../world'
import type { Order } from './orders'
import type { OrderKind } from './stateMachines'
import { findOwnAddress } from '../checkout/endpoints'
import { find, get, post, refuse } from '../route'
import { requireShopAccess } from '../selling/subjects'
import { sum, yuan } from '../wallet/money'
import { transitionOrder } from './orders'
import { refundPreview, refundRecord, refundRow } from './orders.records'
import { hasPendingRefund, refundScope, requestRefund, requestRefundAgain } from './refunds'
import { stateMachineOf } from './stateMachines'

// Buyers' endpoints that all kinds of orders share. Only paths and field names differ.

export const parseNumbers = (text = '') => text.split(',').filter(Boolean).map(Number)

/** Refuses states that these orders never have. Otherwise, a new tab with a wrong state would just stay empty. */
export function parseStates(kind: OrderKind, text?: string) {
  // Empty parts are dropped before conversion, since Number would turn them into 0: '20,,30' gives
  // 20 and 30. A missing text gives an empty list.
  const states = parseNumbers(text)
  const unknown = states.find(state => !(state in stateMachineOf({ kind }).texts))
  // The comparison is with undefined because an unknown state of 0 would be falsy and slip
  // through.
  return unknown === undefined ? states : refuse(`No ${kind} order has the state ${unknown}. Refunds have a call of their own.`)
}

/**
 * Filtering before the lookup means that another user's order, or one of another kind, is treated
 * just like an id that doesn't exist.
 */
export function findOwnOrder(world: World, user: User, kind: OrderKind, id: Numeric) {
  return find(world.orders.filter(order => order.kind === kind && order.userId === user.id), id, '订单')
}

type ToRecord = (world: World, order: Order) => object

/**
 * `isIncluded` lets a kind of order filter by further input fields. By default it keeps every
 * order.
 */
export function orderListEndpoint(path: string, kind: OrderKind, record: ToRecord, isIncluded = (_world: World, _order: Order, _input: any) => true): Route {
  return get(path, ({ world, user, input, page }) => {
    const wanted = parseStates(kind, input.orderStatus)
    // An empty `wanted` means all states. The filter creates a new array, so sorting it doesn't
    // reorder the world's orders.
    return page(world.orders
      .filter(order => order.kind === kind && order.userId === user.id && !order.isDeleted && (!wanted.length || wanted.includes(order.status)) && isIncluded(world, order, input))
      .sort((one, other) => other.createTime - one.createTime)
      .map(order => record(world, order)))
  })
}

/** Changes the delivery address while the order has the given status. */
export function addressEndpoint(path: string, kind: OrderKind, status: number): Route {
  return post(path, ({ world, user, input }) => {
    const order = findOwnOrder(world, user, kind, input.id)
    if (order.status !== status)
      refuse('订单已发货，不能修改地址')
    const { name, tep, addressDetail } = findOwnAddress(world, user, input.buyerAddressId)
    // The order gets its own copy of the values, so later edits to the saved address don't change
    // where this order goes.
    order.receiver = { name, mobile: tep, address: addressDetail }
  })
}

/** The seller scans the buyer's pickup code, which completes the order. */
export function redeemEndpoint(path: string, kind: OrderKind, status: number, onRedeemed?: (world: World, order: Order) => void): Route {
  return get(path, ({ world, user, input: { qrCode } }) => {
    // The order must have a code at all. Without that check, a request lacking `qrCode` would
    // match an order without a code, as both are undefined.
    const order = world.orders.find(order => order.kind === kind && order.pickupCode && order.pickupCode === qrCode) ?? refuse('无效的核销码')
    requireShopAccess(world, user, find(world.shops, order.shopId, '店铺'))
    // An order that has moved on from this status is refused, so a code can't be redeemed twice.
    if (order.status !== status)
      refuse('该订单不在待核销状态')
    // A pending refund blocks the pickup, or the goods could be handed over while their refund is
    // still undecided.
    if (hasPendingRefund(world, order))
      refuse('该订单正在退款，不能核销')
    transitionOrder(world, order, 'receive')
    // The callback runs after the transition, so it sees the order as received.
    onRedeemed?.(world, order)
    // The app of a community provider expects no data.
    return kind === 'community' ? undefined : { id: order.id, goodsName: order.lines.map(({ name }) => name).join('、'), goodsNum: sum(order.lines.map(({ count }) => count)), orderPrice: yuan(order.bill.goods + order.bill.freight) }
  })
}

export function refundEndpoints(base: string, kind: OrderKind, record: ToRecord): Route[] {
  // A refund stores only its order's id, so each one is paired with its order here. The empty
  // array drops refunds of other users or kinds.
  const ownRefunds = (world: World, user: User) => world.refunds.flatMap((refund) => {
    const order = find(world.orders, refund.orderId, '订单')
    return order.kind === kind && order.userId === user.id ? [{ order, refund }] : []
  })
  const findOwnRefund = (world: World, user: User, id: Numeric) =>
    ownRefunds(world, user).find(({ refund }) => `${refund.id}` === `${id}`) ?? refuse('退款单不存在')
  // Two paths share this handler, because refundScope works out from the input which lines are
  // meant.
  const preview: Route['handle'] = ({ world, user, input }) => {
    const { order, lines } = refundScope(world, user.id, kind, input)
    return refundPreview(world, order, lines)
  }
  return [
    get(`${base}/applyRefundInfo`, preview),
    get(`${base}/applyRefundGoodsInfo`, preview),
    post(`${base}/applyRefund`, ({ world, user, input }) => {
      // The preview stores nothing, so the lines are worked out again from this input.
      const { order, lines } = refundScope(world, user.id, kind, input)
      requestRefund(world, order, lines, input.remark)
    }),
    post(`${base}/reApplyRefund`, ({ world, user, input }) => {
      const { order, refund } = findOwnRefund(world, user, input.refundOrderId)
      requestRefundAgain(world, order, refund, input.remark)
    }),
    get(`${base}/refundOrderInfo`, ({ world, user, input }) => {
      const { order, refund } = findOwnRefund(world, user, input.refundOrderId)
      return refundRecord(world, order, refund)
    }),
    get(`${base}/refundOrderList`, ({ world, user, input, page }) => {
      // These are refund states, not order states, so parseStates would wrongly refuse them.
      const wanted = parseNumbers(input.orderStatus)
      return page(ownRefunds(world, user)
        .filter(({ refund }) => !wanted.length || wanted.includes(refund.state))
        .sort((one, other) => other.refund.time - one.refund.time)
        .map(({ order, refund }) => refundRow(order, refund, order => record(world, order))))
    }),
  ]
}
