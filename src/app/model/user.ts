import type { UserInfo } from '@/store/types'
import { $store } from '@/store'
import { DEFAULT_BACKGROUND, DEFAULT_PHOTO } from '@/store/user'
import { $navigateToPage, $reLaunchPage } from './routeSkip'

/** What every sign-in answers. */
export interface LoginReply { user: UserInfo, token: string }

export const $userDefaultBg = () => DEFAULT_BACKGROUND
export const $userDefaultPhoto = () => DEFAULT_PHOTO
export const $token = () => $store.user.getUserToken
export const $userInfo = () => $store.user.getUserInfo
export const $setUserInfo = (record: Partial<UserInfo>) => $store.user.updateUserInfo(record)
export const $setToken = (token: string) => $store.user.updateUserToken(token)

/** Keeps the session without going anywhere, as before a phone number is bound. */
export function $setLoginStorage({ user, token }: LoginReply) {
  $setUserInfo(user)
  $setToken(token)
}

export function $removeLoginStorage() {
  $setUserInfo({})
  $setToken('')
}

export function $inLogin(reply: LoginReply) {
  $setLoginStorage(reply)
  $reLaunchPage('/pages/tabbar/local')
}

/** The session and every choice that belongs to the person; skin and device facts stay. */
function forgetPerson() {
  const { sysConfig, sellerManage, community } = $store
  $removeLoginStorage()
  sysConfig.updateCurrentPosition({})
  sysConfig.updateCurrentCityData({ id: '', name: '' })
  sysConfig.updateDefaultReceiveAddress()
  sysConfig.updateChooseReceiveAddress()
  sellerManage.updateSellerInfo({})
  sellerManage.updateStoreType('')
  sellerManage.updateStoreId('')
  sellerManage.updateLimitList([])
  community.updateCompanyInfo({})
  community.updateChooseCommunityData({})
  community.updateOperateCenterCommunityData({})
  community.updateOperateCenterStoreInfo({})
}

export function $resetLogin() {
  forgetPerson()
  $navigateToPage('/pages/login/login')
}

export function $outLogin() {
  forgetPerson()
  $reLaunchPage('/pages/tabbar/local')
}

/** The token; without one, the sign-in screen opens. */
export function $checkLogin() {
  if (!$token())
    $navigateToPage('/pages/login/login')
  return $token()
}
