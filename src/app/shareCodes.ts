import { clearClipboard, readText } from '@/platform/clipboard'
import { onForeground } from '@/platform/lifecycle'
import { findRoute } from '@/shell/stack'
import { isSignedInWithMobile } from './person'
import { hasUnsavedWork } from './unsaved'

const SHARE_CODE = /】(\S*)「/

/** The code whose screen has opened, if the clipboard still contains it. */
let openedCode: string | undefined
/** The user and the code that the server has rejected. Another user may be allowed to open it. */
let rejected: string | undefined

/** Opens the screen of a share code that a web page has put into the clipboard. */
export async function openSharedScreen() {
  const { id } = $userInfo()
  if (!isSignedInWithMobile() || !id)
    return
  const code = (await readText())?.match(SHARE_CODE)?.[1]
  if (code === undefined || code === openedCode || `${id}/${code}` === rejected)
    return
  try {
    const url = await $API.sysConfig.getAppPage.http({ code })
    // A tab would close the screens with unsaved work. The code opens it later.
    if (url && findRoute(url)?.tab && hasUnsavedWork())
      return
    await clearClipboard().catch(() => openedCode = code)
    $navigateToPage(url)
  }
  catch (reason) {
    // After a lost reply or a dialog with a choice, such as "去登录", the app tries the code again.
    if (reason && typeof reason !== 'symbol' && reason !== 'sure' && reason !== 'cancel')
      rejected = `${id}/${code}`
  }
}

export function watchShareCodes() {
  openedCode = rejected = undefined
  void openSharedScreen()
  return onForeground(openSharedScreen)
}
