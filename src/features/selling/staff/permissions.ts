import type { Numeric } from '@/records/common'
import type { Permission } from '@/records/seller'

/** A group of permissions. Without an id, the group itself can't be granted. */
export interface Root { id?: Numeric, childMenu?: Permission[] }

const idsBelow = ({ childMenu = [] }: Root): string[] => childMenu.flatMap(entry => [`${entry.id}`, ...idsBelow(entry)])

/** If the root has no id, only the entries below its tools count. */
export function isAllChosen(root: Root, chosen: string[]) {
  const ids = root.id === undefined ? root.childMenu?.flatMap(idsBelow) ?? [] : idsBelow(root)
  return ids.every(id => chosen.includes(id))
}

/** Grants these entries (all by default), or revokes them if all are granted. The root is granted as long as any of its entries is. */
export function toggle(root: Root, chosen: string[], ids?: string[]) {
  const isOn = ids ? ids.every(id => chosen.includes(id)) : isAllChosen(root, chosen)
  const changed = ids ?? idsBelow(root)
  const next = isOn ? chosen.filter(id => !changed.includes(id)) : [...chosen, ...changed.filter(id => !chosen.includes(id))]
  const rootId = `${root.id}`
  const isUsed = idsBelow(root).some(id => next.includes(id))
  if (root.id === undefined || isUsed === next.includes(rootId))
    return next
  return isUsed ? [...next, rootId] : next.filter(id => id !== rootId)
}

/** Merges each permission separately, so that one that a colleague has revoked doesn't come back. */
export function mergeRights(edited: string[], base: string[], current: string[]) {
  const isChanged = (id: string) => edited.includes(id) !== base.includes(id)
  return [...current.filter(id => !isChanged(id) || edited.includes(id)), ...edited.filter(id => isChanged(id) && !current.includes(id))]
}

/** Adds the roots of granted entries. After a merge, one may be missing. */
export function withRoots(roots: Root[], chosen: string[]) {
  const missing = roots.filter(root => !chosen.includes(`${root.id}`) && idsBelow(root).some(id => chosen.includes(id)))
  return [...chosen, ...missing.map(({ id }) => `${id}`)]
}
