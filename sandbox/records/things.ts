/*
 * Resolves a mark to the current shop or goods row, so a list shows present data instead of a copy
 * made when marking.
 */
import type { Mark } from '../books/marks'
import type { User } from '../books/users'
import type { World } from '../world'
import { CHANNELS } from '../books/goods'
import { specRecord } from './goods'

/** Something that a person has marked, as a row among others; nothing once it is gone. */
export function thingRecord(world: World, { what, contentId }: Mark, user?: User) {
  if (what === 'store') {
    const shop = world.shops.find(({ id }) => `${id}` === contentId)
    return shop && { businessId: shop.businessId, shopType: shop.type, logo: shop.logo, shopName: shop.shopName, address: shop.sendAddress, shopInfo: shop.businessInfo }
  }
  // The kind must match as well as the id. `contentId` is text, so the numeric id is converted
  // before the strict comparison.
  const goods = world.goods.find(({ id, kind }) => `${id}` === contentId && kind === what)
  return goods && {
    img: JSON.stringify(goods.media),
    channelName: CHANNELS[goods.kind],
    goodsName: goods.name,
    shopGoodsVOList: goods.specs.map(spec => specRecord(goods, spec, user)),
  }
}
