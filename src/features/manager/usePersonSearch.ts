import type { Ref } from 'vue'
import type { FoundUser } from '@/records/manager'
import { computed, shallowRef } from 'vue'
import { $throw } from '@/app/errors'
import { latest, REPLACED } from '@/kit/loading/latest'
import { toastBriefly } from '@/platform/feedback'
import { createScreenCheck } from '@/shell/stack'

/** A phone number and its user, if there is one. */
interface Person { tep: string, user?: FoundUser }

/**
 * Finds a user by phone number when all 11 digits are typed. `foundUser` always belongs to the number in the field:
 * any change clears it. An unknown number is cleared with a toast, unless the search is `quiet`. To store number and user in
 * a form, pass them as `person`.
 */
export function usePersonSearch({ quiet = false, person = shallowRef({ tep: '' }) }: { quiet?: boolean, person?: Ref<Person> } = {}) {
  const foundUser = computed(() => person.value.user)
  const queryUser = latest((tep: string) => $API.manager.tepQueryUser.http({ tep }))

  async function search(tep: string) {
    try {
      const user = await queryUser(tep)
      person.value = { tep, user: user?.id ? { ...user, name: user.name ?? '' } : undefined }
    }
    catch (reason) {
      if (reason === REPLACED)
        return
      throw reason
    }
    if (foundUser.value || quiet)
      return
    toastBriefly('系统未查到该用户')
    person.value = { tep: '' }
  }

  const mobile = computed({
    get: () => person.value.tep,
    set(tep) {
      if (tep === person.value.tep)
        return
      person.value = { tep }
      queryUser.cancel()
      if (tep.length === 11)
        search(tep).catch($throw)
    },
  })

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

  return { mobile, foundUser, findUser }
}
