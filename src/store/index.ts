import { createPinia, setActivePinia } from 'pinia'
import { useCommunity } from './community'
import { dataConfig } from './dataConfig'
import { useSellerManage } from './sellerManage'
import { useSysConfig } from './sysConfig'
import { useUser } from './user'

setActivePinia(createPinia())

/**
 * The state that outlives a screen. Read it by a getter (`$store.user.getUserInfo`), change it by an
 * action (`$store.user.updateUserInfo(record)`); nothing else writes to it.
 */
export const $store = {
  get user() { return useUser() },
  get sysConfig() { return useSysConfig() },
  get sellerManage() { return useSellerManage() },
  get community() { return useCommunity() },
  dataConfig,
}
