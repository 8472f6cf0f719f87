import type { Media } from '@/records/common'
import type { Materials } from '@/records/projects'
import { jsonList } from '@/app/api/readers'

export type Material = NonNullable<Materials['datas']>[0]

/** What members pass on about a project, by kind. */
export const fileTypeList = [
  { id: 1, name: '图片' },
  { id: 2, name: '文字' },
  { id: 3, name: '海报' },
  { id: 4, name: '视频' },
  { id: 5, name: '语音' },
  { id: 6, name: '链接' },
  { id: 7, name: '客户见证' },
] as const
export type Kind = typeof fileTypeList[number]['id']

/** These lie side by side as pictures. */
export const isPicture = (kind: Kind) => kind === 1 || kind === 3 || kind === 4
/** These have no picture of their own: one is chosen for the poster. */
export const needsPicture = (kind: Kind) => kind === 2 || kind === 5 || kind === 6

export const firstMedia = ({ link }: Material): Media | undefined => jsonList<Media>(link)[0]

/** Every picture and every film's still of a media list. */
export const stills = (text?: string) => jsonList<Media>(text).map(({ type, url }) => type?.includes('video') ? url + $videoPoster() : url)
