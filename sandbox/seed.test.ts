/*
 * Checks the seed tables against each other and against the media folder: paths must lead to
 * files, references to rows, and ids must not repeat. Both tests collect the faulty entries and
 * compare them with an empty list, so a failure shows them together.
 */
import { expect, it } from 'vitest'
import { COMMUNITIES } from './community/communities.seed'
import { CINEMAS, FILMS } from './films/films.seed'
import { BANNERS } from './goods/banners.seed'
import { CATEGORIES } from './goods/categories.seed'
import { shopCategoriesOf } from './goods/goods'
import { GOODS, PLATES } from './goods/goods.seed'
import { PEOPLE } from './people/people.seed'
import { SERVICE_CATEGORIES, SERVICE_SHOPS, SERVICES } from './services/services.seed'
import { SHOPS } from './shops/shops.seed'
import { ARTICLES, TOPICS, VIDEOS } from './works/works.seed'

/**
 * A new table must be added here to be covered by the media check and the check for repeated ids.
 */
const TABLES = { GOODS, PLATES, CATEGORIES, SHOPS, PEOPLE, FILMS, CINEMAS, COMMUNITIES, ARTICLES, VIDEOS, BANNERS, SERVICES, SERVICE_SHOPS }

it('finds a file for every picture and video in the seeds', () => {
  const files = Object.keys(import.meta.glob('./media/**/*')).map(path => path.replace('./media', '/media'))
  // Searching the serialized tables finds paths at any depth, even inside longer texts. A path
  // ends at the next quotation mark.
  const usedPaths = JSON.stringify(TABLES).match(/\/media\/[^"]+/g)!
  expect([...new Set(usedPaths)].filter(path => !files.includes(path))).toEqual([])
})

it('refers only to existing records, and uses each id once', () => {
  const ids = (rows: { id: number }[]) => rows.map(({ id }) => id)
  const missing: unknown[] = []
  const check = (owner: number, references: number[], rows: { id: number }[]) =>
    references.filter(id => !ids(rows).includes(id)).forEach(id => missing.push([owner, id]))

  for (const { id, shopId, categoryIds, storeCategoryId } of GOODS) {
    check(id, [shopId], SHOPS)
    check(id, categoryIds, CATEGORIES.flatMap(({ sub }) => sub))
    // Only the categories of the goods' own shop count, so a category of another shop is reported
    // as missing.
    check(id, [storeCategoryId], SHOPS.filter(({ id }) => id === shopId).flatMap(shopCategoriesOf))
  }
  for (const work of [...ARTICLES, ...VIDEOS]) {
    check(work.id, [work.userId], PEOPLE)
    check(work.id, work.goodsIds, GOODS)
  }
  ARTICLES.forEach(({ id, categoryId }) => check(id, [categoryId], TOPICS))
  CINEMAS.forEach(({ id, filmIds }) => check(id, filmIds, FILMS))
  SERVICES.forEach(({ id, shopId, categoryId }) => {
    check(id, [shopId], SERVICE_SHOPS)
    check(id, [categoryId], SERVICE_CATEGORIES)
  })
  BANNERS.forEach(({ id, goodsId }) => check(id, [goodsId], GOODS))
  expect(missing).toEqual([])

  // Ids must be unique across all these tables, not just within one.
  const all = ids([...Object.values(TABLES).flat(), ...GOODS.flatMap(({ specs }) => specs), ...CATEGORIES.flatMap(({ sub }) => sub)])
  // `indexOf` gives the first position, so [5, 7, 5] leaves the second 5.
  expect(all.filter((id, index) => all.indexOf(id) !== index)).toEqual([])
})
