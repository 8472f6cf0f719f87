import type { Options } from '@/kit/usePagedList'
import type { Paging } from '@/records/common'
import type { ShelfGoods, ShopCategory } from '@/records/goods'
import type { Numeric } from '@/records/user'
import { computed, ref, shallowRef } from 'vue'
import { usePagedList } from '@/kit/usePagedList'

export type Shelf<Goods = any> = ReturnType<typeof useShelf<{ datas?: Goods[] }, Goods>>

/**
 * The goods of a shop by its own categories, two levels deep: `goodsList.first` begins with the first one.
 * Where a category has others below it, one of those is always chosen.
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

  const goodsList = usePagedList<Reply | undefined, Goods>(async (page) => {
    if (!oneLevel.value.length)
      oneLevel.value = await categories() ?? []
    const chosen = twoLevel.value[twoLevelIndex.value] ?? oneLevel.value[oneLevelIndex.value]
    return chosen && goodsOf(page, chosen.id)
  }, options)

  /** One page at a time: a choice made while one loads doesn't count. */
  function choose(one: number, two = 0) {
    if (goodsList.loading.value)
      return
    oneLevelIndex.value = one
    twoLevelIndex.value = two
    void goodsList.first()
  }

  /** The categories anew, and the goods of the first one. */
  function reload() {
    oneLevel.value = []
    oneLevelIndex.value = twoLevelIndex.value = 0
    return goodsList.first()
  }

  return { oneLevel, oneLevelIndex, twoLevel, twoLevelIndex, goodsList, choose, reload }
}
