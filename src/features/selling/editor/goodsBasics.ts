import type { Block, Media } from '@/records/common'
import type { EditedStoreGoods, GoodsForm, SellerSpec } from '@/records/seller'
import { nextTick } from 'vue'
import { jsonList } from '@/app/api/readers'
import { firstUnmet } from '@/kit/firstUnmet'
import { hideToast, toast } from '@/platform/feedback'
import { idsOf, namedList, namedOne } from './namedList'

/** What every goods of a shop has, as it is edited. */
type GoodsBasics = ReturnType<typeof basicsOf>
/** Some are sorted by their shop's categories alone. */
export type BasicGoods = Omit<GoodsBasics, 'categories' | 'tags'> & Partial<GoodsBasics>

/** Of a goods as the server has it, or of a new one. */
export function basicsOf(goods: Partial<EditedStoreGoods>) {
  return {
    media: jsonList<Media>(goods.loopImg),
    goodsGroupCode: goods.goodsGroupCode ?? '',
    name: goods.name ?? '',
    categories: namedList(goods.shopCategoryId, goods.shopCategoryName),
    storeCategory: namedOne(goods.shopStoreCategoryId, goods.shopStoreCategoryName),
    tags: namedList(goods.labelId, goods.tag),
    description: jsonList<Block>(goods.goodsInfo),
  }
}

/** Nothing for an empty list. */
export const jsonText = (list: unknown[]) => list.length ? JSON.stringify(list) : ''

export function basicsForm(draft: GoodsBasics) {
  return {
    loopImg: jsonText(draft.media),
    goodsGroupCode: draft.goodsGroupCode,
    name: draft.name,
    shopCategoryId: idsOf(draft.categories),
    shopStoreCategoryId: draft.storeCategory?.id ?? '',
    labelId: idsOf(draft.tags),
    goodsInfo: jsonText(draft.description),
  } satisfies Partial<GoodsForm>
}

export function missingBasics({ media, name, categories, storeCategory }: BasicGoods) {
  return firstUnmet([
    [media.length, '请选择商品图视'],
    [name, '请输入商品名称'],
    [!categories || categories.length, '请选择经营分类'],
    [storeCategory, '请选择本店分类'],
  ])
}

export const mainPicture = ({ media }: Pick<GoodsBasics, 'media'>) => $listMainImg(JSON.stringify(media))

/** For others to recommend, until its keeper says otherwise. */
export function newSpec(img = ''): SellerSpec {
  return { purchasePrice: '', price: '', linePrice: '', luckyPrice: '', stockNumber: '', hasPub: '1', pubHirePrice: '', img }
}

/** Why a goods can't be saved: a word in passing, or a dialog. */
export type Complaint = string | { title: string, content: string }
export const aboutPrices = (content: string) => ({ title: '规格价格模块错误', content })

export function complain(complaint: Complaint) {
  if (typeof complaint === 'string')
    return toast(complaint)
  const answer = $toolTipBox({ ...complaint, delCancel: true })
  // The field that was left for it may have just said the same in passing, and that would lie on the dialog.
  void nextTick(hideToast)
  return answer
}
