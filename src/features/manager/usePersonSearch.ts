import type { FoundUser } from '@/records/manager'
import { ref, shallowRef, watch } from 'vue'
import { $throw } from '@/app/errors'
import { latest, REPLACED } from '@/kit/loading/latest'
import { toastBriefly } from '@/platform/feedback'
import { createScreenCheck } from '@/shell/stack'

/**
 * Finds a user by phone number when all 11 digits are typed. `foundUser` always belongs to the number in the field:
 * any change clears it. An unknown number is cleared with a toast, unless the search is `quiet`.
 */
export function usePersonSearch({ quiet = false } = {}) {
  const mobile = ref('')
  const foundUser = shallowRef<FoundUser>()
  const queryUser = latest((tep: string) => $API.manager.tepQueryUser.http({ tep }))

  async function search(tep: string) {
    try {
      const user = await queryUser(tep)
      foundUser.value = user?.id ? { ...user, name: user.name ?? '' } : undefined
    }
    catch (reason) {
      if (reason === REPLACED)
        return
      throw reason
    }
    if (foundUser.value || quiet)
      return
    toastBriefly('系统未查到该用户')
    mobile.value = ''
  }

  let isSearchPaused = false
  watch(mobile, (tep) => {
    foundUser.value = undefined
    queryUser.cancel()
    if (!isSearchPaused && tep.length === 11)
      search(tep).catch($throw)
  }, { flush: 'sync' })

  /**
   * Returns the found user. Searches again if the last request failed, and rejects if it fails again, or if the screen was
   * left meanwhile: the next question would open over another screen.
   */
  async function findUser() {
    const isStillHere = createScreenCheck()
    if (!foundUser.value && mobile.value.length === 11)
      await search(mobile.value)
    return isStillHere() ? foundUser.value : Promise.reject()
  }

  /** Fills in a number whose user is already known, without a search. */
  function setUser(tep: string, user?: FoundUser) {
    isSearchPaused = true
    mobile.value = tep
    isSearchPaused = false
    foundUser.value = user
  }

  return { mobile, foundUser, setUser, findUser }
}
