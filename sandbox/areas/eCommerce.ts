import type { GoodsKind } from '../books/goods'
import type { Order } from '../books/orders'
import type { User } from '../books/users'
import type { Call, Numeric } from '../route'
import type { World } from '../world'
import type { BuyNow } from './checkout'
import { cancelOrder, payOrders, placeOrders, step } from '../books/orders'
import { applyAgain, applyRefund, refundScope } from '../books/refunds'
import { trace } from '../books/shipping'
import { areaGoods, goodsCard, mallGoods } from '../records/goods'
import { lineRecord, mallPrice, orderRecord, refundPreview, refundRecord, refundRow } from '../records/orders'
import { find, get, post, refuse } from '../route'
import { CATEGORIES } from '../seed/categories'
import { addressOf, buyNow, createEndpoint, priceEndpoint, priceNow } from './checkout'

const goodsOf = (world: World, kind: GoodsKind, name = '') => world.goods.filter(goods => goods.kind === kind && goods.name.includes(name))

function own(world: World, user: User, id: Numeric) {
  return find(world.orders.filter(order => order.kind === 'eCommerce' && order.userId === user.id), id, '订单')
}

const record = (world: World, order: Order) => ({ ...orderRecord(world, order), shopMallOrderGoodsList: order.lines.map(line => lineRecord(world, order, line)) })

function ownRefunds(world: World, user: User) {
  return world.refunds.flatMap((refund) => {
    const order = find(world.orders, refund.orderId, '订单')
    return order.kind === 'eCommerce' && order.userId === user.id ? [{ order, refund }] : []
  })
}

function ownRefund(world: World, user: User, id: Numeric) {
  return ownRefunds(world, user).find(({ refund }) => `${refund.id}` === `${id}`) ?? refuse('退款单不存在')
}

const codes = (text = '') => text.split(',').filter(Boolean).map(Number)

/** Slides of the showcase, in the measures of a layout 750 wide. */
function showcase(world: World) {
  const slides = goodsOf(world, 'mall').slice(0, 3).map(({ id, name, media }) => ({
    parentStyle: { width: '650rpx', height: '320rpx' },
    imgList: [{ url: media[0].url }],
    imageList: [{ style: { position: 'absolute', left: '0rpx', top: '0rpx', width: '650rpx', height: '320rpx' }, mode: 'aspectFill' }],
    title: name,
    subTitle: '本周精选',
    clickLink: { id },
  }))
  return slides.length ? [{ id: 1, content: JSON.stringify({ imgGroup: slides }) }] : []
}

export default [
  get('/app/shop/shopPage/selectOne', ({ world }) => showcase(world)),
  get('/app/shop/shopPage/selectGoodsListTop', ({ world, visitor }) => goodsOf(world, 'mall').slice(0, 4).map(goods => goodsCard(goods, visitor))),
  get('/app/shop/shopPage/selectGoodsList', ({ world, visitor }) => {
    const goods = goodsOf(world, 'mall')
    const from = Math.floor(Math.random() * goods.length)
    return { datas: [...goods.slice(from), ...goods.slice(0, from)].slice(0, 10).map(goods => goodsCard(goods, visitor)) }
  }),

  get('/app/region/appRegionGoods/selectGoodsByCity', ({ world, visitor, input, page }) => {
    const rows = goodsOf(world, 'area', input.name).filter(({ plateId }) => !input.cityId || `${plateId}` === input.cityId)
    const { datas, ...place } = page(rows.map(goods => goodsCard(goods, visitor)))
    return { records: datas, ...place }
  }),
  get('/app/region/appRegionGoods/selectGoodsByName', ({ world, visitor, input, page }) => page(goodsOf(world, 'area', input.name).map(goods => goodsCard(goods, visitor)))),
  get('/app/region/appRegionGoods/selectGoodsById', ({ world, visitor, input }) => areaGoods(world, find(goodsOf(world, 'area'), input.id, '商品'), visitor)),

  get('/app/mall/mallCategory', ({ input: { pid } }) => {
    const categories = CATEGORIES.filter(({ kind }) => kind === 'mall')
    return Number(pid) ? categories.find(({ id }) => `${id}` === pid)?.sub ?? [] : categories
  }),
  get('/app/mall/mallPageGoods', ({ world, visitor, input, page }) => {
    const wanted = CATEGORIES.find(({ id }) => `${id}` === input.mallCategoryId)?.sub.map(({ id }) => id) ?? [Number(input.mallCategoryId)]
    return page(goodsOf(world, 'mall', input.name).filter(({ categoryId }) => wanted.includes(categoryId)).map(goods => goodsCard(goods, visitor)))
  }),
  get('/app/mall/mallGoodsInfo', ({ world, visitor, input }) => mallGoods(world, find(goodsOf(world, 'mall'), input.goodsId, '商品'), visitor)),

  get('/app/shop/shopStoreCategory/selectList', ({ world, input }) => find(world.shops, input.moveShopId, '店铺').categories),
  get('/app/region/appRegionGoods/selectMoveGoodsList', ({ world, visitor, input, page }) => {
    const { categories } = find(world.shops, input.moveShopId, '店铺')
    const chosen = categories.find(({ id }) => `${id}` === input.storeCategoryId)
    const wanted = chosen ? [chosen.id, ...chosen.child.map(({ id }) => id)] : [Number(input.storeCategoryId)]
    return page(world.goods
      .filter(goods => `${goods.shopId}` === input.moveShopId && goods.name.includes(input.name ?? '') && (!input.storeCategoryId || wanted.includes(goods.storeCategoryId)))
      .map(goods => areaGoods(world, goods, visitor)))
  }),

  priceEndpoint('/app/region/appRegionOrder/nowCalculatePrice'),
  createEndpoint('/app/region/appRegionOrder/buyNowSubmitOrder'),
  post('/app/region/appRegionOrder/payOrder', ({ world, user, input }) => {
    const group = world.orders.filter(order => order.userId === user.id && order.groupCode === input.groupOrderCode)
    return { orderInfo: payOrders(world, user, group, input.payType) }
  }),

  // The mall speaks a dialect of its own, and settles an order without cash at once.
  post('/app/mall/mallPayinfo', call => mallPrice(priceNow(call.user, buyNow(call, fromMall(call.input))), call.user)),
  post('/app/mall/mallPreSubmit', (call) => {
    const { world, user } = call
    const orders = placeOrders(world, user, buyNow(call, fromMall(call.input)))
    const [{ id, bill }] = orders
    if (!bill.cash)
      payOrders(world, user, orders, 99)
    return { needPay: bill.cash ? 1 : 0, orderId: id }
  }),
  post('/app/mall/mallPaySubmit', ({ world, user, input }) => ({ payInfo: payOrders(world, user, [own(world, user, input.orderid)], input.payWay) })),

  get('/app/region/appRegionOrder/orderBuyList', ({ world, user, input, page }) => {
    const wanted = codes(input.orderStatus)
    return page(world.orders
      .filter(order => order.kind === 'eCommerce' && order.userId === user.id && !order.isDeleted && (!wanted.length || wanted.includes(order.status)))
      .sort((one, other) => other.createTime - one.createTime)
      .map(order => record(world, order)))
  }),
  get('/app/region/appRegionOrder/getOrderById', ({ world, user, input }) => record(world, own(world, user, input.id))),
  post('/app/region/appRegionOrder/payOrderSign', ({ world, user, input }) => ({ orderInfo: payOrders(world, user, [own(world, user, input.orderId)], input.payType) })),
  post('/app/region/appRegionOrder/cancleOrder', ({ world, user, input }) => cancelOrder(world, own(world, user, input.id))),
  post('/app/region/appRegionOrder/confirmReceipt', ({ world, user, input }) => step(world, own(world, user, input.id), 'receive')),
  get('/app/region/appRegionOrder/buyDeleteOrder', ({ world, user, input }) => {
    const order = own(world, user, input.id)
    if (![40, 41, 50].includes(order.status))
      refuse('进行中的订单不能删除')
    order.isDeleted = true
  }),
  post('/app/region/appRegionOrder/updateOrderAddress', ({ world, user, input }) => {
    const order = own(world, user, input.id)
    if (order.status !== 20)
      refuse('订单已发货，不能修改地址')
    const { name, tep, addressDetail } = addressOf(world, user, input.buyerAddressId)
    order.receiver = { name, mobile: tep, address: addressDetail }
  }),

  get('/app/region/appRegionDispatchBill/getDispatchBill', ({ world, user: _, input }) => {
    const order = world.orders.find(({ orderNo }) => orderNo === input.orderSn) ?? refuse('订单不存在')
    return order.shipments.map(shipment => ({
      courierName: shipment.courierName,
      courierNumber: shipment.courierNumber,
      trailUrl: `/h5/trail?number=${shipment.courierNumber}`,
      logistics: JSON.stringify(trace(shipment, world.now(), order.finishTime)),
    }))
  }),

  get('/app/refund/applyRefundInfo', ({ world, user, input }) => {
    const { order, lines } = refundScope(world, user.id, input)
    return refundPreview(world, order, lines)
  }),
  get('/app/refund/applyRefundGoodsInfo', ({ world, user, input }) => {
    const { order, lines } = refundScope(world, user.id, input)
    return refundPreview(world, order, lines)
  }),
  post('/app/refund/applyRefund', ({ world, user, input }) => {
    const { order, lines } = refundScope(world, user.id, input)
    applyRefund(world, order, lines, input.remark)
  }),
  post('/app/refund/reApplyRefund', ({ world, user, input }) => applyAgain(ownRefund(world, user, input.refundOrderId).refund, input.remark, world.now())),
  get('/app/refund/refundOrderInfo', ({ world, user, input }) => {
    const { order, refund } = ownRefund(world, user, input.refundOrderId)
    return refundRecord(world, order, refund)
  }),
  get('/app/refund/refundOrderList', ({ world, user, input, page }) => {
    const wanted = codes(input.orderStatus)
    return page(ownRefunds(world, user)
      .filter(({ refund }) => !wanted.length || wanted.includes(refund.state))
      .sort((one, other) => other.refund.time - one.refund.time)
      .map(({ order, refund }) => refundRow(order, refund, order => record(world, order))))
  }),
]

function fromMall({ goodsid, goodsNum, ...rest }: Call['input']): BuyNow {
  return { goodsId: goodsid, number: goodsNum, ...rest } as BuyNow
}
