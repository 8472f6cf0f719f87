import type { Numeric } from '@/records/common'
import { sameId } from '@/app/api/readers'
import { isEqual } from '@/app/isEqual'
import { mergeChanges } from '@/kit/editing/mergeChanges'

/** A spec, a type of service, or goods in a group purchase. */
interface Row { id?: Numeric, goodsId?: Numeric, name?: string, properties?: string }

function rowIn(rows: Row[], { id, goodsId }: Row) {
  return rows.find(row => sameId(row.id ?? row.goodsId, id ?? goodsId))
}

/** A new row has no id yet. */
const labelOf = (row: Row) => row.properties ?? row.name ?? JSON.stringify(row)

/** Whether two lists have the same rows, although prices or stock may differ. Only such lists can be merged row by row. */
export function hasSameRows(some: Row[], others: Row[]) {
  return some.length === others.length && some.every(row => rowIn(others, row) ?? others.some(other => labelOf(other) === labelOf(row)))
}

function mergeValue(edited: any, base: any, current: any): any {
  if (isEqual(edited, base))
    return current
  if (Array.isArray(edited))
    return edited.map(row => mergeChanges(row, rowIn(base, row), rowIn(current, row)))
  // Keeps the edited names of a matrix, because its rows depend on them.
  return edited?.rows ? { ...edited, rows: mergeValue(edited.rows, base.rows, current.rows) } : edited
}

/** Keeps the user's changes, row by row. All other values come from the server, because sales lower the stock and colleagues change prices. */
export function mergeOffer<Draft extends object>(edited: Draft, base: Draft, current: Draft) {
  const keys = Object.keys(edited) as (keyof Draft)[]
  return Object.fromEntries(keys.map(key => [key, mergeValue(edited[key], base[key], current[key])])) as Draft
}
