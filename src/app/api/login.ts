import { post } from './endpoint'

/** SMS codes and the ways to sign in. */
export const login = {
  sendCode: post('/app/code/send', '发送验证码')(),
  mobileLogin: post('/app/login/mobile', '手机号登录')(),
  weixinLogin: post('/app/login/wxLogin', '微信登录')(),
  bindMobile: post('/app/user/bindMobile', '绑定手机号')(),
  oneKeyLogin: post('/app/login/mobileLocal', '一键登录')(),
}
