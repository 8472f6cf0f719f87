import type { Numeric } from '@/store/types'

/** A list that travels as JSON text. Whatever isn't one counts as empty. */
export function jsonList<Item = any>(text?: string | null): Item[] {
  try {
    const list = JSON.parse(text || '[]')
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
