import type { GoodsState } from './desk/batches'
import type { Paging } from '@/records/common'
import type { CategoryForm, GoodsCategory, Restock, SellerSpec, ShelfQuery, ShelfRow } from '@/records/seller'
import type { Numeric } from '@/records/user'

/** The categories that a back office sorts its goods by. */
export interface CategoryApi {
  list: (name?: string) => Promise<GoodsCategory[]>
  add: (form: CategoryForm) => Promise<unknown>
  edit: (id: Numeric, form: CategoryForm) => Promise<unknown>
  remove: (category: GoodsCategory) => Promise<unknown>
  order: (ids: Numeric[]) => Promise<unknown>
  mayAdd: boolean
  mayEdit: boolean
  mayRemove: boolean
}

/** The goods of a back office. What not every one of them does may be missing. */
export interface GoodsApi {
  /** What can be done with many goods at once, by their state. */
  states: GoodsState[]
  screens: {
    newGoods: string
    /** Missing where the goods are somebody else's, and so are their categories. */
    categories?: string
    editor?: (id: Numeric) => string
    stock?: (id: Numeric) => string
  }
  /** Without a word on it, whoever keeps the goods may add some. */
  categories: Pick<CategoryApi, 'list'> & Partial<Pick<CategoryApi, 'mayAdd'>>
  goods: {
    list: (query: Paging & Omit<ShelfQuery, 'moveShopId'>) => Promise<{ datas?: ShelfRow[], pageTotal?: Numeric } | undefined>
    order: (ids: Numeric[]) => Promise<unknown>
    takeOff: (ids: Numeric[]) => Promise<unknown>
    putOn: (ids: Numeric[]) => Promise<unknown>
    remove?: (ids: Numeric[]) => Promise<unknown>
    /** What has come in, for each of these goods. */
    restock?: (ids: Numeric[], stockNumber: number) => Promise<unknown>
    /** What there is of a goods from now on. */
    setStock?: (id: Numeric, stockNumber: number) => Promise<unknown>
  }
}

/** Where single specs are restocked. */
export interface StockApi {
  detail: (id: Numeric) => Promise<{ name: string, shopGoods: Pick<SellerSpec, 'id' | 'stockNumber' | 'properties'>[] }>
  restockSpecs: (specs: Restock[]) => Promise<unknown>
}
