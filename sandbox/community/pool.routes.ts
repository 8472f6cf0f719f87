/*
 * Connects community stores with the goods pool of the regional company in their city. Pool goods
 * are listed with their commission, `add` copies them into a store or raises the stock of an
 * earlier copy, and `edit` overwrites that stock. In `add`, access, source and quantity of all
 * entries are settled before the loop that writes, so a refused entry leaves no half-finished
 * request.
 */
import type { Numeric } from '../route'
import { allGoods, copyForStore, isSoldOut, putOnSale } from '../goods/editing'
import { cheapestSpec } from '../goods/goods'
import { find, get, post, refuse } from '../route'
import { findShopRecord, requireShopAccess } from '../selling/subjects'
import { yuan } from '../wallet/money'

// A community store sells goods from the pool of its city's regional company.

function parseStock(input: Numeric) {
  // The limits are inclusive: 0 and 9999 pass, while -1, 2.5 and text that isn't a number are
  // refused. An empty string counts as 0.
  const count = Number(input)
  return Number.isInteger(count) && count >= 0 && count <= 9999 ? count : refuse('请输入正确的库存数量')
}

export default [
  get('/app/community/communityShopGoods/coreShopGoodsPoolList', ({ world, user: _, input, page }) => {
    const pool = world.goods.filter(goods => `${goods.shopId}` === input.cityId && !isSoldOut(goods) && goods.name.includes(input.name ?? ''))
    // Goods whose cheapest spec has no commission count as 0, so they sort last and the
    // subtraction can't yield NaN for them.
    const commissionFor = (goods: typeof pool[number]) => cheapestSpec(goods).commission ?? 0
    if (input.orderBy)
      pool.sort((one, other) => commissionFor(other) - commissionFor(one))
    return page(pool.map(goods => ({ goodsId: goods.id, name: goods.name, img: cheapestSpec(goods).img, pubHirePrice: yuan(commissionFor(goods)) })))
  }),

  /** Adds all goods or none. Goods that the store already has get more stock and return to sale. */
  post<{ shopId: Numeric, goodsId: Numeric, stockNumber: Numeric }[]>('/app/community/communityShopGoods/add', ({ world, user, input }) => {
    const added = input.map(({ shopId, goodsId, stockNumber }) => {
      const store = requireShopAccess(world, user, find(world.shops, shopId, '店铺'))
      // A store without a community gets undefined here. No pool goods match it then, so the
      // lookup below finds no source.
      const cityId = world.communities.find(community => community.shopId === store.id)?.cityId
      const source = find(world.goods.filter(goods => goods.shopId === cityId), goodsId, '商品')
      return { store, source, stock: parseStock(stockNumber) }
    })
    for (const { store, source, stock } of added) {
      // `poolId` links a store's copy to its source, and the shop id keeps copies in other stores
      // untouched.
      const existing = allGoods(world).find(({ shopId, poolId }) => shopId === store.id && poolId === source.id)
      if (existing)
        existing.specs[0].stock += stock
      putOnSale(world, [existing ?? copyForStore(source, { id: world.nextId(), shopId: store.id, saleNum: 0, specId: world.nextId(), stock })])
    }
  }),
  post('/app/community/communityShopGoods/edit', (call) => {
    const { id, stockNumber } = call.input
    findShopRecord(call, allGoods(call.world), id, '商品').specs[0].stock = parseStock(stockNumber)
  }),
]
