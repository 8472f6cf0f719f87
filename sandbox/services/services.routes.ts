import type { Call, Numeric } from '../route'
import type { World } from '../world'
import type { Place, ServiceOrder } from './services'
import type { ServiceSeed } from './services.seed'
import { distance } from '../places/distance'
import { find, get, post, refuse } from '../route'
import { accessibleShops, notifyShopStaff } from '../selling/subjects'
import { midnight } from '../time'
import { wishOf, yuan } from '../wallet/money'
import { addServiceOrder, bookService, cancelService, payOffer, payService, takeStep } from './services'
import { SERVICE_CATEGORIES } from './services.seed'

type Kind = ServiceOrder['kind']
type Rows = Parameters<typeof wishOf>[0]

const shopOf = (world: World, id?: number) => world.shops.find(shop => shop.id === id)
const categoryName = (id?: number) => SERVICE_CATEGORIES.find(category => category.id === id)?.name

/** What can be booked by now; in a community only what is offered there. */
function onSale({ services }: World, communityId?: Numeric) {
  return services.filter(({ isOff, communityIds }) => !isOff && (!communityId || !communityIds || communityIds.includes(Number(communityId))))
}

/** The price is that of the cheapest kind of work. */
function card({ id, name, media, tags, types }: ServiceSeed) {
  return { id, name, loopImg: JSON.stringify(media), serTags: tags.join(), price: yuan(Math.min(...types.map(({ price }) => price))) }
}

function serviceRecord(world: World, service: ServiceSeed) {
  const shop = shopOf(world, service.shopId)
  return {
    ...card(service),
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

/** What every kind of order tells the buyer. Shop and money are missing until somebody was chosen and paid. */
function record(world: World, order: ServiceOrder) {
  const { userId: _, state, offers, bill, shopId, ...facts } = order
  const shop = shopOf(world, shopId)
  return {
    ...facts,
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
  return {
    ...record(world, order),
    serInfoName: service?.name,
    serInfoLoopImg: JSON.stringify(service?.media),
    serCategory: order.work?.name,
  }
}

function ownOrder({ world, user, input }: Call, kind: Kind, id: Numeric = input.id) {
  return find(world.serviceOrders.filter(order => order.kind === kind && order.userId === user.id), id, '订单')
}

const newest = (orders: ServiceOrder[]) => [...orders].sort((one, other) => other.createTime - one.createTime)

/** What a buyer does with orders, alike in every kind. The state 0 asks for all of them. */
function ordersOf(kind: Kind, list: string, state: string, read: (world: World, order: ServiceOrder) => object) {
  return [
    get(list, ({ world, user, input, page }) => page(newest(world.serviceOrders)
      .filter(order => order.kind === kind && order.userId === user.id && (input.state === '0' || input.state === `${order.state}`))
      .map(order => read(world, order)))),
    post(state, (call) => {
      const order = ownOrder(call, kind)
      if (Number(call.input.state) === 3)
        takeStep(call.world, order, 'finish')
      else
        cancelService(call.world, order)
    }),
  ]
}

const askBack = (kind: Kind, path: string) => post(path, call => takeStep(call.world, ownOrder(call, kind), 'askBack'))

const text = (value: unknown, missing: string) => `${value ?? ''}`.trim() || refuse(missing)

export default [
  /** Services can be booked from today on, for a week. */
  get('/app/ShopSerC/serCDate', ({ world }) => {
    // By noon: that is the same day wherever a developer's clock is.
    return Array.from({ length: 7 }, (_, index) => ({ time: midnight(world.now(), index + 0.5) }))
  }),
  get('/app/shopSerB/shopSerBCategory', () => SERVICE_CATEGORIES),

  get('/app/ShopSerC/serPage', ({ world, input, page }) => page(onSale(world, input.communityInfoId).filter(({ categoryId }) => `${categoryId}` === input.categoryId).map(card))),
  get('/app/ShopSerC/serCPreInfo', ({ world, input }) => serviceRecord(world, find(onSale(world), input.id, '服务'))),
  get('/app/ShopSerC/selectSerByCommunity', ({ world, input, page }) => {
    const here = { lat: Number(input.lat), lon: Number(input.lon) }
    const { datas, ...place } = page(world.shops
      .filter(({ id }) => onSale(world, input.communityInfoId).some(({ shopId, categoryId }) => shopId === id && `${categoryId}` === input.categoryId))
      .sort((one, other) => distance(here, one) - distance(here, other))
      .map(({ id, logo, shopName, address }) => ({ id, logo, shopName, shopAddress: address })))
    return { records: datas, ...place }
  }),
  get('/app/ShopSerC/selectSerByShop', ({ world, input }) => ({ datas: onSale(world).filter(({ shopId }) => `${shopId}` === input.shopId).map(card) })),

  post<Place & { orderPriceId: Numeric, wordDuration: Numeric, preTime: string, dePrices: Rows, serRemark?: string }>('/app/ShopSerC/serPre', ({ world, user, input }) => {
    const { wordAddr, wordAddrLat, wordAddrLon, orderPriceId, wordDuration, preTime, dePrices, serRemark = '' } = input
    const { id, bill } = bookService(world, user, {
      wordAddr: text(wordAddr, '请选择地址'),
      wordAddrLat,
      wordAddrLon,
      typeId: orderPriceId,
      hours: wordDuration,
      preTime: text(preTime, '请选择服务时间'),
      wish: wishOf(dePrices),
      serRemark,
    })
    return { needPay: bill!.cash ? 1 : 0, orderId: id }
  }),
  post('/app/ShopSerC/serPrePay', call => ({ orderInfo: payService(call.world, call.user, ownOrder(call, 'booking', call.input.orderId)) })),
  ...ordersOf('booking', '/app/ShopSerC/serCPreMyOrders', '/app/ShopSerC/serCPreMyOrdersState', bookingRecord),
  get('/app/ShopSerC/serCPreOrderInfo', call => bookingRecord(call.world, ownOrder(call, 'booking'))),
  askBack('booking', '/app/ShopSerC/serCPreOrderRefund'),

  post<{ info: string, sound: string, wordAddr: string, lon?: Numeric, lat?: Numeric }>('/app/ShopSerC/serCall', ({ world, user, input }) => {
    const { info, sound, wordAddr, lon, lat } = input
    const order = addServiceOrder(world, user, { kind: 'call', serInfo: text(info, '请描述您的服务需求'), serSound: sound, wordAddr: text(wordAddr, '请选择地址'), wordAddrLon: lon, wordAddrLat: lat })
    order.matchTime = world.now() + 5000
  }),
  ...ordersOf('call', '/app/ShopSerC/serCCallOrderPage', '/app/ShopSerC/serCCallOrderState', record),
  post('/app/ShopSerC/serCCallOrderPay', call => ({ orderInfo: payService(call.world, call.user, ownOrder(call, 'call')) })),

  post<Place & { serCategoryId: Numeric, serInfo: string, serRemark: string, preTimeStr: string, wordDuration: Numeric }>('/app/ShopSerC/serHall', ({ world, user, input }) => {
    const { wordAddr, wordAddrLat, wordAddrLon, serCategoryId, serInfo, serRemark, preTimeStr, wordDuration } = input
    addServiceOrder(world, user, {
      kind: 'demand',
      wordAddr: text(wordAddr, '请选择地址'),
      wordAddrLat,
      wordAddrLon,
      categoryId: find(SERVICE_CATEGORIES, serCategoryId, '服务类目').id,
      serInfo,
      serRemark,
      // As it was written: the provider comes at the hour that the buyer chose, whatever clock a server goes by.
      preTime: /^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/.test(preTimeStr) ? preTimeStr : refuse('预约时间不正确'),
      wordDuration: Number(wordDuration),
    })
    world.shops.filter(({ type }) => type === 3).forEach(({ id }) => notifyShopStaff(world, id))
  }),
  get('/app/ShopSerC/serCHallOrders', ({ world, page }) => page(newest(world.serviceOrders)
    .filter(({ kind, state }) => kind === 'demand' && state === 1)
    .map((order) => {
      const asker = find(world.users, order.userId, '用户')
      return { ...record(world, order), userName: asker.nickName, userMobile: asker.mobile }
    }))),
  ...ordersOf('demand', '/app/ShopSerC/serCHallMyOrders', '/app/ShopSerC/serCHallMyOrdersState', record),
  // Providers read the demands of others, too; buyers only their own.
  get('/app/ShopSerC/serCHallOrderInfo', ({ world, user, input }) => {
    const isProvider = accessibleShops(world, user, 3).length > 0
    const demands = world.serviceOrders.filter(({ kind, userId }) => kind === 'demand' && (isProvider || userId === user.id))
    const { infos, ...order } = record(world, find(demands, input.id, '订单'))
    return { ...order, orderPrice: infos.map(({ id, shop, price }) => ({ shopPriceid: id, shopName: shop, shop, price })) }
  }),
  post('/app/ShopSerC/serCHallOrderPay', (call) => {
    const { shopPriceId, shopPriceid = shopPriceId, dePrices } = call.input
    return { orderInfo: payOffer(call.world, call.user, ownOrder(call, 'demand'), shopPriceid, wishOf(dePrices)) }
  }),
  askBack('demand', '/app/ShopSerC/serCHallOrderRefund'),
]
