import { setFailureHandler } from './api/http'
import { reloadUser } from './person'

type Answer = 'sure' | 'cancel'

/** How long a screen may take to read again what it has just tried to change, in ms. */
const AFTERWARDS = 1000

let taps = 0
addEventListener('click', () => taps++, true)

export function installResponseCodes() {
  const open = new Map<(isRead: boolean) => void, Promise<Answer>>()

  /**
   * Makes the handler of a code: a dialog that leads to the screen where the user can solve the problem. Requests that
   * fail for the same reason while the dialog is open, or just after it, share its answer.
   */
  function lead(confirmVal: string, go: (isRead: boolean) => void, delCancel = false) {
    /** The number of taps when the user declined. */
    let declinedAt: number | undefined
    async function ask(content: string, isRead: boolean): Promise<Answer> {
      try {
        await $toolTipBox({ content, confirmVal, delCancel, stays: true })
      }
      catch {
        open.delete(go)
        declinedAt = taps
        setTimeout(() => declinedAt = undefined, AFTERWARDS)
        return 'cancel'
      }
      // Back on the screen below, the question is a new one.
      setTimeout(() => open.delete(go), delCancel ? 0 : AFTERWARDS)
      go(isRead)
      return 'sure'
    }
    return async (content: string, isRead: boolean) => {
      // Whoever has tapped again since, as to try once more, wants to know.
      if (isRead && declinedAt === taps)
        return 'cancel'
      if (!open.has(go))
        open.set(go, ask(content, isRead))
      return open.get(go)!
    }
  }

  /** What fails for one reason, as all that a screen reads, tells it once. */
  const told = new Set<string>()
  function tell(content: string) {
    if (told.has(content))
      return
    told.add(content)
    void $toolTipBox({ content, delCancel: true, stays: true }).catch(() => {}).finally(() => told.delete(content))
  }

  let isReading = false
  /** Reading the record may be refused for the same reason: that doesn't ask for it again. */
  function readPerson() {
    if (isReading)
      return
    isReading = true
    void reloadUser().catch(() => {}).finally(() => isReading = false)
  }

  const signIn = lead('去登录', $resetLogin)
  const joinUp = lead('去开通', () => $navigateToPage('/pages/mine/vip/currVip'))
  setFailureHandler({
    codes: {
      402: signIn,
      403: signIn,
      450: lead('重新登录', $resetLogin),
      904: signIn,
      100002: signIn,
      101001: lead('去认证', () => $navigateToPage('/pages/mine/set/realName/index')),
      101002: joinUp,
      101003: joinUp,
      101004: joinUp,
      102001: lead('去设置', () => $navigateToPage('/pages/project/manage/delivery/index')),
      102002: lead('返回', () => $backPage(), true),
      102003: readPerson,
    },
    tell,
  })
}
