import type { Numeric } from '@/records/common'
import { ref } from 'vue'
import { latest } from '@/kit/loading/latest'
import { oneAtATime } from '@/kit/saving/oneAtATime'

/**
 * Whether the user follows something, and with `withCount` the number of followers. Visitors must sign in to follow.
 * The types are those of `Followed`.
 */
export function useFollow(type: number, id: () => Numeric | undefined, withCount = false) {
  const isFollow = ref(false)
  const followNum = ref<Numeric>(0)

  const request = latest((contentId: Numeric | undefined) => Promise.all([
    $token() ? $API.user.isFollowData.http({ type, contentId }) : 0,
    withCount ? $API.user.followDataNum.http({ type, contentId }) : 0,
  ]))

  /** Call it after each load of the record. */
  async function isFollowData() {
    const [state, count] = await request(id())
    isFollow.value = Number(state) === 1
    followNum.value = count ?? 0
  }

  const followData = oneAtATime(async () => {
    if (!id() || !$checkLogin())
      return
    const before = isFollow.value
    await $API.user.followData.http({ type, contentId: id(), status: before ? 1 : 0 }).then(() => isFollow.value = !before).finally(isFollowData)
  })

  return { isFollow, followNum, isFollowData, followData }
}
