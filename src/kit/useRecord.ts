import type { Query } from '@/shell/query'
import { inject, ref, shallowRef } from 'vue'
import { $throw } from '@/app/errors'
import { screenKey } from '@/shell/hooks'
import { latest, REPLACED } from './latest'

export type LoadedRecord = Pick<ReturnType<typeof useRecord>, 'failed' | 'load'>

/**
 * The one record that a screen is about, loaded as it opens. Opened without what names the record, the screen
 * goes back. `<load-state :of>` stands in until the record is there and offers to try again; when a later
 * `load` fails, what is shown stays.
 *
 *     const order = useRecord(({ id }) => $API.eCommerce.getOrderById.http({ id }), 'id')
 */
export function useRecord<Found>(call: (query: Query) => Promise<Found>, ...needed: string[]) {
  const { query } = inject(screenKey)!
  const record = shallowRef<NonNullable<Found>>()
  const failed = ref(false)
  const ask = latest(() => call(query))

  async function load() {
    failed.value = false
    try {
      record.value = await ask() ?? undefined
      failed.value = !record.value
    }
    catch (reason) {
      if (reason === REPLACED)
        return
      failed.value = true
      $throw(reason)
    }
  }
  onLoad(() => needed.every(key => query[key]) ? load() : $backPage())

  return { record, failed, load }
}
