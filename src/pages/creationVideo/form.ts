/*
 * Moves a video between the server's record and the editable form. newForm starts from a bare
 * address, toForm fills the gaps of a saved record, and toVideoForm reduces the goods cards to the
 * ids that are sent.
 */
import type { PromotedCard } from '@/records/goods'
import type { Video, VideoForm } from '@/records/works'

export interface Form extends Omit<VideoForm, 'link' | 'towntalk'> { goodsList: PromotedCard[] }

/** The video's frame at its first second. */
export const defaultCover = (video: string) => video + $videoPoster()

export function newForm(video: string): Form {
  return { title: '', describeText: '', video, coverImg: defaultCover(video), area: '', privacyType: 0, status: 1, goodsList: [] }
}

export function toForm(record: Video): Form {
  const { title, describeText, video, coverImg, area, privacyType, status, commerceShopListVoList } = record
  return {
    title: title ?? '',
    describeText: describeText ?? '',
    video,
    coverImg: coverImg || defaultCover(video),
    area: area ?? '',
    privacyType: privacyType ?? 0,
    status: status ?? 1,
    goodsList: commerceShopListVoList ?? [],
  }
}

export function toVideoForm({ goodsList, ...form }: Form): VideoForm {
  // Goods 11 and 12 become '11,12', and an empty list becomes empty text.
  return { ...form, link: goodsList.map(({ shopId }) => shopId).join(), towntalk: '' }
}
