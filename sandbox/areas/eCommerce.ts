/*
 * Answers for the mall and the area goods: the showcase, lists, details, checkout and the orders
 * that follow. Goods of both kinds lie in `world.goods` and are told apart by `goodsOf`; cards and
 * details are made for the visitor, who may see them before buying. Both checkouts place orders of
 * the kind `eCommerce`, so `own`, `record` and the later steps serve them alike. The mall only
 * differs in the names it sends and in the form of its answers.
 */
import type { GoodsKind } from '../books/goods'
import type { Order } from '../books/orders'
import type { Call } from '../route'
import type { World } from '../world'
import type { BuyNow } from './checkout'
import { onShelf } from '../books/goods'
import { cancelOrder, payOrders, placeOrders, priceChoices, step } from '../books/orders'
import { trace } from '../books/shipping'
import { areaGoods, goodsCard, mallGoods } from '../records/goods'
import { lineRecord, mallPrice, orderRecord } from '../records/orders'
import { find, get, post, refuse } from '../route'
import { CATEGORIES } from '../seed/categories'
import { buyNow, createEndpoint, payEndpoint, priceEndpoint } from './checkout'
import { addressEndpoint, orderList, ownOrder, refundEndpoints } from './purchases'

const goodsOf = (world: World, kind: GoodsKind, name = '') => world.goods.filter(goods => goods.kind === kind && goods.name.includes(name))

/**
 * Requests name the order differently, so callers pass `orderId` or `orderid` where the default
 * `id` doesn't fit. The kind is fixed, so orders of projects or supermarkets aren't meant to be
 * reached from here.
 */
const own = ({ world, user, input }: Call, id = input.id) => ownOrder(world, user, 'eCommerce', id)

/**
 * The order's record plus its lines under the key that this area's pages read; the order list and
 * the refunds use it too.
 */
const record = (world: World, order: Order) => ({ ...orderRecord(world, order), shopMallOrderGoodsList: order.lines.map(line => lineRecord(world, order, line)) })

/** The mall has names of its own for what a checkout sends. */
const fromMall = (call: Call) => buyNow(call, { ...call.input as BuyNow, goodsId: call.input.goodsid, number: call.input.goodsNum })

/**
 * Sorts in place, which is harmless to `world.goods` because `goodsOf` has just filtered it into a
 * new array.
 */
const best = (world: World) => goodsOf(world, 'mall').sort((one, other) => other.saleNum - one.saleNum)

/** A slide for each of the first categories: its best goods large, two more beside it. In the measures of a layout 750 wide. */
function showcase(world: World) {
  // Each is left, top, width and height, with gaps of 12: 448 + 12 = 460 and 460 + 210 = 670
  // across, 192 + 12 + 192 = 396 down. The sums match the slide's size below, so change them
  // together.
  const places = [[0, 0, 448, 396], [460, 0, 210, 192], [460, 204, 210, 192]]
  const slides = CATEGORIES.filter(({ kind }) => kind === 'mall').slice(0, 5).flatMap(({ name, sub }) => {
    // Goods carry the id of a subcategory, so a category's goods are found through its `sub`. A
    // category that yields none gives an empty array, which `flatMap` drops.
    const [goods, ...more] = best(world).filter(({ categoryId }) => sub.some(({ id }) => id === categoryId)).slice(1, 4)
    return goods
      ? [{
          parentStyle: { width: '670rpx', height: '396rpx' },
          imgList: [goods, ...more].map(({ media }) => ({ url: media[0].url })),
          imageList: places.map(([left, top, width, height]) => ({ style: { position: 'absolute', left: `${left}rpx`, top: `${top}rpx`, width: `${width}rpx`, height: `${height}rpx` }, mode: 'aspectFill' })),
          title: goods.name,
          subTitle: `${name}热卖 · ${goods.subtitle}`,
          clickLink: { id: goods.id },
        }]
      : []
  })
  // The content travels as JSON text inside the record, so the reader has to parse it. Without
  // slides the answer is an empty list.
  return slides.length ? [{ id: 1, content: JSON.stringify({ imgGroup: slides }) }] : []
}

export default [
  get('/app/shop/shopPage/selectOne', ({ world }) => showcase(world)),
  get('/app/shop/shopPage/selectGoodsListTop', ({ world, visitor }) => best(world).slice(0, 4).map(goods => goodsCard(goods, visitor))),
  get('/app/shop/shopPage/selectGoodsList', ({ world, visitor }) => {
    // Every item draws its random place once, before sorting. Drawing inside the comparison would
    // give contradictory answers and an uneven shuffle.
    const shuffled = goodsOf(world, 'mall').map(goods => ({ goods, place: Math.random() })).sort((one, other) => one.place - other.place)
    return { datas: shuffled.slice(0, 10).map(({ goods }) => goodsCard(goods, visitor)) }
  }),

  get('/app/region/appRegionGoods/selectGoodsByCity', ({ world, visitor, input, page }) => {
    // The request's `cityId` is compared with the goods' `plateId`; without it, goods of all
    // plates stay.
    const rows = goodsOf(world, 'area', input.name).filter(({ plateId }) => !input.cityId || `${plateId}` === input.cityId)
    // This list calls its rows `records`, so `datas` is renamed and the other paging fields pass
    // through unchanged.
    const { datas, ...place } = page(rows.map(goods => goodsCard(goods, visitor)))
    return { records: datas, ...place }
  }),
  get('/app/region/appRegionGoods/selectGoodsByName', ({ world, visitor, input, page }) => page(goodsOf(world, 'area', input.name).map(goods => goodsCard(goods, visitor)))),
  get('/app/region/appRegionGoods/selectGoodsById', ({ world, visitor, input }) => areaGoods(world, find(goodsOf(world, 'area'), input.id, '商品'), visitor)),

  get('/app/mall/mallCategory', ({ input: { pid } }) => {
    // A `pid` that is missing or 0 gives the top categories. Otherwise the answer is the
    // subcategories of that one, or an empty list if it is unknown.
    const categories = CATEGORIES.filter(({ kind }) => kind === 'mall')
    return Number(pid) ? categories.find(({ id }) => `${id}` === pid)?.sub ?? [] : categories
  }),
  get('/app/mall/mallPageGoods', ({ world, visitor, input, page }) => {
    // Accepts either level. If category 3 had the subcategories 31 and 32, "3" would search both,
    // while "31" matches no top category and is searched by itself.
    const wanted = CATEGORIES.find(({ id }) => `${id}` === input.mallCategoryId)?.sub.map(({ id }) => id) ?? [Number(input.mallCategoryId)]
    return page(goodsOf(world, 'mall', input.name).filter(({ categoryId }) => wanted.includes(categoryId)).map(goods => goodsCard(goods, visitor)))
  }),
  get('/app/mall/mallGoodsInfo', ({ world, visitor, input }) => mallGoods(world, find(goodsOf(world, 'mall'), input.goodsId, '商品'), visitor)),

  get('/app/shop/shopStoreCategory/selectList', ({ world, input }) => find(world.shops, input.moveShopId, '店铺').categories),
  get('/app/region/appRegionGoods/selectMoveGoodsList', ({ world, visitor, input, page }) => page(onShelf(world, input).map(goods => areaGoods(world, goods, visitor)))),

  priceEndpoint('/app/region/appRegionOrder/nowCalculatePrice'),
  createEndpoint('/app/region/appRegionOrder/buyNowSubmitOrder'),
  payEndpoint('/app/region/appRegionOrder/payOrder'),

  post('/app/mall/mallPayinfo', call => mallPrice(priceChoices(call.user, fromMall(call))[0].bill, call.user)),
  // An order without cash due is settled at once: the mall's checkout sends no payment for it.
  post('/app/mall/mallPreSubmit', (call) => {
    // `fromMall` makes a single choice, so there is one order to take.
    const [order] = placeOrders(call.world, call.user, fromMall(call))
    // `needPay` below follows the same amount: 0 means the order is already settled, 1 that the
    // client still has to call mallPaySubmit with this `orderId`.
    if (!order.bill.cash)
      payOrders(call.world, call.user, [order], 99)
    return { needPay: order.bill.cash ? 1 : 0, orderId: order.id }
  }),
  post('/app/mall/mallPaySubmit', call => ({ payInfo: payOrders(call.world, call.user, [own(call, call.input.orderid)], call.input.payWay) })),

  orderList('/app/region/appRegionOrder/orderBuyList', 'eCommerce', record),
  get('/app/region/appRegionOrder/getOrderById', call => record(call.world, own(call))),
  post('/app/region/appRegionOrder/payOrderSign', call => ({ orderInfo: payOrders(call.world, call.user, [own(call, call.input.orderId)], call.input.payType) })),
  post('/app/region/appRegionOrder/cancleOrder', call => cancelOrder(call.world, own(call))),
  post('/app/region/appRegionOrder/confirmReceipt', call => step(call.world, own(call), 'receive')),
  get('/app/region/appRegionOrder/buyDeleteOrder', (call) => {
    // Searches only the user's own orders, and the status is checked before anything changes.
    const order = own(call)
    if (![40, 41, 50].includes(order.status))
      refuse('进行中的订单不能删除')
    // Only a mark: the order stays in `world.orders`, and a lookup over that list, such as the one
    // for shipments below, still finds it.
    order.isDeleted = true
  }),
  addressEndpoint('/app/region/appRegionOrder/updateOrderAddress', 'eCommerce', 20),

  get('/app/region/appRegionDispatchBill/getDispatchBill', ({ world, user: _, input }) => {
    // The shipments are asked for by order number, not by id. The answer has one entry per
    // shipment, so an order that hasn't been sent gives an empty list.
    const order = world.orders.find(({ orderNo }) => orderNo === input.orderSn) ?? refuse('订单不存在')
    return order.shipments.map(shipment => ({
      courierName: shipment.courierName,
      courierNumber: shipment.courierNumber,
      trailUrl: `/h5/trail?number=${shipment.courierNumber}`,
      logistics: JSON.stringify(trace(shipment, world.now(), order.finishTime)),
    }))
  }),

  ...refundEndpoints('/app/refund', 'eCommerce', record),
]
