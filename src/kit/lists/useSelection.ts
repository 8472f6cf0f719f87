import type { Ref } from 'vue'
import type { Numeric } from '@/records/common'
import { ref } from 'vue'
import { sameId } from '@/app/api/readers'

/** Rows that the user has selected, in that order. They stay selected when the list no longer shows them. */
export function useSelection<Row extends { id: Numeric }>(initial: Row[] = []) {
  const chosen = ref([...initial]) as Ref<Row[]>
  const isChosen = (row: Row) => chosen.value.some(({ id }) => sameId(id, row.id))

  /** Selects or deselects these rows. */
  function choose(rows: Row[], isSelected: boolean) {
    const others = chosen.value.filter(({ id }) => !rows.some(row => sameId(row.id, id)))
    chosen.value = isSelected ? [...others, ...rows] : others
  }

  return {
    chosen,
    isChosen,
    choose,
    toggle: (row: Row) => choose([row], !isChosen(row)),
  }
}
