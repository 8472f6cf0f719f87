/*
 * Handles daily sign-ins, the reward for watching a video, and top-ups. Sign-ins are stored as one
 * day text per user, and both the streak and the week view are worked out from them on request. A
 * top-up only opens a payment; the wallet changes when that payment is settled.
 */
import { get, post, refuse } from '../route'
import { DAY, dayOf, weekdayOf } from '../time'
import { cents } from './money'
import { openPayment } from './payments'
import { changeBalance } from './wallets'

const TOP_UP_AMOUNTS = [100, 300, 500, 1000, 3000, 5000]

export default [
  post('/app/data/appUserSign/save', ({ world, user }) => {
    const day = dayOf(world.now())
    if (world.signIns.some(signIn => signIn.userId === user.id && signIn.day === day))
      refuse('今天已经签到过了')
    world.signIns.push({ userId: user.id, day })
  }),
  get('/app/data/appUserSign/selectList', ({ world, user }) => {
    const isSignedIn = (time: number) => world.signIns.some(({ userId, day }) => userId === user.id && day === dayOf(time))
    const now = world.now()
    // If the user hasn't signed in today, the streak ends yesterday.
    let days = 0
    // Counts back until a day is missing. With sign-ins yesterday and the day before but not
    // today, it checks 1, 2 and 3 days ago and stops at a streak of 2.
    while (isSignedIn(now - (days + (isSignedIn(now) ? 0 : 1)) * DAY))
      days++
    // Keeps the time of day, which doesn't matter because `isSignedIn` compares days. On a
    // Wednesday it goes back 2 days.
    const monday = now - weekdayOf(now) * DAY
    return { days, signList: [...'一二三四五六日'].map((name, index) => ({ week: `周${name}`, isSign: isSignedIn(monday + index * DAY) ? 1 : 2 })) }
  }),
  post('/app/data/appUserSign/lookMoney', ({ world, user }) => {
    if (!world.adsWatched)
      refuse('请完整观看视频后再领取奖励')
    world.adsWatched--
    changeBalance(world, user, 'use', 50, '观看视频奖励')
  }),

  get('/app/pay/appRechargeConfig/selectList', () => TOP_UP_AMOUNTS.map((price, index) => ({ id: index + 1, price }))),
  post('/app/pay/appRechargeOrder/userRecharge', ({ world, user, input: { price } }) => {
    if (!TOP_UP_AMOUNTS.includes(Number(price)))
      refuse('充值金额不正确')
    // The callback credits the full price to each of the four accounts, and `receivePayment` runs
    // it only while the payment is open, so a repeated report adds nothing.
    return {
      orderInfo: openPayment(world, user, cents(price), '一卡通充值', () =>
        ['money', 'offset', 'use', 'lValue'].forEach(account => changeBalance(world, user, account, cents(price), '一卡通充值'))),
    }
  }),
]
