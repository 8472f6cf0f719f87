/*
 * Serves projects to buyers: browsing, joining, checkout, payment and the orders that follow.
 * Price calculation and order placement share `checkout`, which turns the app's input into a
 * general buy-now checkout and refuses what a project doesn't allow. Order endpoints go through
 * the shared order code with the kind 'project', and `projectOrder` shapes their results. It is
 * exported because the seller's record builds on it.
 */
import type { BuyNow } from '../checkout/endpoints'
import type { Order } from '../orders/orders'
import type { Checkout } from '../orders/placing'
import type { Call, Numeric } from '../route'
import type { World } from '../world'
import { buyNowCheckout, placeOrderEndpoint } from '../checkout/endpoints'
import { joinProject } from '../joint/units'
import { addressEndpoint, findOwnOrder, orderListEndpoint, redeemEndpoint, refundEndpoints } from '../orders/endpoints'
import { cancelOrder, payOrders, transitionOrder, usableUntil } from '../orders/orders'
import { lineRecord, orderRecord, pickupCodeRecord } from '../orders/orders.records'
import { priceBaskets } from '../orders/placing'
import { hasPendingRefund } from '../orders/refunds'
import { find, get, post, refuse } from '../route'
import { dayOf } from '../time'
import { yuan } from '../wallet/money'
import { projectCard, projectPrice, projectRecord } from './projects.records'
import { PROJECT_TYPES } from './projectTypes.seed'
import { validityOf } from './venues'

/**
 * Limits lookups to projects, so the id of other goods is not accepted by the endpoints below.
 */
const projects = (world: World) => world.goods.filter(({ kind }) => kind === 'project')

interface ProjectPurchase extends Omit<BuyNow, 'goodsId'> {
  /** The spec id. */
  projectId: Numeric
  /** 1 delivery, 2 use at the venue. */
  deliveryType: Numeric
  buyerMobile: string
}

/**
 * Runs for the price preview as well as for the order, so a delivery type that is not offered or
 * an expired period is already refused in the preview.
 */
function checkout(call: Pick<Call, 'world' | 'user'>, { projectId, deliveryType, buyerMobile, addressId, ...input }: ProjectPurchase): Checkout {
  const isShipped = Number(deliveryType) === 1
  // The app's `projectId` is a spec id and goes on as `goodsId`. An address is passed on only for
  // delivery; for use at the venue, one that the app sends anyway is dropped.
  const order = buyNowCheckout(call, { ...input, goodsId: projectId, addressId: isShipped ? addressId : undefined })
  const [{ goods }] = order.choices
  if (!goods.project?.ways.includes(isShipped ? 1 : 2))
    refuse('该项目不支持此交付方式')
  // Without an end date, `Infinity` keeps the comparison false. The end itself is already too
  // late, as `<=` includes it. Shipped projects skip this check.
  if (!isShipped && (validityOf(goods, call.world.now()).until ?? Infinity) <= call.world.now())
    refuse('该项目的核销期限已过')
  return { ...order, kind: 'project', pickupMobile: isShipped ? undefined : `${buyerMobile}` }
}

/**
 * A pickup code marks an order as used at the venue, which decides both `deliveryType` and the
 * address shown. For an order of 36,800 yuan in cash with a deposit of 16,800, `totalRealPrice`
 * stands for 20,000 until status 60 and for 36,800 from then on. The shop's name and phone are
 * taken out of the general record and returned under the names for projects.
 */
export function projectOrder(world: World, order: Order) {
  const { shopName, shopTep, ...fields } = orderRecord(world, order)
  const { status, deposit, bill } = order
  return {
    ...fields,
    projectSquareName: shopName,
    projectSquareTep: shopTep,
    payState: order.payTime ? 2 : 1,
    deliveryType: order.pickupCode ? 2 : 1,
    depositPrice: yuan(deposit),
    // The cash due at the venue, or all cash once the order is complete.
    totalRealPrice: yuan(status === 60 ? bill.cash : bill.cash - deposit),
    sendAddress: order.pickupCode ? order.receiver.address : world.shops.find(({ id }) => id === order.shopId)?.address,
    cancelStartTime: dayOf(order.usePeriod?.from ?? order.createTime),
    cancelEndTime: dayOf(usableUntil(order)),
    finishTime: status === 60 ? order.finishTime : undefined,
    ...pickupCodeRecord(order),
    projectOrderGoodsList: order.lines.map(line => lineRecord(world, order, line)),
  }
}

const findOwnProjectOrder = ({ world, user, input }: Call) => findOwnOrder(world, user, 'project', input.id)

export default [
  get('/app/project/projectCategory/selectList', () => PROJECT_TYPES.map(({ wheelId: id, name, icon, darkIcon }) => ({ id, name, icon, darkIcon }))),
  get('/app/project/projectInfoGroup/projectInfoGroupList', ({ world, input, page }) => {
    // Compares as text with `wheelId`, which is not the type's own `id`; the goods hold the
    // latter. An unknown id finds no type, so projects with a category don't match. Only a
    // project's first category counts.
    const type = PROJECT_TYPES.find(({ wheelId }) => wheelId === `${input.projectCategoryId}`)
    return page(projects(world).filter(({ categoryIds }) => categoryIds[0] === type?.id).map(projectCard))
  }),
  get('/app/project/projectInfoGroup/projectInfoGroupById', ({ world, visitor, input }) => projectRecord(world, find(projects(world), input.id, '项目'), visitor)),
  post('/app/project/projectInfoGroup/addCareerProject', ({ world, user, input }) => {
    // The lookup makes sure that the id belongs to a project before the user joins it.
    const { id: projectId } = find(projects(world), input.projectId, '项目')
    joinProject(world, user, projectId)
  }),

  post<ProjectPurchase>('/app/project/projectOrder/nowCalculatePrice', ({ world, user, input }) => projectPrice(priceBaskets(world, user, checkout({ world, user }, input))[0], user, world.now())),
  placeOrderEndpoint<ProjectPurchase>('/app/project/projectOrder/buyNowSubmitOrder', checkout),
  // `id` is an order id or the group code of a new order.
  post('/app/project/projectOrder/payOrder', ({ world, user, input }) => {
    // A group code can match several orders, which are then paid together, while an order id
    // matches one. The filter on user and kind keeps out other people's orders and other kinds.
    const orders = world.orders.filter(order => order.kind === 'project' && order.userId === user.id && [`${order.id}`, order.groupCode].includes(`${input.id}`))
    return { orderInfo: payOrders(world, user, orders, input.payType) }
  }),

  orderListEndpoint('/app/project/projectOrder/orderBuyList', 'project', projectOrder),
  get('/app/project/projectOrder/getBuyOrderById', call => projectOrder(call.world, findOwnProjectOrder(call))),
  post('/app/project/projectOrder/cancelOrder', call => cancelOrder(call.world, findOwnProjectOrder(call))),
  post('/app/project/projectOrder/confirmOrder', (call) => {
    const order = findOwnProjectOrder(call)
    // The venue confirms projects that are used there.
    if (order.status !== 40)
      refuse('该订单还不能确认收货')
    // Comes before the transition, so that an order isn't completed while its refund is still
    // undecided.
    if (hasPendingRefund(call.world, order))
      refuse('该订单正在退款')
    // The status changes through the state machine's 'receive' event rather than by assignment,
    // after both refusals have been passed.
    transitionOrder(call.world, order, 'receive')
  }),
  addressEndpoint('/app/project/projectOrder/updateOrderAddress', 'project', 31),

  redeemEndpoint('/app/project/projectOrder/scanConfirm', 'project', 30),
  ...refundEndpoints('/app/project/projectRefundOrder', 'project', projectOrder),
]
