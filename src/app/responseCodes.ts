import { handleFailures } from './api/http'

/** A question whose confirmation leads to the place where the failure can be mended. */
function lead(confirmVal: string, go: () => void, delCancel = false) {
  return async (content: string) => {
    try {
      await $toolTipBox({ content, confirmVal, delCancel })
    }
    catch {
      return 'cancel' as const
    }
    go()
    return 'sure' as const
  }
}

const signIn = lead('去登录', $resetLogin)
const joinUp = lead('去开通', () => $navigateToPage('/pages/mine/vip/currVip'))

function refreshUser() {
  const { id } = $userInfo()
  if (id)
    void $API.user.getUserInfo.http({ userid: id }).then($setUserInfo, () => {})
}

export function installResponseCodes() {
  handleFailures({
    codes: {
      402: signIn,
      403: signIn,
      450: lead('重新登陆', $resetLogin),
      904: signIn,
      100002: signIn,
      101001: lead('去认证', () => $navigateToPage('/pages/mine/set/realName/index')),
      101002: joinUp,
      101003: joinUp,
      101004: joinUp,
      102001: lead('去设置', () => $navigateToPage('/pages/project/manage/delivery/index')),
      102002: lead('返回', $backPage, true),
      102003: refreshUser,
    },
    tell: content => void $toolTipBox({ content, delCancel: true }).catch(() => {}),
  })
}
