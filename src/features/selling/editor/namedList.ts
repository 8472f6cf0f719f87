import type { Joined, Named, Numeric } from '@/records/common'
import { commaList } from '@/app/api/readers'

/** Builds a list from ids and names, each joined by ",". */
export function namedList(ids?: Numeric, names?: Joined): Named[] {
  const words = commaList(names)
  return commaList(ids).map((id, index) => ({ id, name: words[index] ?? '' }))
}

/** Like `namedList` for a single item. An id of 0 means none. */
export const firstNamed = (id?: Numeric, name = ''): Named | undefined => id && Number(id) !== 0 ? { id, name } : undefined

export const joinIds = (list: Named[]): Joined => list.map(({ id }) => id).join(',')
export const joinNames = (list: Named[]): Joined => list.map(({ name }) => name).join(',')
