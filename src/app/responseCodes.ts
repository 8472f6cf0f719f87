import { BACK_PRESS } from '@/shell/backPress'
import { setFailureHandler } from './api/http'
import { reloadUser } from './person'

type Answer = 'sure' | 'cancel'
type OpenScreen = (isRead: boolean, isInFront: () => boolean) => void

/** The user's answers, which count until the next touch or back press. */
const answers = new Map<OpenScreen, Answer>()
for (const event of ['pointerdown', 'click', BACK_PRESS])
  addEventListener(event, () => answers.clear(), true)

export function installResponseCodes() {
  answers.clear()
  const openDialogs = new Map<OpenScreen, Promise<Answer>>()

  /**
   * Makes the handler of a code: a dialog that leads to the screen where the user can solve the problem. Requests that
   * fail for the same reason share its answer.
   */
  function createHandler(confirmVal: string, openScreen: OpenScreen, delCancel = false) {
    async function ask(content: string, isRead: boolean, isInFront: () => boolean): Promise<Answer> {
      const answer = await $toolTipBox({ content, confirmVal, delCancel, stays: true }).then(() => 'sure' as const, () => 'cancel' as const)
      openDialogs.delete(openScreen)
      // A dialog with only one button goes back, and the screen below may need a dialog of its own.
      if (!delCancel)
        answers.set(openScreen, answer)
      if (answer === 'sure')
        openScreen(isRead, isInFront)
      return answer
    }
    return async (content: string, isRead: boolean, isInFront: () => boolean) => {
      if (!answers.has(openScreen) && !openDialogs.has(openScreen))
        openDialogs.set(openScreen, ask(content, isRead, isInFront))
      return answers.get(openScreen) ?? openDialogs.get(openScreen)!
    }
  }

  /** A screen's requests often fail with the same message. One dialog shows it. */
  const openMessages = new Set<string>()
  function showMessage(content: string) {
    if (openMessages.has(content))
      return
    openMessages.add(content)
    void $toolTipBox({ content, delCancel: true, stays: true }).catch(() => {}).finally(() => openMessages.delete(content))
  }

  let isReloading = false
  /** The reload can fail with the same code. It must not start another one. */
  function reloadUserOnce() {
    if (isReloading)
      return
    isReloading = true
    void reloadUser().catch(() => {}).finally(() => isReloading = false)
  }

  const signIn = createHandler('去登录', $resetLogin)
  const goBack = createHandler('返回', (_, isInFront) => isInFront() && $backPage(), true)
  const becomeMember = createHandler('去开通', () => $navigateToPage('/pages/mine/vip/currVip'))
  setFailureHandler({
    codes: {
      402: signIn,
      403: signIn,
      450: createHandler('重新登录', $resetLogin),
      904: signIn,
      100002: signIn,
      101001: createHandler('去认证', () => $navigateToPage('/pages/mine/set/realName/index')),
      101002: becomeMember,
      101003: becomeMember,
      101004: becomeMember,
      102001: createHandler('去设置', () => $navigateToPage('/pages/project/manage/delivery/index')),
      // A closed screen must not close another one. Its user still learns that a change has failed.
      102002: (content, isRead, isInFront) => isInFront() ? goBack(content, isRead, isInFront) : isRead ? undefined : showMessage(content),
      102003: reloadUserOnce,
    },
    showMessage,
  })
}
