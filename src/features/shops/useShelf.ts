import type { Options } from '@/kit/lists/usePagedList'
import type { Numeric, Paging } from '@/records/common'
import type { ShelfGoods, ShopCategory } from '@/records/goods'
import { computed, ref, shallowRef } from 'vue'
import { sameId } from '@/app/api/readers'
import { usePagedList } from '@/kit/lists/usePagedList'

export type Shelf<Goods = any> = ReturnType<typeof useShelf<{ datas?: Goods[] }, Goods>>

/**
 * Lists the goods of one category of a shop. `goodsList.loadFirstPage` loads the categories, too. If a category has
 * subcategories, one of them is always selected.
 */
export function useShelf<Reply, Goods = NonNullable<Reply> extends { datas?: (infer Row)[] } ? Row : ShelfGoods>(
  categories: () => Promise<ShopCategory[] | undefined>,
  goodsOf: (page: Paging, storeCategoryId: Numeric) => Promise<Reply>,
  options?: Options<Goods, Reply | undefined>,
) {
  const oneLevel = shallowRef<ShopCategory[]>([])
  const oneLevelIndex = ref(0)
  const twoLevel = computed(() => oneLevel.value[oneLevelIndex.value]?.child ?? [])
  const twoLevelIndex = ref(0)

  const chosenId = () => (twoLevel.value[twoLevelIndex.value] ?? oneLevel.value[oneLevelIndex.value])?.id

  const goodsList = usePagedList<Reply | undefined, Goods>(async (page) => {
    if (!oneLevel.value.length)
      oneLevel.value = await categories() ?? []
    const id = chosenId()
    return id === undefined ? undefined : goodsOf(page, id)
  }, options)

  function choose(one: number, two = 0) {
    oneLevelIndex.value = one
    twoLevelIndex.value = two
    void goodsList.loadFirstPage()
  }

  /** Shows changed categories. The selected one stays selected; if it was deleted, the first one is selected. */
  function showCategories(categoryList: ShopCategory[]) {
    const [one, two] = [oneLevel.value[oneLevelIndex.value], twoLevel.value[twoLevelIndex.value]]
    const indexIn = (list: ShopCategory[], category?: ShopCategory) => list.findIndex(({ id }) => sameId(id, category?.id))
    const index = indexIn(categoryList, one)
    oneLevel.value = categoryList
    oneLevelIndex.value = Math.max(index, 0)
    if (two || index < 0)
      twoLevelIndex.value = Math.max(indexIn(twoLevel.value, two), 0)
  }

  /** Reloads categories and goods. The selected category and the scroll position stay. */
  async function reload() {
    if (!oneLevel.value.length)
      return goodsList.loadFirstPage()
    const [categoryList] = await Promise.all([categories().catch(() => oneLevel.value), goodsList.refresh()])
    const id = chosenId()
    showCategories(categoryList ?? [])
    if (!sameId(id, chosenId()))
      await goodsList.loadFirstPage()
  }

  return { oneLevel, oneLevelIndex, twoLevel, twoLevelIndex, goodsList, choose, reload }
}
