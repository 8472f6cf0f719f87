import type { GoodsBlock, ImgTextBlock } from '@/records/blocks'
import type { Article, ArticleForm } from '@/records/works'
import { jsonList } from '@/app/api/readers'
import { firstValidationError } from '@/kit/editing/firstValidationError'

export type Draft = Omit<ArticleForm, 'link'>

/** The editor passes this to the publishing screen. */
export interface HandedDraft {
  article: Draft
  /** The publishing screen passes its request to this function, so that the editor keeps the draft after a lost reply. */
  trackSave: (request: Promise<unknown>) => Promise<unknown>
}

export function newDraft(): Draft {
  return { title: '', describeText: '', posterImg: '', content: '', categoryId: '', city: '', privacyType: 0, shareType: 0, status: 1 }
}

/** Picks the editable fields. The content stays exactly as the server sent it. */
export function toDraft(article: Article) {
  const draft = newDraft()
  return Object.fromEntries(Object.entries(draft).map(([key, blank]) => [key, article[key as keyof Draft] ?? blank])) as unknown as Draft
}

export const parseBlocks = ({ content }: Draft) => jsonList<ImgTextBlock>(content)

/** The ids of all recommended goods, joined with commas. */
export function goodsLink(draft: Draft) {
  return parseBlocks(draft).filter((block): block is GoodsBlock => block.type === 'goods').flatMap(({ goodsIds }) => goodsIds).join()
}

export function validationError({ describeText, posterImg, categoryId, city }: Draft) {
  return firstValidationError([[describeText, '请添加描述'], [posterImg, '请设置封面'], [categoryId, '请添加话题'], [city, '请选择城市']])
}
