import type { Numeric } from '@/records/common'
import { sameId } from '@/app/api/readers'

/** 1 article, 2 video. */
type Kind = 1 | 2

interface Work {
  id: Numeric
  createBy: Numeric
  isFollow?: Numeric
  isCollect?: Numeric
  collectCount?: Numeric
}

/** Reads whether the user has collected the work, and how many users have. */
export async function readCollected(type: Kind, work: Work) {
  const query = { type, contentId: work.id }
  await Promise.all([
    $API.user.isFollowData.http(query).then(state => work.isCollect = state),
    $API.user.followDataNum.http(query).then(count => work.collectCount = count),
  ])
}

/** Toggles the collection on the server, then reads the result, also after a failure. */
export function collectWork(type: Kind, work: Work) {
  return $API.user.followData.http({ coverId: work.createBy, type, contentId: work.id, status: work.isCollect ?? 0 })
    .then(() => work.isCollect = Number(work.isCollect) ? 0 : 1)
    .finally(() => readCollected(type, work))
}

export async function readFollow(work: Work) {
  return work.isFollow = await $API.user.getFollow.http({ userId: work.createBy })
}

/** Toggles the follow on the server, then reads the result, also after a failure. */
export function toggleFollow(work: Work) {
  return $API.user.followUser.http({ quiltUserId: work.createBy })
    .then(() => work.isFollow = Number(work.isFollow) ? 0 : 1)
    .finally(() => readFollow(work))
}

export const isOwnWork = ({ createBy }: Pick<Work, 'createBy'>) => sameId(createBy, $userInfo().id)
