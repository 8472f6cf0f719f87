import type { Month } from '@/records/common'
import { ref, watch } from 'vue'
import { timeParts } from '@/app/time'
import { useLoaded } from '@/kit/loading/useLoaded'

/** The present month as "2026-03", the form in which `<month-bar>` holds one. */
export function currentMonth() {
  const { Y, M } = timeParts(new Date())
  return `${Y}-${M}`
}

/** The same as most endpoints want it. */
export function monthParts(text: string): Month {
  const [year, month] = text.split('-')
  return { year, month }
}

/**
 * What the server knows of one month, the present one to begin with. It goes as soon as another month is chosen:
 * figures never stand under a month that isn't theirs. `load` asks for the same month again.
 *
 *     const { month, record, busy } = useMonthRecord(month => $API.project.client.runData.http({ ...query, date: month }))
 */
export function useMonthRecord<Found>(call: (month: string) => Promise<Found>) {
  const month = ref(currentMonth())
  const { record, failed, load: ask, busy } = useLoaded(call)
  const load = () => ask(month.value)
  watch(month, () => {
    record.value = undefined
    void load()
  }, { immediate: true })

  return { month, record, failed, load, busy }
}
