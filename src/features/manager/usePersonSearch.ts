import type { FoundUser } from '@/records/manager'
import { ref, shallowRef, watch } from 'vue'
import { $throw } from '@/app/errors'
import { latest, REPLACED } from '@/kit/loading/latest'
import { toastBriefly } from '@/platform/feedback'

/**
 * Finds a person while their phone number is typed. Whoever is `found` has the number that stands in the field:
 * any change of it, and an answer that comes too late, leaves nobody. A number that nobody has is cleared, and
 * said so, unless the search is `quiet`.
 */
export function usePersonSearch({ quiet = false } = {}) {
  const mobile = ref('')
  const found = shallowRef<FoundUser>()
  const ask = latest((tep: string) => $API.manager.tepQueryUser.http({ tep }))

  async function search(tep: string) {
    try {
      const person = await ask(tep)
      found.value = person?.id ? { ...person, name: person.name ?? '' } : undefined
    }
    catch (reason) {
      if (reason === REPLACED)
        return
      throw reason
    }
    if (found.value || quiet)
      return
    toastBriefly('系统未查到该用户')
    mobile.value = ''
  }

  let isKnown = false
  watch(mobile, (tep) => {
    found.value = undefined
    ask.cancel()
    if (!isKnown && tep.length === 11)
      search(tep).catch($throw)
  }, { flush: 'sync' })

  /** Whoever is found, asked for again where the answer is missing; rejects when it stays so. */
  async function owner() {
    if (!found.value && mobile.value.length === 11)
      await search(mobile.value)
    return found.value
  }

  /** Puts in a number whose owner is on record: nobody is looked up. */
  function know(tep: string, person?: FoundUser) {
    isKnown = true
    mobile.value = tep
    isKnown = false
    found.value = person
  }

  return { mobile, found, know, owner }
}
