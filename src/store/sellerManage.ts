import type { Subject } from '@/records/seller'
import { defineStore } from 'pinia'
import { computed } from 'vue'
import { storedRef } from './user'

interface SellerInfo {
  staffId?: number | string
  /** The merchant subject's id. */
  businessId?: number | string
  /** 0: the user's own subject, 1: managed for another user. */
  type?: number
  /** The subject's row in the server's list. */
  info?: Subject
  sellerType?: number
}

/** The subject and the shop whose workbench is open, and the user's permissions there. */
export const useSellerManage = defineStore('sellerManage', () => {
  const sellerInfo = storedRef<SellerInfo>('VLM_SELLER', () => ({}))
  /** 1 e-commerce, 2 catering, 3 service, 4 convenience store. */
  const storeType = storedRef<number | string>('VLM_SELLER_SHOP_TYPE', () => '')
  const storeId = storedRef<number | string>('VLM_SELLER_SHOP', () => '')
  const limitList = storedRef<{ code: string | number }[]>('VLM_SELLER_RIGHTS', () => [])

  return {
    sellerInfo,
    storeType,
    storeId,
    limitList,
    getSellerInfo: computed(() => sellerInfo.value),
    getStoreType: computed(() => storeType.value),
    getStoreId: computed(() => storeId.value),
    getLimitList: computed(() => limitList.value),
    /** Returns the entry of a permission code, or undefined if the user lacks it. */
    checkLimit: computed(() => (code: string | number) => limitList.value.find(entry => `${entry.code}` === `${code}`)),
    updateSellerInfo: (value: SellerInfo) => void (sellerInfo.value = value),
    updateStoreType: (value: number | string) => void (storeType.value = value),
    updateStoreId: (value: number | string) => void (storeId.value = value),
    updateLimitList: (value: { code: string | number }[]) => void (limitList.value = value),
  }
})
