/*
 * Handlers that save for the seller's current shop check a permission code first and then change
 * the stored objects in place. Updating or deleting a freight template starts from the template's
 * id instead and checks the shop that owns it. Freight forms come in through `parseFreight` and
 * templates go out through `freightRecord`, while saving addresses also renews the sender city.
 */
import type { Call, Numeric } from '../route'
import type { FreightForm } from './freights'
import { regionsOfDistrict } from '../places/regions'
import { find, get, post, refuse } from '../route'
import { findShopRecord, requireShopAccess } from '../selling/subjects'
import { deleteFreight, freightRecord, parseFreight, updateSenderCity } from './freights'

// Endpoints for a shop's profile, its addresses and its freight templates.

function saveProfile(path: string, code: string) {
  return post(path, ({ world, user, seller: { shop }, input }) => {
    requireShopAccess(world, user, shop, code)
    const { logo, shopName, businessInfo, shopAddress, lon, lat } = input
    // An empty name is refused while the new values are being collected, so nothing is saved.
    // `logo` and `businessInfo` are overwritten even if the form lacks them.
    Object.assign(shop, { logo, shopName: shopName || refuse('请输入店铺名称'), businessInfo })
    // Address and coordinates change together. A form without an address leaves all three as they
    // were.
    if (shopAddress)
      Object.assign(shop, { address: shopAddress, lon: Number(lon), lat: Number(lat) })
  })
}

interface AddressForm { type: Numeric, provinceId: Numeric, cityId: Numeric, districtId: Numeric, address: string, addressDetail: string }

/** The app always sends the sender and the return address together. */
function saveAddresses(path: string) {
  return post<AddressForm[]>(path, ({ world, user, seller: { shop }, input }) => {
    requireShopAccess(world, user, shop, 'address:add')
    // Checks all entries before saving any. `updateSenderCity` relies on this, as it expects the
    // district to be known.
    if (input.some(({ districtId, address }) => !regionsOfDistrict(districtId) || !address))
      refuse('请填写完整的地址')
    // Replaces the whole list, so an address that isn't sent is dropped. While `map` runs,
    // `shop.addresses` is still the old list, which lets an address keep its id by type: in shop
    // 3002 the sender address stays 95001.
    shop.addresses = input.map(({ type, provinceId, cityId, districtId, address, addressDetail }) => ({
      id: shop.addresses?.find(address => address.type === Number(type))?.id ?? world.nextId(),
      type: Number(type),
      provinceId: Number(provinceId),
      cityId: Number(cityId),
      districtId: Number(districtId),
      address,
      addressDetail,
    }))
    // Must follow the assignment, because it reads the new sender address from the shop.
    updateSenderCity(shop)
  })
}

/**
 * Finds a template by id and checks the right in the shop that owns it, such as 'freight:update'.
 * Updating and deleting both go through here before they touch the template.
 */
function ownFreight({ world, user }: Call, id: Numeric, right: string) {
  const freight = findShopRecord({ world, user }, world.freights, id, '运费模板')
  requireShopAccess(world, user, find(world.shops, freight.shopId), `freight:${right}`)
  return freight
}

export default [
  saveProfile('/app/store/moveShop/updateMoveInfo', 'store:add'),
  saveProfile('/app/store/moveShop/shopUpdateMoveInfo', 'shop:store:add'),

  get('/app/region/shopDeliveryAddress/getDeliverAddress', ({ seller: { shop } }) => (shop.addresses ?? []).map(address => ({ ...address, moveShopId: shop.id }))),
  saveAddresses('/app/region/shopDeliveryAddress/addDeliverAddress'),
  saveAddresses('/app/region/shopDeliveryAddress/updateDeliverAddress'),

  get('/app/region/shopDistributeRules/selectDistributeRules', ({ world, seller: { shop } }) => world.freights.filter(({ shopId }) => shopId === shop.id).map((freight) => {
    // The app expects the fee text under `freight`, so `text` is taken out and renamed.
    const { area, text, ...facts } = freightRecord(freight)
    return { ...facts, area, freight: text }
  })),
  post<FreightForm>('/app/region/shopDistributeRules/addDistributeRules', ({ world, user, seller: { shop }, input }) => {
    requireShopAccess(world, user, shop, 'freight:add')
    world.freights.push({ id: world.nextId(), shopId: shop.id, ...parseFreight(input) })
  }),
  post<FreightForm>('/app/region/shopDistributeRules/updateDistributeRules', call => void Object.assign(ownFreight(call, call.input.id!, 'update'), parseFreight(call.input))),
  post<Numeric[]>('/app/region/shopDistributeRules/deleteById', call => call.input.forEach(id => deleteFreight(call.world, ownFreight(call, id, 'delete')))),
]
