import { ref, shallowRef } from 'vue'
import { $throw } from '@/app/errors'
import { latest, REPLACED } from './latest'

/** What a call finds, and whether it failed: nothing found is a failure, too. After one, what was there stays. */
export function useLoaded<Args extends unknown[], Found>(call: (...args: Args) => Promise<Found>) {
  const record = shallowRef<NonNullable<Found>>()
  const failed = ref(false)
  /** There was an answer: nothing is there. */
  const missing = ref(false)
  const ask = latest(call)

  async function load(...args: Args) {
    failed.value = missing.value = false
    try {
      record.value = await ask(...args) ?? undefined
      failed.value = missing.value = !record.value
    }
    catch (reason) {
      if (reason === REPLACED)
        return
      failed.value = true
      $throw(reason)
    }
  }
  return { record, failed, missing, load, busy: ask.busy }
}
