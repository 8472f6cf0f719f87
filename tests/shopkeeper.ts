import { MENU } from '@sandbox/selling/menu.seed'
import { createWorld } from '@sandbox/world'
import { visit } from './app'

/** The ids of two shops of the first user: an e-commerce shop and a convenience store. */
export const [SHOP, STORE] = [3002, 3011]

const ALL_RIGHTS = MENU.flatMap(({ tools }) => tools.flatMap(({ permissions }) => permissions.map(({ code }) => ({ code }))))

/** Opens a screen of a shop's workbench. Default: as the owner, with all permissions. */
export function visitBackOffice(route: string, { shopId = SHOP, world = createWorld(), rights = ALL_RIGHTS } = {}) {
  const { businessId, type } = world.shops.find(({ id }) => id === shopId)!
  const stored = {
    VLM_SELLER: { businessId, type: 0, info: { id: businessId } },
    VLM_SELLER_SHOP: shopId,
    VLM_SELLER_SHOP_TYPE: type,
    VLM_SELLER_RIGHTS: rights,
  }
  return visit(`/pages/sellerManage/${route}`, { world, signedIn: true, stored })
}
