import type { Numeric } from '@/records/common'
import { onScopeDispose, ref, shallowRef } from 'vue'
import { serverNow } from '@/app/clock'
import { latest } from '@/kit/loading/latest'

export type ServeDays = ReturnType<typeof useServeDays>

/** The days on which services can be booked, and the free hours of each day. */
export function useServeDays({ hoursPerDay = 16 } = {}) {
  const days = shallowRef<Numeric[]>([])
  const failed = ref(false)
  const request = latest(() => $API.serve.serveDate.http())

  const now = ref(serverNow())
  const timer = setInterval(() => now.value = serverNow(), 30_000)
  onScopeDispose(() => clearInterval(timer))

  async function load() {
    failed.value = false
    try {
      days.value = (await request() ?? []).map(({ time }) => time)
      now.value = serverNow()
    }
    catch {
      failed.value = true
    }
  }
  void load()

  /** The free hours of a day, from 08:00. The current hour is included. */
  function openHours(day: Numeric) {
    const isOpen = (hour: number) => new Date(Number(day)).setHours(hour + 1, 0, 0, 0) > now.value
    return Array.from({ length: hoursPerDay }, (_, index) => 8 + index).filter(isOpen)
  }

  return { days, failed, loading: request.busy, load, openHours }
}
