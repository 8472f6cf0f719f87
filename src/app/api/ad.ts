import { post } from './endpoint'

/** The reward for watching the video of the daily sign-in. */
export const ad = {
  signInAdCallBack: post('/app/data/appUserSign/lookMoney', '签到 -> 激励广告回调')(),
}
