/*
 * Tests the helpers that reach the phone or browser: position, payment, face check, clipboard and
 * map apps. Each test opens the app with `visit`, then controls the outside world, either by
 * mocking a browser function or through the returned `world`. It then checks what the helper
 * returns, stores, calls or shows to the user.
 */
import { Capacitor } from '@capacitor/core'
import { openPayment } from '@sandbox/wallet/payments'
import { settled, visit } from '@tests/app'
import { answer, dialog, expectMessage, me } from '@tests/person'
import { expect, it, vi } from 'vitest'
import { page } from 'vitest/browser'
import { back } from '@/shell/stack'

/**
 * With coordinates the mock succeeds. Without them it fails with code 1, which browsers use for a
 * denied permission.
 */
function mockPosition(coords?: { longitude: number, latitude: number }) {
  vi.spyOn(navigator.geolocation, 'getCurrentPosition').mockImplementation((found, failed) => {
    if (coords)
      found({ coords } as GeolocationPosition)
    else
      failed?.({ code: 1, message: 'denied' } as GeolocationPositionError)
  })
}

/**
 * Turns a rejection into a plain value, so that a test can tell it from a resolved `undefined`:
 * `Promise.reject()` gives `{ reason: undefined }`.
 */
const outcome = (call: Promise<unknown>) => call.then(value => value, reason => ({ reason }))

it('finds the position in GCJ-02 and its address', async () => {
  const world = await visit('/pages/search/index')
  mockPosition({ longitude: 121.4737, latitude: 31.2304 })
  const addressComponent = { province: '上海市', city: [], district: '黄浦区', street: '人民大道', citycode: '021', adcode: '310101' }
  world.fault('/v3/geocode/regeo', { body: JSON.stringify({ regeocode: { addressComponent, formatted_address: '上海市黄浦区人民大道', aois: [], pois: [], roads: [] } }) })

  const place = await $getLocation()
  expect(place).toMatchObject({ province: '上海', cityName: '上海', city: '上海市', districtCode: '310101', aois: '人民大道' })
  // Browsers report WGS-84, so the result must differ from the mocked input: 121.4737 becomes
  // about 121.478 after the shift to GCJ-02, and 31.2304 about 31.228.
  expect([place.log.toFixed(3), place.lat.toFixed(3)]).toEqual(['121.478', '31.228'])
  expect($store.sysConfig.getCurrentPosition).toEqual(place)
  // The address lookup must receive the shifted coordinates, longitude first, with six decimals.
  expect(world.requestInputs('/v3/geocode/regeo').at(-1).location).toMatch(/^121\.478\d{3},31\.228\d{3}$/)
})

it('keeps the old position and shows the reason when it finds no new one', async () => {
  const world = await visit('/pages/search/index', { stored: { VLM_CURRENT_POSITION: { city: '杭州市' } } })
  mockPosition()
  // The call rejects without waiting for the dialog, so the dialog still needs an answer
  // afterwards.
  expect(await outcome($getLocation())).toEqual({ reason: undefined })
  await answer('关闭')

  mockPosition({ longitude: 120, latitude: 30 })
  // The position now succeeds, but this reply has no address, so the second step of `$getLocation`
  // fails and shows a different reason.
  world.fault('/v3/geocode/regeo', { body: '{"status":"0","info":"INVALID_USER_KEY"}' })
  expect(await outcome($getLocation())).toEqual({ reason: undefined })
  await expect.element(dialog).toHaveTextContent('位置获取失败')
  // The store is written only after both steps succeed, so the city from the start of the test
  // remains.
  expect($store.sysConfig.getCurrentPosition).toEqual({ city: '杭州市' })
})

it('shows no reason after the user has left the screen', async () => {
  await visit('/pages/search/index')
  mockPosition()
  let endCheck!: (result: PermissionStatus) => void
  // The check stays pending until `endCheck` is called, which gives the test time to leave the
  // screen in between.
  const check = vi.spyOn(navigator.permissions, 'query').mockReturnValue(new Promise(done => endCheck = done))
  void $getLocation().catch(() => {})
  await expect.poll(() => check).toHaveBeenCalled()
  back()
  endCheck({ state: 'denied' } as PermissionStatus)
  // Without this wait, the dialog could be absent only because it hadn't had time to open.
  await settled()
  expect(dialog.query()).toBeNull()
})

it('reports whether a payment succeeded', async () => {
  const world = await visit()
  // Counts the runs of the order's callback. Within this test the name hides the imported
  // `settled`.
  let settled = 0
  const order = openPayment(world, me(world), 1990, '脐橙', () => settled++)
  world.outcomes.payment = 'cancel'
  expect(await $requestPayment('alipay', order)).toMatchObject({ state: false, tip: '支付失败' })
  world.outcomes.payment = 'success'
  // The outcome is already 'success' here, so this failure comes from the unknown order alone.
  expect(await $requestPayment('alipay', 'not an order of ours')).toMatchObject({ state: false, tip: '支付失败' })
  expect(settled).toBe(0)
  // The same order can still be paid after the cancelled attempt. Its 1990 cents come back as
  // '19.90'.
  expect(await $requestPayment('alipay', order)).toMatchObject({ state: true, tip: '支付成功', res: { total_amount: '19.90' } })
  expect(settled).toBe(1)
})

it('accepts only a matching face', async () => {
  const world = await visit()
  // The `id` is what the order number '7' refers to; 'unknown' matches no entry.
  world.faceChecks.push({ id: 7, userId: me(world).id, name: '李明', idCard: '', passed: false })
  const check = (orderNo: string) => outcome($checkFaceSDK({ orderNo, appId: '', nonce: '', userId: '', sign: '', licence: '', faceId: '' }))
  // The third row shows that a successful outcome isn't enough without a matching order number.
  // The last row resolves, so its answer is plain `undefined` without a `reason`.
  for (const [result, orderNo, answer, text] of [
    ['fail', '7', { reason: undefined }, '对比失败'],
    ['cancel', '7', { reason: undefined }, '已取消'],
    ['success', 'unknown', { reason: undefined }, '对比失败'],
    ['success', '7', undefined, '刷脸成功'],
  ] as const) {
    world.outcomes.face = result
    expect(await check(orderNo)).toEqual(answer)
    await expectMessage(text)
  }
})

it('copies text and refuses empty text', async () => {
  await visit()
  const write = vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue()
  await $copy('')
  await expectMessage('复制内容为空')
  document.body.click()
  await $copy(20240305, '单号已复制')
  await expectMessage('单号已复制')
  // Exactly one call: the empty text never reached the clipboard, and the number arrived as text.
  expect(write.mock.calls).toEqual([['20240305']])
})

it.each([['ios', 'iosamap:'], ['android', 'androidamap:']])('opens the map app on %s with %s', async (platform, scheme) => {
  await visit()
  vi.spyOn(Capacitor, 'getPlatform').mockReturnValue(platform)
  const open = vi.spyOn(window, 'open').mockReturnValue(null)
  // Not awaited, because the call waits for the choice that the next line makes.
  void $openNavigationApp(30.27, 120.13, '茶馆')
  await page.getByText('高德地图').last().click()
  await expect.poll(() => open.mock.calls.flat()[0]).toContain(`${scheme}//`)
})
