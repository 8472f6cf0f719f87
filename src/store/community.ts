/*
 * Holds what the user has chosen in the community screens. Screens read the choices through the
 * computed getters, which can't be assigned, and change them through the update functions. Each
 * choice starts as an empty object, so a missing `id` means that nothing has been chosen. The
 * redirects in the route table depend on this for the company and the operated community.
 */
import type { Community, CommunityShop, OperatedCommunity, RegionalCompany } from '@/records/community'
import { defineStore } from 'pinia'
import { computed } from 'vue'
import { perUserRef, storedRef } from './user'

/** The community, company and shop that the user has chosen in the community screens. */
export const useCommunity = defineStore('community', () => {
  const companyInfo = storedRef<Partial<RegionalCompany>>('VLM_REGIONAL_COMPANY', () => ({}))
  const chooseCommunityData = perUserRef<Partial<Community>>(() => ({}))
  const operateCenterCommunityData = storedRef<Partial<OperatedCommunity>>('VLM_OPERATED_COMMUNITY', () => ({}))
  const operateCenterStoreInfo = storedRef<Partial<CommunityShop>>('VLM_OPERATED_STORE', () => ({}))

  return {
    companyInfo,
    chooseCommunityData,
    operateCenterCommunityData,
    operateCenterStoreInfo,
    getCompanyInfo: computed(() => companyInfo.value),
    getChooseCommunityData: computed(() => chooseCommunityData.value),
    getOperateCenterCommunityData: computed(() => operateCenterCommunityData.value),
    getOperateCenterStoreInfo: computed(() => operateCenterStoreInfo.value),
    // Replaces the whole object and merges nothing: a value without `id` would send the user back
    // to the first screen of the workbench.
    updateCompanyInfo: (value: Partial<RegionalCompany>) => void (companyInfo.value = value),
    updateChooseCommunityData: (value: Partial<Community>) => void (chooseCommunityData.value = value),
    updateOperateCenterCommunityData: (value: Partial<OperatedCommunity>) => void (operateCenterCommunityData.value = value),
    updateOperateCenterStoreInfo: (value: Partial<CommunityShop>) => void (operateCenterStoreInfo.value = value),
  }
})
