import type { Numeric } from '@/records/common'

/** The name and colour of a state. A missing state means that the activity hasn't begun. */
export function activityState(activityStatus: Numeric = 0) {
  const state = $store.dataConfig.getCommunityActivityState[Number(activityStatus)]
  // The server sends colours as class names like "bgE22018".
  return state && { name: state.name, color: state.bg.replace('bg', '#') }
}
