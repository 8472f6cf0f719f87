import type { CommunityShop } from '@/records/community'

/** The community that a provider serves, and its store. Who comes here without them is led back. */
export function useOperated(needed: 'store' | 'community' = 'store') {
  const community = $store.community.getOperateCenterCommunityData
  const store = $store.community.getOperateCenterStoreInfo
  if (!community.id || (needed === 'store' && !store.id))
    $backPage()
  return { community, store, communityInfoId: community.id!, shopId: store.id! }
}

/** The store as it is by now: a new one has its id from the server. */
export async function reloadStore(communityInfoId: string | number) {
  const store: Partial<CommunityShop> = await $API.community.client.storeInfo.http({ communityInfoId }) ?? {}
  $store.community.updateOperateCenterStoreInfo(store)
  return store
}
