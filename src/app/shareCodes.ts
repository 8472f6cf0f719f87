import { clearClipboard, readText } from '@/platform/clipboard'
import { onForeground } from '@/platform/lifecycle'
import { findRoute } from '@/shell/stack'
import { UNANSWERED } from './api/http'
import { isSignedInWithMobile } from './person'
import { hasUnsavedWork } from './unsaved'

const SHARE_CODE = /】(\S*)「/

/** A code that needs no further request: the server has opened or rejected it. */
let handledCode: string | undefined

/** Opens the screen of a share code that a web page has put into the clipboard. */
export async function openSharedScreen() {
  if (!isSignedInWithMobile() || !$userInfo().id)
    return
  const code = (await readText())?.match(SHARE_CODE)?.[1]
  if (code === undefined || code === handledCode)
    return
  try {
    const url = await $API.sysConfig.getAppPage.http({ code })
    // A tab would close the screens with unsaved work. The code opens it later.
    if (url && findRoute(url)?.tab && hasUnsavedWork())
      return
    await clearClipboard().catch(() => handledCode = code)
    $navigateToPage(url)
  }
  catch (reason) {
    // After signing in or a lost reply, the app tries the code again.
    if (reason && reason !== 'sure' && reason !== UNANSWERED)
      handledCode = code
  }
}

export function watchShareCodes() {
  handledCode = undefined
  void openSharedScreen()
  return onForeground(openSharedScreen)
}
