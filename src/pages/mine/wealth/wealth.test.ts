/*
 * Covers withdrawals, the accounts they go to, the repayment of a debt before a withdrawal, and
 * the filters of the money history. `openWithWallet` sets balances in cents, while the screens and
 * the withdrawal request use yuan, so amounts differ by a factor of 100 between setup and input.
 * Held and lost replies create the moments in which a second tap or an outdated amount could move
 * money wrongly, and the recorded requests and the wallet show whether it did.
 */
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { answer, button, dialog, doubleTap, expectMessage, row } from '@tests/person'
import { expect, it } from 'vitest'

const TAKE = '/app/userTake/userTake'
const WITHDRAW = 'pages/mine/wealth/balance/withdraw'

/** Opens `url` for a user with these balances in cents. */
async function openWithWallet(url: string, wallet: object = {}) {
  const world = createWorld()
  const [user] = world.users
  // Overrides just the given balances and keeps the rest of the world's wallet. The returned
  // `user` is the live record, so tests can read or change it later.
  Object.assign(user.wallet, wallet)
  // Earlier withdrawals would count towards the pending number and the daily limit, so the list
  // starts empty.
  world.withdrawals = []
  world.orders = []
  world.refunds = []
  await visit(url, { world, signedIn: true })
  return { world, user }
}

it('withdraws once after several taps, and asks after a lost reply', async () => {
  const { world, user } = await openWithWallet(`/${WITHDRAW}`, { money: 90_000 })
  await button('立即提现').click()
  await expectMessage('请选择提现方式')
  await screen().getByRole('radio', { name: '支付宝' }).click()
  await button('立即提现').click()
  await expectMessage('请输入提现金额')
  const field = screen().getByPlaceholder('输入提现金额')
  await field.fill('1000')
  // The balance of 90_000 cents is 900 yuan, and a larger input is cut down to it.
  await expect.element(field).toHaveValue('900')
  await field.fill('600')
  await doubleTap(button('立即提现'))

  // With the reply held, the button behind the dialog is clicked once more. The click goes to the
  // plain element, as a locator would wait for the button to become clickable.
  const releaseReply = world.holdReply(TAKE)
  await answer('确认提现')
  ;(button('立即提现').element() as HTMLElement).click()
  await expect.element(dialog).not.toBeInTheDocument()
  releaseReply()
  // For 600 the dialog shows 540, which is 10 % less, while the request carries the full 600.
  await expect.element(dialog.getByText('540')).toBeVisible()
  await answer('完成')
  await expect.element(screen().getByText('1 笔提现正在处理')).toBeVisible()
  expect(world.requestInputs(TAKE)).toEqual([{ cardId: world.payees[0].id, money: 600 }])

  // Users can withdraw once a day.
  world.advanceClock(25 * 3_600_000)
  world.fault(TAKE, { lost: true, carriedOut: true })
  await field.fill('100')
  await button('立即提现').click()
  await answer('确认提现')
  // The lost reply hides a withdrawal that did happen: 900 - 600 - 100 = 200. The screen must show
  // the new balance even so.
  await expect.element(screen().getByText('200', { exact: true })).toBeVisible()
  expect(user.wallet.money).toBe(20_000)
  await button('立即提现').click()
  await answer('确认提现')
  await expect.element(dialog.getByText('上次提交没有收到答复', { exact: false })).toBeVisible()
  await answer('取消')
  // Cancelling at the question sends nothing, so the balance is still 200 yuan.
  expect(user.wallet.money).toBe(20_000)
})

it.each([
  ['a user\'s', `/${WITHDRAW}`, TAKE],
  ['a project party\'s', '/pages/project/manage/account/withdraw', '/app/project/projectSquareInfo/take'],
])('accepts %s withdrawal without data in the reply', async (_, screenUrl, path) => {
  const { world } = await openWithWallet(screenUrl, { money: 90_000 })
  // The withdrawal succeeds but its reply has no data, so the dialog has to leave out the
  // withdrawal number.
  world.fault(path, { data: null })
  // Gives the project party's screen an account and a balance of 900. The user's screen needs an
  // account to be chosen instead.
  world.fault('/app/project/projectSquareInfo/takeInfo', { data: { accName: '慢生活', card: '6217000000001234', accMoney: 900 } }, 9)
  if (path === TAKE)
    await screen().getByRole('radio', { name: '支付宝' }).click()
  await screen().getByPlaceholder('输入提现金额').fill('200')
  await button('立即提现').click()
  await answer('确认提现')
  await expect.element(dialog).toHaveTextContent('申请成功')
  await expect.element(dialog).not.toHaveTextContent('提现编号')
})

it('adds, chooses and removes accounts, and limits chat app withdrawals to 500', async () => {
  const { world } = await openWithWallet(`/${WITHDRAW}`, { money: 90_000 })
  world.outcomes.chatLogin = 'cancel'
  await button('绑定微信').click()
  await expectMessage('微信获取失败')
  world.outcomes.chatLogin = 'success'
  await button('绑定微信').click()
  await screen().getByRole('radio', { name: '微信' }).click()
  // The limit includes 500 itself: one cent more is refused, and exactly 500 gets as far as the
  // confirmation.
  await screen().getByPlaceholder('输入提现金额').fill('500.01')
  await button('立即提现').click()
  await expectMessage('微信提现的最大金额为500')
  await screen().getByPlaceholder('输入提现金额').fill('500')
  await button('立即提现').click()
  await answer('取消提现')

  await button('解绑').first().click()
  await expect.element(button('绑定微信')).toBeVisible()
  // Removing the chosen account must also clear the choice, otherwise a withdrawal could name an
  // account that is gone.
  await button('立即提现').click()
  await expectMessage('请选择提现方式')

  // Removes the remaining account, so the list checked at the end holds the new one alone.
  await button('解绑').click()
  await button('绑定支付宝').click()
  await screen().getByPlaceholder('支付宝实名用户').fill('林小满')
  await screen().getByPlaceholder('支付宝账户').fill('xiaoman@example.com')
  // The typed text stays after a refusal.
  world.fault('/app/userTake/bindBankCard', { msg: '系统繁忙' })
  await button('绑定').click()
  await answer()
  await button('绑定').click()
  // The option shows the account masked, while the world keeps it in full.
  await expect.element(screen().getByRole('radio', { name: '(xi**om)支付宝' })).toBeVisible()
  expect(world.payees).toMatchObject([{ type: 3, username: '林小满', backCard: 'xiaoman@example.com' }])
})

// The debt is 10_000 cents. Balances of 3000 + 2000 leave 5000 to pay, shown as 50.00; 8000 + 4000
// cover it all, so no cashier opens and the message differs.
it.each([
  ['50.00', { money: 3000, use: 2000 }, '支付成功'],
  ['0', { money: 8000, use: 4000 }, '已还款'],
])('repays a debt before a withdrawal, with %s in cash', async (cash, wallet, thanks) => {
  const { user } = await openWithWallet('/pages/mine/wealth/balance/index', { ...wallet, debt: 10_000 })
  await row('去提现').click()
  await expect.element(dialog.getByText(cash, { exact: true })).toBeVisible()
  await answer('确认偿还')
  if (Number(cash))
    await button('确认支付').click()
  await expectMessage(thanks)
  await expect.element(screen().getByText('100', { exact: true })).not.toBeInTheDocument()
  expect(user.wallet.debt).toBe(0)
  // With the debt gone, the same row leads to the withdrawal screen instead of the dialog.
  await row('去提现').click()
  await expect.poll(route).toBe(WITHDRAW)
})

it('repays only the debt that was shown', async () => {
  const WALLET = '/app/userTake/userMoneyIndex'
  const { world, user } = await openWithWallet('/pages/mine/wealth/balance/index', { money: 90_000, use: 0, debt: 10_000 })
  await expect.element(row('去提现')).toBeVisible()
  $navigateToPage('/pages/mine/set/index')
  await expect.poll(route).toBe('pages/mine/set/index')
  // Raises the debt from 100 to 500 yuan while another screen is in front.
  user.wallet.debt = 50_000
  // The dialog opens with the old amount while the screen reloads.
  const releaseReply = world.holdReply(WALLET)
  history.back()
  await row('去提现').click()
  releaseReply()
  await expect.element(screen().getByText('500', { exact: true })).toBeVisible()
  // The dialog was opened for 100, so confirming is refused although 500 is on show by now.
  // Opening it again takes up the new amount.
  await answer('确认偿还')
  await expectMessage('价格有变动，请确认后再支付')
  await row('去提现').click()
  // If the wallet can't be read again at confirmation, no repayment may be sent.
  world.fault(WALLET, { lost: true })
  await answer('确认偿还')
  await expectMessage('服务器维护中，无法请求')
  expect(world.requestInputs('/app/user/creditRepay')).toEqual([])
  await row('去提现').click()
  await answer('确认偿还')
  await expectMessage('已还款')
  // One repayment of the full new debt: 90_000 - 50_000 = 40_000 cents.
  expect(user.wallet).toMatchObject({ money: 40_000, debt: 0 })
})

it('filters the history by type and day', async () => {
  const LOG = '/app/money/moneyLogType'
  const { world } = await openWithWallet('/pages/mine/wealth/other/index?title=福利卷&code=3-3,6-1&keyName=gift', { gift: 0 })
  await expect.element(screen().getByText('福利卷(0.00)')).toBeVisible()
  const all = { page: '1', pageSize: '10', year: '', month: '', day: '', wallTypeS: '3-3,6-1' }
  // A chosen type replaces `wallTypeS` by `type` and `code`, so the other fields are kept apart
  // for that case.
  const { wallTypeS, ...some } = all
  // Looks at the newest request for page 1, since further pages may have been loaded after it. The
  // matcher is added by the caller, and polling repeats until it fits.
  const last = () => expect.poll(() => world.requestInputs(LOG).findLast(({ page }) => page === '1'))
  await last().toEqual(all)

  async function choose(shown: string, type: string) {
    await row(shown).click()
    await screen().getByRole('dialog').getByRole('button', { name: type }).click()
    await button('确定').click()
  }
  await choose('财务类型/业务类型', '收入')
  await last().toEqual({ ...some, type: '1', code: 'gift/福利赠送' })
  await expect.element(screen().getByText('+¥300').first()).toBeVisible()
  await choose('收入/福利赠送', '财务类型')
  // Choosing the first entry again removes the type filter and brings back the original query.
  await last().toEqual(all)

  await row('选择日期').click()
  await screen().getByRole('dialog').getByRole('button', { name: '15', exact: true }).click()
  await button('确定').click()
  // Year and month depend on the current date, so just the day and the type list are compared.
  await last().toMatchObject({ day: '15', wallTypeS })
  await row('-15').click()
  // Cancelling in the calendar clears the chosen day rather than keeping it.
  await button('取消').click()
  await last().toEqual(all)
})
