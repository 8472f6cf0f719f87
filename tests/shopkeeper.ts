import { MENU } from '@sandbox/selling/menu.seed'
import { createWorld } from '@sandbox/world'
import { visit } from './app'

/** Two shops of the first person: an e-commerce shop and a convenience store. */
export const [SHOP, STORE] = [3002, 3011]

const EVERYTHING = MENU.flatMap(({ tools }) => tools.flatMap(({ permissions }) => permissions.map(({ code }) => ({ code }))))

/** A screen of a shop's back office, as its owner finds it when she comes from the dashboard, or somebody who may do less. */
export function visitBackOffice(route: string, { shopId = SHOP, world = createWorld(), rights = EVERYTHING } = {}) {
  const { businessId, type } = world.shops.find(({ id }) => id === shopId)!
  const stored = {
    VLM_SELLER: { businessId, type: 0, info: { id: businessId } },
    VLM_SELLER_SHOP: shopId,
    VLM_SELLER_SHOP_TYPE: type,
    VLM_SELLER_RIGHTS: rights,
  }
  return visit(`/pages/sellerManage/${route}`, { world, signedIn: true, stored })
}
