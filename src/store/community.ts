import { defineStore } from 'pinia'
import { computed } from 'vue'
import { kept, personal } from './user'

type Data = Record<string, any>

/** Which community, company and shop the community screens are about. */
export const useCommunity = defineStore('community', () => {
  const companyInfo = kept<Data>('VLM_REGIONAL_COMPANY', () => ({}))
  const chooseCommunityData = personal<Data>(() => ({}))
  const operateCenterCommunityData = kept<Data>('VLM_OPERATED_COMMUNITY', () => ({}))
  const operateCenterStoreInfo = kept<Data>('VLM_OPERATED_STORE', () => ({}))

  return {
    companyInfo,
    chooseCommunityData,
    operateCenterCommunityData,
    operateCenterStoreInfo,
    getCompanyInfo: computed(() => companyInfo.value),
    getChooseCommunityData: computed(() => chooseCommunityData.value),
    getOperateCenterCommunityData: computed(() => operateCenterCommunityData.value),
    getOperateCenterStoreInfo: computed(() => operateCenterStoreInfo.value),
    updateCompanyInfo: (value: Data) => void (companyInfo.value = value),
    updateChooseCommunityData: (value: Data) => void (chooseCommunityData.value = value),
    updateOperateCenterCommunityData: (value: Data) => void (operateCenterCommunityData.value = value),
    updateOperateCenterStoreInfo: (value: Data) => void (operateCenterStoreInfo.value = value),
  }
})
