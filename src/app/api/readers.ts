import type { Numeric } from '@/records/user'

const isRecord = (value: unknown) => typeof value === 'object'

/** What the server sends as null is missing: a field goes, and so does whatever isn't a record in a list of records. */
export function withoutNulls<Value>(value: Value): Value {
  if (Array.isArray(value)) {
    const rows = value.filter(row => row !== null).map(withoutNulls)
    return (rows.some(isRecord) ? rows.filter(isRecord) : rows) as Value
  }
  if (value === null || !isRecord(value))
    return value
  return Object.fromEntries(Object.entries(value as object).filter(([, field]) => field !== null).map(([name, field]) => [name, withoutNulls(field)])) as Value
}

/** A list that travels as JSON text. Whatever isn't one counts as empty. */
export function jsonList<Item = any>(text?: string | null): Item[] {
  try {
    const list = withoutNulls(JSON.parse(text || '[]'))
    return Array.isArray(list) ? list : []
  }
  catch {
    return []
  }
}

/** Texts joined by ",". */
export const commaList = (text?: Numeric | null) => `${text ?? ''}`.split(',').filter(Boolean)

/** Ids come as numbers or as numeric text. A missing one is like no other. */
export function sameId(one?: Numeric | null, other?: Numeric | null) {
  return (one ?? '') !== '' && `${one}` === `${other}`
}
