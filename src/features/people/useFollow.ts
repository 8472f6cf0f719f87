import type { Numeric } from '@/records/user'
import { ref } from 'vue'
import { latest } from '@/kit/loading/latest'
import { oneAtATime } from '@/kit/saving/oneAtATime'

/**
 * Whether the person follows a thing, by the server's word, and on request how many people do. Strangers
 * follow nothing; trying to, they are asked to sign in. The types are those of `Followed`.
 */
export function useFollow(type: number, id: () => Numeric | undefined, withCount = false) {
  const isFollow = ref(false)
  const followNum = ref<Numeric>(0)

  const ask = latest((contentId: Numeric | undefined) => Promise.all([
    $token() ? $API.user.isFollowData.http({ type, contentId }) : 0,
    withCount ? $API.user.followDataNum.http({ type, contentId }) : 0,
  ]))

  /** To be called when the thing is known, and whenever it has been loaded again. */
  async function isFollowData() {
    const [state, count] = await ask(id())
    isFollow.value = Number(state) === 1
    followNum.value = count ?? 0
  }

  const followData = oneAtATime(async () => {
    if (!id() || !$checkLogin())
      return
    await $API.user.followData.http({ type, contentId: id(), status: isFollow.value ? 1 : 0 }).finally(isFollowData)
  })

  return { isFollow, followNum, isFollowData, followData }
}
