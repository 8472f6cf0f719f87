import type { Numeric } from '@/records/common'
import type { Login } from '@/records/person'
import { watch } from 'vue'
import { sameId } from '@/app/api/readers'
import { storage } from '@/platform/storage'
import { relaunch, stack, top } from '@/shell/stack'
import { $store } from '@/store'
import { DRAFTS_KEY } from '@/store/user'
import { readAddressBook } from './addressBook'
import { $backPage, $navigateToPage, $reLaunchPage } from './model/routeSkip'
import { isSignedInWithMobile, reloadUser } from './person'
import { openSharedScreen } from './shareCodes'
import { hasUnsavedWork } from './unsaved'

// How a session begins and ends, in the order in which it happens. `store/user` only holds its data, `responseCodes`
// asks the user to sign in, and `api/http` drops replies that arrive after their session has ended.

const HOME = '/pages/tabbar/local'
const SIGN_IN = '/pages/login/login'

const isSignInScreen = ({ route }: { route: string }) => route.startsWith('pages/login/')

/** The user (or a visitor with unsaved work) who returns to the open screens after signing in. */
let returningUser: Numeric | 'visitor' | undefined
/** Opens the screen that the visitor has tapped. */
let openRequested: (() => unknown) | undefined

/** Stores the session. The data of another user is removed first. */
export function $setLoginStorage({ user, token }: { user: Partial<Login['user']>, token: string }) {
  const { id } = $store.user.userInfo
  if (id !== undefined && !sameId(id, user.id))
    $store.user.clear()
  $store.user.updateUserInfo(user)
  $store.user.updateUserToken(token)
}

/** Ends a session that has no phone number. */
export const $removeLoginStorage = () => $setLoginStorage({ user: {}, token: '' })

/** Restores the stored session when the app starts. */
export async function resumeSession() {
  returningUser = openRequested = undefined
  if (!isSignedInWithMobile())
    return $removeLoginStorage()
  void readAddressBook().catch(() => {})
  await reloadUser()
}

function openSignIn() {
  openRequested = undefined
  if (returningUser === undefined || returningUser === 'visitor')
    returningUser = hasUnsavedWork() ? 'visitor' : undefined
  if (top.value?.route !== SIGN_IN.slice(1))
    $navigateToPage(SIGN_IN)
}

/** Returns the token. Without one, the sign-in screen opens. */
export function $checkLogin() {
  if (!$store.user.getUserToken)
    openSignIn()
  return $store.user.getUserToken
}

/** Opens a screen for signed-in users. A visitor signs in first and then sees it. */
export function $openSignedIn(open: () => unknown) {
  if ($checkLogin())
    open()
  else
    openRequested = open
}

/** The user has signed in: all screens close, unless the user returns to unsaved work. */
export function $inLogin(reply: Login) {
  const isReturning = returningUser === 'visitor' || sameId(returningUser, reply.user.id)
  const open = openRequested ?? openSharedScreen
  returningUser = openRequested = undefined
  $setLoginStorage(reply)
  void readAddressBook().catch(() => {})
  if (isReturning)
    return $backPage({ num: stack.length - 1 - stack.findLastIndex(screen => !isSignInScreen(screen)) })
  $reLaunchPage(HOME)
  watch(top, () => open(), { once: true })
}

/**
 * The session has expired, and the user has agreed to sign in again. The open screens stay if the user was saving
 * something, has unsaved work or is a visitor. Otherwise, a new home tab replaces them.
 */
export function $resetLogin(wasReading = true) {
  const { id } = $store.user.userInfo
  if (id === undefined || !wasReading || hasUnsavedWork()) {
    returningUser = id ?? returningUser
    $store.user.updateUserToken('')
    openSignIn()
  }
  else {
    returningUser = undefined
    $store.user.clear()
    $reLaunchPage(SIGN_IN)
  }
}

/** After an expired session, closes the user's screens as soon as the sign-in screen is closed and no unsaved work is left. */
export function watchExpiredUser() {
  return watch(top, () => {
    if (returningUser === undefined || returningUser === 'visitor' || stack.some(isSignInScreen) || hasUnsavedWork())
      return
    returningUser = undefined
    $store.user.clear()
    relaunch(HOME)
  }, { flush: 'post' })
}

/** The user signs out. */
export function $outLogin() {
  $store.user.clear()
  storage.remove(DRAFTS_KEY)
  $reLaunchPage(HOME)
}
