import type { Ref } from 'vue'
import type { UserInfo } from '@/records/user'
import { defineStore } from 'pinia'
import { computed, ref, watch } from 'vue'
import { storage } from '@/platform/storage'

const USER = 'VLM_USER_INFO'
const TOKEN = 'VLM_USER_TOKEN'

/** What was being written when the phone ended the app, by who wrote it. */
export const UNFINISHED_KEY = 'VLM_UNFINISHED'

/** What belongs to the phone. Everything else in its storage belongs to the user. */
const PHONE_DATA = [
  '_capuid', // the device's id
  'lang',
  'VLM_SKIN',
  'receiveMsg',
  'dotAndNum',
  'personalityAD',
  'recommendFriend',
  // How long until the next SMS code.
  'closeCodeLoginTime',
  'closeCodeLoginSNum',
  // Hashes of what was sent without an answer: the user is asked before sending it twice.
  'VLM_UNANSWERED',
  // It waits until the user has signed in again.
  UNFINISHED_KEY,
]

export const DEFAULT_PHOTO = '/static/commonIcon/userInfo-photo.png'
export const DEFAULT_BACKGROUND = '/static/commonIcon/userInfo-bg.png'

/** The record and the token of the signed-in user. `app/session.ts` decides when they change. */
export const useUser = defineStore('user', () => {
  const userInfo = ref(storage.get<Partial<UserInfo>>(USER) ?? {})
  const token = ref(storage.get<string>(TOKEN) ?? '')
  /** How often the data of a user has been removed since the app started. */
  const removals = ref(0)

  return {
    userInfo,
    token,
    removals,
    getUserInfo: computed(() => ({
      ...userInfo.value,
      icon: userInfo.value.icon || DEFAULT_PHOTO,
      backIcon: userInfo.value.backIcon || DEFAULT_BACKGROUND,
    })),
    getUserToken: computed(() => token.value),
    /** Whose session it is, blank without one. Renewing the token doesn't change it. */
    getSession: computed(() => token.value && `user ${userInfo.value.id}`),
    updateUserInfo(record: Partial<UserInfo>) {
      userInfo.value = record
      storage.set(USER, record)
    },
    updateUserToken(value: string) {
      token.value = value
      storage.set(TOKEN, value)
    },
    /** Removes everything personal from the phone. */
    clear() {
      storage.keepOnly(PHONE_DATA)
      userInfo.value = {}
      token.value = ''
      removals.value++
    },
  }
})

/** State of the signed-in user. It starts anew when the user's data is removed. */
export function perUserRef<Value>(start: () => Value) {
  const state = ref(start()) as Ref<Value>
  const user = useUser()
  watch(() => user.removals, () => state.value = start(), { flush: 'sync' })
  return state
}

/** The same, and still there when the app was closed or the page loaded anew. */
export function storedRef<Value>(key: string, start: () => Value) {
  const state = perUserRef(() => storage.get<Value>(key) ?? start())
  return computed({
    get: () => state.value,
    set(value) {
      state.value = value
      storage.set(key, value)
    },
  })
}
