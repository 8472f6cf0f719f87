/*
 * Pages through the communities near the user's position and changes the membership. Joining and
 * leaving each run one at a time, then reload the list.
 */
import type { Community } from '@/records/community'
import { computed } from 'vue'
import { usePagedList } from '@/kit/lists/usePagedList'
import { oneAtATime } from '@/kit/saving/oneAtATime'
import { toastBriefly } from '@/platform/feedback'
import { positionParams } from './positionParams'

/** Nearby communities that the user can join or leave. */
export function useNearbyCommunities(onJoined: () => unknown) {
  const { nearbyCommunity, joinCommunity, quitCommunity } = $API.community.client
  const nearby = usePagedList(page => nearbyCommunity.http({ ...page, ...positionParams() }))

  const join = oneAtATime(async (row: Community) => {
    // Refreshes even if the request fails, since a lost reply doesn't tell whether the user has
    // joined. The message and `onJoined` follow only on success.
    await joinCommunity.http({ communityInfoId: row.id, role: 3 }).finally(nearby.refresh)
    toastBriefly('已进入社区')
    onJoined()
  })
  const quit = oneAtATime(async (row: Community) => {
    // If this dialog rejects, nothing is sent.
    await $toolTipBox({ content: '是否退出该社区', confirmVal: '退出' })
    await quitCommunity.http({ communityInfoId: row.id }).finally(nearby.refresh)
    toastBriefly('已退出社区')
  })

  return { nearby, join, quit, isMoving: computed(() => join.busy.value || quit.busy.value) }
}
