/*
 * Serves community orders to their buyers, to the stores that sell them and to the regional
 * company that supplies the stores. `record` builds the buyer's view, and `soldRecord` adapts it
 * for the store and the company. When a store refuses or takes an order, its undecided refunds are
 * collected first, then the order changes, then those refunds are closed. Supplying doesn't change
 * the status: it only sets `mateTime`, which decides the company's tab for an order in status 30.
 * Redeeming hands over `payProvider`, which credits the commission.
 */
import type { Order } from '../orders/orders'
import type { Call } from '../route'
import type { World } from '../world'
import { findOwnOrder, orderListEndpoint, redeemEndpoint } from '../orders/endpoints'
import { cancelOrder, declineOrder, payOrders, transitionOrder } from '../orders/orders'
import { lineRecord, orderRecord, pickupCodeRecord } from '../orders/orders.records'
import { decideRefund, refundScope, requestRefund } from '../orders/refunds'
import { findSoldOrder, saleListEndpoint, transitionEndpoint } from '../orders/sales'
import { find, get, post, refuse } from '../route'
import { commissionOf, incomeOf } from '../selling/account'
import { requireShopAccess } from '../selling/subjects'
import { dayOf, timeText } from '../time'
import { yuan } from '../wallet/money'
import { changeBalance } from '../wallet/wallets'
import { providerOf } from './activities'
import { isChainOrder } from './communities'

const ORDER = '/app/community/communityShopOrder'

function record(world: World, order: Order) {
  const shop = world.shops.find(({ id }) => id === order.shopId)
  return {
    ...orderRecord(world, order),
    sendAddress: shop?.address,
    sendLonLat: shop && `${shop.lon}-${shop.lat}`,
    ...pickupCodeRecord(order),
    communityShopOrderLog: order.mateTime && { content: '区域公司已配货', dateTime: timeText(order.mateTime) },
    communityShopOrderGoods: order.lines.map((line) => {
      // The deduction is spread over all pieces by price.
      const paid = line.price * (1 - order.bill.offset / order.bill.goods)
      // A line of 2 pieces at 500, with 200 off goods worth 1000, gives 400 for a piece and 800
      // for the line. Both are rounded separately from the unrounded share, so the total isn't
      // built from a rounded piece price.
      return { ...lineRecord(world, order, line), goodsRealPrice: yuan(Math.round(paid)), goodsTotalPrice: yuan(Math.round(paid * line.count)) }
    }),
  }
}

const ownCommunityOrder = ({ world, user, input }: Call) => findOwnOrder(world, user, 'community', input.id)

/** The seller's record leaves out the pickup code, because the seller must scan it on the buyer's phone. */
const soldRecord = (world: World, order: Order) => ({ ...record(world, order), ...pickupCodeRecord({ ...order, pickupCode: undefined }), totalRealPrice: yuan(commissionOf(world, order)) })

/** The seller's order with its undecided refunds. */
function findOrderWithRefunds({ world, user, input }: Call) {
  // Ids are compared as text because a request may carry the id as a string.
  const order = findSoldOrder(world, user, 'community', ({ id }) => `${id}` === `${input.id}`)
  // `filter` builds a new array, so callers still hold the refunds that were undecided at this
  // moment after the order functions have run.
  return { order, pendingRefunds: world.refunds.filter(({ orderId, state }) => orderId === order.id && (state === 90 || state === 91)) }
}

/**
 * Only '2' selects chain orders. Any other value, or none, selects the orders that aren't chain
 * orders, so no value returns both kinds.
 */
const matchesSource = (world: World, order: Order, { orderSource }: { orderSource?: string }) => isChainOrder(world, order) === (orderSource === '2')

/** The regional company splits orders in preparation into tabs 10 (not supplied yet) and 20 (supplied). */
function isInTab({ status, mateTime }: Order, tab = '') {
  // An order in status 30 without `mateTime` is in tab 10 and moves to tab 20 once that is set.
  // Other tabs are compared with the status itself, so '31' means status 31. An empty or absent
  // tab lets every order through.
  return !tab || (['10', '20'].includes(tab) ? status === 30 && !!mateTime === (tab === '20') : `${status}` === tab)
}

/** Pays the store's commission to the community's provider. */
function payProvider(world: World, order: Order) {
  // The `!` relies on each redeemed order's shop belonging to a community. A community without a
  // provider is allowed, and then nobody is credited.
  const provider = providerOf(world, world.communities.find(({ shopId }) => shopId === order.shopId)!.id)
  if (provider)
    changeBalance(world, provider, 'communityPrice', commissionOf(world, order), '社区便利店')
}

/**
 * A shop without a community gives undefined here, so its orders match no regional company in the
 * list below.
 */
const cityIdOf = (world: World, order: Order) => world.communities.find(({ shopId }) => shopId === order.shopId)?.cityId

export default [
  orderListEndpoint(`${ORDER}/orderBuyList`, 'community', record, matchesSource),
  get(`${ORDER}/getOrderById`, call => record(call.world, ownCommunityOrder(call))),
  post(`${ORDER}/payOrder`, ({ world, user, input }) => {
    const order = world.orders.find(({ kind, userId, orderNo }) => kind === 'community' && userId === user.id && orderNo === input.orderNo) ?? refuse('订单不存在')
    return { orderInfo: payOrders(world, user, [order], input.payType) }
  }),
  post(`${ORDER}/cancelOrder`, call => cancelOrder(call.world, ownCommunityOrder(call))),
  redeemEndpoint(`${ORDER}/scanConfirm`, 'community', 31, payProvider),
  post('/app/community/communityShopRefundOrder/applyRefund', ({ world, user, input }) => {
    const { order, lines } = refundScope(world, user.id, 'community', input)
    requestRefund(world, order, lines, input.remark)
  }),

  saleListEndpoint(`${ORDER}/orderSellList`, 'community', soldRecord, (order, input, world) => matchesSource(world, order, input)),
  get(`${ORDER}/orderStatistics`, ({ world, seller: { shop }, input: { startTime = '', endTime = '9' } }) => {
    // Days are compared as text and both ends are included. Without a range, '' sorts before every
    // day and '9' after any day that starts with a smaller digit, so nothing is cut off.
    const count = (wanted: number) => world.orders.filter(({ shopId, status, createTime }) =>
      shopId === shop.id && status === wanted && dayOf(createTime) >= startTime && dayOf(createTime) <= endTime).length
    const { id: communityId } = world.communities.find(({ shopId }) => shopId === shop.id)!
    // Consults belong to agents and agents to communities, so the store's consults are found
    // through its community. The time range doesn't apply to this number.
    const waiting = world.consults.filter(({ agentId, isContact }) => isContact === 1 && world.agents.some(agent => agent.id === agentId && agent.communityId === communityId))
    return { treatOrderCount: count(20), pickUpOrderCount: count(31), runOrderCount: count(30), contactCount: waiting.length }
  }),
  post(`${ORDER}/refuseOrder`, (call) => {
    const { order, pendingRefunds } = findOrderWithRefunds(call)
    declineOrder(call.world, order)
    // `declineOrder` has already returned all money.
    pendingRefunds.forEach(refund => Object.assign(refund, { state: 93, decideTime: call.world.now() }))
  }),
  post(`${ORDER}/takeOrder`, (call) => {
    const { order, pendingRefunds } = findOrderWithRefunds(call)
    // This check must come before the order is accepted. A refund in state 91 blocks accepting,
    // while one in state 90 doesn't and is turned down after the transition below.
    if (pendingRefunds.some(({ state }) => state === 91))
      refuse('该订单退款中')
    transitionOrder(call.world, order, 'accept')
    pendingRefunds.forEach(refund => decideRefund(call.world, refund, false, '商家已接单'))
  }),
  transitionEndpoint(`${ORDER}/stockOrder`, 'community', 'offer'),

  get('/app/community/communityCoreOrder/orderList', ({ world, seller: { shop }, input, page }) => page(world.orders
    .filter(order => order.kind === 'community' && cityIdOf(world, order) === shop.id && isInTab(order, input.orderStatus))
    .toSorted((one, other) => other.createTime - one.createTime)
    .map(order => ({ ...soldRecord(world, order), mateTime: order.mateTime, shopPredictPrice: yuan(incomeOf(world, order)) })))),
  post(`${ORDER}/mateOrder`, ({ world, user, input }) => {
    // Filtering by kind first keeps the id of another kind of order from being supplied here.
    const order = find(world.orders.filter(({ kind }) => kind === 'community'), input.id, '订单')
    // The right to supply comes from the regional company of the order's city, not from the store
    // that sold the goods.
    requireShopAccess(world, user, find(world.shops, cityIdOf(world, order), '区域公司'))
    if (!isInTab(order, '10'))
      refuse('该订单不在待配货状态')
    // Setting the time takes the order out of tab 10, so a second request for it is refused by the
    // check above.
    order.mateTime = world.now()
  }),
]
