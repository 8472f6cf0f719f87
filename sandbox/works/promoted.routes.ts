/*
 * Serves the goods that creators can recommend, and sells them with a commission for the creator.
 * Browsing works on the cheapest spec of each goods. Buying runs the normal checkout first and
 * then notes on the order which work led to it, so a commission never changes the price.
 */
import type { BuyNow } from '../checkout/endpoints'
import type { Numeric } from '../route'
import { buyNowCheckout, priceEndpoint } from '../checkout/endpoints'
import { cheapestSpec, findSpec } from '../goods/goods'
import { areaGoods, specRecord } from '../goods/goods.records'
import { PROMOTED } from '../goods/goods.seed'
import { cashDue } from '../orders/orders'
import { placeOrders } from '../orders/placing'
import { get, post } from '../route'
import { yuan } from '../wallet/money'
import { goodsCard } from './works.records'

export default [
  // Goods with a commission, which creators can add to their works.
  get('/app/head/headContent/commerceShop', ({ world, user, input, page }) => {
    // The commission is read from the cheapest spec, which is also the one on the card and the one
    // used for sorting.
    const pool = world.goods.filter(goods => PROMOTED.includes(goods.kind) && cheapestSpec(goods).commission && goods.name.includes(input.name ?? ''))
    if (input.orderBy === 'sale_num desc')
      pool.sort((one, other) => other.saleNum - one.saleNum)
    if (input.orderBy === 'pub_hire_price desc')
      pool.sort((one, other) => (cheapestSpec(other).commission ?? 0) - (cheapestSpec(one).commission ?? 0))
    const { datas, ...rest } = page(pool)
    return { ...rest, datas: datas.map(goods => goodsCard(world, cheapestSpec(goods).id, user)) }
  }),
  get('/app/head/headContent/commerceShopById', ({ world, visitor, input }) => {
    const { goods, spec } = findSpec(world, input.shopId)
    // `shopId` holds a spec id. The last two numbers are derived, not stored: goods 6304 shows
    // 6304 % 90 = 4 participants.
    return { ...areaGoods(world, goods, visitor), ...specRecord(goods, spec, visitor), pubHirePrice: goodsCard(world, spec.id, visitor).pubHirePrice, participateNum: goods.id % 90, commerceIncome: goods.saleNum * 2 }
  }),

  priceEndpoint('/app/region/appRegionOrder/nowCalculatePriceCommerce'),
  post<BuyNow & { worksType: Numeric, worksId: Numeric }>('/app/region/appRegionOrder/buyNowSubmitOrderCommerce', (call) => {
    const { world, user, input: { goodsId, number, worksType, worksId } } = call
    // A purchase of one spec needs only the first order of the result.
    const [order] = placeOrders(world, user, buyNowCheckout(call, call.input))
    // Type 1 means an article, anything else a video. Ids are compared as text because they may
    // arrive as numbers or strings. If no work matches, the order stays valid and just carries no
    // commission. Otherwise the commission counts per piece: 500 for a spec bought twice gives
    // 1000.
    const work = [...Number(worksType) === 1 ? world.articles : world.videos].find(({ id }) => `${id}` === `${worksId}`)
    // Creators get no commission for their own purchases.
    if (work && work.userId !== user.id)
      order.work = { userId: work.userId, type: Number(worksType), id: work.id, commission: (findSpec(world, goodsId).spec.commission ?? 0) * Number(number) }
    return { price: yuan(cashDue(order)), groupOrderCode: order.groupCode }
  }),
]
