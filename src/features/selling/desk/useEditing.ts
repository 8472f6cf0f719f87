import type { GoodsApi } from '@/features/selling/sellerApi'
import type { Shelf } from '@/features/shops/useShelf'
import { toastBriefly } from '@/platform/feedback'

export const NO_CATEGORIES = '还没有分类，请联系管理员添加'

/**
 * The ways from a desk to where its categories and goods are edited, and back. Goods lie in categories: where there are
 * none, somebody is asked for them first.
 */
export function useEditing({ screens, categories }: GoodsApi, { oneLevel, goodsList, reload }: Shelf, browse: () => void) {
  /** Who may not make any needs a colleague, and isn't sent where there is nothing to do. */
  const mayBegin = !!screens.categories && categories.mayAdd !== false

  async function load() {
    await reload()
    if (!oneLevel.value.length && !goodsList.failed.value && mayBegin)
      await addCategory()
  }
  onLoad(load)

  async function editCategories() {
    await $askPage(screens.categories!)
    await load()
  }
  async function addCategory() {
    await $toolTipBox({ content: '请先添加您的分类' })
    browse()
    await editCategories()
  }

  /** The seller may have added categories there, and a goods may be saved although the answer was lost. */
  async function edit(screen: string) {
    await $askPage(screen)
    await load()
  }
  /** That there are no categories is known only once they have loaded. */
  function add() {
    if (oneLevel.value.length)
      return edit(screens.newGoods)
    if (goodsList.empty.value)
      return mayBegin ? addCategory() : toastBriefly(NO_CATEGORIES)
    if (goodsList.failed.value)
      return load()
  }

  return { mayBegin, editCategories, edit, add }
}
