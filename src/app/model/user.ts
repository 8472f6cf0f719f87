import type { Login } from '@/records/person'
import type { Numeric, UserInfo } from '@/records/user'
import { sameId } from '@/app/api/readers'
import { isInTheMiddle, isWorkUnsaved } from '@/app/unsaved'
import { storage } from '@/platform/storage'
import { stack, top } from '@/shell/stack'
import { $store } from '@/store'
import { DEFAULT_BACKGROUND, DEFAULT_PHOTO, UNFINISHED } from '@/store/user'
import { $backPage, $navigateToPage, $reLaunchPage } from './routeSkip'

const SIGN_IN = '/pages/login/login'

export const $userDefaultBg = () => DEFAULT_BACKGROUND
export const $userDefaultPhoto = () => DEFAULT_PHOTO
export const $token = () => $store.user.getUserToken
export const $userInfo = () => $store.user.getUserInfo
export const $setUserInfo = (record: Partial<UserInfo>) => $store.user.updateUserInfo(record)
export const $setToken = (token: string) => $store.user.updateUserToken(token)

/** Keeps the session without going anywhere, as before a phone number is bound. */
export function $setLoginStorage({ user, token }: Login) {
  $setUserInfo(user)
  $setToken(token)
}

export function $removeLoginStorage() {
  $setUserInfo({})
  $setToken('')
}

/** Who has something to come back to: somebody known, by their id, or a stranger. */
let interrupted: Numeric | 'stranger' | undefined

function closeAll() {
  $reLaunchPage('/pages/tabbar/local')
  $store.user.hasTraces = false
}

/** Whoever signs in closes all screens, except to go on where they were interrupted. */
export function $inLogin(reply: Login) {
  const goesOn = interrupted === 'stranger' || sameId(interrupted, reply.user.id)
  interrupted = undefined
  $setLoginStorage(reply)
  if (goesOn)
    $backPage({ num: stack.length - 1 - stack.findLastIndex(({ route }) => !route.startsWith('pages/login/')) })
  else
    closeAll()
}

/** The one sign-in screen. */
function openSignIn() {
  if (top.value?.route === SIGN_IN.slice(1))
    return
  const { id } = $userInfo()
  // A stranger doesn't go on among what somebody else has left open.
  interrupted = (id ? isInTheMiddle() : isWorkUnsaved() && !$store.user.hasTraces) ? id || 'stranger' : undefined
  $navigateToPage(SIGN_IN)
}

/** The session has run out. For the sake of what somebody was about to do, the phone still knows who it was. */
export function $resetLogin() {
  if (isInTheMiddle())
    $setToken('')
  else
    $store.user.leave()
  openSignIn()
}

/** Nothing waits for somebody who signs out themselves. */
export function $outLogin() {
  $store.user.leave()
  storage.remove(UNFINISHED)
  closeAll()
}

/** The token; without one, the sign-in screen opens. */
export function $checkLogin() {
  if (!$token())
    openSignIn()
  return $token()
}
