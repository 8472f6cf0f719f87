import type { Block, Media } from '@/records/common'
import type { EditedStoreGoods, GoodsForm, SellerSpec } from '@/records/seller'
import { nextTick } from 'vue'
import { jsonList } from '@/app/api/readers'
import { firstValidationError } from '@/kit/editing/firstValidationError'
import { hideToast, toast } from '@/platform/feedback'
import { firstNamed, joinIds, namedList } from './namedList'

type GoodsBasics = ReturnType<typeof toGoodsBasics>
/** Some goods have neither platform categories nor tags. */
export type BasicGoods = Omit<GoodsBasics, 'categories' | 'tags'> & Partial<GoodsBasics>

/** Turns the server's record into a draft. The record of new goods is empty. */
export function toGoodsBasics(goods: Partial<EditedStoreGoods>) {
  return {
    media: jsonList<Media>(goods.loopImg),
    goodsGroupCode: goods.goodsGroupCode ?? '',
    name: goods.name ?? '',
    categories: namedList(goods.shopCategoryId, goods.shopCategoryName),
    storeCategory: firstNamed(goods.shopStoreCategoryId, goods.shopStoreCategoryName),
    tags: namedList(goods.labelId, goods.tag),
    description: jsonList<Block>(goods.goodsInfo),
  }
}

/** The server wants an empty text for an empty list. */
export const jsonText = (list: unknown[]) => list.length ? JSON.stringify(list) : ''

export function basicsForm(draft: GoodsBasics) {
  return {
    loopImg: jsonText(draft.media),
    goodsGroupCode: draft.goodsGroupCode,
    name: draft.name,
    shopCategoryId: joinIds(draft.categories),
    shopStoreCategoryId: draft.storeCategory?.id ?? '',
    labelId: joinIds(draft.tags),
    goodsInfo: jsonText(draft.description),
  } satisfies Partial<GoodsForm>
}

export function missingBasics({ media, name, categories, storeCategory }: BasicGoods) {
  return firstValidationError([
    [media.length, '请选择商品图视'],
    [name, '请输入商品名称'],
    [!categories || categories.length, '请选择经营分类'],
    [storeCategory, '请选择本店分类'],
  ])
}

export const mainPicture = ({ media }: Pick<GoodsBasics, 'media'>) => $listMainImg(JSON.stringify(media))

/** By default, other users may recommend a new spec for a commission. */
export function newSpec(img = ''): SellerSpec {
  return { purchasePrice: '', price: '', linePrice: '', luckyPrice: '', stockNumber: '', hasPub: '1', pubHirePrice: '', img }
}

/** A string shows as a toast, an object as a dialog. */
export type ValidationError = string | { title: string, content: string }
export const priceError = (content: string) => ({ title: '规格价格模块错误', content })

export function showValidationError(validationError: ValidationError) {
  if (typeof validationError === 'string')
    return toast(validationError)
  const answer = $toolTipBox({ ...validationError, delCancel: true })
  // Leaving a field may have shown a toast, which would cover the dialog.
  void nextTick(hideToast)
  return answer
}
