/*
 * Turns a stored mark into the row that a list shows, with fields that depend on the kind of item.
 * A mark holds only a kind and an id, so the item is looked up each time and the row shows its
 * current data.
 */
import type { World } from '../world'
import type { Mark } from './marks'
import type { User } from './users'
import { CHANNEL_NAMES } from '../goods/goods'
import { specRecord } from '../goods/goods.records'
import { isVisibleTo } from '../works/works'
import { workRecord } from '../works/works.records'

/** The list row of a marked item; `undefined` if the item no longer exists or is hidden. */
export function markedItemRecord(world: World, { contentKind, contentId }: Mark, user?: User) {
  // Marks keep ids as text, so the numeric ids are converted before they are compared.
  if (contentKind === 'store') {
    const shop = world.shops.find(({ id }) => `${id}` === contentId)
    return shop && { businessId: shop.businessId, shopType: shop.type, logo: shop.logo, shopName: shop.shopName, address: shop.sendAddress, shopInfo: shop.businessInfo }
  }
  if (contentKind === 'article' || contentKind === 'video') {
    const work = world[`${contentKind}s`].find(({ id }) => `${id}` === contentId)
    if (!work || !isVisibleTo(work, user))
      return
    // Articles carry `posterImg` and videos `coverImg`. The cover is spread last, so it replaces
    // fields of the same name from `workRecord`.
    const cover = 'posterImg' in work ? work.posterImg : work.coverImg
    return { ...workRecord(world, work, contentKind, user), img: cover, content: cover }
  }
  // Materials have no goods kind of their own: both kinds look for `project` goods and differ only
  // in `typeName`.
  const isProject = contentKind === 'project' || contentKind === 'material'
  const goods = world.goods.find(({ id, kind }) => `${id}` === contentId && kind === (isProject ? 'project' : contentKind))
  const img = JSON.stringify(goods?.media)
  if (isProject)
    return goods && { img, projectInfoName: goods.name, projectInfoGroupId: goods.id, typeName: contentKind === 'project' ? '项目' : '物料' }
  return goods && {
    img,
    channelName: CHANNEL_NAMES[goods.kind],
    goodsName: goods.name,
    shopGoodsVOList: goods.specs.map(spec => specRecord(goods, spec, user)),
  }
}
