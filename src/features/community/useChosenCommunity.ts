import type { Community } from '@/records/community'

/** The community that a screen is about, as chosen on the home tab. Opened without one, the screen goes back. */
export function useChosenCommunity() {
  const community = $store.community.getChooseCommunityData as Community
  onLoad(() => community.id || $backPage())
  return community
}
