import type { Move } from './useDragSort'

/** The list with one item in another place; those between move up. */
export function withItemMoved<Item>(list: readonly Item[], { oldIndex, newIndex }: Move) {
  const rest = list.toSpliced(oldIndex, 1)
  return rest.toSpliced(newIndex, 0, list[oldIndex])
}
