/*
 * Gives short access to the user's record and token in the store, and to the default pictures. The
 * getters are functions, so a call reads the current value.
 */
import type { UserInfo } from '@/records/user'
import { $store } from '@/store'
import { DEFAULT_BACKGROUND, DEFAULT_PHOTO } from '@/store/user'

export const $userDefaultBg = () => DEFAULT_BACKGROUND
export const $userDefaultPhoto = () => DEFAULT_PHOTO
export const $token = () => $store.user.getUserToken
export const $userInfo = () => $store.user.getUserInfo
export const $setUserInfo = (record: Partial<UserInfo>) => $store.user.updateUserInfo(record)
export const $setToken = (token: string) => $store.user.updateUserToken(token)
