import type { Community } from '@/records/community'
import { computed } from 'vue'
import { oneAtATime } from '@/kit/oneAtATime'
import { usePagedList } from '@/kit/usePagedList'
import { say } from '@/platform/feedback'
import { here } from './here'

/** The communities around here, to join and to leave. */
export function useNearbyCommunities(joined: () => unknown) {
  const { nearbyCommunity, joinCommunity, quitCommunity } = $API.community.client
  const nearby = usePagedList(page => nearbyCommunity.http({ ...page, ...here() }))

  const join = oneAtATime(async (row: Community) => {
    await joinCommunity.http({ communityInfoId: row.id, role: 3 }).finally(nearby.refresh)
    say('已进入社区')
    joined()
  })
  const quit = oneAtATime(async (row: Community) => {
    await $toolTipBox({ content: '是否退出该社区', confirmVal: '退出' })
    await quitCommunity.http({ communityInfoId: row.id }).finally(nearby.refresh)
    say('已退出社区')
  })

  return { nearby, join, quit, isMoving: computed(() => join.busy.value || quit.busy.value) }
}
