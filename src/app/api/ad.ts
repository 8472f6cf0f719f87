import { post } from './endpoint'

/** The reward of the daily sign-in's video. */
export const ad = {
  signInAdCallBack: post('/app/data/appUserSign/lookMoney', '签到 -> 激励广告回调')(),
}
