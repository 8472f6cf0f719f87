import type { Permission } from '@/records/seller'
import type { Numeric } from '@/records/user'

const idsBelow = ({ childMenu = [] }: Permission): Numeric[] => childMenu.flatMap(entry => [entry.id, ...idsBelow(entry)])

export const isAllChosen = (root: Permission, chosen: Numeric[]) => idsBelow(root).every(id => chosen.includes(id))

/** Grants an entry or takes it back. Whoever may do anything below a root is granted the root as well. */
export function toggle(root: Permission, chosen: Numeric[], ids: Numeric[]): Numeric[] {
  const isOn = ids.every(id => chosen.includes(id))
  const next = isOn ? chosen.filter(id => !ids.includes(id)) : [...chosen, ...ids.filter(id => !chosen.includes(id))]
  const isUsed = idsBelow(root).some(id => next.includes(id))
  if (isUsed === next.includes(root.id))
    return next
  return isUsed ? [...next, root.id] : next.filter(id => id !== root.id)
}

export const toggleAll = (root: Permission, chosen: Numeric[]) => toggle(root, chosen, idsBelow(root))
