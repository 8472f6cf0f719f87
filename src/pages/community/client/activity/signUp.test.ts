/*
 * Tests signing up for an activity, paying for it and getting the money back, against a sandbox
 * server that keeps sign-ups, payments and the wallet in cents. The first tests go from the
 * activity through join() to the order screen and on to payment; the later ones open the panel of
 * sign-ups and cancel there. Replies are held, lost or replaced by errors at chosen moments. The
 * tests then check both what the user is told and what the server recorded, since the two can
 * differ after a lost reply.
 */
import type { World } from '@sandbox/world'
import { createWorld } from '@sandbox/world'
import { route, screen, settled, visit } from '@tests/app'
import { deduct, payButton, payCash } from '@tests/checkout'
import { answer, button, expectMessage, me, sheet } from '@tests/person'
import { beforeEach, expect, it } from 'vitest'
import { pressBack } from '@/shell/backPress'
import { sendEvent } from '@/shell/bus'
import { showPanel } from '@/shell/panels'

const ORDER = '/app/community/communityActivityOrder'
const DETAIL = 'pages/community/client/activity/detail'
const UNLISTED = '刚才提交的订单还没有支付，到期会自动取消，已抵扣的金额会退回'
/** It costs 19 yuan and begins in five days. */
const ACTIVITY = 7863

let world: World
beforeEach(() => {
  world = createWorld()
  // 1000 cents are 10 yuan, so the balance covers a part of the 19 yuan and ¥9 remain to be paid
  // in cash.
  Object.assign(me(world).wallet, { use: 0, money: 1000 })
})
const signUps = (activityId = ACTIVITY) => world.signUps.filter(signUp => signUp.userId === me(world).id && signUp.activityId === activityId)
const states = () => signUps().map(({ state }) => state)

async function join() {
  await button('我要参与（¥19）').click()
  await expect.poll(route).toBe('pages/community/client/activity/order')
}

it('returns the balance after a cancelled payment, and the user can sign up again', async () => {
  await visit(`/${DETAIL}?id=${ACTIVITY}`, { world, signedIn: true })
  // The second round shows ¥9 again only if the cancelled order has given the balance back.
  for (const [outcome, words] of [['cancel', '支付失败'], ['success', '支付成功']] as const) {
    world.outcomes.payment = outcome
    await join()
    await deduct('使用余额')
    await expect.element(screen().getByText('应付现金：¥9', { exact: true })).toBeVisible()
    await payButton().click()
    await payCash()
    await expectMessage(words)
    await expect.poll(route).toBe(DETAIL)
    // The cancelled payment leaves an unpaid order behind that holds the deducted balance, so the
    // user is told about it.
    if (outcome === 'cancel') {
      await expectMessage(UNLISTED)
      await answer()
    }
  }
  await expect.element(screen().getByText(me(world).nickName).last()).toBeVisible()
  expect(states()).toEqual(['cancelled', 'paid'])
  expect(me(world).wallet.money).toBe(0)
  expect(world.payments.at(-1)).toMatchObject({ cents: 900, state: 'paid' })

  // The server may not know of the payment yet, and would take the money twice.
  await join()
  await payButton().click()
  await expectMessage('刚才已支付成功¥9，结果可能稍后才显示。是否再支付一次？')
  // Two submissions came from the loop; the question has to appear before a third is sent.
  expect(world.requestInputs(`${ORDER}/buyNowSubmitOrder`)).toHaveLength(2)
  await answer('再次支付')
  // The server refuses the third order because the user has already signed up, and no record is
  // added.
  await expectMessage('您已报名该活动')
  expect(states()).toHaveLength(2)
})

it('signs up once after a failed balance payment and repeated taps', async () => {
  // 5000 cents cover the whole price, so the order is paid without the cash desk.
  me(world).wallet.money = 5000
  await visit(`/${DETAIL}?id=${ACTIVITY}`, { world, signedIn: true })
  await join()
  await deduct('使用余额')
  await expect.element(screen().getByText('应付现金：¥0', { exact: true })).toBeVisible()
  // The order has been created by then and its payment fails; it ends as the cancelled one below.
  world.fault(`${ORDER}/payOrder`, { msg: '账户繁忙' })
  await payButton().click()
  await expectMessage('账户繁忙')
  await answer()

  await expect.element(payButton()).toBeEnabled()
  // Clicks on the element itself do not wait until the button is enabled, so two of them can come
  // in the same instant.
  const element = payButton().element() as HTMLElement
  const releaseReply = world.holdReply(`${ORDER}/buyNowSubmitOrder`)
  element.click()
  element.click()
  releaseReply()
  await expectMessage('支付成功')
  // This tap falls between the success message and the return to the activity, and must not order
  // again.
  element.click()
  await expect.poll(route).toBe(DETAIL)
  expect(states()).toEqual(['cancelled', 'paid'])
  // 5000 less 1900 is 3100: the price was taken once, and the failed attempt took nothing.
  expect(me(world).wallet.money).toBe(3100)
})

it('tells of the deducted balance after the user has left during the order', async () => {
  await visit(`/${DETAIL}?id=${ACTIVITY}`, { world, signedIn: true })
  await join()
  await deduct('使用余额')
  await expect.element(screen().getByText('应付现金：¥9', { exact: true })).toBeVisible()
  const releaseReply = world.holdReply(`${ORDER}/buyNowSubmitOrder`)
  await payButton().click()
  // The order exists on the server while the app still waits for the reply, so the user leaves
  // without knowing of it.
  await expect.poll(states).toEqual(['unpaid'])
  pressBack()
  await expect.poll(route).toBe(DETAIL)
  releaseReply()
  await expectMessage(UNLISTED)
  // After 31 minutes, the time for paying is over and the server has cancelled the order.
  world.advanceClock(31 * 60_000)
  expect(states()).toEqual(['cancelled'])
})

it('tells a user who has left that the reply was lost', async () => {
  await visit(`/${DETAIL}?id=${ACTIVITY}`, { world, signedIn: true })
  await join()
  // The promise below runs its function at once, so `breakOff` ends the delay by the time it is
  // called.
  let breakOff = () => {}
  // The order is created at once, but the connection breaks only after the user has left.
  world.fault(`${ORDER}/buyNowSubmitOrder`, { lost: true, carriedOut: true, delay: new Promise<void>(done => breakOff = done) })
  await payButton().click()
  await expect.poll(states).toEqual(['unpaid'])
  pressBack()
  await expect.poll(route).toBe(DETAIL)
  breakOff()
  await expectMessage('刚才提交的订单没有收到答复，可能已经成功，请核实')
})

it('asks before it sends another order after a lost reply', async () => {
  await visit(`/${DETAIL}?id=${ACTIVITY}`, { world, signedIn: true })
  await join()
  await payButton().click()
  // Closing the cash desk leaves one unpaid sign-up, which is the one counted at the end.
  await sheet('收银台').getByRole('button', { name: '关闭' }).click()
  // This time the server does not create an order. The app cannot tell this from a lost success,
  // so it has to ask before the next attempt.
  world.fault(`${ORDER}/buyNowSubmitOrder`, { lost: true })
  await payButton().click()
  await expectMessage('服务器维护中，无法请求')
  await payButton().click()
  await expectMessage('上次提交没有收到答复，订单可能已经生成。请先查看，以免重复下单')
  await answer('返回查看')
  await expect.poll(route).toBe(DETAIL)
  expect(states()).toHaveLength(1)
})

it('shows a changed place before payment, and the current price afterwards', async () => {
  const activity = world.activities.find(({ id }) => id === ACTIVITY)!
  await visit(`/${DETAIL}?id=${ACTIVITY}`, { world, signedIn: true })
  await join()
  await expect.element(screen().getByText(activity.address)).toBeVisible()
  // Changed after the order screen has loaded, so the screen shows an old address at the time of
  // payment.
  activity.address = '活动室二楼'
  await payButton().click()
  await expectMessage('活动时间或地点有变动，请确认后再支付')
  await expect.element(screen().getByText('活动室二楼')).toBeVisible()
  // The warning comes before the order is sent, so the server has no sign-up yet.
  expect(signUps()).toEqual([])

  await payButton().click()
  await payCash()
  await expect.poll(states).toEqual(['paid'])
  // Changed while the user is on the way back; the new price shows that the activity is loaded
  // again after payment.
  activity.price = 2500
  await expect.element(screen().getByText('已报名: 3人')).toBeVisible()
  await expect.element(button('我要参与（¥25）')).toBeVisible()
})

/** Opens the panel of sign-ups with two that were paid today. */
async function openSignUpRecord() {
  const now = world.now()
  // concat copies the list but not its entries, so this changes the world's own records. It has to
  // happen before the panel requests them.
  signUps(7861).concat(signUps(7862)).forEach(signUp => signUp.payTime = now)
  await visit('/pages/tabbar/local', { world, signedIn: true })
  // Awaited first, so that the panel is there to receive the event.
  await showPanel('communitySignUpRecord_panel', 'slide-in-right')
  sendEvent('communitySignUpRecord')
  await expect.element(button('周末咖啡局：八男八女')).toBeVisible()
  // On a busy machine, a click can miss a button that still moves.
  await expect.poll(() => document.querySelector('.panel-body')!.getAnimations()).toEqual([])
}
/**
 * The numbers at the top of the panel, in their order on the screen; they begin as 1 and 1.
 */
const figures = () => [...document.querySelectorAll('.panel dd')].map(({ textContent }) => textContent.trim())

it('refunds one sign-up and keeps the others', async () => {
  const [signUp] = signUps(7861)
  await openSignUpRecord()
  await button('取消报名').click()
  await expect.element(sheet('服务退款').getByText('¥39').first()).toBeVisible()
  await button('确认退款').click()
  // The first attempt fails on the server, so the sign-up stays listed and the sheet stays open
  // for another try.
  world.fault(`${ORDER}/communityActivityCancelOrder`, { msg: '系统繁忙' })
  await answer('确认')
  await expectMessage('系统繁忙')
  await answer()
  await expect.element(button('周末咖啡局：八男八女')).toBeVisible()

  await button('确认退款').click()
  await answer('确认')
  await expectMessage('活动已取消')
  await expect.element(button('周末咖啡局：八男八女')).not.toBeInTheDocument()
  await expect.element(button('河边夜跑五公里')).toBeVisible()
  // The first figure falls from 1 to 0, and the second still counts the sign-up that was kept.
  await expect.poll(figures).toEqual(['0', '1'])
  // The full ¥39 came back, and the failed attempt did not add to it.
  expect(world.payments.find(({ no }) => no === signUp.paymentNo)!.returned).toBe(3900)
})

it('removes a cancelled sign-up although the reply was lost', async () => {
  await openSignUpRecord()
  await button('取消报名').click()
  await button('确认退款').click()
  // The server cancels the sign-up although the app sees an error, so the panel has to take the
  // result from the server's list.
  world.fault(`${ORDER}/communityActivityCancelOrder`, { lost: true, carriedOut: true })
  await answer('确认')
  await expect.element(sheet('服务退款')).not.toBeInTheDocument()
  await expect.element(button('周末咖啡局：八男八女')).not.toBeInTheDocument()
  await expect.poll(figures).toEqual(['0', '1'])
})

it('keeps the refund of another sign-up open when a slow one has ended', async () => {
  const [first, second] = [...signUps(7861), ...signUps(7862)]
  // Moves the activity five days ahead and, with the check-in removed below, makes its sign-up one
  // that can be cancelled.
  Object.assign(world.activities.find(({ id }) => id === 7862)!, { startTime: world.now() + 5 * 86_400_000, endTime: world.now() + 6 * 86_400_000 })
  second.checkInTime = undefined
  second.bill.goods = 500
  await openSignUpRecord()
  // Both sign-ups now have a cancel button, so the card has to be found by its title first.
  const openRefund = (title: string) => screen().getByRole('article').filter({ hasText: title }).getByRole('button', { name: '取消报名' }).click()
  const releaseReply = world.holdReply(`${ORDER}/communityActivityCancelOrder`)
  await openRefund('河边夜跑五公里')
  await button('确认退款').click()
  await answer('确认')
  // The user closes this sheet while its refund is still running, then opens the other one.
  await sheet('服务退款').getByRole('button', { name: '关闭' }).click()
  await openRefund('周末咖啡局：八男八女')
  await expect.element(sheet('服务退款').getByText('¥39').first()).toBeVisible()
  // The reply belongs to the closed sheet. If it closed the one now open, the next click would
  // find no button.
  releaseReply()
  await expectMessage('活动已取消')
  await button('确认退款').click()
  await answer('确认')
  await expect.element(sheet('服务退款')).not.toBeInTheDocument()
  expect([first.state, second.state]).toEqual(['cancelled', 'cancelled'])
})

it('ignores late figures of another month', async () => {
  await openSignUpRecord()
  await expect.poll(figures).toEqual(['1', '1'])
  await button(/^今/).click()
  // A chosen day replaces the heading of the last seven days with a full date.
  await expect.element(screen().getByRole('heading', { name: /年.[^\n\r\u2028\u2029\u6708]*\u6708.+日/ })).toBeVisible()
  await button('下一月').click()
  await expect.element(screen().getByRole('heading', { name: '近七天' })).toBeVisible()
  // The sign-ups were paid today, so next month has none.
  await expect.poll(figures).toEqual(['0', '0'])

  const releaseReply = world.holdReply(`${ORDER}/communityEnrollStatistics`)
  // This month's figures, 1 and 1, are held back while the user already returns to next month.
  await button('上一月').click()
  await button('下一月').click()
  await expect.poll(figures).toEqual(['0', '0'])
  releaseReply()
  await settled()
  // If the late reply were accepted, the figures would be 1 and 1 under the wrong month.
  expect(figures()).toEqual(['0', '0'])
  // Counting first pages leaves one entry for each time the list starts anew: on opening, on
  // choosing the day, and when the change of month clears that day. The later month changes add
  // none, as no day was chosen then.
  const days = world.requestInputs(`${ORDER}/communityEnrollList`).filter(({ page }) => page === '1').map(({ dateActivityTime }) => dateActivityTime)
  expect(days).toEqual([undefined, expect.stringMatching(/^\d{4}-\d\d-\d\d$/), undefined])
})
