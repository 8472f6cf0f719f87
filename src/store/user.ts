import type { Ref } from 'vue'
import type { UserInfo } from '@/records/user'
import { defineStore } from 'pinia'
import { computed, ref, watch } from 'vue'
import { storage } from '@/platform/storage'

const USER = 'VLM_USER_INFO'
const TOKEN = 'VLM_USER_TOKEN'

/** What was being written when the phone ended the app, by who wrote it. */
export const UNFINISHED = 'VLM_UNFINISHED'

/** What belongs to the phone, whoever holds it. All else in its storage goes with the person. */
const OF_THE_PHONE = [
  '_capuid', // the device's id
  'lang',
  'VLM_SKIN',
  'errlog',
  'receiveMsg',
  'dotAndNum',
  'personalityAD',
  'recommendFriend',
  // How long until the next SMS code.
  'closeCodeLoginTime',
  'closeCodeLoginSNum',
  // What was sent and not answered, by who sent it: nobody buys twice because they had to sign in again.
  'VLM_UNANSWERED',
  // It waits until they have signed in again.
  UNFINISHED,
]

export const DEFAULT_PHOTO = '/static/commonIcon/userInfo-photo.png'
export const DEFAULT_BACKGROUND = '/static/commonIcon/userInfo-bg.png'

/** The session: the signed-in person's record and the token. */
export const useUser = defineStore('user', () => {
  const userInfo = ref(storage.get<Partial<UserInfo>>(USER) ?? {})
  const token = ref(storage.get<string>(TOKEN) ?? '')
  /** Another one after each sign-in and sign-out: what was asked in an earlier one is answered to nobody. */
  const session = ref(0)
  /** How many people have left this phone since the app began. */
  const departures = ref(0)
  /** What the last of them had open may still be there. */
  const hasTraces = ref(false)

  /** Signs out, and takes everything personal off the phone. */
  function leave() {
    storage.keepOnly(OF_THE_PHONE)
    userInfo.value = {}
    token.value = ''
    session.value++
    departures.value++
    hasTraces.value = true
  }

  return {
    userInfo,
    token,
    session,
    departures,
    hasTraces,
    getUserInfo: computed(() => ({
      ...userInfo.value,
      icon: userInfo.value.icon || DEFAULT_PHOTO,
      backIcon: userInfo.value.backIcon || DEFAULT_BACKGROUND,
    })),
    getUserToken: computed(() => token.value),
    getSession: computed(() => session.value),
    leave,
    updateUserInfo(record: Partial<UserInfo>) {
      const { id } = userInfo.value
      if (`${record.id}` !== `${id}`) {
        if (id !== undefined)
          leave()
        session.value++
      }
      userInfo.value = record
      storage.set(USER, record)
    },
    updateUserToken(value: string) {
      if (token.value && !value)
        session.value++
      token.value = value
      storage.set(TOKEN, value)
    },
  }
})

/** State of the signed-in person: when they leave, it starts anew. */
export function personal<Value>(start: () => Value) {
  const state = ref(start()) as Ref<Value>
  const user = useUser()
  watch(() => user.departures, () => state.value = start(), { flush: 'sync' })
  return state
}

/** The same, and still there when the app was closed or the page loaded anew. */
export function kept<Value>(key: string, start: () => Value) {
  const state = personal(() => storage.get<Value>(key) ?? start())
  return computed({
    get: () => state.value,
    set(value) {
      state.value = value
      storage.set(key, value)
    },
  })
}
