import type { Numeric } from '@/records/user'
import { ref } from 'vue'

/**
 * Whether the person follows a thing, by the server's word, and on request how many people do. Strangers
 * follow nothing; trying to, they are asked to sign in. The types are those of `Followed`.
 */
export function useFollow(type: number, id: () => Numeric | undefined, withCount = false) {
  const isFollow = ref(false)
  const followNum = ref<Numeric>(0)
  let reading: Promise<void> | undefined
  let busy = false

  async function read() {
    const thing = { type, contentId: id() }
    const state = $token() ? $API.user.isFollowData.http(thing) : 0
    const count = withCount ? $API.user.followDataNum.http(thing) : 0
    isFollow.value = Number(await state) === 1
    followNum.value = await count ?? 0
  }

  /** To be called when the thing is known, and whenever it has been loaded again. */
  function isFollowData() {
    return reading ??= read().finally(() => reading = undefined)
  }

  async function followData() {
    if (busy || !id() || !$checkLogin())
      return
    busy = true
    try {
      await reading
      await $API.user.followData.http({ type, contentId: id(), status: isFollow.value ? 1 : 0 })
      await isFollowData()
    }
    finally {
      busy = false
    }
  }

  return { isFollow, followNum, isFollowData, followData }
}
