import type { Numeric } from '@/records/user'

/** How an activity stands, and in which colour. One that says nothing hasn't begun. */
export function activityState(activityStatus: Numeric = 0) {
  const state = $store.dataConfig.getCommunityActivityState[Number(activityStatus)]
  // The table names its colours as classes: "bgE22018".
  return state && { name: state.name, color: state.bg.replace('bg', '#') }
}
