import type { Ref } from 'vue'
import type { UserInfo } from '@/records/user'
import { defineStore } from 'pinia'
import { computed, ref, watch } from 'vue'
import { storage } from '@/platform/storage'

const USER = 'VLM_USER_INFO'
const TOKEN = 'VLM_USER_TOKEN'

/** The unsaved drafts of all users. See `useDraft`. */
export const DRAFTS_KEY = 'VLM_UNFINISHED'

/** Storage keys that don't belong to a user. All others are removed when the user signs out. */
const PHONE_DATA = [
  '_capuid', // the device's id
  'lang',
  'VLM_SKIN',
  'receiveMsg',
  'dotAndNum',
  'personalityAD',
  'recommendFriend',
  // The waiting time until the next SMS code.
  'closeCodeLoginTime',
  'closeCodeLoginSNum',
  // Hashes of unanswered requests. See `sendOnce`.
  'VLM_UNANSWERED',
  // The user can continue after signing in again.
  DRAFTS_KEY,
]

export const DEFAULT_PHOTO = '/static/commonIcon/userInfo-photo.png'
export const DEFAULT_BACKGROUND = '/static/commonIcon/userInfo-bg.png'

/** The record and the token of the signed-in user. `app/session.ts` decides when they change. */
export const useUser = defineStore('user', () => {
  const userInfo = ref(storage.get<Partial<UserInfo>>(USER) ?? {})
  const token = ref(storage.get<string>(TOKEN) ?? '')
  /** Counts calls of `clear`. */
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
    /** Identifies the session by its user. Empty without a session. Renewing the token doesn't change it. */
    getSession: computed(() => token.value && `user ${userInfo.value.id}`),
    updateUserInfo(record: Partial<UserInfo>) {
      userInfo.value = record
      storage.set(USER, record)
    },
    updateUserToken(value: string) {
      token.value = value
      storage.set(TOKEN, value)
    },
    /** Removes the user's data from the phone. */
    clear() {
      storage.keepOnly(PHONE_DATA)
      userInfo.value = {}
      token.value = ''
      removals.value++
    },
  }
})

/**
 * Returns a function that tells whether the user of this moment is still the same. Call it before you send something after
 * an `await`. After a server call you needn't, because that rejects when the user changes.
 */
export function createUserCheck() {
  const user = useUser()
  const { removals } = user
  return () => removals === user.removals
}

/** State that belongs to the user. It gets its initial value again when the user's data is removed. */
export function perUserRef<Value>(initialValue: () => Value) {
  const state = ref(initialValue()) as Ref<Value>
  const user = useUser()
  watch(() => user.removals, () => state.value = initialValue(), { flush: 'sync' })
  return state
}

/** Like `perUserRef`, but stored on the phone, so that it survives a restart of the app. */
export function storedRef<Value>(key: string, initialValue: () => Value) {
  const state = perUserRef(() => storage.get<Value>(key) ?? initialValue())
  return computed({
    get: () => state.value,
    set(value) {
      state.value = value
      storage.set(key, value)
    },
  })
}
