/*
 * Serves those who run communities: they open or edit a store, remove stewards and see monthly
 * figures and settlements. Changes to a community pass through `findManagedCommunity`, which ties
 * the user's role to that one community. The figures share a month filter and count orders that
 * have a settlement state, with amounts computed from the orders on each request.
 */
import type { Order } from '../orders/orders'
import type { User } from '../people/users'
import type { Call, Numeric } from '../route'
import type { World } from '../world'
import { del, find, get, post, refuse } from '../route'
import { commissionOf, incomeOf, settlementState } from '../selling/account'
import { dayOf } from '../time'
import { sum, yuan } from '../wallet/money'
import { membershipId, storeOf } from './communities'
import { COMMUNITY_CATEGORIES } from './stores.seed'

/** Finds the community and refuses users who don't provide its services. Stewards pass unless `allowStewards` is false. */
export function findManagedCommunity(world: World, user: User, communityId: Numeric, allowStewards = true) {
  // A user's role in another community doesn't help, because both the user and the community have
  // to match.
  const resident = world.residents.find(resident => resident.userId === user.id && `${resident.communityId}` === `${communityId}`)
  if (!resident || resident.role > (allowStewards ? 2 : 1))
    refuse('您不是该社区的服务商')
  return find(world.communities, communityId, '社区')
}

/**
 * Accepts either pair of field names and prefers `yearTime` and `monthTime`. The parts are joined
 * as given: 2030 and 04 become 2030-04.
 */
const monthOf = ({ year, month, yearTime = year, monthTime = month }: Record<string, string>) => [yearTime, monthTime].join('-')
/**
 * The month is compared with the beginning of the order's day, so it needs the same digits as
 * `dayOf` writes. The creation time decides the month, not the payment.
 */
const ordersIn = (world: World, month: string, isIncluded: (order: Order) => boolean) => world.orders.filter(order => dayOf(order.createTime).startsWith(month) && isIncluded(order))

/**
 * Creates the community's store on the first call and updates it on later ones. Stewards may do
 * this as well as the provider.
 */
function openStore({ world, user, input }: Call) {
  const community = findManagedCommunity(world, user, input.communityInfoId)
  const { name, logo, info, pickupAddress, runTime, lon, lat } = input
  const fields = { shopName: name, logo, businessInfo: info, address: pickupAddress, runTime, lon: Number(lon), lat: Number(lat) }
  const store = storeOf(world, community.id)
  // An existing store gets the form's fields and nothing else, so its owner, categories and id
  // stay as they are.
  if (store)
    return void Object.assign(store, fields)
  // One id serves for the business, the shop and the link from the community, so the three records
  // can be found from each other.
  const id = world.nextId()
  world.subjects.push({ id, ownerId: user.id, kind: 1, name, logo, address: pickupAddress, mobile: user.mobile ?? '', licence: '', legalPerson: '', legalPersonIdcard: '', staff: [] })
  // The categories are cloned so that edits in one store don't reach the shared constant or other
  // stores.
  world.shops.push({ id, businessId: id, type: 6, cover: logo, tep: user.mobile ?? '', sendAddress: '', categories: structuredClone(COMMUNITY_CATEGORIES), ...fields })
  // This link is what `storeOf` follows. Without it, the next call would create a second store.
  community.shopId = id
}

export default [
  get('/app/community/communityShopOrder/coreDataIndex', ({ world, seller: { shop }, input }) => {
    // An order belongs to the city if its shop is the store of a community there, since the
    // seller's shop id is the city id.
    const inCity = (order: Order) => world.communities.some(({ cityId, shopId }) => cityId === shop.id && shopId === order.shopId)
    // Adds up pieces, not lines: an order with lines of 2 and 3 pieces counts as 5.
    const count = (orders: Order[]) => sum(orders.flatMap(({ lines }) => lines).map(({ count }) => count))
    const total = (orders: Order[]) => sum(orders.map(order => incomeOf(world, order)))
    // Filtered once by month and settlement state, then split by kind below.
    const sold = ordersIn(world, monthOf(input), order => !!settlementState(order))
    const goods = sold.filter(order => order.kind === 'community' && inCity(order))
    const projects = sold.filter(({ kind }) => kind === 'project')
    return {
      goodsSaleNum: count(goods),
      projectSaleNum: count(projects),
      jointNum: world.users.filter(({ vipCode }) => vipCode === 'vip4').length,
      goodsSalePrice: yuan(total(goods)),
      projectPrice: yuan(total(projects)),
      totalPrice: yuan(total(goods) + total(projects)),
    }
  }),

  post('/app/community/communityShop/updateCommunityShopInfo', openStore),
  del<Numeric[]>('/app/community/communityRole/deleteById', ({ world, user, input }) => input.forEach((id) => {
    // The id is computed from community and user, so it is compared with the computed id of each
    // row. It stops matching once the user has left.
    const resident = world.residents.find(resident => `${membershipId(resident)}` === `${id}`) ?? refuse('该成员已离开')
    // Passing false shuts out stewards, so they can't remove each other or themselves here.
    findManagedCommunity(world, user, resident.communityId, false)
    // The provider holds the right to remove others, so this check also keeps providers from
    // demoting themselves.
    if (resident.role === 1)
      refuse('不能移除服务商')
    // A removed steward remains a resident.
    resident.role = 3
  })),
  get('/app/community/communityShopOrder/orderSettlement', ({ world, seller: { shop }, input, page }) => page(
    ordersIn(world, monthOf(input), order => order.shopId === shop.id && !!settlementState(order)).toSorted((one, other) => other.createTime - one.createTime).map((order) => {
      const { nickName, mobile } = find(world.users, order.userId, '用户')
      // Orders without a settlement state are already filtered out, so whatever isn't settled here
      // is still pending.
      const isSettled = settlementState(order) === 'settled'
      return {
        createTime: order.createTime,
        settlementText: isSettled ? '已结算' : '待结算',
        orderNo: order.orderNo,
        username: nickName,
        buyerMobile: mobile,
        orderSource: '社区便利店',
        orderStatusText: isSettled ? '已完成' : '进行中',
        price: yuan(commissionOf(world, order)),
      }
    }),
  )),
]
