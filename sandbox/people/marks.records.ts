import type { World } from '../world'
import type { Mark } from './marks'
import type { User } from './users'
import { CHANNEL_NAMES } from '../goods/goods'
import { specRecord } from '../goods/goods.records'
import { isSeenBy } from '../works/works'
import { workFacts } from '../works/works.records'

/** Something that a person has marked, as a row among others; nothing once it is gone. */
export function thingRecord(world: World, { what, contentId }: Mark, user?: User) {
  if (what === 'store') {
    const shop = world.shops.find(({ id }) => `${id}` === contentId)
    return shop && { businessId: shop.businessId, shopType: shop.type, logo: shop.logo, shopName: shop.shopName, address: shop.sendAddress, shopInfo: shop.businessInfo }
  }
  if (what === 'article' || what === 'video') {
    const work = world[`${what}s`].find(({ id }) => `${id}` === contentId)
    if (!work || !isSeenBy(work, user))
      return
    const cover = 'posterImg' in work ? work.posterImg : work.coverImg
    return { ...workFacts(world, work, what, user), img: cover, content: cover }
  }
  const isProject = what === 'project' || what === 'material'
  const goods = world.goods.find(({ id, kind }) => `${id}` === contentId && kind === (isProject ? 'project' : what))
  const img = JSON.stringify(goods?.media)
  if (isProject)
    return goods && { img, projectInfoName: goods.name, projectInfoGroupId: goods.id, typeName: what === 'project' ? '项目' : '物料' }
  return goods && {
    img,
    channelName: CHANNEL_NAMES[goods.kind],
    goodsName: goods.name,
    shopGoodsVOList: goods.specs.map(spec => specRecord(goods, spec, user)),
  }
}
