/*
 * Shapes projects for the app: a short card for lists, the full record for the detail page and the
 * price sheet of a checkout. The first two read the goods directly, while `projectPrice` takes a
 * basket that `priceBaskets` has already priced and only splits up its bill. Media and
 * descriptions leave as JSON text, lists of labels and ways as comma-separated text, and amounts
 * through `yuan`.
 */
import type { Goods } from '../goods/goods'
import type { priceBaskets } from '../orders/placing'
import type { User } from '../people/users'
import type { World } from '../world'
import { availableDeduction } from '../goods/goods'
import { countUnits } from '../joint/units'
import { depositOf } from '../orders/placing'
import { find } from '../route'
import { yuan } from '../wallet/money'
import { PROJECT_TYPES } from './projectTypes.seed'
import { shownValidityOf, venueOf } from './venues'

type Basket = ReturnType<typeof priceBaskets>[number]

/**
 * Expects goods with `project` facts; other goods would throw here. The media become JSON text
 * under `link`, and the other fields of a scene stay as they are.
 */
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

export function projectRecord(world: World, goods: Goods, user?: User) {
  const party = find(world.shops, goods.shopId, '项目方')
  // The labels and ways are joined by commas below, so a label must not contain a comma itself.
  const { labels, ways, vipCode } = goods.project!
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
      deductPrice: yuan(availableDeduction(spec, user)),
    })),
    projectDetails: JSON.stringify(goods.description),
    labelName: labels.join(),
    projectInfo: goods.subtitle,
    vipCode,
    projectCategoryName: PROJECT_TYPES.find(({ id }) => goods.categoryIds.includes(id))?.name,
    cancelCityName: venueOf(party, goods).split(' ')[1],
    saleNum: goods.saleNum,
    jointNum: countUnits(world, goods),
    projectBusinessLicense: '/media/projects/licence.webp',
    projectBusinessSchoolList: scenes(goods),
    projectSquareTep: party.tep,
    projectSquareId: party.id,
    distributeType: ways.join(),
  }
}

/** The data of a project's checkout. */
export function projectPrice({ shop, items: [{ goods, spec, count }], bill }: Basket, { wallet }: User, now: number) {
  // Only the first item of the basket is read, as a project is bought one spec at a time. The
  // deposit is split from the cash: with 26,800 yuan in cash and a deposit of 12,800,
  // `practicalPrice` stands for the remaining 14,000.
  const deposit = depositOf([{ goods, spec, shop, count }], bill)
  // The first three words are the regions and the rest is the address, which may contain spaces
  // itself: `富春江镇芦茨村 18 号` is split into three words and joined again. A venue text without all
  // three regions would shift the fields.
  const [province, city, district, ...address] = venueOf(shop, goods).split(' ')
  const { from, until } = shownValidityOf(goods, now)
  return {
    practicalPrice: yuan(bill.cash - deposit),
    depositPrice: yuan(deposit),
    useUsePrice: yuan(bill.use),
    usePrice: yuan(wallet.use),
    useAccPrice: yuan(bill.money),
    accPrice: yuan(wallet.money),
    useDeductPrice: yuan(bill.offset),
    projectPrice: yuan(bill.goods),
    freight: yuan(bill.freight),
    orderPrice: yuan(bill.goods + bill.freight),
    deTotalPrice: yuan(bill.offset + bill.use + bill.money),
    projectSquareName: shop.shopName,
    logo: shop.logo,
    projectSquareMobile: shop.tep,
    projectImg: spec.img,
    projectName: goods.name,
    projectSpecItem: spec.specsName,
    number: count,
    projectUnitPrice: yuan(spec.price),
    projectDeductPrice: yuan(spec.price - bill.offset),
    cancelProvinceName: province,
    cancelCityName: city,
    cancelDistrictName: district,
    cancelAddress: address.join(' '),
    cancelStartTime: from,
    canceleNDTime: until,
  }
}
