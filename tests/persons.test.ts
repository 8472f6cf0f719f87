/*
 * Checks what becomes of a user's data, pending requests and typed text when the session ends or
 * another user takes over. Each test opens the app with `visit`, changes the user through the
 * app's global functions, and compares the route, the storage or the store with what the next user
 * may see. Expired sessions are simulated by a server fault with code 402. Who signs in next
 * decides the outcome: the same user continues, while another one starts without the previous
 * user's data.
 */
import type { Login } from '@/records/person'
import { expect, it } from 'vitest'
import { page } from 'vitest/browser'
import { confirmResend } from '@/kit/saving/confirmResend'
import { route, screen, visit } from './app'

const ADDRESSES = '/app/user/address/getAddress'
const PERSON = '13700000001'

type World = Awaited<ReturnType<typeof visit>>

it.each<[string, (world: World) => unknown]>([
  ['after signing out', () => $outLogin()],
  ['after the session expired', () => $resetLogin()],
  ['after another user signed in', world => $inLogin(world.signIn(PERSON) as Login)],
])('hides the previous user\'s data %s', async (_, change) => {
  // A mix of both kinds of keys: `VLM_SKIN` and `receiveMsg` are in `PHONE_DATA` and must survive,
  // the other three must disappear.
  const stored = { VLM_SKIN: { name: '中国红' }, receiveMsg: true, bldshoplist: { id: 1 }, editAddressData: { name: '张三' }, VLM_CURRENT_POSITION: { cityName: '杭州' } }
  const world = await visit('/pages/mine/set/address/list', { signedIn: true, stored })
  const own = await $API.address.getAddressList.http()
  expect(own).not.toHaveLength(0)
  $store.sysConfig.updateDefaultReceiveAddress(own[0])
  $store.sysConfig.updateChooseReceiveAddress(own[0])
  $store.sellerManage.updateLimitList([{ code: 'category:add' }])
  $store.community.updateCompanyInfo({ id: 1 })

  // Both requests are pending when the user changes.
  const releaseReply = world.holdReply(ADDRESSES)
  // Turning both outcomes into a word handles the rejection at once. Otherwise it would count as
  // unhandled until the check at the end.
  const late = $API.address.getAddressList.http().then(() => 'answered', () => 'rejected')
  world.fault('/app/user/userinfo', { code: 402, msg: '登录已过期', delay: 50 })
  // Its 402 reply arrives 50 ms later, when the session it belongs to is already over. It must not
  // end the next session or open a dialog.
  const lateFailure = $API.user.getUserInfo.http({ userid: 1 }).then(() => 'answered', () => 'rejected')
  await change(world)

  expect(Object.keys(localStorage).filter(key => !['_capuid', 'lang', 'errlog', 'VLM_SKIN', 'receiveMsg', 'VLM_USER_INFO', 'VLM_USER_TOKEN'].includes(key))).toEqual([])
  const { getReceiveAddress, getCurrentPosition, getSkin } = $store.sysConfig
  expect([getReceiveAddress, getCurrentPosition, $store.community.getCompanyInfo, getSkin.name]).toEqual([{}, {}, {}, '中国红'])
  expect($store.sellerManage.checkLimit('category:add')).toBeUndefined()

  // The first two changes leave nobody signed in. After the third, `PERSON` already has a token.
  if (!$token())
    $setLoginStorage(world.signIn(PERSON) as Login)
  // The new user's list has to arrive while the previous user's request for the same address is
  // still held, and must not contain the addresses in `own`.
  expect(await $API.address.getAddressList.http()).toEqual([])
  releaseReply()
  expect([await late, await lateFailure]).toEqual(['rejected', 'rejected'])
  expect([$userInfo().mobile, !!$token()]).toEqual([PERSON, true])
  expect(document.querySelector('[role=alertdialog]')).toBeNull()
})

it('drops a waiting request when another user signs in', async () => {
  const world = await visit('/pages/mine/set/opinion/index', { signedIn: true })
  const sendConfirmed = confirmResend('feedback')
  const senders: unknown[] = []
  let fail = () => {}
  const send = () => sendConfirmed('希望增加夜间模式', () => {
    senders.push($userInfo().id)
    return new Promise((_, reject) => fail = reject)
  }).catch(() => 'rejected')
  // Both calls have the same key and text, so the second waits for the first. `senders` records
  // whose session each request really started in.
  const results = [send(), send()]
  const [first] = senders
  $inLogin(world.signIn(PERSON) as Login)
  fail()
  expect(await Promise.all(results)).toEqual(['rejected', 'rejected'])
  // Still one entry: the failure of the first request didn't start the second one in the new
  // user's session.
  expect(senders).toEqual([first])
})

// An undefined mobile number signs in the first seeded user again. Only the last case starts
// without a session, so no previous user's data has to be removed there.
it.each([
  ['the same user returns to the form', undefined, 'pages/mine/set/opinion/index'],
  ['another user starts at the home tab', PERSON, 'pages/tabbar/local'],
  ['a visitor signs in and continues', PERSON, 'pages/mine/set/opinion/index', false],
])('keeps typed text for its user: %s', async (_, mobile, target, signedIn = true) => {
  const world = await visit('/pages/mine/set/opinion/index', { signedIn, stored: { bldshoplist: { id: 1 } } })
  const text = screen().getByPlaceholder('请描述您的意见')
  await text.fill('希望增加夜间模式')
  world.fault(/add$/, { code: 402, msg: '登录已过期' })
  await screen().getByRole('button', { name: '提交' }).click()
  await page.getByRole('button', { name: '去登录' }).click()
  await expect.poll(route).toBe('pages/login/login')
  expect($token()).toBe('')

  $inLogin(world.signIn(mobile) as Login)
  await expect.poll(route).toBe(target)
  const continues = target !== 'pages/tabbar/local'
  // `bldshoplist` isn't in `PHONE_DATA`, so its presence shows whether `clear` has run.
  expect(!!localStorage.bldshoplist).toBe(continues)
  if (continues)
    await expect.element(text).toHaveValue('希望增加夜间模式')
})

it('asks before a pushed message discards text, and forgets an expired user', async () => {
  const world = await visit('/pages/mine/set/opinion/index', { signedIn: true })
  await screen().getByPlaceholder('请描述您的意见').fill('希望增加夜间模式')
  // The push can reach the app only after the server knows this phone as the user's.
  await expect.poll(() => world.phones.some(({ userId }) => userId === $userInfo().id)).toBe(true)
  world.pushMessage($userInfo().id as number, { type: 'callout' })
  await page.getByRole('button', { name: '继续编辑' }).click()
  expect(route()).toBe('pages/mine/set/opinion/index')

  $resetLogin()
  await expect.poll(route).toBe('pages/login/login')
  // The expired user's record is kept while the login screen is open, and is removed only when the
  // visitor leaves for a tab instead of signing in.
  expect($userInfo().id).toBeDefined()
  $switchTabPage('/pages/tabbar/mine')
  await expect.poll(() => $userInfo().id).toBeUndefined()
})

it.each([
  ['paying', '/pages/rechargeAmount/index', ['确认充值', '确认支付']],
  ['buying', '/pages/areaSpecialty/goods/detail?goodsId=6001', ['加入购物车', '加入购物车']],
])('returns to the screen after the session expires while %s', async (_, url, taps) => {
  const world = await visit(url, { signedIn: true })
  // A locator searches anew at each use, so it can be made before the first tap shows the button.
  // `last` matters where both buttons have the same name.
  const last = page.getByRole('button', { name: taps[1], exact: true }).last()
  await screen().getByRole('button', { name: taps[0] }).first().click()
  world.fault(/(?:userRecharge|addCart)$/, { code: 402, msg: '登录已过期' })
  await last.click()
  await page.getByRole('button', { name: '去登录' }).click()
  await expect.poll(route).toBe('pages/login/login')

  $inLogin(world.signIn() as Login)
  // For example, `/pages/areaSpecialty/goods/detail?goodsId=6001` becomes
  // `pages/areaSpecialty/goods/detail`, because `route` has neither the leading slash nor the
  // query.
  await expect.poll(route).toBe(url.slice(1).split('?')[0])
  await expect.element(last).toBeVisible()
})
