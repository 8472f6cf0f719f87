import type { Move } from './useDragSort'

/** Returns a copy of the list with one item moved to another place. */
export function withItemMoved<Item>(list: readonly Item[], { oldIndex, newIndex }: Move) {
  const others = list.toSpliced(oldIndex, 1)
  return others.toSpliced(newIndex, 0, list[oldIndex])
}
