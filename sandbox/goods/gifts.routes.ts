/*
 * Serves the list and details of welfare and select goods, and registers endpoints for their
 * orders and prices. Both lookups filter `world.goods` by `KINDS`, so goods off sale don't appear.
 */
import type { GoodsKind } from './goods'
import { placeOrderEndpoint, priceEndpoint } from '../checkout/endpoints'
import { find, get } from '../route'
import { yuan } from '../wallet/money'
import { cheapestSpec } from './goods'
import { areaGoods, specRecord } from './goods.records'

/** Maps the `goodsSource` of a request to a kind of goods. */
const KINDS: Record<string, GoodsKind> = { 3: 'welfare', 4: 'select' }

export default [
  get('/app/shop/shopGoodsGroup/selectGoodsGift', ({ world, input, page }) => {
    // An unknown `goodsSource` maps to `undefined` and gives an empty list. The rows go out as
    // `records`, and the other paging fields pass through unchanged.
    const { datas, ...place } = page(world.goods.filter(({ kind }) => kind === KINDS[input.goodsSource]).map(goods => ({
      id: goods.id,
      loopImg: JSON.stringify(goods.media),
      name: goods.name,
      price: yuan(cheapestSpec(goods).price),
      luckyPrice: goods.luckyPrice,
    })))
    return { records: datas, ...place }
  }),
  get('/app/shop/shopGoodsGroup/selectGoodsGiftById', ({ world, visitor, input }) => {
    const goods = find(world.goods.filter(({ kind }) => Object.values(KINDS).includes(kind)), input.id, '商品')
    const { luckyPrice } = goods
    // `specRecord` doesn't include `luckyPrice`, so the value of the goods is repeated on each
    // spec.
    return { ...areaGoods(world, goods, visitor), luckyPrice, shopGoodsVOList: goods.specs.map(spec => ({ ...specRecord(goods, spec, visitor), luckyPrice })) }
  }),

  // The price of 'select' goods comes from the specialties' endpoint.
  placeOrderEndpoint('/app/region/appRegionOrder/buyNowSubmitOrderPick'),
  priceEndpoint('/app/region/appRegionOrder/nowCalculatePriceGift'),
  placeOrderEndpoint('/app/region/appRegionOrder/buyNowSubmitOrderGift'),
]
