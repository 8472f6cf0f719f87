/*
 * Answers the requests of creators who look for goods to recommend, and the purchases made through
 * such works. The list filters and sorts the goods by their cheapest spec, and the detail
 * describes the one spec that was asked for. Price and order creation come from the shared
 * checkout endpoints, registered here under paths of their own.
 */
import { createEndpoint, priceEndpoint } from '../checkout/endpoints'
import { cheapest, findSpec } from '../goods/goods'
import { areaGoods, specRecord } from '../goods/goods.records'
import { PROMOTED } from '../goods/goods.seed'
import { get } from '../route'
import { promotedCard } from './works.records'

export default [
  // What a creator may recommend, and how many goods in one work.
  get('/app/head/headContent/commerceShop', ({ world, user, input, page }) => {
    // Goods whose cheapest spec has no commission are left out. Without a name in the input, the
    // empty text matches all names. The filter returns a new array, so the sorting below doesn't
    // reorder `world.goods`.
    const pool = world.goods.filter(goods => PROMOTED.includes(goods.kind) && cheapest(goods).commission && goods.name.includes(input.name ?? ''))
    if (input.orderBy === 'sale_num desc')
      pool.sort((one, other) => other.saleNum - one.saleNum)
    if (input.orderBy === 'pub_hire_price desc')
      pool.sort((one, other) => (cheapest(other).commission ?? 0) - (cheapest(one).commission ?? 0))
    const { datas, ...rest } = page(pool)
    return { ...rest, datas: datas.map(goods => promotedCard(world, cheapest(goods).id, user)) }
  }),
  get('/app/head/headContent/commerceShopById', ({ world, visitor, input }) => {
    const { goods, spec } = findSpec(world, input.shopId)
    // The order of the spreads matters: fields of the spec replace fields of the same name from
    // the goods.
    return { ...areaGoods(world, goods, visitor), ...specRecord(goods, spec, visitor), pubHirePrice: promotedCard(world, spec.id, visitor).pubHirePrice, participateNum: goods.id % 90, commerceIncome: goods.saleNum * 2 }
  }),

  // Goods that a work recommends cost what they cost elsewhere.
  priceEndpoint('/app/region/appRegionOrder/nowCalculatePriceCommerce'),
  createEndpoint('/app/region/appRegionOrder/buyNowSubmitOrderCommerce'),
]
