/*
 * Starts the app with prepared storage, faults and clipboard texts, and checks what start-up makes
 * of them. Faults and held replies are set before `visit`, because start-up sends its requests
 * right away. The first tests cover stored data and the splash screen, the next ones pushed
 * messages and stored errors. The last ones copy a share code and call `returnToApp`, which makes
 * the app look at the clipboard again.
 */
import { createWorld } from '@sandbox/world'
import { closeApp, route, settled, visit } from '@tests/app'
import { answer, dialog, expectMessage, field } from '@tests/person'
import { expect, it, vi } from 'vitest'

/**
 * The picture path differs from that of the current skins, so a test can tell whether the stored
 * copy was replaced.
 */
const skin = (name: string) => ({ name, tabbarLocal: { topImg: '/gone.png' } })

it('replaces an incomplete session, a deleted address and an unknown skin from storage', async () => {
  const world = createWorld()
  const { user, token } = world.signIn()
  // A token without a phone number doesn't count as a session, so `resumeSession` removes it. The
  // skin's name is still known, so only its content is renewed.
  await visit('/pages/tabbar/local', { stored: { VLM_USER_TOKEN: token, VLM_USER_INFO: { ...user, mobile: '' }, VLM_SKIN: skin('中国红'), lang: 'en-US' } })
  expect($token()).toBe('')
  expect($store.sysConfig.getSkin.tabbarLocal.topImg).toBe('/static/tabbar/local/top-bg-red.png')
  expect(JSON.parse(localStorage.lang)).toBe('zh-CN')

  await visit('/pages/tabbar/local', { world, stored: { VLM_USER_TOKEN: token, VLM_USER_INFO: user, VLM_DEFAULT_RECEIVE_ADDRESS: { id: 99999 }, VLM_SKIN: skin('旧皮肤') } })
  const defaultAddress = world.addresses.find(({ userId, isDefault }) => userId === user.id && isDefault)!
  await expect.poll(() => $store.sysConfig.getReceiveAddress.id).toBe(defaultAddress.id)
  // No current skin has the stored name, so `refreshSkin` falls back to the first one.
  expect($store.sysConfig.getSkin.name).toBe('科技蓝')
})

it('opens the app with broken storage and without a server', async () => {
  const world = createWorld()
  world.fault(/./, { lost: true }, 99)
  localStorage.setItem('VLM_USER_INFO', '{broken')
  await visit('/pages/tabbar/local', { world, signedIn: true })
  expect($store.sysConfig.getSplashscreenState).toBe(true)
  expect(route()).toBe('pages/tabbar/local')
})

it('closes the splash screen without a reply, and ignores the reply after signing out', async () => {
  const world = createWorld()
  const releaseReply = world.holdReply('/app/user/userinfo')
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  const opening = visit('/pages/tabbar/local', { world, signedIn: true })
  await expect.poll(() => {
    // The splash screen waits at most 4000 ms. Steps of 1000 reach that limit within a few polls,
    // and repeating them also covers a timer that is set only after the first step.
    vi.advanceTimersByTime(1000)
    return $store.sysConfig.getSplashscreenState
  }).toBe(true)
  vi.useRealTimers()
  await opening

  // The held reply belongs to the session that ends here. If it were still stored, the user's id
  // would come back.
  $removeLoginStorage()
  releaseReply()
  await settled()
  expect($userInfo().id).toBeUndefined()
})

it('closes the splash screen when the session has expired', async () => {
  await closeApp()
  const world = createWorld()
  world.fault('/app/user/userinfo', { code: 402, msg: '登录已失效' })
  // Nothing advances this fake clock, so the time limit can't close the splash screen. The dialog
  // about the session has to do it.
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  const opening = visit('/pages/tabbar/local', { world, signedIn: true })
  await expect.poll(() => $store.sysConfig.getSplashscreenState).toBe(true)
  vi.useRealTimers()
  await opening
  await expect.element(dialog.getByText('登录已失效')).toBeVisible()
})

it('opens the mine tab after a pushed call, but not after an order', async () => {
  const world = await visit(undefined, { signedIn: true })
  const [user, other] = world.users
  // The phone is registered some time after start-up, so a message sent earlier could miss it.
  await expect.poll(() => world.phones.some(({ userId }) => userId === user.id)).toBe(true)
  world.pushMessage(user.id, { type: 'order' })
  world.pushMessage(other.id, { type: 'callout' })
  expect(route()).toBe('pages/tabbar/local')
  world.pushMessage(user.id, { type: 'callout' })
  // Without unsaved work, the handler reaches `showCalls` before it awaits anything, so the route
  // has changed already and needs no poll.
  expect(route()).toBe('pages/tabbar/mine')
})

it('opens the list of calls for a seller of home services', async () => {
  const world = createWorld()
  const shop = world.shops.find(({ type }) => type === 3)!
  // The shop's id and type 3 lead to the list of calls. Without them, the `businessId` would lead
  // to the list of companies.
  await visit(undefined, { world, signedIn: true, stored: { VLM_SELLER: { businessId: shop.businessId, type: 0 }, VLM_SELLER_SHOP: shop.id, VLM_SELLER_SHOP_TYPE: 3 } })
  await expect.poll(() => world.phones.some(({ userId }) => userId === world.users[0].id)).toBe(true)
  world.pushMessage(world.users[0].id, { type: 'callout' })
  await expect.poll(route).toBe('pages/sellerManage/serve/order/index')
  $backPage()
  // `showCalls` switches to the mine tab before it opens the list, so going back ends there.
  await expect.poll(route).toBe('pages/tabbar/mine')
})

it('stores the last uncaught error, but no failed request', async () => {
  await visit()
  void Promise.reject(new Error('first'))
  void Promise.reject(new Error('second'))
  // This comes last on purpose: if plain codes were stored too, it would replace "second".
  void Promise.reject(402)
  await expect.poll(() => JSON.parse(localStorage.errlog ?? '{}').message).toBe('second')
})

const copyText = (text: string) => vi.spyOn(navigator.clipboard, 'readText').mockResolvedValue(text)
const returnToApp = () => document.dispatchEvent(new Event('visibilitychange'))

it('opens the screen of a copied share code, and tries again after a lost reply', async () => {
  const clearClipboard = vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue()
  const world = createWorld()
  const lookups = () => world.requestInputs('/app/sys/sysShare/getByCode').length
  world.fault('/app/sys/sysShare/getByCode', { lost: true })
  copyText('打开看看】GONE「')
  await visit(undefined, { world, signedIn: true })
  await expect.poll(lookups).toBe(1)
  // The app reads the clipboard before it sends the lookup, so the count rises only after the poll
  // that caused it.
  await expect.poll(() => {
    returnToApp()
    return lookups()
  }).toBe(2)
  await expectMessage('分享口令已失效')
  returnToApp()
  await settled()
  // The server has now rejected this code for this user, so another return sends no lookup. The
  // clipboard is cleared only after a successful one, so it hasn't been touched yet.
  expect(lookups()).toBe(2)
  expect(clearClipboard).not.toHaveBeenCalled()

  copyText('打开看看】SANDBOX「')
  returnToApp()
  await expect.poll(route).toBe('pages/tabbar/higo')
  expect(clearClipboard).toHaveBeenCalledWith('')
})

it('tries a rejected share code again after "取消" and for another user', async () => {
  const world = createWorld()
  const CODES = '/app/sys/sysShare/getByCode'
  const lookups = () => world.requestInputs(CODES).length
  world.fault(CODES, { code: 101001, msg: '请先实名认证' })
  copyText('打开看看】GONE「')
  await visit(undefined, { world, signedIn: true })
  // The dialog rejects with "cancel", which `openSharedScreen` doesn't record as a rejected code.
  // The next return therefore looks it up again.
  await answer('取消')
  await expect.poll(() => {
    returnToApp()
    return lookups()
  }).toBe(2)
  await expectMessage('分享口令已失效')
  // Rejections are stored with the user's id, so the same code counts as new for this user and
  // causes the third lookup.
  $inLogin(world.signIn('13800000002') as Parameters<typeof $inLogin>[0])
  await expect.poll(lookups).toBe(3)
})

it('keeps unsaved work open when a share code leads to a tab', async () => {
  vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue()
  // The clipboard starts without a code, so none is looked up before the form has unsaved work.
  copyText('')
  const world = await visit('/pages/mine/set/address/edit', { signedIn: true })
  const name = field('请填写收货人姓名')
  await name.fill('王奶奶')
  copyText('打开看看】SANDBOX「')
  returnToApp()
  await expect.poll(() => world.requestInputs('/app/sys/sysShare/getByCode')).toHaveLength(1)
  await settled()
  // The lookup succeeded, but its screen is a tab. The code is neither cleared nor recorded as
  // rejected, so it still works once the field is empty again.
  expect(route()).toBe('pages/mine/set/address/edit')
  await name.fill('')
  returnToApp()
  await expect.poll(route).toBe('pages/tabbar/higo')
})
