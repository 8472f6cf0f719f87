import type { ShareParams } from '@/app/share'
import type { Forwarded } from '@/records/person'
import type { PageCode } from '@/records/system'
import type { Numeric } from '@/records/user'
import { oneAtATime } from '@/kit/saving/oneAtATime'
import { toast } from '@/platform/feedback'
import { readImageSize } from '@/platform/readImageSize'
import { openShare } from './openShare'

interface Linked {
  /** The web page that the link leads to, and what it wants to know. */
  page: PageCode
  query: Record<string, Numeric>
  /** On the poster; without one there is none. */
  picture: string
}

interface Shared extends Forwarded, Linked {
  /** Whose it is. */
  coverId?: Numeric
  /** It counts by now, whether or not a poster can be made. */
  onForward?: () => unknown
}

/** What a poster is drawn with beside the thing itself. */
export interface PosterFacts {
  link: string
  picture: string
  /** Of the picture's height to its width. */
  ratio: number
}

type Draw = (facts: PosterFacts) => ShareParams

async function makePoster({ page, query, picture }: Linked, draw: Draw, isStillHere: () => boolean) {
  const address = await $API.sysConfig.shareUrl.http({ code: page })
  const { width, height } = await readImageSize(picture).catch((reason) => {
    if (isStillHere())
      toast('图片加载失败，无法生成海报')
    throw reason
  })
  return draw({ link: $urlEncode(query, address), picture, ratio: height / width })
}

/** Opens the poster of a web page. */
export const openPoster = (linked: Linked, draw: Draw) => openShare(isStillHere => makePoster(linked, draw, isStillHere))

/** Records that the person forwards a thing, then opens its poster. */
export const sharePoster = oneAtATime(async ({ type, contentId, coverId, onForward, ...linked }: Shared, draw: Draw) => {
  if (!$checkLogin())
    return
  await openShare(async (isStillHere) => {
    await $API.user.forwardData.http({ type, contentId, coverId, status: 0 })
    void onForward?.()
    return makePoster(linked, draw, isStillHere)
  })
}, ({ type, contentId }) => `${type} ${contentId}`)
