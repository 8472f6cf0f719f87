import type { Goods } from '../goods/goods'
import type { ShopSeed as Shop } from '../shops/shops.seed'
import { placeOf } from '../places/regions'
import { DAY, startOfDay } from '../time'

/** Where something is fetched or used: province, city, district and the rest, apart by blanks. */
export function venueOf(shop: Shop, { project }: Goods) {
  return project?.venue ? [...placeOf(project.venue.districtId)!.map(({ name }) => name), project.venue.address].join(' ') : shop.address
}

/** From when a project can be used, and until when if its party has said. */
export function validityOf({ project }: Goods, now: number) {
  return project?.period ? { from: startOfDay(project.period[0]), until: startOfDay(project.period[1]) + DAY - 1 } : { from: now }
}

/** As it is told to buyers and to the party: without a period, for three months. */
export const shownValidityOf = (goods: Goods, now: number) => ({ until: now + 90 * DAY, ...validityOf(goods, now) })
