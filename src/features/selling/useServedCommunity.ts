import type { CommunityShop } from '@/records/community'

/** Returns the community of the signed-in provider and its store. Leaves the screen if one is missing. */
export function useServedCommunity(needed: 'store' | 'community' = 'store') {
  const community = $store.community.getOperateCenterCommunityData
  const store = $store.community.getOperateCenterStoreInfo
  if (!community.id || (needed === 'store' && !store.id))
    $backPage()
  return { community, store, communityInfoId: community.id!, shopId: store.id! }
}

/** Reads the store again, because the server gives a new store its id. */
export async function reloadStore(communityInfoId: string | number) {
  const store: Partial<CommunityShop> = await $API.community.client.storeInfo.http({ communityInfoId }) ?? {}
  $store.community.updateOperateCenterStoreInfo(store)
  return store
}
