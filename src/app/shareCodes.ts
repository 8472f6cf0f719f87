import { clearClipboard, readText } from '@/platform/clipboard'
import { onForeground } from '@/platform/lifecycle'
import { findRoute } from '@/shell/stack'
import { UNANSWERED } from './api/http'
import { isSignedInWithMobile } from './person'
import { hasUnsavedWork } from './unsaved'

const SHARE_CODE = /】(\S*)「/

/** The code in the clipboard that the server has answered. It isn't asked for again. */
let answered: string | undefined

/** Opens the screen of a share code that a web page has put into the clipboard. */
export async function openSharedScreen() {
  if (!isSignedInWithMobile() || !$userInfo().id)
    return
  const code = (await readText())?.match(SHARE_CODE)?.[1]
  if (code === undefined || code === answered)
    return
  try {
    const url = await $API.sysConfig.getAppPage.http({ code })
    // A tab takes the place of all screens: it can wait for what is being written on them.
    if (url && findRoute(url)?.tab && hasUnsavedWork())
      return
    await clearClipboard().catch(() => answered = code)
    $navigateToPage(url)
  }
  catch (reason) {
    // Whoever went to sign in first, or had no network, gets another try.
    if (reason && reason !== 'sure' && reason !== UNANSWERED)
      answered = code
  }
}

export function watchShareCodes() {
  answered = undefined
  void openSharedScreen()
  return onForeground(openSharedScreen)
}
