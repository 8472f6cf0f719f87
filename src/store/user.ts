import type { UserInfo } from './types'
import { defineStore } from 'pinia'
import { computed, ref } from 'vue'
import { storage } from '@/platform/storage'

const USER = 'VLM_USER_INFO'
const TOKEN = 'VLM_USER_TOKEN'

export const DEFAULT_PHOTO = '/static/commonIcon/userInfo-photo.png'
export const DEFAULT_BACKGROUND = '/static/commonIcon/userInfo-bg.png'

/** The session: the signed-in person's record and the token. */
export const useUser = defineStore('user', () => {
  const userInfo = ref(storage.get<Partial<UserInfo>>(USER) ?? {})
  const token = ref(storage.get<string>(TOKEN) ?? '')

  return {
    userInfo,
    token,
    getUserInfo: computed(() => ({
      ...userInfo.value,
      icon: userInfo.value.icon || DEFAULT_PHOTO,
      backIcon: userInfo.value.backIcon || DEFAULT_BACKGROUND,
    })),
    getUserToken: computed(() => token.value),
    updateUserInfo(record: Partial<UserInfo>) {
      userInfo.value = record
      storage.set(USER, record)
    },
    updateUserToken(value: string) {
      token.value = value
      storage.set(TOKEN, value)
    },
  }
})
