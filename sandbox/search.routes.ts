/*
 * Searches goods, cinemas, films and articles, and keeps a search history for each user. `finders`
 * builds one function per kind of result from the call; `searchAll` runs only those of the
 * requested type, or all without a type, and returns one page of each. The history endpoints read
 * `user` and so need a sign-in, while `finders` reads `visitor`, which guests may leave undefined.
 */
import type { GoodsKind } from './goods/goods'
import type { Call } from './route'
import { CINEMAS, FILMS } from './films/films.seed'
import { goodsCard } from './goods/goods.records'
import { distance } from './places/distance'
import { del, get, post } from './route'
import { articleTexts, isPublic } from './works/works'
import { workRecord } from './works/works.records'

/** One search function for each kind of result. */
function finders({ world, visitor, input }: Call) {
  // A missing keyword becomes an empty string, which every text includes, so everything matches.
  const keyWord = `${input.keyWord ?? ''}`.trim()
  // Joining the texts first lets a keyword span two neighbouring fields: "b c" matches the texts
  // "a b" and "c d".
  const matches = (...texts: string[]) => texts.join(' ').includes(keyWord)
  const goods = (kind: GoodsKind) => () => world.goods
    .filter(goods => goods.kind === kind && matches(goods.name, goods.subtitle))
    .map(goods => goodsCard(goods, visitor))
    .map(({ eggCurrency, ...card }) => ({ ...card, deprice: eggCurrency }))
  const userLocation = { lat: Number(input.latitude), lon: Number(input.longitude) }

  return {
    local: goods('area'),
    // Without a latitude there is no distance, and the sort then finds no difference between
    // cinemas, so they keep their seed order.
    film_cinema: () => CINEMAS
      .filter(({ name, address }) => matches(name, address))
      .map(cinema => ({ cinemaId: cinema.id, cinemaName: cinema.name, address: cinema.address, ranges: input.latitude && distance(userLocation, cinema) }))
      .sort((one, other) => one.ranges - other.ranges),
    film: () => FILMS
      .filter(({ name, director, cast, filmTypes }) => matches(name, director, cast, filmTypes))
      .map(({ id, pic, name, versionTypes, director, cast }) => ({ id, img: pic, name, planType: versionTypes.split(' ')[0], director, cast })),
    head: () => world.articles
      .filter(article => isPublic(article) && matches(article.title, article.describeText, ...articleTexts(article)))
      .map((article) => {
        const { userName, img, collectCount } = workRecord(world, article, 'article')
        return { id: article.id, img: article.posterImg, title: article.title, userIcon: img, userName, likeCount: collectCount }
      }),
    shop: goods('mall'),
  }
}

export default [
  post('/app/region/appRegionSearch', ({ world, user, input }) => {
    // Adding at the front makes the history list the latest search first.
    world.searches.unshift({ userId: user.id, name: `${input.name}` })
  }),
  get('/app/region/appRegionSearch', ({ world, user }) => world.searches.filter(({ userId }) => userId === user.id)),
  del('/app/region/appRegionSearch/deleteAll', ({ world, user }) => {
    // Keeps the entries of other users.
    world.searches = world.searches.filter(({ userId }) => userId !== user.id)
  }),

  get('/app/search/searchAll', call => Object.fromEntries(Object.entries(finders(call))
    .filter(([kind]) => !call.input.type || kind === call.input.type)
    .map(([kind, find]) => [kind, call.page<unknown>(find()).datas]))),
]
