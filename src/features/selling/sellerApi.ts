import type { GoodsState } from './desk/batches'
import type { Numeric, Paging } from '@/records/common'
import type { CategoryForm, GoodsCategory, Restock, SellerSpec, ShelfQuery, ShelfRow } from '@/records/seller'

/** Server calls of a workbench for its goods categories. */
export interface CategoryApi {
  list: (name?: string) => Promise<GoodsCategory[]>
  add: (form: CategoryForm) => Promise<unknown>
  edit: (id: Numeric, form: CategoryForm) => Promise<unknown>
  remove: (category: GoodsCategory) => Promise<unknown>
  order: (ids: Numeric[]) => Promise<unknown>
  canAdd: boolean
  canEdit: boolean
  canRemove: boolean
}

/** Server calls and screens of a workbench for its goods. A workbench leaves out what it doesn't offer. */
export interface GoodsApi {
  /** The tabs of the goods list, with their batch actions. */
  states: GoodsState[]
  screens: {
    newGoods: string
    /** Missing if the categories belong to another shop. */
    categories?: string
    editor?: (id: Numeric) => string
    stock?: (id: Numeric) => string
  }
  /** `canAdd` defaults to true. */
  categories: Pick<CategoryApi, 'list'> & Partial<Pick<CategoryApi, 'canAdd'>>
  goods: {
    list: (query: Paging & Omit<ShelfQuery, 'moveShopId'>) => Promise<{ datas?: ShelfRow[], pageTotal?: Numeric } | undefined>
    order: (ids: Numeric[]) => Promise<unknown>
    takeOff: (ids: Numeric[]) => Promise<unknown>
    putOn: (ids: Numeric[]) => Promise<unknown>
    remove?: (ids: Numeric[]) => Promise<unknown>
    /** Adds this number to the stock of all these goods. */
    restock?: (ids: Numeric[], stockNumber: number) => Promise<unknown>
    /** Replaces the stock. */
    setStock?: (id: Numeric, stockNumber: number) => Promise<unknown>
  }
}

/** Server calls to restock single specs. */
export interface StockApi {
  detail: (id: Numeric) => Promise<{ name: string, shopGoods: Pick<SellerSpec, 'id' | 'stockNumber' | 'properties'>[] }>
  restockSpecs: (specs: Restock[]) => Promise<unknown>
}
