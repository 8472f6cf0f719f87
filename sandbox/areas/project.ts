/*
 * Answers for projects: their types, lists and details, joining one, and buying one. Projects are
 * goods of the kind `project`, so buying reuses `buyNow`. `checkout` translates the project's own
 * field names and delivery types for it, and serves both the price and the order. Payment then
 * finds the orders by id or by the checkout's code.
 */
import type { Checkout } from '../books/orders'
import type { Call, Numeric } from '../route'
import type { World } from '../world'
import type { BuyNow } from './checkout'
import { payOrders, priceChoices } from '../books/orders'
import { projectCard, projectPrice, projectRecord } from '../records/projects'
import { find, get, post, refuse } from '../route'
import { FIXED_TYPES, PROJECT_TYPES } from '../seed/projectTypes'
import { buyNow, createEndpoint } from './checkout'

const projects = (world: World) => world.goods.filter(({ kind }) => kind === 'project')

interface Bought extends Omit<BuyNow, 'goodsId'> {
  /** The spec. */
  projectId: Numeric
  /** 1 sent, 2 used at the venue. */
  deliveryType: Numeric
  buyerMobile: string
}

/**
 * Any delivery type other than 1 is handled as use at the venue.
 */
function checkout(call: Pick<Call, 'world' | 'user'>, { projectId, deliveryType, buyerMobile, addressId, ...input }: Bought): Checkout {
  const isSent = Number(deliveryType) === 1
  // At the venue no address is needed, so one that was sent anyway is dropped.
  const order = buyNow(call, { ...input, goodsId: projectId, addressId: isSent ? addressId : undefined })
  // Goods without project data fail here too: the optional chain gives undefined, which is negated
  // to true.
  if (!order.choices[0].goods.project?.ways.includes(isSent ? 1 : 2))
    refuse('该项目不支持此交付方式')
  // `kind` must follow the spread, since `buyNow` has set `eCommerce`. The mobile number is kept
  // only for use at the venue.
  return { ...order, kind: 'project', pickupMobile: isSent ? undefined : `${buyerMobile}` }
}

export default [
  get('/app/project/projectCategory/selectList', () => PROJECT_TYPES),
  get('/app/project/projectInfoGroup/projectInfoGroupList', ({ world, input, page }) => {
    // Some ids stand for a fixed type and are translated; any other is used as it came.
    const type = FIXED_TYPES[input.projectCategoryId] ?? input.projectCategoryId
    return page(projects(world).filter(({ categoryId }) => `${categoryId}` === `${type}`).map(projectCard))
  }),
  get('/app/project/projectInfoGroup/projectInfoGroupById', ({ world, visitor, input }) => projectRecord(world, find(projects(world), input.id, '项目'), visitor)),
  post('/app/project/projectInfoGroup/addCareerProject', ({ world, user, input }) => {
    // Takes the id from the project found, not from the input, which may be text and would then
    // fail the strict comparison below.
    const { id: projectId } = find(projects(world), input.projectId, '项目')
    // Joining a second time changes nothing, so a user has at most one entry per project from
    // here.
    if (!world.jointProjects.some(joint => joint.userId === user.id && joint.projectId === projectId))
      world.jointProjects.push({ userId: user.id, projectId })
  }),

  post<Bought>('/app/project/projectOrder/nowCalculatePrice', ({ world, user, input }) => projectPrice(priceChoices(user, checkout({ world, user }, input))[0], user, world.now())),
  createEndpoint<Bought>('/app/project/projectOrder/buyNowSubmitOrder', checkout),
  // `id` is the order's, or the code of the checkout that has just placed it.
  post('/app/project/projectOrder/payOrder', ({ world, user, input }) => {
    // A checkout's code can match several orders, which are then paid together, while an id
    // matches one. Kind and user are checked first, so nobody else's orders are included.
    const orders = world.orders.filter(order => order.kind === 'project' && order.userId === user.id && [`${order.id}`, order.groupCode].includes(`${input.id}`))
    return { orderInfo: payOrders(world, user, orders, input.payType) }
  }),
]
