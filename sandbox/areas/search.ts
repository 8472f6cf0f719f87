/*
 * Keeps each user's search history and searches the goods. All histories share `world.searches`,
 * so reading and clearing filter by user.
 */
import type { GoodsKind } from '../books/goods'
import { goodsCard } from '../records/goods'
import { del, get, post } from '../route'

export default [
  post('/app/region/appRegionSearch', ({ world, user, input }) => {
    // Put in front, so the newest search comes first.
    world.searches.unshift({ userId: user.id, name: `${input.name}` })
  }),
  get('/app/region/appRegionSearch', ({ world, user }) => world.searches.filter(({ userId }) => userId === user.id)),
  del('/app/region/appRegionSearch/deleteAll', ({ world, user }) => {
    world.searches = world.searches.filter(({ userId }) => userId !== user.id)
  }),

  get('/app/search/searchAll', ({ world, visitor, input, page }) => {
    // Looks for the keyword in name and subtitle joined together. The results call the card's
    // `eggCurrency` `deprice`, so it is renamed.
    const goods = (kind: GoodsKind) => world.goods
      .filter(goods => goods.kind === kind && `${goods.name}${goods.subtitle}`.includes(input.keyWord))
      .map(goods => goodsCard(goods, visitor))
      .map(({ eggCurrency, ...card }) => ({ ...card, deprice: eggCurrency }))
    // Kinds without results here keep an empty list. With `type` only that kind is answered;
    // without it, every kind is cut to the same page.
    const found = { local: goods('area'), film_cinema: [], film: [], head: [], shop: goods('mall') }
    return Object.fromEntries(Object.entries(found)
      .filter(([kind]) => !input.type || kind === input.type)
      .map(([kind, rows]) => [kind, page<unknown>(rows).datas]))
  }),
]
