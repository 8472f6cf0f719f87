import type { Permission } from '@/records/seller'

const idsBelow = ({ childMenu = [] }: Permission): string[] => childMenu.flatMap(entry => [`${entry.id}`, ...idsBelow(entry)])

export const isAllChosen = (root: Permission, chosen: string[]) => idsBelow(root).every(id => chosen.includes(id))

/** Grants these entries below a root, or takes them back where all are granted. The root goes with the first and the last of its entries. */
export function toggle(root: Permission, chosen: string[], ids = idsBelow(root)) {
  const isOn = ids.every(id => chosen.includes(id))
  const next = isOn ? chosen.filter(id => !ids.includes(id)) : [...chosen, ...ids.filter(id => !chosen.includes(id))]
  const rootId = `${root.id}`
  const isUsed = idsBelow(root).some(id => next.includes(id))
  if (isUsed === next.includes(rootId))
    return next
  return isUsed ? [...next, rootId] : next.filter(id => id !== rootId)
}
