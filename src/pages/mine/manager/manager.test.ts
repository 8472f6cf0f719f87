/*
 * Drives the manager's screens in a browser against a sandbox world, and checks both what the
 * person sees and what the sandbox then holds. Most tests create a world, pick or change its
 * records, open a screen with `visit` and act through buttons and fields. The picked records are
 * live: a request that is carried out changes the same object, so a test can poll
 * `second.wallet.use` or `customer.vipCode`. Faults and held replies have to be set up before the
 * action that sends the request.
 */
import { createWorld } from '@sandbox/world'
import { route, screen, settled, visit } from '@tests/app'
import { answer, button, dialog, expectMessage, field, me, tab } from '@tests/person'
import { expect, it } from 'vitest'
import { page } from 'vitest/browser'
import { pressBack } from '@/shell/backPress'

const ADD_CHANNEL = '/app/data/appDataRoleUser/addRoleUser'

it('credits only the user found by phone number, and asks before a resend', async () => {
  const world = createWorld()
  const [, first, second] = world.users
  await visit('/pages/mine/manager/sysPay/index', { world, signedIn: true })
  const phone = screen().getByPlaceholder('请输入手机号码')
  // Loses the answer to the lookup that typing the number starts, so the name can't be filled in
  // yet.
  world.fault('/app/data/appDataApproval/queryByTepUser', { lost: true })
  await phone.fill(first.mobile!)
  await expectMessage('服务器维护中，无法请求')
  // The button has to look the user up again: the name appears now, and after that the missing
  // amount is reported.
  await button('充值').click()
  await expect.element(screen().getByPlaceholder('系统自动填充')).toHaveValue(first.realName)
  await expectMessage('请输入消费金金额')

  // Keeps the lookups unanswered while a second number replaces the first. After the release the
  // name must belong to `second`, so an answer for `users[3]` must not end up beside the other
  // number.
  const releaseReply = world.holdReply('/app/data/appDataApproval/queryByTepUser')
  await phone.fill(world.users[3].mobile!)
  await phone.fill(second.mobile!)
  releaseReply()
  await expect.element(screen().getByPlaceholder('系统自动填充')).toHaveValue(second.realName)
  // Text that isn't a number gets the same message as an empty amount.
  await screen().getByPlaceholder('请输入消费金充值金额').fill('abc')
  await button('充值').click()
  await expectMessage('请输入消费金金额')

  // The wallet counts in cents, the field in yuan: 50 typed below adds 5000 to `use`.
  const balanceBefore = second.wallet.use
  await screen().getByPlaceholder('请输入消费金充值金额').fill('50')
  // The sandbox credits the money but its reply is lost, so the screen can't know whether the
  // payment was made.
  world.fault('/app/data/appDataRecharge/submit', { lost: true, carriedOut: true })
  await button('充值').click()
  await expect.element(dialog).toHaveTextContent(`${second.realName}（${second.mobile}） 消费金：¥50`)
  await answer('充值')
  await expect.poll(() => second.wallet.use).toBe(balanceBefore + 5000)
  // The button must come back after the lost reply, or the manager couldn't try again.
  await expect.element(button('充值')).toBeEnabled()
  await button('充值').click()
  await answer('充值')
  // The same payment needs a second confirmation now. Cancelling it leaves the balance at +5000; a
  // resend without the question would make it +10000.
  await expect.element(dialog).toHaveTextContent('可能已经成功')
  await answer('取消')
  expect(second.wallet.use).toBe(balanceBefore + 5000)
})

it.each([
  ['sysPay', '充值'],
  ['loginRestrict', '确认注销限控'],
])('asks nothing after the manager has left %s', async (tool, action) => {
  const world = createWorld()
  await visit('/pages/mine/set/index', { world, signedIn: true })
  // Opened on top of the settings screen, so that `history.back()` below has a screen to return
  // to.
  $navigateToPage(`/pages/mine/manager/${tool}/index`)
  await expect.poll(route).toBe(`pages/mine/manager/${tool}/index`)
  // The lookup is still pending when the manager leaves. Its late answer must not open a
  // confirmation over the settings screen.
  const releaseReply = world.holdReply('/app/data/appDataApproval/queryByTepUser')
  await field('请输入手机号码').fill(world.users[1].mobile!)
  // Without an amount, sysPay would stop at the message about the amount, and the absent dialog
  // would prove nothing.
  if (tool === 'sysPay')
    await field('请输入消费金充值金额').fill('50')
  await button(action).click()
  history.back()
  await expect.poll(route).toBe('pages/mine/set/index')
  releaseReply()
  // A check for an absent dialog passes at once, so the effects of the late reply have to be
  // awaited first.
  await settled()
  await expect.element(dialog).not.toBeInTheDocument()
})

it('activates a customer\'s level after its approval', async () => {
  const world = createWorld()
  // Starts from vip1, so that vip2 at the end can only come from the approval.
  const customer = world.users.find(({ vipCode }) => vipCode === 'vip1')!
  await visit('/pages/mine/manager/insteadPay/index', { world, signedIn: true })
  await screen().getByPlaceholder('请输入客户手机').fill(customer.mobile!)
  await expect.element(screen().getByPlaceholder('系统自动填充').first()).toHaveValue(customer.realName)
  // No division code was entered, so this attempt ends with a message. The request to approve is
  // put into the world directly instead.
  await button('确认').click()
  await expectMessage('事业部编码错误')
  // Leaves one request on the approval screen, so each radio name and button matches a single
  // element.
  world.managerRequests = []
  // State 1 is a request still to be decided; the next test shows 2 and 3 as the decided states.
  // The amount is in cents, so 30_000 is 300 yuan.
  world.managerRequests.push({ id: world.nextId(), kind: 'package', userId: customer.id, requesterId: me(world).id, cents: 30_000, vipCode: 'vip2', time: world.now(), state: 1 })

  await visit('/pages/mine/manager/businessApproval/index', { world, signedIn: true })
  await button('确定').click()
  await expectMessage('请选择通过驳回项')
  // Switches from reject to approve before sending. The later choice has to count, which the
  // single entry with `type: 2` confirms.
  await screen().getByRole('radio', { name: '驳回' }).click()
  await screen().getByRole('radio', { name: '通过' }).click()
  await button('确定').click()
  await expect.poll(() => customer.vipCode).toBe('vip2')
  // The outer array holds the requests and the inner one the decisions within a request: one
  // request with one decision.
  expect(world.requestInputs('/app/data/appDataApproval/operate')).toEqual([[{ id: expect.anything(), type: 2 }]])
  expect(route()).toBe('pages/mine/manager/businessApproval/index')
})

it('removes requests that another manager has decided', async () => {
  const world = createWorld()
  // Needs two open package requests: one to be decided elsewhere, one to remain.
  const [first, second] = world.managerRequests.filter(({ kind, state }) => kind === 'package' && state === 1)
  await visit('/pages/mine/manager/businessApproval/index', { world, signedIn: true })
  const rejects = screen().getByRole('radio', { name: '驳回' })
  await rejects.first().click()
  await rejects.last().click()
  // Another manager approves the first request while this screen still lists both as open.
  Object.assign(first, { state: 2 })
  await button('确定').click()
  await answer('确认')
  // The decided request disappears, and the remaining one keeps its choice, so it can be sent
  // without choosing again.
  await expect.poll(() => rejects.elements().length).toBe(1)
  await expect.element(rejects).toBeChecked()
  await button('确定').click()
  await expect.poll(() => second.state).toBe(3)
  // The rejection made on the outdated screen must not overwrite the other manager's approval.
  expect(first.state).toBe(2)
})

it('renames a channel', async () => {
  const world = createWorld()
  const [, channel] = world.channels
  await visit('/pages/mine/manager/channelManage/index', { world, signedIn: true })
  await tab('渠道一览表').click()
  // The last edit button belongs to `channel`, the record that the final check reads.
  await button('操作：修改').last().click()
  await field('请输入渠道名称').fill('西南渠道')
  await button('修改并保存').click()
  await expect.poll(() => channel.name).toBe('西南渠道')
})

it('creates another channel although the reply for the first one is late', async () => {
  const world = await visit('/pages/mine/manager/sysPay/index', { signedIn: true })
  // Both submissions are made while replies are held, so the first result is still unknown when
  // the second form is filled in.
  const releaseReply = world.holdReply(ADD_CHANNEL)
  for (const [index, name] of ['华东渠道', '西北渠道'].entries()) {
    $navigateToPage('/pages/mine/manager/channelManage/index')
    await expect.poll(route).toBe('pages/mine/manager/channelManage/index')
    await field('请输入手机号码').fill(world.users[index + 1].mobile!)
    await field('请输入渠道名称').fill(name)
    await button('新增并保存').click()
    // The question comes up for the second channel alone (`index` 1), because the first submission
    // is still unanswered then.
    if (index)
      await answer('仍要提交')
    await expect.poll(() => world.requestInputs(ADD_CHANNEL)).toHaveLength(index + 1)
    // Goes back to the start screen, so that the next round opens the form anew.
    pressBack()
    await expect.poll(route).toBe('pages/mine/manager/sysPay/index')
  }
  releaseReply()
  // `arrayContaining` accepts other channels and any order.
  await expect.poll(() => world.channels.map(({ name }) => name)).toEqual(expect.arrayContaining(['华东渠道', '西北渠道']))
})

it('saves the changes of a gift once', async () => {
  const world = createWorld()
  const [gift] = world.giveaways
  // A landline number, which the test leaves alone in the form. It has to be sent as it is,
  // although the keeper's number is checked as a mobile number.
  gift.tep = '0571-87654321'
  const address = '新地址 8 号'
  // `backImg` is JSON text holding an array with the posters. Their order in it is what the move
  // below changes.
  const [first, second] = JSON.parse(gift.backImg)
  const keeper = world.users[2]
  await visit('/pages/mine/manager/xcxTokerManage/index', { world, signedIn: true })
  await button('编辑').click()
  await expect.element(field('系统自动填充')).toHaveValue(me(world).realName)
  // Ten digits, one short of a mobile number, so the save must stop before a request.
  await field('请输入').nth(2).fill('1380000000')
  await button('保存').click()
  await expectMessage('核销电话错误')
  await field('请输入').nth(2).fill(keeper.mobile!)
  await expect.element(field('系统自动填充')).toHaveValue(keeper.realName)
  // Another manager corrects the address meanwhile.
  gift.address = address
  // Moves the second poster up, which turns [first, second] into [second, first] in the request.
  await button('海报2').click()
  await page.getByRole('button', { name: '上移' }).click()
  // A double click, while the check below expects a single edit request.
  await button('保存').dblClick()
  await expectMessage('保存成功')
  // `address` has the other manager's correction, although the form was opened before it. Fields
  // left untouched must not put old values back.
  expect(world.requestInputs('/app/toker/appToker/edit')).toEqual([{ id: `${gift.id}`, shopName: '小满茶铺', tep: '0571-87654321', address, musicImg: '', userId: keeper.id, backImg: JSON.stringify([second, first]) }])

  // A new gift starts with an empty form. Values left from the edited gift would let the save get
  // past the shop name.
  await button('新增礼品').click()
  await button('保存').click()
  await expectMessage('请填写商家名称')
})

it('names the gift before it is deleted, because another one can have taken its place', async () => {
  const world = createWorld()
  const [gift] = world.giveaways
  // The second gift differs in id and name, so the dialog's text tells which of the two is about
  // to go.
  const next = { ...gift, id: gift.id - 1, shopName: '第二家' }
  world.giveaways = [gift, next]
  await visit('/pages/mine/manager/xcxTokerManage/index', { world, signedIn: true })
  // The gift is deleted but the reply is lost, so the screen can only say that it may have worked.
  world.fault('/app/toker/appToker/delete', { lost: true, carriedOut: true })
  await button('删除').first().click()
  await expect.element(dialog).toHaveTextContent(`是否删除礼品：${gift.shopName}`)
  await answer('删除')
  await expect.element(dialog).toHaveTextContent('可能已经成功')
  await answer()
  // The list has to be up to date before the next tap: the remaining delete button now belongs to
  // the second gift.
  await expect.element(screen().getByText(gift.shopName)).not.toBeInTheDocument()
  await button('删除').click()
  await expect.element(dialog).toHaveTextContent('是否删除礼品：第二家')
  await answer('取消')
  // Cancelling keeps the second gift, so one deletion was carried out in total.
  expect(world.giveaways).toEqual([next])
})
