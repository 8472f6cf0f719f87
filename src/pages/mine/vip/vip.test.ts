/*
 * Tests how membership levels are looked up, shown and bought, in cash or from the balance.
 * `openAsMember` prepares a user in a fresh world, the tests then go from the current level to the
 * order screen and pay, and the world's user shows what was really bought and charged. Most of the
 * care goes into repeated payment: double taps, lost replies, a restarted app and a cash payment
 * whose result arrives late must not charge the user twice unasked.
 */
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { deduct, payButton, payCash } from '@tests/checkout'
import { answer, button, dialog, expectMessage, row } from '@tests/person'
import { expect, it } from 'vitest'
import { pressBack } from '@/shell/backPress'
import { vipLevelOf } from './vipLevelConfig'

const MINE = '/pages/mine/vip/currVip'
const expectScreen = (name: string) => expect.poll(route).toBe(`pages/mine/vip/${name}`)
const BUY = '/app/user/buyVip'

/** Opens `url` for a user with this level and these balances in cents. */
async function openAsMember(vipCode: string, vipStep: number, wallet: object, url = MINE) {
  const world = createWorld()
  const [user] = world.users
  // Changes the world's own user before the visit. The same object is returned, so later
  // expectations on `user` see what the server has done.
  Object.assign(user, { vipCode, vipStep, joinNum: 0 })
  // Balances not given are 0. The unit is cents: 3_000_000 is ¥30000, enough for three purchases
  // at ¥10000.
  Object.assign(user.wallet, { use: 0, money: 0, ...wallet })
  world.memberships = []
  await visit(url, { world, signedIn: true })
  return { world, user }
}

// `above` is the number of higher levels: vip3 and vip4 for vip2, none for joint members. Without
// a step, the entry of step 1 is used, hence 2 - 1 = 1 upgrade to the first title, while `vipLv`
// stays empty. Step 22 falls back to the entry of step 15, which has no next title, but keeps its
// own number.
it.each([
  [{ vipCode: 'vip2', vipLevel: 2 }, { vipLv: '', limitSign: '', nextLimit: '', above: 2 }],
  [{ vipCode: 'vip4' }, { vipLv: '', limitSign: '', nextLimit: '升级1次可成为社区服务商', above: 0 }],
  [{ vipCode: 'vip4', vipLevel: 3 }, { vipLv: 3, limitSign: '社区服务商', nextLimit: '升级2次可成为运营总监', above: 0 }],
  [{ vipCode: 'vip4', vipLevel: 14 }, { vipLv: 14, limitSign: '运营总监', nextLimit: '升级1次可成为区域董事长', above: 0 }],
  [{ vipCode: 'vip4', vipLevel: 22 }, { vipLv: 22, limitSign: '区域董事长', nextLimit: '', above: 0 }],
])('finds the level of %o', (user, { above, ...expected }) => {
  const level = vipLevelOf(user)
  expect(level).toMatchObject(expected)
  expect(level.vipSwiperList).toHaveLength(above)
})

it('buys a higher level at the cashier and applies it at once', async () => {
  const { world, user } = await openAsMember('vip2', 0, {})
  await button('升级会员').click()
  await expectScreen('vipList')
  await row('联营会员').click()
  await expect.element(row('联营会员')).toHaveAttribute('aria-current', 'true')
  await button('确认开通').click()
  await expectScreen('order')
  await expect.element(screen().getByText('应付现金：¥10000')).toBeVisible()

  // Closing the cashier buys nothing, and the user can try again.
  await payButton().click()
  await expect.element(screen().getByText('收银台')).toBeVisible()
  pressBack()
  await expect.element(screen().getByText('收银台')).not.toBeInTheDocument()
  await payButton().click()
  // Taken before paying, because the success message is followed by a change of screen. The old
  // page must already be inert by then, so that no further tap reaches it.
  const checkout = screen().element().querySelector('main')!
  await payCash()
  await expectMessage('支付成功')
  expect(checkout.inert).toBe(true)
  await expectScreen('currVip')

  await expect.element(screen().getByText('联营会员')).toBeVisible()
  expect(user).toMatchObject({ vipCode: 'vip4', vipStep: 1 })
  // The cashier was opened twice, but a single purchase is on record. A first purchase of this
  // level starts the user at step 1.
  expect(world.requestInputs(BUY)).toMatchObject([{ vipid: 4, vipType: 1, payType: 20 }])
  await button('开通记录').click()
  await expectScreen('historyRecord')
  await expect.element(screen().getByText('购买联营会员')).toBeVisible()
})

it('asks before a level is paid again after the phone has closed the app', async () => {
  const { world } = await openAsMember('vip3', 0, {}, '/pages/mine/vip/order?code=vip4')
  await payButton().click()
  await expect.element(screen().getByText('收银台')).toBeVisible()
  // Copies the stored entry while the cashier is still open and hands it to the second visit,
  // which stands for the restarted app in the same world.
  const VLM_UNANSWERED = JSON.parse(localStorage.VLM_UNANSWERED)
  await visit('/pages/mine/vip/order?code=vip4', { world, signedIn: true, stored: { VLM_UNANSWERED } })
  await payButton().click()
  await expectMessage('上次提交没有收到答复，订单可能已经生成。请先查看，以免重复下单')
})

it('buys a joint member\'s next step from the balance once', async () => {
  const { world, user } = await openAsMember('vip4', 4, { money: 3_000_000 })
  await expect.element(screen().getByText('V.6')).toBeVisible()
  await button('升级会员').click()
  await button('立即购买').click()
  await expectScreen('order')
  await expect.element(screen().getByText('V.5')).toBeVisible()
  await deduct('使用余额')
  await expect.element(screen().getByText('应付现金：¥0')).toBeVisible()

  world.fault(BUY, { msg: '系统繁忙' })
  await payButton().click()
  await answer()
  const releaseReply = world.holdReply(BUY)
  // The plain element can be clicked after the success message without the locator's wait for an
  // enabled button.
  const element = payButton().element() as HTMLElement
  await payButton().dblClick()
  releaseReply()
  await expectMessage('购买成功')
  element.click()
  await expectScreen('currVip')
  await expect.element(screen().getByText('运营总监', { exact: true })).toBeVisible()
  // The refusal, the double tap and the late click add up to one purchase: step 4 + 1 = 5, and
  // 3_000_000 - 1_000_000 cents.
  expect(user).toMatchObject({ vipStep: 5, wallet: { money: 2_000_000 } })
})

it('shows the new step before it buys another one after a lost reply', async () => {
  const { world, user } = await openAsMember('vip4', 2, { money: 3_000_000 })
  await button('升级会员').click()
  await button('立即购买').click()
  await expect.element(screen().getByText('V.3')).toBeVisible()
  await deduct('使用余额')
  await expect.element(screen().getByText('应付现金：¥0')).toBeVisible()
  // The server carries out the purchase but its reply is lost, so the server is at step 3 while
  // the screen still offers V.3.
  world.fault(BUY, { lost: true, carriedOut: true })
  await payButton().click()
  await expect.poll(() => user.vipStep).toBe(3)

  await payButton().click()
  await answer('重新提交')
  // Submitting again must notice the new step first. It shows V.4 and charges nothing until the
  // user pays once more.
  await expectMessage('会员级别有变动，请确认后再支付')
  await expect.element(screen().getByText('V.4')).toBeVisible()
  expect(user).toMatchObject({ vipStep: 3, wallet: { money: 2_000_000 } })
  await payButton().click()
  await answer('重新提交')
  await expectMessage('购买成功')
  expect(user).toMatchObject({ vipStep: 4, wallet: { money: 1_000_000 } })
})

it('doesn\'t sell a level again to a user who got it despite a lost reply', async () => {
  const { world, user } = await openAsMember('vip2', 0, { money: 3_000_000 }, '/pages/mine/vip/order?code=vip4')
  await deduct('使用余额')
  await expect.element(screen().getByText('应付现金：¥0')).toBeVisible()
  world.fault(BUY, { lost: true, carriedOut: true })
  await payButton().click()
  await expect.poll(() => user.vipCode).toBe('vip4')
  await payButton().click()
  // Even a confirmed repeat buys nothing here, since the level is already owned. The balance has
  // paid for it once.
  await answer('重新提交')
  await expect.element(screen().getByText('您已开通该会员级别')).toBeVisible()
  expect(user).toMatchObject({ vipStep: 1, wallet: { money: 2_000_000 } })
})

it('asks before a level just paid in cash is also paid from the balance', async () => {
  const { world, user } = await openAsMember('vip4', 4, { money: 3_000_000 })
  // This fixed reply reports the cash payment as successful to the app.
  world.fault('/sandbox/play', { body: '{"outcome":"success"}' })
  // Starts from the current level screen, so each call has to wait until that screen is back.
  const openOrder = async () => {
    await button('升级会员').click()
    await button('立即购买').click()
    await expectScreen('order')
  }
  await openOrder()
  await payButton().click()
  await payCash()
  await expectScreen('currVip')
  await openOrder()
  await deduct('使用余额')
  await payButton().click()
  await expect.element(dialog).toHaveTextContent('刚才已支付成功¥10000，结果可能稍后才显示。是否再支付一次？')
  await answer('不再支付')
  // Declining leaves the balance alone. The question comes back at the next attempt, and agreeing
  // to it takes ¥10000.
  expect(user.wallet.money).toBe(3_000_000)
  await payButton().click()
  await answer('再次支付')
  await expectMessage('购买成功')
  expect(user.wallet.money).toBe(2_000_000)

  // The next step is another purchase, which needs no question.
  await expectScreen('currVip')
  await openOrder()
  await deduct('使用余额')
  await payButton().click()
  await expectMessage('购买成功')
  expect(user.wallet.money).toBe(1_000_000)
})
