/*
 * Builds the records of goods and shops that are sent to the app, with amounts converted from
 * cents to yuan. `details` collects what both detail records need, and `areaGoods` and `mallGoods`
 * spread its `common` part and name the rest differently. Each spec in them goes through
 * `specRecord`, which takes the user into account for the deduction. Nothing here changes the
 * world.
 */
import type { User } from '../people/users'
import type { ShopSeed as Shop } from '../shops/shops.seed'
import type { World } from '../world'
import type { Goods, Spec } from './goods'
import { VIP_NAMES } from '../people/users'
import { find } from '../route'
import { pickupPlaceOf } from '../shops/convenience'
import { areaText, freightOf, freightText } from '../shops/freights'
import { yuan } from '../wallet/money'
import { CATEGORIES } from './categories.seed'
import { availableDeduction, cheapestSpec, maxDeduction, shopCategoriesOf } from './goods'

// Records of goods and shops. The app expects different field names for each kind of goods.

/** Some lists read the media from `img`, others from `loopImg`. */
export function goodsCard(goods: Goods, user?: User) {
  // Price, line price and deduction all come from this one spec, so the card never mixes amounts
  // of different specs.
  const spec = cheapestSpec(goods)
  const media = JSON.stringify(goods.media)
  return {
    id: goods.id,
    name: goods.name,
    img: media,
    loopImg: media,
    price: yuan(spec.price),
    linePrice: spec.linePrice && yuan(spec.linePrice),
    eggCurrency: yuan(availableDeduction(spec, user)),
    saleNum: goods.saleNum,
  }
}

/**
 * `dePrice` depends on the user, while `maxDePrice` is the spec's own limit. The prices for levels
 * 1 to 4 subtract what each level may deduct, and the list is empty if the spec allows no
 * deduction. A missing line price stays missing instead of being formatted.
 */
export function specRecord(goods: Goods, spec: Spec, user?: User) {
  const { id, specsName, img, code, price } = spec
  return {
    id,
    name: goods.name,
    specsName,
    img,
    code,
    price: yuan(price),
    linePrice: spec.linePrice && yuan(spec.linePrice),
    dePrice: yuan(availableDeduction(spec, user)),
    maxDePrice: yuan(spec.deductible),
    maxDePriceText: `${VIP_NAMES.vip4}最高可抵扣${yuan(spec.deductible)}元`,
    goodsVipDeVoList: spec.deductible
      ? [1, 2, 3, 4].map(level => ({ price: yuan(price), vipPrice: yuan(price - maxDeduction(spec, level)) }))
      : [],
    stockNumber: spec.stock,
    channelId: goods.channelId,
  }
}

/**
 * Picks the fields one by one, so a new field of the shop, or one like `sendAddress`, reaches the
 * app only if it is added here.
 */
export function shopRecord(shop: Shop) {
  const { id, businessId, type, shopName, logo, businessInfo, tep, address, lat, lon } = shop
  return { id, businessId, type, shopName, logo, businessInfo, tep, shopAddress: address, lat, lon }
}

/**
 * Without a freight template both rule texts stay `undefined`. Category names follow the order of
 * `CATEGORIES`, not that of the goods' ids, and unknown ids are left out. A store category that no
 * longer exists gives an empty name.
 */
function details(world: World, goods: Goods) {
  const shop = find(world.shops, goods.shopId, '店铺')
  const freight = freightOf(world, goods)
  return {
    shop,
    rules: { freight: freight && freightText(freight), area: freight && areaText(freight.cityIds) },
    category: CATEGORIES.flatMap(({ sub }) => sub).filter(({ id }) => goods.categoryIds.includes(id)).map(({ name }) => name).join(),
    storeCategory: shopCategoriesOf(shop).find(({ id }) => id === goods.storeCategoryId)?.name ?? '',
    common: { id: goods.id, name: goods.name, loopImg: JSON.stringify(goods.media), goodsInfo: JSON.stringify(goods.description), saleNum: goods.saleNum },
  }
}

/** The detail record of specialties, convenience goods and goods in a shop's own list. */
export function areaGoods(world: World, goods: Goods, user?: User) {
  const { shop, rules, category, storeCategory, common } = details(world, goods)
  return {
    ...common,
    shopGoodsVOList: goods.specs.map(spec => specRecord(goods, spec, user)),
    shopDistributeRules: rules,
    deliveryAddress: shop.sendAddress,
    shopCategoryName: category,
    shopStoreCategoryName: storeCategory,
    moveShop: shopRecord(shop),
    moveShopId: shop.id,
    shopSelfPickupAddress: pickupPlaceOf(world, shop),
    channelId: goods.channelId,
  }
}

/**
 * Carries much of the same data as `areaGoods`, but puts the shop's fields and freight texts
 * directly on the record instead of in nested objects. A change to shared content belongs in
 * `details`, so that both records get it.
 */
export function mallGoods(world: World, goods: Goods, user?: User) {
  const { shop, rules, category, storeCategory, common } = details(world, goods)
  return {
    ...common,
    shopGoods: goods.specs.map(spec => specRecord(goods, spec, user)),
    sendAddress: shop.sendAddress,
    fastText: rules.freight,
    fastNotText: rules.area,
    sysCategory: category,
    shopCategory: storeCategory,
    shopId: shop.id,
    shopName: shop.shopName,
    shopLogo: shop.logo,
    shopText: shop.businessInfo,
    shopMobile: shop.tep,
    shopType: shop.type,
    businessId: shop.businessId,
  }
}
