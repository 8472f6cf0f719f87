/*
 * Turns a project's goods row into what a buyer receives: a short card or a full record. Media,
 * description and scene links leave as JSON text, labels and ways as comma-joined text. Both
 * functions assert that `goods.project` is set, so they must be given projects only.
 */
import type { Goods } from '../books/goods'
import type { World } from '../world'
import { yuan } from '../books/money'
import { find } from '../route'
import { PROJECT_TYPES } from '../seed/projectTypes'

// How projects look to a buyer.

const scenes = (goods: Goods) => goods.project!.scenes.map(({ media, ...scene }) => ({ ...scene, link: JSON.stringify(media) }))

export function projectCard(goods: Goods) {
  return {
    id: goods.id,
    name: goods.name,
    labelNameS: goods.project!.labels.join(),
    projectInfo: goods.subtitle,
    loopImg: JSON.stringify(goods.media),
    projectBusinessSchoolList: scenes(goods),
  }
}

/**
 * Refuses the request if the shop no longer exists. `jointNum` adds the matching joint projects in
 * the world to the listing's own number: 12 and 3 matches give 15. The city is the second
 * space-separated part of the shop's address.
 */
export function projectRecord(world: World, goods: Goods) {
  const party = find(world.shops, goods.shopId, '项目方')
  const { labels, ways, vipCode, jointNum } = goods.project!
  return {
    id: goods.id,
    loopImg: JSON.stringify(goods.media),
    projectInfoVoList: goods.specs.map(spec => ({
      id: spec.id,
      name: goods.name,
      specsName: spec.specsName,
      img: spec.img,
      price: yuan(spec.price),
      linePrice: spec.linePrice && yuan(spec.linePrice),
      incomePrice: yuan(spec.income ?? 0),
      stockNumber: spec.stock,
      deductPrice: yuan(spec.deductible),
    })),
    projectDetails: JSON.stringify(goods.description),
    labelName: labels.join(),
    projectInfo: goods.subtitle,
    vipCode,
    projectCategoryName: PROJECT_TYPES.find(({ id }) => id === goods.categoryId)?.name,
    cancelCityName: party.address.split(' ')[1],
    saleNum: goods.saleNum,
    jointNum: jointNum + world.jointProjects.filter(({ projectId }) => projectId === goods.id).length,
    projectBusinessLicense: '/media/projects/licence.webp',
    projectBusinessSchoolList: scenes(goods),
    projectSquareTep: party.tep,
    projectSquareId: party.id,
    distributeType: ways.join(),
  }
}
