import { ref, shallowRef } from 'vue'
import { $throw } from '@/app/errors'
import { latest, REPLACED } from './latest'

/** Loads a record when `load` is called. If a reload fails, the earlier record stays. */
export function useLoaded<Args extends unknown[], Reply>(call: (...args: Args) => Promise<Reply>) {
  const record = shallowRef<NonNullable<Reply>>()
  /** The request failed, or the server has no such record. */
  const failed = ref(false)
  /** The server has no such record. */
  const missing = ref(false)
  const request = latest(call)

  async function load(...args: Args) {
    failed.value = missing.value = false
    try {
      record.value = await request(...args) ?? undefined
      failed.value = missing.value = !record.value
    }
    catch (reason) {
      if (reason === REPLACED)
        return
      failed.value = true
      $throw(reason)
    }
  }
  return { record, failed, missing, load, busy: request.busy }
}
