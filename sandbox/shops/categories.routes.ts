/*
 * Builds the endpoints that list, add, edit, delete and sort goods categories, once for each of
 * three shop types with its own paths and permission prefix. Categories are nested two levels deep
 * inside the shop, and the handlers change those stored arrays in place. Editing and deleting
 * start from a category id, find the shop that holds it and check access there; adding and sorting
 * use the seller's current shop. Goods point to a category by `storeCategoryId`, so adding a first
 * subcategory moves goods, and deleting is refused while goods remain.
 */
import type { Call, Numeric, Route } from '../route'
import type { World } from '../world'
import type { ShopSeed as Shop, ShopCategory } from './shops.seed'
import { allGoods, reorder } from '../goods/editing'
import { shopCategoriesOf } from '../goods/goods'
import { get, post, refuse } from '../route'
import { requireShopAccess } from '../selling/subjects'

interface CategoryKind {
  /** The shop type that uses these paths. */
  type: number
  paths: Record<'list' | 'add' | 'edit' | 'remove' | 'sort', string>
  /** The prefix of the permission codes. Regional companies have no permissions. */
  codes?: string
}

/**
 * Copies a category for the response and adds `parentId`, which is not stored: 0 for a top-level
 * category, the parent's id for a subcategory.
 */
const categoryRecord = ({ child, ...category }: ShopCategory) => ({ ...category, parentId: 0, child: child.map(subcategory => ({ ...subcategory, parentId: category.id })) })

/** Returns matching subcategories with their parent, and matching parents with all subcategories. */
function filterCategories(categories: ShopCategory[], name: string) {
  return categories.flatMap((category) => {
    // An empty search text is contained in every name, so a request without a name returns the
    // full list.
    if (category.name.includes(name))
      return categoryRecord(category)
    const child = category.child.filter(subcategory => subcategory.name.includes(name))
    // Searching 绿茶 in 茶叶 (绿茶, 乌龙茶) gives 茶叶 with 绿茶 alone. The shortened `child` goes into a copy,
    // so the stored category keeps both. The empty array makes `flatMap` drop the category.
    return child.length ? categoryRecord({ ...category, child }) : []
  })
}

/**
 * Matches by category id alone, without a shop, so category ids must be unique across shops.
 */
const goodsIn = (world: World, ids: number[]) => allGoods(world).filter(({ storeCategoryId }) => ids.includes(storeCategoryId))

function categoryEndpoints({ type, paths, codes }: CategoryKind): Route[] {
  function shopWithCategory({ world, user }: Call, id: Numeric, right: string) {
    // Ids are compared as strings because a request may send them as text or as numbers.
    const shop = world.shops.find(shop => shop.type === type && shopCategoriesOf(shop).some(category => `${category.id}` === `${id}`))
    // With the right 'update', type 1 checks 'category:update' and type 4 'shop:category:update'.
    // Type 7 passes no code.
    return requireShopAccess(world, user, shop ?? refuse('分类不存在或已删除'), codes && `${codes}:${right}`)
  }
  // Returns the stored array that directly holds the category, not a copy, so callers can splice
  // or reorder it. In shop 3001, id 3101 gives `categories` and id 3111 gives the `child` array of
  // 3101.
  const levelOf = ({ categories }: Shop, id: Numeric) => [categories, ...categories.map(({ child }) => child)].find(level => level.some(category => `${category.id}` === `${id}`))!
  const requireName = (name: unknown) => `${name ?? ''}` || refuse('请输入分类名称')

  return [
    // Regional companies (type 7) show their categories to all users.
    get(paths.list, call => filterCategories(type === 7 ? call.world.shops.find(({ id }) => `${id}` === `${call.input.cityId}`)?.categories ?? [] : call.seller.shop.categories, call.input.name ?? '')),
    post(paths.add, ({ world, user, seller: { shop }, input }) => {
      requireShopAccess(world, user, shop, codes && `${codes}:add`)
      // The name is checked here, before the shop or its goods change.
      const category = { id: world.nextId(), name: requireName(input.name), contentDescribe: input.contentDescribe ?? '', child: [] }
      // A missing, empty or zero `parentId` means a top-level category.
      if (!Number(input.parentId))
        return void shop.categories.push(category)
      // Searches the top level only, so a subcategory can't become a parent and the tree stays two
      // levels deep.
      const parent = shop.categories.find(({ id }) => `${id}` === `${input.parentId}`) ?? refuse('上级分类不存在')
      // Only categories without subcategories hold goods, so the first subcategory gets them.
      if (!parent.child.length)
        goodsIn(world, [parent.id]).forEach(goods => goods.storeCategoryId = category.id)
      // Subcategories are stored without a `child` key, because deletion tells the two levels
      // apart by that key.
      const { child: _, ...subcategory } = category
      parent.child.push(subcategory)
    }),
    post(paths.edit, (call) => {
      const { id, name, contentDescribe = '' } = call.input
      const category = levelOf(shopWithCategory(call, id, 'update'), id).find(category => `${category.id}` === `${id}`)!
      // `requireName` runs before the assignment, so a refused name leaves the category as it was.
      // A missing description is stored as "".
      Object.assign(category, { name: requireName(name), contentDescribe })
    }),
    post<Numeric[]>(paths.remove, call => call.input.forEach((id) => {
      const level = levelOf(shopWithCategory(call, id, 'delete'), id)
      const category = level.find(category => `${category.id}` === `${id}`)!
      // Deleting a parent also deletes its subcategories, so their goods count as well.
      const subcategoryIds = 'child' in category ? (category as ShopCategory).child.map(({ id }) => id) : []
      if (goodsIn(call.world, [category.id, ...subcategoryIds]).length)
        refuse('该分类下还有商品，不能删除')
      level.splice(level.indexOf(category), 1)
    })),
    post(paths.sort, ({ seller: { shop }, input }) => {
      // The first id decides which level is sorted, so the ids should all come from one level.
      if (input.ids.length)
        reorder(levelOf(shop, input.ids[0]) ?? [], input.ids)
    }),
  ]
}

/**
 * The names are matched by position: list, add, edit, remove, sort.
 */
const pathsOf = (base: string, [list, add, edit, remove, sort]: string[]) => ({ list: base + list, add: base + add, edit: base + edit, remove: base + remove, sort: base + sort })

export default [
  ...categoryEndpoints({ type: 1, codes: 'category', paths: pathsOf('/app/shop/shopStoreCategory/', ['selectListShop', 'addCategory', 'updateCategory', 'deleteCategory', 'editStoreCategorySort']) }),
  ...categoryEndpoints({ type: 4, codes: 'shop:category', paths: pathsOf('/app/shop/shopStoreCategory/', ['shopSelectList', 'shopAddCategory', 'shopUpdateCategory', 'shopDeleteCategory', 'shopEditStoreCategorySort']) }),
  ...categoryEndpoints({ type: 7, paths: pathsOf('/app/community/communityCoreCategory/', ['selectList', 'addCategory', 'updateCategory', 'deleteCategory', 'editStoreCategorySort']) }),
]
