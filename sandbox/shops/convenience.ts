import type { Numeric } from '../route'
import type { World } from '../world'
import type { ShopSeed as Shop } from './shops.seed'

/** How a convenience store hands its goods over. In both rules 2 is on and 1 off; amounts are yuan as typed. */
export interface PickUpRule { id: number, isSelfPickup: Numeric, runTime: string, startPrice: Numeric, lon: Numeric, lat: Numeric, address: string }
export interface DeliveryRule {
  id: number
  isSellDelivery: Numeric
  runTime: string
  startPrice: Numeric
  basicDistance: Numeric
  basicDeliveryFee: Numeric
  perKilometerPrice: Numeric
  longestDeliveryDistance: Numeric
  extraPrice: string
}
export interface StoreRules { shopId: number, pickUp?: PickUpRule, delivery?: DeliveryRule }

/** The stores have set these long ago. */
export function seedStoreRules(shops: Shop[]): StoreRules[] {
  return shops.filter(({ type }) => type === 4).map(({ id, address, lon, lat }) => ({
    shopId: id,
    pickUp: { id: id * 10 + 1, isSelfPickup: 2, runTime: '07:00-22:00', startPrice: '', lon, lat, address },
    delivery: { id: id * 10 + 2, isSellDelivery: 2, runTime: '08:00-21:00', startPrice: 20, basicDistance: 2, basicDeliveryFee: 5, perKilometerPrice: 0.2, longestDeliveryDistance: 5, extraPrice: '0-3-5,3-6-3' },
  }))
}

export function rulesOf(world: World, shopId: number) {
  let rules = world.storeRules.find(rules => rules.shopId === shopId)
  if (!rules) {
    rules = { shopId }
    world.storeRules.push(rules)
  }
  return rules
}

/** Where what was ordered can be fetched; nowhere without a rule that allows it. */
export function pickupOf(world: World, { id, type }: Shop) {
  const rule = type === 4 ? rulesOf(world, id).pickUp : undefined
  return rule && Number(rule.isSelfPickup) === 2 ? { id: rule.id, address: rule.address, lat: rule.lat, lon: rule.lon } : undefined
}
