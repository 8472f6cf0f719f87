import type { Matrix } from './spec-matrix/matrix'
import type { Numeric } from '@/records/user'
import { sameId } from '@/app/api/readers'
import { asNow } from '@/kit/asNow'
import { editedRecord } from './editedRecord'

/**
 * For what is sold in several specs: it goes on being sold while it is edited, and others may price a spec anew, but
 * it is saved whole. So each figure of a spec that nobody has typed here is saved as it stands by `now`, too. `prices`
 * were checked together: whoever has typed one of them has decided on all.
 */
export function editedSpecs<Found, Row extends { id?: Numeric }, Draft>(
  detail: () => Promise<Found>,
  draftOf: (found: NonNullable<Found>) => Draft & { matrix: Matrix<Row> },
  prices: NoInfer<(keyof Row)[]>,
  /** For all but the specs. */
  merge = asNow<Draft & { matrix: Matrix<Row> }>,
) {
  return editedRecord(detail, draftOf, (mine, was, is) => {
    const draft = merge(mine, was, is)
    const rows = draft.matrix.rows.map((row) => {
      const [before, now] = [was, is].map(({ matrix }) => matrix.rows.find(({ id }) => id && sameId(id, row.id)))
      if (!before || !now)
        return row
      const isPriced = prices.some(key => row[key] !== before[key])
      return { ...asNow(row, before, now), ...isPriced && Object.fromEntries(prices.map(key => [key, row[key]])) }
    })
    return { ...draft, matrix: { ...draft.matrix, rows } }
  })
}
