import type { Paging } from '@/records/common'

/** Makes one tab for each state. `load` gets the state in the server's words. */
export function stateTabs<const State, Reply>(states: readonly (readonly [name: string, state: State])[], load: (page: Paging, state: State) => Reply) {
  return states.map(([name, state]) => ({ name, load: (page: Paging) => load(page, state) }))
}
