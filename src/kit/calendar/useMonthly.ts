import { ref, shallowRef, watch } from 'vue'
import { $throw } from '@/app/errors'
import { timeRecord } from '@/app/time'
import { latest, REPLACED } from '@/kit/latest'

/** The present month as "2026-03", the form in which `<month-bar>` holds one. */
export function presentMonth() {
  const { Y, M } = timeRecord(new Date())
  return `${Y}-${M}`
}

/**
 * What the server knows of one month, the present one to begin with. It goes as soon as another month is chosen:
 * figures never stand under a month that isn't theirs. `load` asks for the same month again.
 *
 *     const { month, record, busy } = useMonthly(month => $API.project.client.runData.http({ ...query, date: month }))
 */
export function useMonthly<Found>(call: (month: string) => Promise<Found>) {
  const month = ref(presentMonth())
  const record = shallowRef<NonNullable<Found>>()
  const failed = ref(false)
  const ask = latest(call)

  async function load() {
    failed.value = false
    try {
      record.value = await ask(month.value) ?? undefined
      failed.value = !record.value
    }
    catch (reason) {
      if (reason === REPLACED)
        return
      failed.value = true
      $throw(reason)
    }
  }
  watch(month, () => {
    record.value = undefined
    void load()
  }, { immediate: true })

  return { month, record, failed, load, busy: ask.busy }
}
