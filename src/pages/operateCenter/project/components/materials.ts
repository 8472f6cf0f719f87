import type { Media } from '@/records/common'
import type { Materials } from '@/records/projects'
import { jsonList } from '@/app/api/readers'

export type Material = NonNullable<Materials['datas']>[0]

// Kinds of material that members share about a project.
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

export const isShownInGrid = (kind: Kind) => kind === PICTURE || kind === POSTER || kind === VIDEO
/** The user chooses a picture for the poster of these kinds. */
export const needsPicture = (kind: Kind) => kind === TEXT || kind === VOICE || kind === LINK

export const firstMedia = ({ link }: Material): Media | undefined => jsonList<Media>(link)[0]

/** Returns the pictures of a media list, with a still for each video. */
export const mediaStills = (text?: string) => jsonList<Media>(text).map(({ type, url }) => type?.includes('video') ? url + $videoPoster() : url)
