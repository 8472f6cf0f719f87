import { defineStore } from 'pinia'
import { computed, ref } from 'vue'

type Data = Record<string, any>

/** Which community, company and shop the community screens are about. */
export const useCommunity = defineStore('community', () => {
  const companyInfo = ref<Data>({})
  const chooseCommunityData = ref<Data>({})
  const operateCenterCommunityData = ref<Data>({})
  const operateCenterStoreInfo = ref<Data>({})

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
