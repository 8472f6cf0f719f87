import type { Numeric } from '@/records/user'
import { sameId } from '@/app/api/readers'
import { turnRound } from '@/kit/turnRound'

/** What can be done with an article (1) or a video (2). The record shown follows the server. */
type Kind = 1 | 2

interface Work {
  id: Numeric
  createBy: Numeric
  isFollow?: Numeric
  isCollect?: Numeric
  collectCount?: Numeric
}

/** Whether the person has collected a work, and how many people have. */
export async function readCollected(type: Kind, work: Work) {
  const thing = { type, contentId: work.id }
  await Promise.all([
    $API.user.isFollowData.http(thing).then(state => work.isCollect = state),
    $API.user.followDataNum.http(thing).then(count => work.collectCount = count),
  ])
}

export function collectWork(type: Kind, work: Work) {
  const flip = () => $API.user.followData.http({ coverId: work.createBy, type, contentId: work.id, status: work.isCollect ?? 0 })
  return turnRound(() => work.isCollect, () => readCollected(type, work), flip)
}

/** Whether the person follows the author. */
export async function readFollow(work: Work) {
  return work.isFollow = await $API.user.getFollow.http({ userId: work.createBy })
}

const flipFollow = ({ createBy }: Work) => $API.user.followUser.http({ quiltUserId: createBy })

/** Follows the author, or stops. */
export const turnFollow = (work: Work) => turnRound(() => work.isFollow, () => readFollow(work), () => flipFollow(work))

/** Only ever follows the author. The server would end it for who does so already, by another phone or a tap whose answer was lost. */
export async function followAuthor(work: Work) {
  if (Number(await readFollow(work)))
    return work.isFollow!
  await flipFollow(work)
  return work.isFollow = 1
}

/** Nobody follows themselves. */
export const isOwn = ({ createBy }: Pick<Work, 'createBy'>) => sameId(createBy, $userInfo().id)
