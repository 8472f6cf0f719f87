import type { Numeric } from '@/records/common'

const isRecord = (value: unknown) => typeof value === 'object'

/** Removes fields that are null. In a list of records, it also removes all other values. */
export function withoutNulls<Value>(value: Value): Value {
  if (Array.isArray(value)) {
    const rows = value.filter(row => row !== null).map(withoutNulls)
    return (rows.some(isRecord) ? rows.filter(isRecord) : rows) as Value
  }
  if (value === null || !isRecord(value))
    return value
  return Object.fromEntries(Object.entries(value as object).filter(([, field]) => field !== null).map(([name, field]) => [name, withoutNulls(field)])) as Value
}

/** Parses a list that the server sends as JSON text. Invalid text gives an empty list. */
export function jsonList<Item = any>(text?: string | null): Item[] {
  try {
    const list = withoutNulls(JSON.parse(text || '[]'))
    return Array.isArray(list) ? list : []
  }
  catch {
    return []
  }
}

/** Splits text at each comma. */
export const commaList = (text?: Numeric | null) => `${text ?? ''}`.split(',').filter(Boolean)

/** Compares ids, which the server sends as numbers or text. A missing id equals no other id. */
export function sameId(one?: Numeric | null, other?: Numeric | null) {
  return (one ?? '') !== '' && `${one}` === `${other}`
}
