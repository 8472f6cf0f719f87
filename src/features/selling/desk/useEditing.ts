import type { GoodsApi } from '@/features/selling/sellerApi'
import type { Shelf } from '@/features/shops/useShelf'
import { toastBriefly } from '@/platform/feedback'
import { createScreenCheck } from '@/shell/stack'

export const NO_CATEGORIES = '还没有分类，请联系管理员添加'

/** Opens the editors of goods and categories, and reloads the desk afterwards. Without a category, the seller adds one first. */
export function useEditing({ screens, categories }: GoodsApi, { oneLevel, goodsList, reload }: Shelf, endBatch: () => void) {
  const canAddCategory = !!screens.categories && categories.canAdd !== false

  async function load() {
    const isStillHere = createScreenCheck()
    await reload()
    if (isStillHere() && !oneLevel.value.length && !goodsList.failed.value && canAddCategory)
      await addCategory()
  }
  onLoad(load)

  async function editCategories() {
    await $askPage(screens.categories!)
    await load()
  }
  async function addCategory() {
    await $toolTipBox({ content: '请先添加您的分类' })
    endBatch()
    await editCategories()
  }

  /** Reloads after any return: the seller may have added categories, or the reply of a save may be lost. */
  async function edit(screen: string) {
    await $askPage(screen)
    await load()
  }
  function add() {
    if (oneLevel.value.length)
      return edit(screens.newGoods)
    if (goodsList.empty.value)
      return canAddCategory ? addCategory() : toastBriefly(NO_CATEGORIES)
    if (goodsList.failed.value)
      return load()
  }

  return { canAddCategory, editCategories, edit, add }
}
