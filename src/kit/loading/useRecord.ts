import type { Query } from '@/shell/query'
import { useLoaded } from './useLoaded'

type LoadedRecordState = ReturnType<typeof useRecord>
export type LoadedRecord = Pick<LoadedRecordState, 'failed' | 'load'> & Partial<Pick<LoadedRecordState, 'missing'>>

/**
 * Loads the record of a screen when it opens. If the address lacks one of the `needed` values, the screen closes.
 * If a later `load` fails, the earlier record stays.
 *
 *     const order = useRecord(({ id }) => $API.eCommerce.getOrderById.http({ id }), 'id')
 *     const { record } = order
 *     <load-state v-if="!record" :of="order" />
 */
export function useRecord<Reply>(call: (query: Query) => Promise<Reply>, ...needed: string[]) {
  const query = useQuery()
  const { record, failed, missing, load: request } = useLoaded(() => call(query))
  /** Ignores arguments, so that it can handle any event. */
  const load = () => request()
  onLoad(() => needed.every(key => query[key]) ? load() : $backPage())

  return { record, failed, missing, load }
}
