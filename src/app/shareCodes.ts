import { readText, writeText } from '@/platform/clipboard'
import { onForeground } from '@/platform/lifecycle'
import { findRoute } from '@/shell/stack'
import { UNANSWERED } from './api/http'
import { isBound } from './person'
import { isWorkUnsaved } from './unsaved'

const SHARE_CODE = /】(\S*)「/

/** A share code that a web page left in the clipboard opens its screen. */
export function watchShareCodes() {
  /** Still in the clipboard, though the server has answered it: whoever comes back to the app needn't hear that each time. */
  let answered: string | undefined
  async function openSharedScreen() {
    if (!isBound() || !$userInfo().id)
      return
    const code = (await readText())?.match(SHARE_CODE)?.[1]
    if (code === undefined || code === answered)
      return
    try {
      const url = await $API.sysConfig.getAppPage.http({ code })
      // A tab takes the place of all screens: it can wait for what is being written on them.
      if (url && findRoute(url)?.tab && isWorkUnsaved())
        return
      await writeText('').catch(() => answered = code)
      $navigateToPage(url)
    }
    catch (reason) {
      // Whoever went to sign in first, or had no network, gets another try.
      if (reason && reason !== 'sure' && reason !== UNANSWERED)
        answered = code
    }
  }
  void openSharedScreen()
  return onForeground(openSharedScreen)
}
