import type { Media } from '@/records/common'
import type { Materials } from '@/records/projects'
import { jsonList } from '@/app/api/readers'

export type Material = NonNullable<Materials['datas']>[0]

/** What members pass on about a project, by kind. */
export const PICTURE = 1
export const TEXT = 2
const POSTER = 3
export const VIDEO = 4
export const VOICE = 5
export const LINK = 6
export const TESTIMONY = 7

export const fileTypeList = [
  { id: PICTURE, name: '图片' },
  { id: TEXT, name: '文字' },
  { id: POSTER, name: '海报' },
  { id: VIDEO, name: '视频' },
  { id: VOICE, name: '语音' },
  { id: LINK, name: '链接' },
  { id: TESTIMONY, name: '客户见证' },
] as const
export type Kind = typeof fileTypeList[number]['id']

/** These lie side by side as pictures. */
export const isPicture = (kind: Kind) => kind === PICTURE || kind === POSTER || kind === VIDEO
/** These have no picture of their own: one is chosen for the poster. */
export const needsPicture = (kind: Kind) => kind === TEXT || kind === VOICE || kind === LINK

export const firstMedia = ({ link }: Material): Media | undefined => jsonList<Media>(link)[0]

/** Every picture and every film's still of a media list. */
export const mediaStills = (text?: string) => jsonList<Media>(text).map(({ type, url }) => type?.includes('video') ? url + $videoPoster() : url)
