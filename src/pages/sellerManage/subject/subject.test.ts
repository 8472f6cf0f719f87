/*
 * Checks choosing a company, its staff and permissions, and withdrawals, with a simulated server
 * behind the screens. Several tests hold a reply back, go on working and then release it, because
 * a late answer must not change what belongs to another company, person or form. Others lose a
 * reply after the server has acted, and the outcome must still be right. Permission checks read
 * `$store.sellerManage`, while the records in `world` show what was really saved.
 */
import { accountOf } from '@sandbox/selling/account'
import { MENU } from '@sandbox/selling/menu.seed'
import { createWorld } from '@sandbox/world'
import { route, screen, settled, visit } from '@tests/app'
import { answer, button, dialog, expectMessage, field, me, person, tab } from '@tests/person'
import { passSlider } from '@tests/slider'
import { expect, it } from 'vitest'

const SUBJECT = 'pages/sellerManage/subject'
const stored = { VLM_SELLER: { businessId: 4002, staffId: 0, type: 0 } }

it('separates the permissions of two companies, and shows the account only to owners', async () => {
  const world = createWorld()
  await visit(`/${SUBJECT}/list`, { world, signedIn: true })
  await button(/自营管理/).click()
  await expect.element(screen().getByText('我的账户')).toBeVisible()
  await button('地址管理').click()
  await expect.poll(route).toBe('pages/sellerManage/eCommerce/address/index')
  expect($store.sellerManage).toMatchObject({ storeId: 3002, storeType: 1 })
  expect($store.sellerManage.checkLimit('store:add')).toBeTruthy()
  await button('返回').click()
  await button(/餐饮/).click()
  await expect.element(dialog).toHaveTextContent('请联系平台客服开通店铺')
  await answer('取消')
  await button('切换主体').click()

  // Holding the second company's menu makes the gap visible in which its permissions are unknown.
  // Those of the first company must be gone by then, or they would apply to the wrong one.
  const releaseReply = world.holdReply('/app/store/moveMenu/getShopList')
  await button(/代为管理/).click()
  await expect.poll(route).toBe(`${SUBJECT}/detail`)
  expect($store.sellerManage.checkLimit('store:add')).toBeUndefined()
  releaseReply()
  await expect.element(button('商品管理')).toBeVisible()
  expect(screen().getByText(/我的账户|管理设置|店铺信息/).elements()).toEqual([])
  expect($store.sellerManage.checkLimit('category:add')).toBeTruthy()

  // New permissions apply when the staff member returns to this screen.
  await button('分类管理').click()
  await expect.poll(route).toBe('pages/sellerManage/eCommerce/type/index')
  // The signed-in user is a staff member of company 4001 and is found there by phone number.
  // Replacing `menuIds` below has to show on the way back from the category screen.
  const helper = world.subjects.find(({ id }) => id === 4001)!.staff.find(({ mobile }) => mobile === me(world).mobile)!
  const tools = MENU[0].tools
  helper.menuIds = [tools.find(({ name }) => name === '配送管理')!.id]
  await button('返回').click()
  await expect.element(button('配送管理')).toBeVisible()
  await expect.element(button('分类管理')).not.toBeInTheDocument()
  expect($store.sellerManage.checkLimit('category:add')).toBeUndefined()
})

it('gives the next company no permissions of one that was left on a slow line', async () => {
  const world = createWorld()
  await visit(`/${SUBJECT}/list`, { world, signedIn: true })
  // The first company's reply arrives after the second company's menu is on screen. `store:add`
  // belongs to the first, so finding it would mean the late reply was applied.
  const releaseReply = world.holdReply('/app/store/moveMenu/getShopList')
  await button(/自营管理/).click()
  await button('切换主体').click()
  await button(/代为管理/).click()
  await expect.element(button('商品管理')).toBeVisible()
  releaseReply()
  await settled()
  expect($store.sellerManage.checkLimit('category:add')).toBeTruthy()
  expect($store.sellerManage.checkLimit('store:add')).toBeUndefined()
})

it('keeps a typed staff member while another one is deleted', async () => {
  const world = createWorld()
  const { staff } = world.subjects.find(({ id }) => id === 4002)!
  const before = staff.length
  await visit(`/${SUBJECT}/set`, { world, signedIn: true, stored })
  // The deletion is still under way while the name is typed, so finishing it must not clear the
  // form.
  const releaseReply = world.holdReply('/app/store/moveStaff/deleteStaff')
  await button('删除').first().click()
  await answer('删除')
  await field('姓名').fill('小陆')
  releaseReply()
  await expect.poll(() => staff.length).toBe(before - 1)
  await settled()
  await expect.element(field('姓名')).toHaveValue('小陆')
})

it('finds a staff member by phone number and saves the selected permissions', async () => {
  const world = createWorld()
  const [first, second] = [person(world, '一只咖啡豆'), person(world, '木木木匠')]
  const { staff } = world.subjects.find(({ id }) => id === 4002)!
  await visit(`/${SUBJECT}/set`, { world, signedIn: true, stored })
  // Holds the lookup of the first number. The second person's name shows before the release, and
  // the late reply must not replace it with the first one's.
  const releaseReply = world.holdReply('/app/user/tepUser')
  await field('手机号码').fill(first.mobile!)
  await field('手机号码').fill(second.mobile!)
  await expect.element(field('姓名')).toHaveValue(second.realName)
  releaseReply()
  await button('添加员工').click()
  await expectMessage('请选择权限')
  await expect.element(field('姓名')).toHaveValue(second.realName)

  // Shops share permission names, so `shop` is the position among the boxes that match the name.
  const tick = (name: RegExp, shop: number) => screen().getByRole('checkbox', { name }).nth(shop).click()
  await tick(/新增分类/, 0)
  await tab('便利店').click()
  // The shop for home services comes in between.
  await tick(/全选/, 2)
  // 全选 grants the shop's permissions and this click takes one back, so the result contains 91400
  // but not 91410.
  await tick(/订单管理/, 2)
  // Nothing is added this time, but the screen can't know that. It therefore asks before the
  // second request, and 仍要提交 sends it.
  world.fault('/app/store/moveStaff/addStaff', { lost: true })
  await button('添加员工').click()
  await expect.element(button('添加员工')).toBeEnabled()
  await button('添加员工').click()
  await answer('仍要提交')
  await expectMessage(`${second.realName}成为您的员工`)
  const { menuIds } = staff.at(-1)!
  expect(menuIds.slice(0, 2)).toEqual([91131, 91100])
  expect(menuIds).toContain(91400)
  expect(menuIds).not.toContain(91410)

  await button(/展开/).click()
  await button('修改').last().click()
  await expect.element(field('姓名')).toHaveValue(second.realName)
  // Tags in a name must be kept and displayed as plain characters. Rendered as markup, they would
  // be missing from the dialog's text.
  await field('姓名').fill('<b>阿木</b>')
  await button('修改员工').click()
  await expect.poll(() => staff.at(-1)).toMatchObject({ name: '<b>阿木</b>', menuIds })
  await button(/展开/).click()
  await button('删除').last().click()
  await expect.element(dialog).toHaveTextContent('是否删除员工：<b>阿木</b>')
  await answer('删除')
  await expect.poll(() => staff.length).toBe(2)
})

it('asks before a staff member is added again after a lost reply', async () => {
  const world = createWorld()
  const { staff } = world.subjects.find(({ id }) => id === 4002)!
  const before = staff.length
  const { mobile, realName } = person(world, '木木木匠')
  await visit(`/${SUBJECT}/set`, { world, signedIn: true, stored })
  await field('手机号码').fill(mobile!)
  await expect.element(field('姓名')).toHaveValue(realName)
  await screen().getByRole('checkbox', { name: /新增分类/ }).first().click()
  // Here the person has been added, though the form still holds the input. Cancelling the question
  // must leave one new entry, and no success may be reported.
  world.fault('/app/store/moveStaff/addStaff', { lost: true, carriedOut: true })
  await button('添加员工').click()
  await expect.poll(() => staff.length).toBe(before + 1)
  await button(/展开/).click()
  await expect.element(screen().getByText(realName)).toBeVisible()

  await button('添加员工').click()
  await answer('取消')
  await expect.element(button('添加员工')).toBeEnabled()
  await expect.element(field('手机号码')).toHaveValue(mobile)
  expect(screen().getByText(/成为您的员工/).elements()).toEqual([])
  expect(staff).toHaveLength(before + 1)

  $outLogin()
  // A record stays in storage after signing out, so neither the phone number nor the name may be
  // found in any stored value.
  expect(localStorage.VLM_UNANSWERED).toMatch(/\d/)
  expect(Object.values(localStorage).join()).not.toMatch(new RegExp(`${mobile}|${realName}`))
})

it('keeps permissions changed elsewhere when a name is corrected', async () => {
  const world = createWorld()
  const [first] = world.subjects.find(({ id }) => id === 4002)!.staff
  await visit(`/${SUBJECT}/set`, { world, signedIn: true, stored })
  await button('修改').first().click()
  await expect.element(field('姓名')).toHaveValue(first.name)
  await field('姓名').fill('小陆')
  const added = screen().getByRole('checkbox', { name: /新增分类/ }).first()
  const wasGranted = first.menuIds.includes(91131)
  await added.click()
  // The colleague's list keeps 91131 as it was and sets 91100 and 91110. The user's click flips
  // 91131 alone: if it was granted, the result is 91100 and 91110, otherwise 91131 follows them.
  // Saving the form's whole list could lose the colleague's change.
  first.menuIds = [91100, 91110, ...wasGranted ? [91131] : []]
  await button('修改员工').click()
  await expect.poll(() => first).toMatchObject({ name: '小陆', menuIds: [91100, 91110, ...wasGranted ? [] : [91131]] })
})

it('selects the first open shop', async () => {
  const world = createWorld()
  // Company 4002 keeps just its shop of type 4, while other companies' shops stay. The screen must
  // select 便利店 by itself, with no dialog in the way.
  world.shops = world.shops.filter(({ businessId, type }) => businessId !== 4002 || type === 4)
  await visit(`/${SUBJECT}/detail`, { world, signedIn: true, stored })
  await expect.element(button('便利店')).toHaveAttribute('aria-pressed', 'true')
  await expect.element(screen().getByText('商家工具')).toBeVisible()
  expect(dialog.elements()).toEqual([])
})

it('withdraws to a confirmed account, within the limits', async () => {
  const world = createWorld()
  const subject = world.subjects.find(({ id }) => id === 4002)!
  // With neither account nor amount, the missing account is reported first.
  subject.account = undefined
  await visit(`/${SUBJECT}/account/index`, { world, signedIn: true, stored })
  await button(/去提现/).click()
  await expect.poll(route).toBe(`${SUBJECT}/account/withdraw`)
  await button('立即提现').click()
  await expectMessage('请添加结算账户')
  await button(/当前未添加结算账户/).click()

  await button('获取验证码').click()
  await expectMessage('请输入手机号')
  await field('请输入账户名称').fill('慢生活')
  await field('请输入开户行').fill('杭州银行')
  await field('请输入银行卡号').fill('6217000000001234')
  await field('请输入预留手机号').fill(me(world).mobile!)
  await button('确定选择').click()
  await expectMessage('请输入验证码')
  await button('获取验证码').click()
  await passSlider()
  // The code is requested through the slider, so its arrival has to be awaited before it can be
  // read.
  await expect.poll(() => world.smsCodes).toHaveLength(1)
  await field('请输入验证码').fill(world.smsCodes[0].code)
  // The server stores the account but its reply is lost. Success must be reported nevertheless.
  world.fault('/app/store/moveInfo/updateMoveInfo', { lost: true, carriedOut: true })
  await button('确定选择').click()
  await expectMessage('账户信息已更新')
  expect(subject.account).toEqual({ name: '慢生活', bank: '杭州银行', card: '6217000000001234', mobile: me(world).mobile })

  await button('返回').click()
  await expect.element(button(/慢生活.6217\*{6}1234/)).toBeVisible()
  // Tries no amount, one cent under the minimum of 100, and more than the balance.
  for (const [amount, words] of [['', '请输入提现金额'], ['99.99', '提现的最小金额为100'], ['60000', '提现的金额不能大于余额']]) {
    await field('输入提现金额').fill(amount)
    await button('立即提现').click()
    await expectMessage(words)
  }
  await field('输入提现金额').fill('200')
  await button('立即提现').click()
  await answer('确认提现')
  // Of the 200 requested, the dialog names 180.00, which is 20 less, while the record below still
  // shows 200.
  await expect.element(dialog).toHaveTextContent('180.00')
  await answer('完成')
  await button(/1 笔提现正在处理/).click()
  await expect.element(screen().getByRole('article')).toHaveTextContent(/处理中.*慢生活.*¥200/)
  await tab('结算记录').click()
  await expect.element(screen().getByText('没有相关数据')).toBeVisible()
})

it('stops a withdrawal if the account has changed since the confirmation', async () => {
  const world = createWorld()
  const { account } = world.subjects.find(({ id }) => id === 4002)!
  await visit(`/${SUBJECT}/account/withdraw`, { world, signedIn: true, stored })
  await field('输入提现金额').fill('200')
  await button('立即提现').click()
  // The account is queried again on confirmation. If that fails, no withdrawal may follow. `mend`
  // ends the fault for the second attempt.
  const mend = world.fault('/app/shopSerB/moveTakeInfo', { msg: '查询繁忙' })
  await answer('确认提现')
  await expectMessage('查询繁忙')
  await answer()
  mend()

  await button('立即提现').click()
  // Changed between the press and the confirmation, so the card the user saw is no longer the one
  // on record.
  account!.card = '6217000000005678'
  await answer('确认提现')
  await expectMessage('结算账户已变更，请核对后再提现')
  await expect.element(button(/6217\*{6}5678/)).toBeVisible()
  expect(world.requestInputs('/app/shopSerB/moveTake')).toEqual([])
})

it('withdraws only from the company that is open', async () => {
  const world = createWorld()
  // Needs a balance of at least 20000 cents, because 200 yuan are withdrawn below.
  const other = world.subjects.find(subject => subject.id !== 4002 && accountOf(world, subject).balance >= 200_00)!
  other.ownerId = me(world).id
  const VLM_SELLER = { businessId: other.id, staffId: 0, type: 0 }
  await visit(`/${SUBJECT}/account/index`, { world, signedIn: true, stored: { VLM_SELLER } })
  await button(/去提现/).click()
  await field('输入提现金额').fill('200')
  await button('立即提现').click()
  await answer('确认提现')
  await answer('完成')
  await button(/1 笔提现正在处理/).click()
  await expect.element(screen().getByRole('article')).toHaveTextContent(other.account!.name)
  for (const call of ['moveTakeInfo', 'moveTake', 'moveTakeLog'])
    expect(world.requestInputs(`/app/shopSerB/${call}`)[0]).toMatchObject({ moveId: expect.toSatisfy(id => Number(id) === other.id) })

  // A reply whose account doesn't match the open company must block the withdrawal, so the button
  // is gone.
  world.fault('/app/shopSerB/moveTakeInfo', { data: { accMoney: 900, accName: '慢生活', card: '6217000000001234' } })
  await button(/去提现/).click()
  await expect.element(screen().getByText(/与当前商家不符/)).toBeVisible()
  expect(button('立即提现').elements()).toEqual([])
})

it('sends one withdrawal although the user leaves and submits again', async () => {
  const world = createWorld()
  await visit(`/${SUBJECT}/account/index`, { world, signedIn: true, stored })
  const TAKE = '/app/shopSerB/moveTake'
  const withdraw = async () => {
    await button(/去提现/).click()
    await field('输入提现金额').fill('200')
    await button('立即提现').click()
    await answer('确认提现')
  }
  const releaseReply = world.holdReply(TAKE)
  await withdraw()
  await expect.poll(() => world.requestInputs(TAKE)).toHaveLength(1)
  await button('返回').click()
  await expect.poll(route).toBe(`${SUBJECT}/account/index`)
  await withdraw()
  // The second attempt meets the first one still unanswered. It has to report that one's result,
  // leaving one request in total.
  releaseReply()
  await expectMessage('刚才已提交成功，没有重复提交')
  expect(world.requestInputs(TAKE)).toHaveLength(1)
})

it('keeps the scroll position when a shorter permission tab is swiped in', async () => {
  await visit(`/${SUBJECT}/set`, { signedIn: true, stored })
  const longPage = screen().getByText('权限配置').first()
  await expect.element(screen().getByRole('checkbox', { name: /新增分类/ }).first()).toBeVisible()
  const pages = longPage.element().closest<HTMLElement>('.pages')!
  const scroller = pages.closest('.screen-scroll')!
  // The browser limits 9999 to the lowest possible position, so the real value is read back on the
  // next line.
  scroller.scrollTop = 9999
  const position = scroller.scrollTop
  // One page width to the right is the second tab. Its content is shorter, and letting the height
  // shrink could move the scroll position. The text must still be in view.
  pages.scrollLeft = pages.clientWidth
  await expect.poll(() => tab('餐饮').element().ariaSelected).toBe('true')
  await expect.element(screen().getByText('敬请期待')).toBeInViewport()
  expect(scroller.scrollTop).toBe(position)
})
