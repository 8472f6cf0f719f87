import type { Ref } from 'vue'
import type { Numeric } from '@/records/user'
import { ref } from 'vue'
import { sameId } from '@/app/api/readers'

/** Rows chosen one by one, in the order of choosing. Those that a list no longer shows stay chosen. */
export function useSelection<Row extends { id: Numeric }>(first: Row[] = []) {
  const chosen = ref([...first]) as Ref<Row[]>
  const isChosen = (row: Row) => chosen.value.some(({ id }) => sameId(id, row.id))

  /** Chooses these rows, or none of them any longer. */
  function choose(rows: Row[], on: boolean) {
    const others = chosen.value.filter(({ id }) => !rows.some(row => sameId(row.id, id)))
    chosen.value = on ? [...others, ...rows] : others
  }

  return {
    chosen,
    isChosen,
    choose,
    toggle: (row: Row) => choose([row], !isChosen(row)),
  }
}
