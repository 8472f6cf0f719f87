/*
 * Keeps the pick-up and delivery rules of stores and works out the pickup place and the delivery
 * fee from them. The rules are in `world.storeRules`, one entry per shop, and an entry is created
 * when first asked for. Form values may be text, so they are converted when used, not when saved.
 */
import type { Numeric } from '../route'
import type { World } from '../world'
import type { ShopSeed as Shop } from './shops.seed'
import { distance } from '../places/distance'
import { refuse } from '../route'
import { HOUR } from '../time'
import { cents } from '../wallet/money'

/** `isSelfPickup` and `isSellDelivery` are 2 for on and 1 for off. Amounts are in yuan, distances in kilometres. */
export interface PickUpRule { id: number, isSelfPickup: Numeric, runTime: string, startPrice: Numeric, lon: Numeric, lat: Numeric, address: string }
export interface DeliveryRule {
  id: number
  isSellDelivery: Numeric
  runTime: string
  startPrice: Numeric
  basicDistance: Numeric
  basicDeliveryFee: Numeric
  perKilometerPrice: Numeric
  /**
   * Zero or an empty value means no limit.
   */
  longestDeliveryDistance: Numeric
  /**
   * Bands of `from-until-surcharge`, separated by commas, with the surcharge in yuan. The hour
   * `until` is excluded, so a period across midnight needs two bands.
   */
  extraPrice: string
}
interface StoreRules { shopId: number, pickUp?: PickUpRule, delivery?: DeliveryRule }

export function seedStoreRules(shops: Shop[]): StoreRules[] {
  return shops.filter(({ type }) => type === 4).map(({ id, address, lon, lat }) => ({
    shopId: id,
    pickUp: { id: id * 10 + 1, isSelfPickup: 2, runTime: '07:00-22:00', startPrice: '', lon, lat, address },
    delivery: { id: id * 10 + 2, isSellDelivery: 2, runTime: '08:00-21:00', startPrice: '', basicDistance: 30, basicDeliveryFee: 5, perKilometerPrice: 0.2, longestDeliveryDistance: 50, extraPrice: '0-3-0,3-6-0' },
  }))
}

/**
 * Adds a missing entry to the world before returning it, so callers can assign rules to the result
 * and have them kept.
 */
export function storeRulesOf(world: World, shopId: number) {
  let rules = world.storeRules.find(rules => rules.shopId === shopId)
  if (!rules) {
    rules = { shopId }
    world.storeRules.push(rules)
  }
  return rules
}

/** Returns "" if the store doesn't offer pickup, and undefined for other shop types. */
export function pickupPlaceOf(world: World, { id, type }: Shop) {
  if (type !== 4)
    return undefined
  const rule = storeRulesOf(world, id).pickUp
  return rule && Number(rule.isSelfPickup) === 2 ? { id: rule.id, address: rule.address, lat: rule.lat, lon: rule.lon } : ''
}

/** The delivery fee in cents. Refuses the request if the address is too far away or the order too small. */
export function deliveryFee(world: World, shop: Shop, totalPrice: number, to?: { lat: number, lon: number }) {
  const rule = storeRulesOf(world, shop.id).delivery
  if (!rule || Number(rule.isSellDelivery) !== 2)
    return refuse(`${shop.shopName}暂不支持配送`)
  if (totalPrice < cents(rule.startPrice))
    refuse(`${shop.shopName}满${rule.startPrice}元起送`)
  // Without an address the distance counts as 0, which leaves the basic fee and any surcharge for
  // the hour.
  const kilometres = to ? distance(shop, to) / 1000 : 0
  if (Number(rule.longestDeliveryDistance) && kilometres > Number(rule.longestDeliveryDistance))
    refuse('超出商家配送范围')
  // Each started 100 metres beyond the basic distance costs `perKilometerPrice` once. With the
  // seeded rule, 31.25 km is 1.25 km over, 12.5 rounds up to 13, and the fee is 500 + 13 × 20 =
  // 760 cents before any surcharge.
  const hundreds = Math.ceil(Math.max(0, kilometres - Number(rule.basicDistance)) * 10)
  // Adding eight hours and reading the UTC hour gives the hour in China, whatever the server's
  // time zone. 18:30 UTC becomes hour 2.
  const hour = new Date(world.now() + 8 * HOUR).getUTCHours()
  const surcharge = rule.extraPrice.split(',').map(band => band.split('-').map(Number)).find(([from, until]) => hour >= from && hour < until)
  return cents(rule.basicDeliveryFee) + hundreds * cents(rule.perKilometerPrice) + cents(surcharge?.[2])
}
