import type { Device, Login } from '@/records/person'
import type { SmsRequest } from '@/records/system'
import { post } from './endpoint'

/** SMS codes and the ways to sign in. */
export const login = {
  sendCode: post('/app/code/send', '发送验证码')<SmsRequest>(),
  mobileLogin: post('/app/login/mobile', '手机号登录')<{ mobile: string, code: string } & Device, Login>(),
  weixinLogin: post('/app/login/wxLogin', '微信登录')<{ code: string } & Device, Login>(),
  bindMobile: post('/app/user/bindMobile', '绑定手机号')<{ mobile: string, code: string } & Device, Login>(),
  oneKeyLogin: post('/app/login/mobileLocal', '一键登录')<{ accessToken: string, openid: string } & Device, Login>(),
}
