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

/** Collects a work, or stops. After a failure, too, the server tells what holds. */
export function collectWork(type: Kind, work: Work) {
  return $API.user.followData.http({ coverId: work.createBy, type, contentId: work.id, status: work.isCollect ?? 0 })
    .finally(() => readCollected(type, work))
}

/** Whether the person follows the author. */
export async function readFollow(work: Work) {
  return work.isFollow = await $API.user.getFollow.http({ userId: work.createBy })
}

/** Follows the author, or stops. After a failure, too, the server tells what holds. */
export const toggleFollow = (work: Work) => $API.user.followUser.http({ quiltUserId: work.createBy }).finally(() => readFollow(work))

/** Nobody follows themselves. */
export const isOwnWork = ({ createBy }: Pick<Work, 'createBy'>) => sameId(createBy, $userInfo().id)
