import type { Permission } from '@/records/seller'
import type { Numeric } from '@/records/user'

/** What permissions belong to. Without an id it can't be granted itself. */
export interface Root { id?: Numeric, childMenu?: Permission[] }

const idsBelow = ({ childMenu = [] }: Root): string[] => childMenu.flatMap(entry => [`${entry.id}`, ...idsBelow(entry)])

/** Without a root to grant, what stands above permissions doesn't count either. */
export function isAllChosen(root: Root, chosen: string[]) {
  const ids = root.id === undefined ? root.childMenu?.flatMap(idsBelow) ?? [] : idsBelow(root)
  return ids.every(id => chosen.includes(id))
}

/** Grants these entries below a root, or takes them back where all are granted. The root goes with the first and the last of its entries. */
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
