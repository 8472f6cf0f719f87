/*
 * Serves the provider's side of home services: the shop profile, its services, the hall of open
 * demands and the order lists. Services are changed in place in `world.services`, while offers go
 * through `makeOffer`, which applies the rules on order states. A demand belongs to no shop until
 * one of its offers is paid, so what a provider sees of it depends on whether that shop was
 * chosen. Prices are kept in cents and leave as yuan.
 */
import type { Call, Numeric } from '../route'
import type { World } from '../world'
import type { ServiceOrder } from './services'
import type { ServiceSeed } from './services.seed'
import { find, get, post, refuse } from '../route'
import { findShopRecord, requireShopAccess } from '../selling/subjects'
import { cents, sum, yuan } from '../wallet/money'
import { makeOffer, serviceIncome } from './services'
import { SERVICE_CATEGORIES } from './services.seed'

/** The tags that a provider can choose for a service. */
const TAGS = ['自带工具', '迟到免单', '持证上岗', '可试一天', '保修半年', '先看后报价', '同一个人来', '不办卡', '节假日不加价']

const categoryName = (id?: number) => SERVICE_CATEGORIES.find(category => category.id === id)?.name

/**
 * Each entry of `fields` must be strictly equal to the order's value, so ids have to be passed as
 * numbers. The empty default adds no condition.
 */
function findServiceOrders(world: World, shopId: number, kind: ServiceOrder['kind'], fields: Partial<ServiceOrder> = {}) {
  return world.serviceOrders.filter(order => order.kind === kind && order.shopId === shopId && Object.entries(fields).every(([field, value]) => order[field as keyof ServiceOrder] === value))
}

function serviceRow(world: World, service: ServiceSeed) {
  // Only finished bookings count. Paid work that is still to be done adds neither to the number
  // nor to the income.
  const orders = findServiceOrders(world, service.shopId, 'booking', { serviceId: service.id }).filter(({ state }) => state === 3)
  // Used for the whole service and again for each kind of work. `serviceIncome` rounds down per
  // order before the sum: two orders of 105 cents at 10% give 94 + 94 = 188, not 189.
  const totals = (orders: ServiceOrder[]) => ({ sererNum: orders.length, serPrice: yuan(sum(orders.map(serviceIncome))) })
  return {
    id: service.id,
    name: service.name,
    loopImg: JSON.stringify(service.media),
    serCategoryStr: categoryName(service.categoryId),
    serTags: service.tags.join(),
    ...totals(orders),
    typs: service.types.map(({ id, name, price }) => ({ id, name, price: yuan(price), ...totals(orders.filter(({ work }) => work?.id === id)) })),
  }
}

/**
 * `shopId` is the shop that is looking at the order. For a demand it can differ from
 * `order.shopId`, which stays unset until an offer is paid.
 */
function orderRecord(world: World, order: ServiceOrder, shopId: number) {
  const customer = find(world.users, order.userId, '用户')
  const { serInfo, serSound, serRemark, wordAddr, preTime, wordDuration, id } = order
  const common = { id, userName: customer.nickName, userMobile: customer.mobile, wordAddr, preTime, wordDuration, serRemark }
  if (order.kind === 'call')
    return { ...common, serInfo, serSound }
  if (order.kind === 'demand') {
    const isChosen = order.shopId === shopId
    // Before the choice a shop sees its own offer, afterwards the goods amount of the bill. If it
    // has neither, the price stays undefined. Inside this block `cents` hides the imported
    // function of the same name.
    const cents = isChosen ? order.bill?.goods : order.offers.find(offer => offer.shopId === shopId)?.cents
    return { ...common, serInfo, price: cents && yuan(cents), serPrice: isChosen ? yuan(serviceIncome(order)) : undefined }
  }
  // The name and pictures follow the service as it is now, but the kind of work and its price come
  // from the copy in the order, so later edits don't change them. `price` is for one hour and
  // `shopPrice` for the whole booking: 5000 cents for 3 hours with a 10% deduction give 5000 and
  // 13500 cents.
  const service = world.services.find(({ id }) => id === order.serviceId)
  return { ...common, serCategory: order.work?.name, serInfoName: service?.name, serInfoLoopImg: JSON.stringify(service?.media), price: order.work && yuan(order.work.price), shopPrice: yuan(serviceIncome(order)) }
}

/**
 * Builds the list endpoint for one kind of order. Both states are compared as text, so it doesn't
 * matter whether the request carries a number or a string.
 */
function ordersOf(path: string, kind: ServiceOrder['kind']) {
  return get(path, ({ world, seller: { shop }, input, page }) => page(world.serviceOrders
    .filter(order => order.kind === kind && `${order.state}` === `${input.state}`)
    // A demand without a chosen provider is listed for every provider who made an offer.
    .filter(order => order.state === 1 ? order.offers.some(({ shopId }) => shopId === shop.id) : order.shopId === shop.id)
    .toSorted((one, other) => other.createTime - one.createTime)
    .map(order => orderRecord(world, order, shop.id))))
}

const findOwnService = (call: Call, id: Numeric) => findShopRecord(call, call.world.services, id, '服务')

/**
 * An `id` means that an existing service is edited, and without one a new service is created. The
 * same goes for the `id` of each kind of work. Prices arrive in yuan.
 */
interface ServiceForm { id?: Numeric, loopImg: string, code?: string, name: string, categoryId: Numeric, communityInfoId: string, tags: string, types: { id?: number, name: string, price: Numeric, buckleProfit: Numeric }[], info: string }

export default [
  get('/app/shopSerB/shopSerBShop', ({ seller: { shop } }) => ({ id: shop.id, logo: shop.logo, shopName: shop.shopName, businessInfo: shop.businessInfo, shopAddress: shop.address, lon: shop.lon, lat: shop.lat })),
  post('/app/shopSerB/shopSerBShopUpdate', ({ world, user, seller: { shop }, input: { name, img, info, shopAddress, lon, lat } }) =>
    void Object.assign(requireShopAccess(world, user, shop, 'store:add'), { shopName: name, logo: img, businessInfo: info, address: shopAddress, lon: Number(lon), lat: Number(lat) })),

  get('/app/shopSerB/shopSerBTags', ({ user: _ }) => TAGS),
  get('/app/shopSerB/shopSerBSerPage', ({ world, seller: { shop }, input, page }) => page(world.services
    .filter(({ shopId, isOff, name }) => shopId === shop.id && `${isOff ? 2 : 1}` === `${input.state}` && name.includes(input.keys ?? ''))
    .map(service => serviceRow(world, service)))),
  post('/app/shopSerB/shopSerBSerState', call => void (findOwnService(call, call.input.id).isOff = Number(call.input.state) === 2)),
  get('/app/shopSerB/shopSerBSerInfo', (call) => {
    const { media, code, name, categoryId, tags, types, about, info, communityIds } = findOwnService(call, call.input.id)
    // A kind of work without its own `buckleProfit` is shown with 10, the same default that
    // `serviceIncome` deducts. Until `info` has been saved, the paragraphs of `about` are wrapped
    // as text blocks in its place.
    return {
      loopImg: JSON.stringify(media),
      code,
      name,
      categoryId,
      tags: tags.join(),
      types: types.map(({ price, buckleProfit = 10, ...type }) => ({ ...type, price: yuan(price), buckleProfit })),
      info: info ?? JSON.stringify(about.map(text => ({ type: 'text', text }))),
      communityInfoList: call.world.communities.filter(({ id }) => !communityIds || communityIds.includes(id)).map(({ id, communityName, address }) => ({ id, communityName, fullName: address })),
    }
  }),
  post<ServiceForm>('/app/shopSerB/shopSerBSerAdd', (call) => {
    const { world, seller: { shop }, input } = call
    const { loopImg, code, name, categoryId, communityInfoId, tags, types, info } = input
    // The negated comparison also refuses a price that becomes NaN, which a test for `< 0` would
    // let through. A price of 0 is accepted.
    if (!name || !types.length || types.some(({ price }) => !(Number(price) >= 0)))
      refuse('请填写完整的服务信息')
    // Kinds of work keep the ids they came with, because `serviceRow` matches finished bookings to
    // them by id. Only those without a usable id get a new one.
    const service = {
      media: JSON.parse(loopImg),
      code,
      name,
      categoryId: find(SERVICE_CATEGORIES, categoryId, '服务类目').id,
      communityIds: communityInfoId.split(',').map(Number),
      tags: tags.split(',').filter(Boolean),
      types: types.map(({ id, name, price, buckleProfit }) => ({ id: Number(id) || world.nextId(), name, price: cents(price), buckleProfit: Number(buckleProfit) })),
      info,
      isOff: false,
    }
    // `Object.assign` changes the existing object, so its id, shop, turnover and `about` survive
    // an edit. As `isOff` is among the new values, saving also puts the service back on sale.
    if (input.id)
      Object.assign(findOwnService(call as Call, input.id), service)
    else
      world.services.unshift({ id: world.nextId(), shopId: shop.id, turnover: 0, about: [], ...service })
  }),

  get('/app/shopSerB/shopSerBHallOrders', ({ world, seller: { shop }, page }) => page(world.serviceOrders
    .filter(({ kind, state }) => kind === 'demand' && state === 1)
    .toSorted((one, other) => other.createTime - one.createTime)
    .map((order) => {
      const buyer = find(world.users, order.userId, '用户')
      const { id, createTime, wordAddr, preTime, wordDuration, serInfo, serRemark, categoryId, offers } = order
      // `makeOffer` replaces a shop's earlier offer, so there is at most one per shop and the
      // first match is the current one.
      const ownOffer = offers.find(({ shopId }) => shopId === shop.id)
      return {
        id,
        createTime,
        wordAddr,
        preTime,
        wordDuration,
        serInfo,
        serRemark,
        userName: buyer.nickName,
        userMobile: buyer.mobile,
        serCategory: categoryName(categoryId),
        infos: offers.map(({ shopId, cents }) => ({ shop: world.shops.find(({ id }) => id === shopId)?.shopName, price: yuan(cents) })),
        myPrice: ownOffer && yuan(ownOffer.cents),
      }
    }))),
  post('/app/shopSerB/shopSerBHallOrdersQuote', ({ world, user, seller: { shop }, input }) => {
    if (user.vipCode !== 'vip4')
      refuse('联营会员服务方可参与报价接单')
    if (cents(input.price) <= 0)
      refuse('报价金额不正确')
    // The lookup needs no filter for open demands, because `makeOffer` refuses other kinds of
    // orders and demands that have left state 1.
    makeOffer(world, find(world.serviceOrders, input.hallOrderId, '需求'), shop.id, cents(input.price))
  }),

  ordersOf('/app/shopSerB/callOrdersPage', 'call'),
  ordersOf('/app/shopSerB/hallOrdersPage', 'demand'),
  ordersOf('/app/shopSerB/preOrdersPage', 'booking'),
]
