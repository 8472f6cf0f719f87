import type { Numeric } from '@/records/user'
import { sameId } from '@/app/api/readers'
import { isEqual } from '@/app/isEqual'
import { mergeChanges } from '@/kit/editing/mergeChanges'

/** A spec, a kind of service, or a goods of a group purchase. */
interface Row { id?: Numeric, goodsId?: Numeric }

function rowIn(rows: Row[], { id, goodsId }: Row) {
  return rows.find(row => sameId(row.id ?? row.goodsId, id ?? goodsId))
}

function mergeValue(edited: any, base: any, current: any): any {
  if (isEqual(edited, base))
    return current
  if (Array.isArray(edited))
    return edited.map(row => mergeChanges(row, rowIn(base, row), rowIn(current, row)))
  // The rows of a matrix belong to its names.
  return edited?.rows ? { ...edited, rows: mergeValue(edited.rows, base.rows, current.rows) } : edited
}

/** Keeps what the user has changed, row by row. The rest comes from the server: each sale lowers the stock, and colleagues change prices. */
export function mergeOffer<Draft extends object>(edited: Draft, base: Draft, current: Draft) {
  const keys = Object.keys(edited) as (keyof Draft)[]
  return Object.fromEntries(keys.map(key => [key, mergeValue(edited[key], base[key], current[key])])) as Draft
}
