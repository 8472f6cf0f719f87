/*
 * Drives the request pipeline from a call to its toast, dialog, route change or returned payload,
 * against a simulated server. Before each test the app opens the search screen signed in, with a
 * new `world` that records requests and holds the prepared faults. A test prepares its replies
 * first, then starts a call, answers the dialog if there is one, and checks the rejection reason.
 * Two tests about payloads and tokens replace the server with a function in the page instead.
 */
import { route, settled, visit } from '@tests/app'
import { answer, dialog, expectMessage, me } from '@tests/person'
import { beforeEach, expect, it } from 'vitest'
import { page } from 'vitest/browser'
import { reloadUser } from '@/app/person'
import { useInPageServer } from '@/platform/network'
import { pressBack } from '@/shell/backPress'
import { back, push, stack } from '@/shell/stack'
import { OFFLINE, request, UNANSWERED } from './http'

const PATH = '/app/sys/sysPlate/selectList'
const getLandforms = () => $API.city.getLandform.http()
let world: Awaited<ReturnType<typeof visit>>
// `void` drops the assigned value, because Vitest would take a function returned from the hook for
// a cleanup.
beforeEach(async () => void (world = await visit('/pages/search/index', { signedIn: true })))

const requestCount = () => world.requests.filter(({ path }) => path === PATH).length
/**
 * Turns a rejection into a plain value, so a call can fail while the test is still answering its
 * dialog without an unhandled rejection.
 */
const outcome = (call: Promise<unknown>) => call.then(() => 'resolved', reason => reason)

it.each([
  ['an HTTP status', { status: 502, body: 'Bad gateway' }, '错误码:502'],
  ['a page instead of data', { status: 200, body: '<html>hotel wifi</html>' }, '错误的数据内容'],
  ['an empty body', { status: 200, body: '' }, '错误的数据内容'],
  ['a success without a message', { status: 200, body: '{"code":200,"msg":"","data":1}' }, '错误的数据内容'],
  ['a broken connection', { lost: true }, '服务器维护中，无法请求'],
])('shows a message and rejects after %s', async (_, fault, message) => {
  world.fault(PATH, fault)
  expect(await outcome(getLandforms())).toBe(UNANSWERED)
  await expectMessage(message)
  // A fault without a count covers one reply. This call succeeds only because the failed one has
  // left the pending requests.
  expect(await outcome(getLandforms())).toBe('resolved')
})

it('shows the server\'s message of an unknown code once, as text', async () => {
  // Different URLs give different keys, so two requests really go out and both bring the same
  // message.
  const paths = [PATH, `${PATH}/2`]
  paths.forEach(path => world.fault(path, { code: 7001, msg: '<b>库存不足</b>' }))
  // A code without a handler rejects with the code itself and doesn't wait for the dialog, so this
  // can be awaited before the answer.
  expect(await Promise.all(paths.map(path => outcome(request($CONFIG.API_URL + path, 'GET', {}))))).toEqual([7001, 7001])
  await answer('确认')
  await expect.element(page.getByText('<b>库存不足</b>')).not.toBeInTheDocument()
})

// The text '450' works like a number, since handlers are looked up by property name. In the last
// row the user declines, so both the screen and the token stay.
it.each([
  [402, '去登录', 'sure', 'pages/login/login'],
  ['450', '重新登录', 'sure', 'pages/login/login'],
  [101001, '去认证', 'sure', 'pages/mine/set/realName/index'],
  [101003, '去开通', 'sure', 'pages/mine/vip/currVip'],
  [102001, '去设置', 'sure', 'pages/project/manage/delivery/index'],
  [102002, '返回', 'sure', 'pages/tabbar/local'],
  [402, '取消', 'cancel', 'pages/search/index'],
])('code %s opens the right screen after %s', async (code, button, reason, target) => {
  world.fault(PATH, { code: code as number, msg: '请先处理' })
  // Not awaited yet: the call rejects with the user's choice, so it stays pending until the button
  // is tapped.
  const call = outcome(getLandforms())
  await answer(button)
  expect(await call).toBe(reason)
  await expect.poll(route).toBe(target)
  expect(!!$token()).toBe(target !== 'pages/login/login')
})

it('code 102003 reloads the user without a dialog', async () => {
  me(world).nickName = '新昵称'
  world.fault(PATH, { code: 102003, msg: '资料已更新' })
  // The handler of this code gives no choice, so the rejection reason is undefined rather than
  // 'sure' or 'cancel'.
  expect(await outcome(getLandforms())).toBeUndefined()
  await expect.poll(() => $userInfo().nickName).toBe('新昵称')

  const USER = '/app/user/userinfo'
  const before = world.requestInputs(USER).length
  // Nine refusals are ready, so an endless chain of reloads would push the count past 2: the first
  // request and one repeat.
  world.fault(USER, { code: 102003, msg: '资料已更新' }, 9)
  await outcome(reloadUser())
  await settled()
  expect(world.requestInputs(USER).length - before, 'each refusal asks for the record again').toBe(2)
})

it('shares one request between identical calls until data changes', async () => {
  const releaseReply = world.holdReply(PATH)
  const answers = [getLandforms(), getLandforms()]
  // A finished change raises the counter in the key of reads. The first two reads share one key
  // and the third gets another, which makes two requests.
  await $API.search.delSearchHistory.http()
  answers.push(getLandforms())
  releaseReply()
  const [first, second, third] = await Promise.all(answers)
  expect(second).toBe(first)
  expect(third).not.toBe(first)
  expect(requestCount()).toBe(2)
  // Only pending requests are shared. The earlier ones have settled, so this read sends the third.
  await getLandforms()
  expect(requestCount()).toBe(3)
})

it('opens one dialog and one sign-in screen when several requests find the session expired', async () => {
  const codes = [402, 403, 450, 904, 100002]
  codes.forEach(code => world.fault(`${PATH}/${code}`, { code, msg: '请先登录' }))
  const calls = codes.map(code => outcome(request(`${$CONFIG.API_URL}${PATH}/${code}`, 'GET', {})))
  await answer('去登录')
  expect(await Promise.all(calls)).toEqual(codes.map(() => 'sure'))
  await expect.poll(route).toBe('pages/login/login')
  expect(document.querySelector('[role=alertdialog]')).toBeNull()
  expect(stack.filter(screen => screen.route === 'pages/login/login')).toHaveLength(1)
})

it('asks a user who declined to sign in again only after the next tap or back press', async () => {
  // Five refusals: the tapped call, the silent read and the three rounds of the loop.
  world.fault(PATH, { code: 402, msg: '请先登录' }, 5)
  const call = (isRead: boolean) => outcome(request($CONFIG.API_URL + PATH, 'GET', {}, isRead))
  const tapped = call(false)
  await answer('取消')
  // Nothing answers a dialog for the second call, so it must reuse the earlier 'cancel' or the
  // test would hang.
  expect([await tapped, await call(true)]).toEqual(['cancel', 'cancel'])
  for (const [act, isRead] of [[() => document.body.click(), true], [() => document.body.click(), false], [pressBack, true]] as const) {
    act()
    const tappedAgain = call(isRead)
    await answer('取消')
    expect(await tappedAgain).toBe('cancel')
  }
})

it('goes back once for several requests, and asks again on the screen below', async () => {
  world.fault(PATH, { code: 102002, msg: '请先返回' }, 3)
  // `place` keeps the two calls from sharing a request. With `next`, they use up the three
  // refusals.
  const calls = [1, 2].map(place => outcome(request($CONFIG.API_URL + PATH, 'GET', { place })))
  await answer('返回')
  expect(await Promise.all(calls)).toEqual(['sure', 'sure'])
  const next = outcome(getLandforms())
  await answer('返回')
  expect(await next).toBe('sure')
})

it('leaves the screen in front open when a request of a closed one is refused', async () => {
  let refuse!: () => void
  world.fault(PATH, { code: 102002, msg: '商品已下架', delay: new Promise<void>(done => refuse = done) }, 2)
  push('/pages/signIn/index')
  // Both must start before `back()`, because a request notes its screen when it is made. `isRead`
  // in the data also keeps their keys apart.
  const [read, change] = [true, false].map(isRead => outcome(request($CONFIG.API_URL + PATH, 'GET', { isRead }, isRead)))
  back()
  refuse()
  await Promise.all([read, change])
  // Only the change matters now.
  await answer('确认')
  await settled()
  expect([route(), dialog.elements()]).toEqual(['pages/search/index', []])
})

it('removes null fields, and values that aren\'t records from lists of records', async () => {
  // `specs` holds a record, so 'x' is dropped along with null. `tags` holds none, so its text
  // stays. The price 0 isn't null and stays too.
  const data = { name: null, price: 0, specs: [null, { id: 1, icon: null }, 'x'], tags: ['甜', null], shop: { rules: null } }
  useInPageServer(async () => Response.json({ code: 200, msg: '好', data }))
  expect(await getLandforms()).toStrictEqual({ price: 0, specs: [{ id: 1 }], tags: ['甜'], shop: {} })
  useInPageServer(async () => Response.json({ code: 200, msg: '好', data: null }))
  expect(await getLandforms()).toBeNull()
})

it('takes a new token from successful replies only', async () => {
  const reply = (code: number, token: string) => new Response(JSON.stringify({ code, msg: '好', data: null }), { headers: { Authorization: token } })
  useInPageServer(async () => reply(200, 'renewed'))
  await getLandforms()
  // This reply also has HTTP status 200, but its code ends the reading before the token header is
  // used.
  useInPageServer(async () => reply(7001, 'stolen'))
  await outcome(getLandforms())
  expect($token()).toBe('renewed')
  expect(JSON.parse(localStorage.VLM_USER_TOKEN)).toBe('renewed')
})

it('sends nothing and shows a message when the phone is offline', async () => {
  $store.sysConfig.updateNetworkType('none')
  expect(await outcome(getLandforms())).toBe(OFFLINE)
  await expectMessage('网络已断开')
  // The network type is checked before a key is made or anything is sent, so the server sees no
  // request.
  expect(requestCount()).toBe(0)
})
