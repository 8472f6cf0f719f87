import type { Community } from '@/records/community'

/** Returns the community chosen on the home tab. Without one, the screen goes back. */
export function useChosenCommunity() {
  const community = $store.community.getChooseCommunityData as Community
  onLoad(() => community.id || $backPage())
  return community
}
