import type { Community } from '@/records/community'
import { computed } from 'vue'
import { oneAtATime } from '@/kit/oneAtATime'
import { unlessOver } from '@/kit/unlessOver'
import { usePagedList } from '@/kit/usePagedList'
import { say } from '@/platform/feedback'
import { here } from './here'

/** The communities around here, to join and to leave. */
export function useNearbyCommunities(joined: () => unknown) {
  const { nearbyCommunity, joinCommunity, quitCommunity } = $API.community.client
  const nearby = usePagedList(page => nearbyCommunity.http({ ...page, ...here() }))

  /** On another phone, or by a tap whose answer was lost, somebody may have come or gone already. */
  function hasYetTo(row: Community, isAddCommunity: 0 | 1) {
    return async () => {
      await nearby.refresh()
      return Number(nearby.listed(row)?.isAddCommunity) !== isAddCommunity
    }
  }

  const join = oneAtATime(async (row: Community) => {
    await unlessOver(joinCommunity.http({ communityInfoId: row.id, role: 3 }), hasYetTo(row, 1))
    Object.assign(nearby.listed(row) ?? {}, { isAddCommunity: 1 })
    say('已进入社区')
    joined()
  })
  const quit = oneAtATime(async (row: Community) => {
    await $toolTipBox({ content: '是否退出该社区', confirmVal: '退出' })
    await unlessOver(quitCommunity.http({ communityInfoId: row.id }), hasYetTo(row, 0))
    say('已退出社区')
    Object.assign(nearby.listed(row) ?? {}, { isAddCommunity: 0 })
  })

  return { nearby, join, quit, isMoving: computed(() => join.busy.value || quit.busy.value) }
}
