import type { Numeric } from '@/records/user'
import { sameId } from '@/app/api/readers'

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

export async function collectWork(type: Kind, work: Work) {
  await $API.user.followData.http({ coverId: work.createBy, type, contentId: work.id, status: work.isCollect ?? 0 })
  await readCollected(type, work)
}

/** For who doesn't follow the author yet: the server would end it otherwise. */
export async function followAuthor(work: Work) {
  await $API.user.followUser.http({ quiltUserId: work.createBy })
  return work.isFollow = 1
}

/** Whether the person follows the author. */
export async function readFollow(work: Work) {
  return work.isFollow = await $API.user.getFollow.http({ userId: work.createBy })
}

/** Nobody follows themselves. */
export const isOwn = ({ createBy }: Pick<Work, 'createBy'>) => sameId(createBy, $userInfo().id)
