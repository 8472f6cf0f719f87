import type { Goods } from '../goods/goods'
import type { ShopSeed as Shop } from '../shops/shops.seed'
import { regionsOfDistrict } from '../places/regions'
import { DAY, startOfDay } from '../time'

/** The address of use: province, city, district and the rest, separated by spaces. */
export function venueOf(shop: Shop, { project }: Goods) {
  return project?.venue ? [...regionsOfDistrict(project.venue.districtId)!.map(({ name }) => name), project.venue.address].join(' ') : shop.address
}

/** When a project can be used. `until` is missing if the party set no period. */
export function validityOf({ project }: Goods, now: number) {
  return project?.period ? { from: startOfDay(project.period[0]), until: startOfDay(project.period[1]) + DAY - 1 } : { from: now }
}

/** The validity that the app shows. Without a period, it is 90 days. */
export const shownValidityOf = (goods: Goods, now: number) => ({ until: now + 90 * DAY, ...validityOf(goods, now) })
