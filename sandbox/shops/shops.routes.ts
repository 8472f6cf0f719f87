/*
 * Answers two lookups: a company's shop of a given type, and the convenience store nearest to the
 * user with its pickup place and distance.
 */
import { shopRecord } from '../goods/goods.records'
import { distance } from '../places/distance'
import { get } from '../route'
import { pickupPlaceOf } from './convenience'

export default [
  get('/app/store/moveShop/getMoveShopHead', ({ world, input }) => {
    // The type is needed too, because one company can own several shops.
    const shop = world.shops.find(({ businessId, type }) => `${businessId}` === input.businessId && `${type}` === input.type)
    return shop && shopRecord(shop)
  }),
  get('/app/store/moveShop/getRecentlyShop', ({ world, input }) => {
    const userLocation = { lat: Number(input.latitude), lon: Number(input.longitude) }
    // `nearest` is undefined if there are no convenience stores.
    const [nearest] = world.shops.filter(({ type }) => type === 4)
      .map(shop => ({ ...shopRecord(shop), shopSelfPickupAddress: pickupPlaceOf(world, shop), ranges: distance(userLocation, shop) }))
      .sort((one, other) => one.ranges - other.ranges)
    return nearest
  }),
]
