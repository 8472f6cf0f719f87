/*
 * Lets a store stock itself from the goods of its city's regional company. The list shows what can
 * be taken, `add` brings goods into the store or tops them up, and `edit` sets a stock outright.
 * `add` works in two passes, checking every entry before it changes the first one. Both changes go
 * through `pieces` for the stock number.
 */
import type { Numeric } from '../route'
import { allGoods, isSoldOut, putOnSale, takenFromPool } from '../goods/editing'
import { cheapest } from '../goods/goods'
import { find, get, post, refuse } from '../route'
import { allow, inShop } from '../selling/subjects'
import { yuan } from '../wallet/money'

// A community's store has no goods of its own: it takes them from those of its city's regional company.

function pieces(typed: Numeric) {
  // '12' gives 12 and '' gives 0, but '1.5', 10000 and a missing value, which becomes NaN, are
  // refused.
  const count = Number(typed)
  return Number.isInteger(count) && count >= 0 && count <= 9999 ? count : refuse('请输入正确的库存数量')
}

export default [
  get('/app/community/communityShopGoods/coreShopGoodsPoolList', ({ world, user: _, input, page }) => {
    const pool = world.goods.filter(goods => `${goods.shopId}` === input.cityId && !isSoldOut(goods) && goods.name.includes(input.name ?? ''))
    const hire = (goods: typeof pool[number]) => cheapest(goods).commission ?? 0
    // `filter` has made a new array, so sorting it leaves the order of `world.goods` alone.
    if (input.orderBy)
      pool.sort((one, other) => hire(other) - hire(one))
    return page(pool.map(goods => ({ goodsId: goods.id, name: goods.name, img: cheapest(goods).img, pubHirePrice: yuan(hire(goods)) })))
  }),

  /** All of them or none. What the store has already gets the new pieces, and is on sale again. */
  post<{ shopId: Numeric, goodsId: Numeric, stockNumber: Numeric }[]>('/app/community/communityShopGoods/add', ({ world, user, input }) => {
    const added = input.map(({ shopId, goodsId, stockNumber }) => {
      const store = allow(world, user, find(world.shops, shopId, '店铺'))
      const cityId = world.communities.find(community => community.shopId === store.id)?.cityId
      const source = find(world.goods.filter(goods => goods.shopId === cityId), goodsId, '商品')
      return { store, source, stock: pieces(stockNumber) }
    })
    for (const { store, source, stock } of added) {
      // Goods in the store are recognized by `poolId`, not by their own id. Adding 3 to a held
      // stock of 5 gives 8.
      const held = allGoods(world).find(({ shopId, poolId }) => shopId === store.id && poolId === source.id)
      if (held)
        held.specs[0].stock += stock
      putOnSale(world, [held ?? takenFromPool(source, { id: world.nextId(), shopId: store.id, saleNum: 0, specId: world.nextId(), stock })])
    }
  }),
  post('/app/community/communityShopGoods/edit', (call) => {
    const { id, stockNumber } = call.input
    // Replaces the stock instead of adding to it. `inShop` runs first, then `pieces`.
    inShop(call, allGoods(call.world), id, '商品').specs[0].stock = pieces(stockNumber)
  }),
]
