import type { GoodsBlock, ImgTextBlock } from '@/records/blocks'
import type { Article, ArticleForm } from '@/records/works'
import { jsonList } from '@/app/api/readers'
import { firstValidationError } from '@/kit/editing/firstValidationError'

export type Draft = Omit<ArticleForm, 'link'>

/** What the editor hands to the publishing screen. */
export interface HandedDraft {
  article: Draft
  /** The editor keeps the draft if the answer was lost. */
  noteAnswer: (answer: Promise<unknown>) => Promise<unknown>
}

export function newDraft(): Draft {
  return { title: '', describeText: '', posterImg: '', content: '', categoryId: '', city: '', privacyType: 0, shareType: 0, status: 1 }
}

/** What can be changed of an article. Its text goes back exactly as it came. */
export function toDraft(article: Article) {
  const draft = newDraft()
  return Object.fromEntries(Object.entries(draft).map(([key, blank]) => [key, article[key as keyof Draft] ?? blank])) as unknown as Draft
}

export const parseBlocks = ({ content }: Draft) => jsonList<ImgTextBlock>(content)

/** The goods that it recommends. */
export function goodsLink(draft: Draft) {
  return parseBlocks(draft).filter((block): block is GoodsBlock => block.type === 'goods').flatMap(({ goodsIds }) => goodsIds).join()
}

/** What is still missing, in the order in which it is asked for. */
export function firstMissing({ describeText, posterImg, categoryId, city }: Draft) {
  return firstValidationError([[describeText, '请添加描述'], [posterImg, '请设置封面'], [categoryId, '请添加话题'], [city, '请选择城市']])
}
