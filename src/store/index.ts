import { createPinia, setActivePinia } from 'pinia'
import { useCommunity } from './community'
import { dataConfig } from './dataConfig'
import { useSellerManage } from './sellerManage'
import { useSysConfig } from './sysConfig'
import { useUser } from './user'

setActivePinia(createPinia())

/**
 * State that is shared by all screens. Read it with a getter (`$store.user.getUserInfo`), and change it only with an action
 * (`$store.user.updateUserInfo(record)`).
 */
export const $store = {
  get user() { return useUser() },
  get sysConfig() { return useSysConfig() },
  get sellerManage() { return useSellerManage() },
  get community() { return useCommunity() },
  dataConfig,
}
