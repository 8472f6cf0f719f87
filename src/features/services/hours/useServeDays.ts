import type { Numeric } from '@/records/user'
import { ref, shallowRef } from 'vue'
import { latest } from '@/kit/latest'

export type ServeDays = ReturnType<typeof useServeDays>

/** The days on which services can be booked, in the server's order; asked for at once, and again by whoever misses them. */
export function useServeDays() {
  const days = shallowRef<Numeric[]>([])
  const failed = ref(false)
  const ask = latest(() => $API.serve.serveDate.http())

  async function load() {
    failed.value = false
    try {
      days.value = (await ask() ?? []).map(({ time }) => time)
    }
    catch {
      failed.value = true
    }
  }
  void load()

  return { days, failed, loading: ask.busy, load }
}
