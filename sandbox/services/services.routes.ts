/*
 * Serves the buyer's side of home services, from browsing services and shops to placing, paying
 * and closing orders. A booking has its shop and bill from the start, a call waits to be matched
 * with a provider, and a demand collects offers until the buyer pays one. The handlers check the
 * input and shape the answers, while the imported service functions change states and move money.
 * Endpoints that pay, finish, cancel or refund find the order through `ownOrder`, so they reach
 * only orders of the current user and the right kind.
 */
import type { Call, Numeric } from '../route'
import type { World } from '../world'
import type { Place, ServiceOrder } from './services'
import type { ServiceSeed } from './services.seed'
import { distance } from '../places/distance'
import { find, get, post, refuse } from '../route'
import { accessibleShops, notifyShopStaff } from '../selling/subjects'
import { midnight } from '../time'
import { readWish, yuan } from '../wallet/money'
import { addServiceOrder, bookService, cancelService, payOffer, payService, transitionService } from './services'
import { SERVICE_CATEGORIES } from './services.seed'

type Kind = ServiceOrder['kind']
type Rows = Parameters<typeof readWish>[0]

const shopOf = (world: World, id?: number) => world.shops.find(shop => shop.id === id)
const categoryName = (id?: number) => SERVICE_CATEGORIES.find(category => category.id === id)?.name

/** Services on sale, optionally only those offered in a community. */
function servicesOnSale({ services }: World, communityId?: Numeric) {
  // A missing `communityId` turns the community filter off, and a service without `communityIds`
  // passes it for every community. The id may arrive as text, so it is converted before the search
  // in the list of numbers.
  return services.filter(({ isOff, communityIds }) => !isOff && (!communityId || !communityIds || communityIds.includes(Number(communityId))))
}

function serviceCard({ id, name, media, tags, types }: ServiceSeed) {
  // The card shows the cheapest kind of work: 5000, 6500 and 9600 cents give 5000. A service needs
  // at least one kind, since `Math.min` without arguments returns Infinity.
  return { id, name, loopImg: JSON.stringify(media), serTags: tags.join(), price: yuan(Math.min(...types.map(({ price }) => price))) }
}

function serviceRecord(world: World, service: ServiceSeed) {
  const shop = shopOf(world, service.shopId)
  // The entries of `serInfo` keep their ids, and such an id is what the booking endpoint expects
  // as `orderPriceId`.
  return {
    ...serviceCard(service),
    turnover: service.turnover,
    info: service.info ?? JSON.stringify(service.about.map(text => ({ type: 'text', text }))),
    shopId: shop?.id,
    shopName: shop?.shopName,
    shopLogo: shop?.logo,
    shopInfo: shop?.businessInfo,
    moveName: `杭州${shop?.shopName}服务有限公司`,
    moveAddr: shop?.address,
    serInfo: service.types.map(type => ({ ...type, price: yuan(type.price) })),
  }
}

/** The fields that all kinds of orders share. Shop and bill are missing until a provider is chosen and paid. */
function record(world: World, order: ServiceOrder) {
  // Takes out the fields that must not reach the app as they are: `userId` is dropped, and the
  // others are renamed or converted below. A field added to `ServiceOrder` is passed on unless it
  // is taken out here.
  const { userId: _, state, offers, bill, shopId, ...fields } = order
  const shop = shopOf(world, shopId)
  // A booking has its bill before payment, so its amounts already appear in state 7. For a demand
  // they appear once an offer is paid.
  return {
    ...fields,
    orderState: state,
    shopId: shop?.id,
    shopName: shop?.shopName,
    shopMobile: shop?.tep,
    shopLogo: shop?.logo,
    shopImg: shop?.logo,
    serCategory: categoryName(order.categoryId),
    shopPrice: bill && yuan(bill.goods),
    deUsePrice: bill && yuan(bill.use),
    deMoneyPrice: bill && yuan(bill.money),
    realPrice: bill && yuan(bill.cash),
    infos: offers.map(({ id, shopId, cents }) => ({ id, shop: shopOf(world, shopId)?.shopName, price: yuan(cents) })),
  }
}

function bookingRecord(world: World, order: ServiceOrder) {
  const service = world.services.find(({ id }) => id === order.serviceId)
  // Bookings store no `categoryId`, so `record` leaves `serCategory` undefined. The name of the
  // booked work replaces it, which works only because it comes after the spread.
  return {
    ...record(world, order),
    serInfoName: service?.name,
    serInfoLoopImg: JSON.stringify(service?.media),
    serCategory: order.work?.name,
  }
}

function ownOrder({ world, user, input }: Call, kind: Kind, id: Numeric = input.id) {
  // Filtering comes before the lookup, so another user's order or one of the wrong kind gets the
  // same answer as an id that doesn't exist.
  return find(world.serviceOrders.filter(order => order.kind === kind && order.userId === user.id), id, '订单')
}

/**
 * The copy is needed because `sort` works in place and would otherwise reorder
 * `world.serviceOrders` itself.
 */
const newestFirst = (orders: ServiceOrder[]) => [...orders].sort((one, other) => other.createTime - one.createTime)

/** The list and the status endpoint of one kind of order. The state 0 lists all orders. */
function ordersOf(kind: Kind, list: string, state: string, read: (world: World, order: ServiceOrder) => object) {
  // Both endpoints come back as an array, which the export list below spreads into its own.
  return [
    get(list, ({ world, user, input, page }) => page(newestFirst(world.serviceOrders)
      .filter(order => order.kind === kind && order.userId === user.id && (input.state === '0' || input.state === `${order.state}`))
      .map(order => read(world, order)))),
    post(state, (call) => {
      // A requested state of 3 finishes the order, and any other value, even a missing one,
      // cancels it. Whether that is allowed depends on the present state: finishing needs state 2,
      // cancelling 1, 2 or 7.
      const order = ownOrder(call, kind)
      if (Number(call.input.state) === 3)
        transitionService(call.world, order, 'finish')
      else
        cancelService(call.world, order)
    }),
  ]
}

/**
 * This only records the request and moves a paid order from state 2 to 5. The money goes back in a
 * later step, when the provider's side refunds it.
 */
const refundRequestEndpoint = (kind: Kind, path: string) => post(path, call => transitionService(call.world, ownOrder(call, kind), 'requestRefund'))

/**
 * Missing, empty and blank values all end in `refuse` with the given message. Otherwise the
 * trimmed text is returned, so the check can stand right where the value is used.
 */
const requiredText = (value: unknown, missing: string) => `${value ?? ''}`.trim() || refuse(missing)

export default [
  /** The seven days that can be booked. */
  get('/app/ShopSerC/serCDate', ({ world }) => {
    // Noon is on the same date in most time zones, wherever the developer's computer is.
    return Array.from({ length: 7 }, (_, index) => ({ time: midnight(world.now(), index + 0.5) }))
  }),
  get('/app/shopSerB/shopSerBCategory', () => SERVICE_CATEGORIES),

  get('/app/ShopSerC/serPage', ({ world, input, page }) => page(servicesOnSale(world, input.communityInfoId).filter(({ categoryId }) => `${categoryId}` === input.categoryId).map(serviceCard))),
  get('/app/ShopSerC/serCPreInfo', ({ world, input }) => serviceRecord(world, find(servicesOnSale(world), input.id, '服务'))),
  get('/app/ShopSerC/selectSerByCommunity', ({ world, input, page }) => {
    const here = { lat: Number(input.lat), lon: Number(input.lon) }
    // A shop is listed if at least one of its services on sale fits both the community and the
    // category. The nearest comes first, and sorting is harmless to `world.shops` because `filter`
    // has already made a new array.
    const { datas, ...place } = page(world.shops
      .filter(({ id }) => servicesOnSale(world, input.communityInfoId).some(({ shopId, categoryId }) => shopId === id && `${categoryId}` === input.categoryId))
      .sort((one, other) => distance(here, one) - distance(here, other))
      .map(({ id, logo, shopName, address }) => ({ id, logo, shopName, shopAddress: address })))
    // This endpoint names its rows `records`, so `datas` is renamed and the other paging fields
    // are passed on unchanged.
    return { records: datas, ...place }
  }),
  get('/app/ShopSerC/selectSerByShop', ({ world, input }) => ({ datas: servicesOnSale(world).filter(({ shopId }) => `${shopId}` === input.shopId).map(serviceCard) })),

  post<Place & { orderPriceId: Numeric, wordDuration: Numeric, preTime: string, dePrices: Rows, serRemark?: string }>('/app/ShopSerC/serPre', ({ world, user, input }) => {
    const { wordAddr, wordAddrLat, wordAddrLon, orderPriceId, wordDuration, preTime, dePrices, serRemark = '' } = input
    // The order exists and wallet money is taken before any cash is paid. `typeId` is the id of a
    // kind of work, from which `bookService` finds the service and its shop.
    const { id, bill } = bookService(world, user, {
      wordAddr: requiredText(wordAddr, '请选择地址'),
      wordAddrLat,
      wordAddrLon,
      typeId: orderPriceId,
      hours: wordDuration,
      preTime: requiredText(preTime, '请选择服务时间'),
      wish: readWish(dePrices),
      serRemark,
    })
    // 0 means that wallet money covered everything. The order is then already in state 2, and the
    // payment endpoint would refuse it.
    return { needPay: bill!.cash ? 1 : 0, orderId: id }
  }),
  post('/app/ShopSerC/serPrePay', call => ({ orderInfo: payService(call.world, call.user, ownOrder(call, 'booking', call.input.orderId)) })),
  ...ordersOf('booking', '/app/ShopSerC/serCPreMyOrders', '/app/ShopSerC/serCPreMyOrdersState', bookingRecord),
  get('/app/ShopSerC/serCPreOrderInfo', call => bookingRecord(call.world, ownOrder(call, 'booking'))),
  refundRequestEndpoint('booking', '/app/ShopSerC/serCPreOrderRefund'),

  post<{ info: string, sound: string, wordAddr: string, lon?: Numeric, lat?: Numeric }>('/app/ShopSerC/serCall', ({ world, user, input }) => {
    const { info, sound, wordAddr, lon, lat } = input
    const order = addServiceOrder(world, user, { kind: 'call', serInfo: requiredText(info, '请描述您的服务需求'), serSound: sound, wordAddr: requiredText(wordAddr, '请选择地址'), wordAddrLon: lon, wordAddrLat: lat })
    // `matchCalls` skips calls without a `matchTime`, so without this line no provider would be
    // assigned. The call becomes due five seconds from now.
    order.matchTime = world.now() + 5000
  }),
  ...ordersOf('call', '/app/ShopSerC/serCCallOrderPage', '/app/ShopSerC/serCCallOrderState', record),
  post('/app/ShopSerC/serCCallOrderPay', call => ({ orderInfo: payService(call.world, call.user, ownOrder(call, 'call')) })),

  post<Place & { serCategoryId: Numeric, serInfo: string, serRemark: string, preTimeStr: string, wordDuration: Numeric }>('/app/ShopSerC/serHall', ({ world, user, input }) => {
    const { wordAddr, wordAddrLat, wordAddrLon, serCategoryId, serInfo, serRemark, preTimeStr, wordDuration } = input
    // The demand starts in state 1 with neither shop nor bill. Both are set when the buyer pays an
    // offer.
    addServiceOrder(world, user, {
      kind: 'demand',
      wordAddr: requiredText(wordAddr, '请选择地址'),
      wordAddrLat,
      wordAddrLon,
      categoryId: find(SERVICE_CATEGORIES, serCategoryId, '服务类目').id,
      serInfo,
      serRemark,
      // The time stays text, so that no time zone can shift the hour that the buyer chose.
      preTime: /^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/.test(preTimeStr) ? preTimeStr : refuse('预约时间不正确'),
      wordDuration: Number(wordDuration),
    })
    // No provider is chosen yet, so every shop of type 3 is notified, whereas a paid booking
    // alerts only its own shop.
    world.shops.filter(({ type }) => type === 3).forEach(({ id }) => notifyShopStaff(world, id))
  }),
  get('/app/ShopSerC/serCHallOrders', ({ world, page }) => page(newestFirst(world.serviceOrders)
    .filter(({ kind, state }) => kind === 'demand' && state === 1)
    .map((order) => {
      const buyer = find(world.users, order.userId, '用户')
      return { ...record(world, order), userName: buyer.nickName, userMobile: buyer.mobile }
    }))),
  ...ordersOf('demand', '/app/ShopSerC/serCHallMyOrders', '/app/ShopSerC/serCHallMyOrdersState', record),
  // Providers can open all demands, buyers only their own.
  get('/app/ShopSerC/serCHallOrderInfo', ({ world, user, input }) => {
    const isProvider = accessibleShops(world, user, 3).length > 0
    const demands = world.serviceOrders.filter(({ kind, userId }) => kind === 'demand' && (isProvider || userId === user.id))
    // The offers leave under `orderPrice` instead of `infos`. Each `shopPriceid` is the id of an
    // offer, not of a shop, and it is what the payment endpoint takes.
    const { infos, ...order } = record(world, find(demands, input.id, '订单'))
    return { ...order, orderPrice: infos.map(({ id, shop, price }) => ({ shopPriceid: id, shopName: shop, shop, price })) }
  }),
  post('/app/ShopSerC/serCHallOrderPay', (call) => {
    // Both spellings of the offer's id are accepted. If a request has both, `shopPriceid` wins, as
    // the other is only its default.
    const { shopPriceId, shopPriceid = shopPriceId, dePrices } = call.input
    // If the provider has changed the price in the meantime, the offer has a new id, so `payOffer`
    // finds no match and refuses.
    return { orderInfo: payOffer(call.world, call.user, ownOrder(call, 'demand'), shopPriceid, readWish(dePrices)) }
  }),
  refundRequestEndpoint('demand', '/app/ShopSerC/serCHallOrderRefund'),
]
