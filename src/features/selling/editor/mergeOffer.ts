import type { Numeric } from '@/records/common'
import { sameId } from '@/app/api/readers'
import { isEqual } from '@/app/isEqual'
import { mergeChanges } from '@/kit/editing/mergeChanges'

/** A spec, a type of service, or goods in a group purchase. */
interface Row { id?: Numeric, goodsId?: Numeric }

function rowIn(rows: Row[], { id, goodsId }: Row) {
  return rows.find(row => sameId(row.id ?? row.goodsId, id ?? goodsId))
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
