import type { Month } from '@/records/common'
import { ref, watch } from 'vue'
import { timeParts } from '@/app/time'
import { useLoaded } from '@/kit/loading/useLoaded'

/** The current month in the format of `<month-bar>`, such as "2026-03". */
export function currentMonth() {
  const { Y, M } = timeParts(new Date())
  return `${Y}-${M}`
}

/** Converts "2026-03" to the format of most endpoints. */
export function monthParts(text: string): Month {
  const [year, month] = text.split('-')
  return { year, month }
}

/**
 * Loads the record of the selected month. When the month changes, the old record disappears at once. For a month without
 * figures, the server sends no record, so the record is empty.
 *
 *     const { month, record, busy } = useMonthRecord(month => $API.project.client.runData.http({ ...query, date: month }))
 */
export function useMonthRecord<MonthRecord>(call: (month: string) => Promise<MonthRecord>) {
  const month = ref(currentMonth())
  const { record, failed, load: loadMonth, busy } = useLoaded(async (month: string) => await call(month) ?? {} as NonNullable<MonthRecord>)
  const load = () => loadMonth(month.value)
  watch(month, () => {
    record.value = undefined
    void load()
  }, { immediate: true })

  return { month, record, failed, load, busy }
}
