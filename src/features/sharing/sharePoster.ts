import type { ShareParams } from '@/app/share'
import type { Numeric } from '@/records/common'
import type { Forwarded } from '@/records/person'
import type { PageCode } from '@/records/system'
import { oneAtATime } from '@/kit/saving/oneAtATime'
import { toast } from '@/platform/feedback'
import { readImageSize } from '@/platform/readImageSize'
import { openShare } from './openShare'

interface LinkedPage {
  /** The web page that the QR code opens, and its parameters. */
  page: PageCode
  query: Record<string, Numeric>
  /** The main picture. If it doesn't load, no poster is made. */
  picture: string
}

interface SharedContent extends Forwarded, LinkedPage {
  /** The id of the owner. */
  coverId?: Numeric
  /** Called after the server has counted the share, also if the poster fails. */
  onForward?: () => unknown
}

/** The data that each poster needs besides its content. */
export interface PosterData {
  link: string
  picture: string
  /** Height divided by width. */
  ratio: number
}

type Draw = (posterData: PosterData) => ShareParams

async function makePoster({ page, query, picture }: LinkedPage, draw: Draw, isStillHere: () => boolean) {
  const address = await $API.sysConfig.shareUrl.http({ code: page })
  const { width, height } = await readImageSize(picture).catch((reason) => {
    if (isStillHere())
      toast('图片加载失败，无法生成海报')
    throw reason
  })
  return draw({ link: $urlEncode(query, address), picture, ratio: height / width })
}

/** Opens a poster without counting a share. */
export const openPoster = (linked: LinkedPage, draw: Draw) => openShare(isStillHere => makePoster(linked, draw, isStillHere))

/** Counts the share on the server, then opens the poster. */
export const sharePoster = oneAtATime(async ({ type, contentId, coverId, onForward, ...linked }: SharedContent, draw: Draw) => {
  if (!$checkLogin())
    return
  await openShare(async (isStillHere) => {
    await $API.user.forwardData.http({ type, contentId, coverId, status: 0 })
    void onForward?.()
    return makePoster(linked, draw, isStillHere)
  })
}, ({ type, contentId }) => `${type} ${contentId}`)
