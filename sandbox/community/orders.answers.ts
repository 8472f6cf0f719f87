/*
 * Serves community orders: the buyer's list, a single order, payment, cancelling, redeeming a code
 * and asking for a refund. `record` shapes an order for both reading endpoints. `own` and the
 * lookup in `payOrder` narrow a request to the calling user's community orders before anything
 * changes. The steps on money and status are left to the imported order functions.
 */
import type { Order } from '../orders/orders'
import type { Call } from '../route'
import type { World } from '../world'
import { orderList, ownOrder, redeemEndpoint } from '../orders/endpoints'
import { cancelOrder, payOrders } from '../orders/orders'
import { codeRecord, lineRecord, orderRecord } from '../orders/orders.records'
import { applyRefund, refundScope } from '../orders/refunds'
import { get, post, refuse } from '../route'
import { yuan } from '../wallet/money'
import { isChained } from './communities'

const ORDER = '/app/community/communityShopOrder'

function record(world: World, order: Order) {
  const shop = world.shops.find(({ id }) => id === order.shopId)
  return {
    ...orderRecord(world, order),
    sendAddress: shop?.address,
    sendLonLat: shop && `${shop.lon}-${shop.lat}`,
    ...codeRecord(order),
    communityShopOrderGoods: order.lines.map((line) => {
      // Every piece bears its part of what was deducted.
      const paid = line.price * (1 - order.bill.offset / order.bill.goods)
      // With a price of 333, a count of 3 and 100 off goods worth 1000, a piece comes to 299.7 and
      // shows as 300, while the total is 899.1 and shows as 899. The total is rounded after
      // multiplying, so it can differ from the shown piece price times the count.
      return { ...lineRecord(world, order, line), goodsRealPrice: yuan(Math.round(paid)), goodsTotalPrice: yuan(Math.round(paid * line.count)) }
    }),
  }
}

const own = ({ world, user, input }: Call) => ownOrder(world, user, 'community', input.id)

/** What people buy in the stores of their communities, also together with their neighbours. */
export default [
  orderList(`${ORDER}/orderBuyList`, 'community', record, (world, order, { orderSource }) => isChained(world, order) === (orderSource === '2')),
  get(`${ORDER}/getOrderById`, call => record(call.world, own(call))),
  post(`${ORDER}/payOrder`, ({ world, user, input }) => {
    // Payment names the order by `orderNo` instead of the id, so `own` doesn't fit here.
    const order = world.orders.find(({ kind, userId, orderNo }) => kind === 'community' && userId === user.id && orderNo === input.orderNo) ?? refuse('订单不存在')
    return { orderInfo: payOrders(world, user, [order], input.payType) }
  }),
  post(`${ORDER}/cancelOrder`, call => cancelOrder(call.world, own(call))),
  redeemEndpoint(`${ORDER}/scanConfirm`, 'community', 31),
  post('/app/community/communityShopRefundOrder/applyRefund', ({ world, user, input }) => {
    const { order, lines } = refundScope(world, user.id, 'community', input)
    applyRefund(world, order, lines, input.remark)
  }),
]
