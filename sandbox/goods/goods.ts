import type { User } from '../people/users'
import type { ShopSeed } from '../shops/shops.seed'
import type { World } from '../world'
import type { GoodsKind, GoodsSeed, SpecSeed } from './goods.seed'
import { memberLevel } from '../people/users'
import { find, refuse } from '../route'

export type { GoodsKind }
export type Goods = GoodsSeed
export type Spec = SpecSeed

export const CHANNEL_NAMES: Record<GoodsKind, string> = { area: '特产', mall: '购物', supermarket: '便利', select: '甄选', welfare: '福利', project: '项目', community: '社区' }

/** Specs in carts and articles may no longer exist, or their goods may be off sale. */
export const isOnSale = (world: World, specId: number | string) => world.goods.some(({ specs }) => specs.some(spec => `${spec.id}` === `${specId}`))

export function findSpec(world: World, specId: number | string) {
  const goods = world.goods.find(({ specs }) => specs.some(spec => `${spec.id}` === `${specId}`)) ?? refuse('商品不存在或已删除')
  return { goods, spec: find(goods.specs, specId), shop: find(world.shops, goods.shopId, '店铺') }
}

/** The maximum deduction grows with the member level. */
export const maxDeduction = (spec: Spec, vipLevel: number) => Math.floor(spec.deductible * Math.min(Math.max(vipLevel, 1), 4) / 4)

/** The maximum deduction, limited by the user's balance. */
export const availableDeduction = (spec: Spec, user?: User) => Math.min(maxDeduction(spec, memberLevel(user)), user?.wallet.offset ?? Infinity)

/** The shop's categories of both levels in one list. */
export const shopCategoriesOf = ({ categories }: Pick<ShopSeed, 'categories'>) => categories.flatMap(category => [category, ...category.child])

/** A shop's goods in a category and its subcategories, or all its goods. */
export function goodsInCategory(world: World, { moveShopId, storeCategoryId, name = '' }: { moveShopId?: string, storeCategoryId?: string, name?: string }) {
  const { id, categories } = find(world.shops, moveShopId, '店铺')
  const category = categories.find(({ id }) => `${id}` === storeCategoryId)
  const categoryIds = category ? [category, ...category.child].map(({ id }) => id) : [Number(storeCategoryId)]
  return world.goods.filter(goods => goods.shopId === id && goods.name.includes(name) && (!storeCategoryId || categoryIds.includes(goods.storeCategoryId)))
}

export const cheapestSpec = ({ specs }: Goods) => specs.reduce((best, spec) => spec.price < best.price ? spec : best)
