import type { Query } from '@/shell/query'
import { useLoaded } from './useLoaded'

type Loading = ReturnType<typeof useRecord>
export type LoadedRecord = Pick<Loading, 'failed' | 'load'> & Partial<Pick<Loading, 'missing'>>

/**
 * The one record that a screen is about, loaded as it opens. Opened without what names the record, the screen
 * goes back. `<load-state :of>` stands in until the record is there and offers to try again; when a later
 * `load` fails, what is shown stays.
 *
 *     const order = useRecord(({ id }) => $API.eCommerce.getOrderById.http({ id }), 'id')
 */
export function useRecord<Found>(call: (query: Query) => Promise<Found>, ...needed: string[]) {
  const query = useQuery()
  const { record, failed, missing, load: ask } = useLoaded(() => call(query))
  /** May be called by any event: what that brings doesn't matter. */
  const load = () => ask()
  onLoad(() => needed.every(key => query[key]) ? load() : $backPage())

  return { record, failed, missing, load }
}
