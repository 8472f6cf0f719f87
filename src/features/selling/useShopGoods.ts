/*
 * Binds the endpoints of one kind of shop to the shop that is open. The kind selects the group of
 * endpoints, the folder of the screens and the permission codes, so callers needn't tell the kinds
 * apart. The shop id and the permissions are read once, when the function is called, and the
 * returned calls keep using them.
 */
import type { Numeric, Paging } from '@/records/common'
import type { CategoryForm, EditedGoods, GoodsCategory, Restock, ShelfQuery } from '@/records/seller'
import { goodsStates } from './desk/batches'
import { useSeller } from './useSeller'

/** Gives the goods desk, category manager and pickers the same calls for both kinds of shops. */
export function useShopGoods(kind: 'eCommerce' | 'supermarket') {
  // Without a chosen shop this leaves the screen but still returns, so the code below runs with an
  // empty shop id.
  const { shopId: moveShopId, can } = useSeller()
  const api = $API.merchant[kind]
  // Both kinds need the same folder layout below this path, because the screens differ only in
  // `kind`.
  const root = `/pages/sellerManage/${kind}`
  /** In an e-commerce shop, the seller first chooses the kind of goods. */
  const editorPath = kind === 'eCommerce' ? 'custom/index' : 'index'
  // For `add`, a supermarket asks for `shop:category:add` and an e-commerce shop for
  // `category:add`.
  const canChangeCategory = (action: string) => can(`${kind === 'supermarket' ? 'shop:' : ''}category:${action}`)

  return {
    states: goodsStates(['cancelShelf'], ['stock', 'cancelShelf'], ['shelf', 'del']),

    screens: {
      categories: `${root}/type/index`,
      newGoods: `${root}/goods/editGoods/index`,
      // Id 7 opens `…/goods/editGoods/custom/index?id=7` in an e-commerce shop. In a supermarket
      // it opens the same route as `newGoods`, and only the id tells editing from creating.
      editor: (id: Numeric) => `${root}/goods/editGoods/${editorPath}?id=${id}`,
      stock: (id: Numeric) => `${root}/goods/stockNumber/index?id=${id}`,
    },

    categories: {
      list: (name?: string) => api.goodsTypeListShop.http({ moveShopId, name }),
      // `moveShopId` comes after the form, so a field of that name in the form can't replace it.
      // In `edit`, the same holds for `id`.
      add: (form: CategoryForm) => api.goodsTypeAdd.http({ ...form, moveShopId }),
      edit: (id: Numeric, form: CategoryForm) => api.goodsTypeEdit.http({ ...form, id }),
      // The endpoint takes a list of ids, even for one category.
      remove: ({ id }: GoodsCategory) => api.goodsTypeDel.http([id]),
      order: (ids: Numeric[]) => api.goodsTypeSort.http({ moveShopId, ids }),
      canAdd: canChangeCategory('add'),
      canEdit: canChangeCategory('update'),
      canRemove: canChangeCategory('delete'),
    },

    /** Without a name, returns the categories below `pid`. A search returns the matches with all their subcategories. */
    systemCategories: (pid: Numeric, name: string) => api.sysTypeList.http({ pid, name }),
    tags: async (query: Paging & { name: string }) => (await api.goodsSignList.http(query))?.datas,

    goods: {
      list: (query: Paging & Omit<ShelfQuery, 'moveShopId'>) => api.goodsList.http({ ...query, moveShopId }),
      order: (ids: Numeric[]) => api.goodsSort.http({ moveShopId, ids }),
      // The endpoints for taking off, putting on and deleting take the bare array of ids, without
      // the shop.
      takeOff: (ids: Numeric[]) => api.belowGoods.http(ids),
      putOn: (ids: Numeric[]) => api.upGoods.http(ids),
      remove: (ids: Numeric[]) => api.delGoods.http(ids),
      // One number applies to all ids here, while `restockSpecs` sends a separate entry for each
      // spec.
      restock: (idList: Numeric[], stockNumber: number) => api.batchAddNumber.http({ idList, stockNumber }),
      restockSpecs: (specs: Restock[]) => api.oneAddNumber.http(specs),
      detail: (id: Numeric): Promise<Pick<EditedGoods, 'name' | 'shopGoods'>> => api.editGoodsDetail.http({ id }),
    },
  }
}
