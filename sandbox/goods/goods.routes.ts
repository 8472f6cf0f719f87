/*
 * Answers the shop's read requests from the in-memory world: showcase slides, top sellers, a
 * random selection, searchable lists, categories and detail screens. A list route narrows
 * `world.goods` by kind, name or category, turns the matches into cards or full records for the
 * visitor, and where it is paged hands the result to `page` last. Detail routes look an id up only
 * among goods of their own kind, so the id of a mall article isn't found on the specialty route.
 */
import type { World } from '../world'
import type { GoodsKind } from './goods'
import { find, get } from '../route'
import { CATEGORIES } from './categories.seed'
import { goodsInCategory } from './goods'
import { areaGoods, goodsCard, mallGoods } from './goods.records'

/**
 * Every name includes the empty string, so a missing name keeps all goods of the kind. The result
 * is a new array, which callers may sort without reordering `world.goods`.
 */
const goodsOfKind = (world: World, kind: GoodsKind, name = '') => world.goods.filter(goods => goods.kind === kind && goods.name.includes(name))

const bestsellers = (world: World) => goodsOfKind(world, 'mall').sort((one, other) => other.saleNum - one.saleNum)

/** One slide for each of the first five categories, with a large and two small pictures. Lengths are for a screen width of 750. */
function showcase(world: World) {
  // Left, top, width and height of each picture. They fill the slide exactly: 448 + 12 gap + 210 =
  // 670 wide, 192 + 12 + 192 = 396 high.
  const places = [[0, 0, 448, 396], [460, 0, 210, 192], [460, 204, 210, 192]]
  const slides = CATEGORIES.filter(({ kind }) => kind === 'mall').slice(0, 5).flatMap(({ name, sub }) => {
    // Skips the category's top seller and takes ranks two to four. With fewer than two matches
    // `goods` is undefined and the category gets no slide.
    const [goods, ...more] = bestsellers(world).filter(({ categoryIds }) => sub.some(({ id }) => categoryIds.includes(id))).slice(1, 4)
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
  return slides.length ? [{ id: 1, content: JSON.stringify({ imgGroup: slides }) }] : []
}

export default [
  get('/app/shop/shopPage/selectOne', ({ world }) => showcase(world)),
  get('/app/shop/shopPage/selectGoodsListTop', ({ world, visitor }) => bestsellers(world).slice(0, 4).map(goods => goodsCard(goods, visitor))),
  get('/app/shop/shopPage/selectGoodsList', ({ world, visitor }) => {
    // Each article draws its random place once, before sorting, so that the comparisons stay
    // consistent.
    const shuffled = goodsOfKind(world, 'mall').map(goods => ({ goods, place: Math.random() })).sort((one, other) => one.place - other.place)
    return { datas: shuffled.slice(0, 10).map(({ goods }) => goodsCard(goods, visitor)) }
  }),

  get('/app/region/appRegionGoods/selectGoodsByCity', ({ world, visitor, input, page }) => {
    // `plateId` is a number and the input a string, hence the conversion: 201 matches "201".
    const rows = goodsOfKind(world, 'area', input.name).filter(({ plateId }) => !input.cityId || `${plateId}` === input.cityId)
    // This route returns the rows as `records`; the other paging fields stay unchanged.
    const { datas, ...place } = page(rows.map(goods => goodsCard(goods, visitor)))
    return { records: datas, ...place }
  }),
  get('/app/region/appRegionGoods/selectGoodsByName', ({ world, visitor, input, page }) => page(goodsOfKind(world, 'area', input.name).map(goods => goodsCard(goods, visitor)))),
  get('/app/region/appRegionGoods/selectGoodsById', ({ world, visitor, input }) => areaGoods(world, find(goodsOfKind(world, 'area'), input.id, '商品'), visitor)),

  get('/app/mall/mallCategory', ({ input: { pid } }) => {
    const categories = CATEGORIES.filter(({ kind }) => kind === 'mall')
    // A missing, empty or "0" `pid` gives the top level, an unknown one an empty list.
    return Number(pid) ? categories.find(({ id }) => `${id}` === pid)?.sub ?? [] : categories
  }),
  get('/app/mall/mallPageGoods', ({ world, visitor, input, page }) => {
    // A top-level id stands for all its subcategories. Any other id is used alone: 5102 becomes
    // [5102] and finds goods 6101.
    const wanted = CATEGORIES.find(({ id }) => `${id}` === input.mallCategoryId)?.sub.map(({ id }) => id) ?? [Number(input.mallCategoryId)]
    return page(goodsOfKind(world, 'mall', input.name).filter(({ categoryIds }) => categoryIds.some(id => wanted.includes(id))).map(goods => goodsCard(goods, visitor)))
  }),
  get('/app/mall/mallGoodsInfo', ({ world, visitor, input }) => mallGoods(world, find(goodsOfKind(world, 'mall'), input.goodsId, '商品'), visitor)),

  get('/app/shop/shopStoreCategory/selectList', ({ world, input }) => find(world.shops, input.moveShopId, '店铺').categories),
  get('/app/region/appRegionGoods/selectMoveGoodsList', ({ world, visitor, input, page }) => page(goodsInCategory(world, input).map(goods => areaGoods(world, goods, visitor)))),

  get('/app/region/appRegionGoods/selectShopGoodsListUser', ({ world, visitor, input, page }) => page(goodsInCategory(world, input).map((goods) => {
    // Stock and cart number describe the first spec only, and the goods need at least one.
    const [{ id, stock }] = goods.specs
    const number = world.cart.find(({ userId, specId }) => userId === visitor?.id && specId === id)?.number ?? 0
    return { ...areaGoods(world, goods, visitor), stockNumber: stock, number }
  }))),
  get('/app/region/appRegionGoods/shopSelectGoodsById', ({ world, visitor, input }) =>
    areaGoods(world, find(world.goods.filter(({ kind }) => kind === 'supermarket'), input.id, '商品'), visitor)),
]
