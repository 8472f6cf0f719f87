/*
 * Walks through signing in by SMS code, by chat account and by one-key number, and checks which
 * screen opens and whether a token remains. getCode enters the number, passes the slider and waits
 * for the countdown, so the code is in world.smsCodes when it returns. The countdown tests put
 * their times into storage before the visit.
 */
import { route, screen, visit } from '@tests/app'
import { answer, button, expectMessage, field } from '@tests/person'
import { passSlider } from '@tests/slider'
import { expect, it } from 'vitest'
import { page } from 'vitest/browser'
import { pressBack } from '@/shell/backPress'

const agree = () => screen().getByRole('checkbox').click()

async function getCode(mobile: string) {
  await field('请输入手机号').fill(mobile)
  await button('获取验证码').click()
  await passSlider()
  await expect.element(screen().getByText('s后重新获取')).toBeVisible()
}

it('signs in by SMS code after a wrong code and a missing consent', async () => {
  const world = await visit()
  await page.getByRole('button', { name: '发布' }).click()
  await expect.poll(route).toBe('pages/login/login')
  await button('使用其他手机号').click()
  await expect.poll(route).toBe('pages/login/codeLogin')

  await field('请输入手机号').fill('1380000000')
  await expect.element(button('获取验证码')).toBeDisabled()
  // The country code, space and hyphens must be gone when the number reaches the server.
  await getCode('+86 138-0000-0001')
  const [{ mobile, sysCode, code }] = world.smsCodes
  expect([mobile, sysCode]).toEqual(['13800000001', 1001])

  await field('请输入验证码').fill(code)
  await button('登录').click()
  await expectMessage('请先勾选协议与政策')
  await agree()
  // Adds 1 to the right code to get a wrong one. The remainder turns 999999 into 0, and padStart
  // restores the six digits.
  await field('请输入验证码').fill(`${(Number(code) + 1) % 1_000_000}`.padStart(6, '0'))
  await button('登录').click()
  await answer()
  expect($token()).toBe('')

  await field('请输入验证码').fill(code)
  await button('登录').click()
  await expect.poll(route).toBe('pages/tabbar/local')
  expect($userInfo().mobile).toBe('13800000001')
  // The two requests are the wrong code and the right one. The attempt without consent sent
  // nothing.
  expect(world.requests.filter(({ path }) => path === '/app/login/mobile')).toHaveLength(2)
  // The server's default address is loaded on a new phone.
  await expect.poll(() => $store.sysConfig.getReceiveAddress.isDefault).toBe(1)
})

it('signs a chat account out if the user doesn\'t bind a phone number', async () => {
  const world = await visit('/pages/login/codeLogin')
  await getCode('13800000001')
  pressBack()
  await page.getByRole('button', { name: '发布' }).click()
  await expect.poll(route).toBe('pages/login/login')
  await button('微信登录').click()
  await expectMessage('请先勾选协议与政策')
  expect(world.grants).toEqual([])
  await agree()
  await button('微信登录').click()

  await expect.poll(route).toBe('pages/login/bindMobile')
  expect($token()).not.toBe('')
  // No code was requested on this screen, so the running countdown comes from the code screen that
  // was opened before.
  await expect.element(screen().getByText(/^5\ds后重新获取/)).toBeVisible()
  await button('关闭').click()
  await expect.poll(route).toBe('pages/login/login')
  expect([$token(), $userInfo().mobile]).toEqual(['', undefined])
})

it('signs a chat account out if the screen closes before it asks for the number', async () => {
  await visit('/pages/login/login')
  await agree()
  await button('微信登录').click()
  // Goes back as soon as the token exists, without waiting for the screen that asks for the
  // number.
  await expect.poll($token).not.toBe('')
  $backPage()
  await expect.poll(route).toBe('pages/tabbar/local')
  await expect.poll(() => [$token(), $userInfo().id]).toEqual(['', undefined])
})

it.each([
  ['continues after a reload', -10, 40, /^(?:30|2\d)s后重新获取/],
  ['ends after its time', -50, 40, '获取验证码'],
  ['doesn\'t grow if the phone\'s clock was set back', 3600, 40, /^(?:40|3\d)s后重新获取/],
  ['lasts at most a minute', 0, 5000, /^(?:60|5\d)s后重新获取/],
])('the countdown to the next SMS code %s', async (_, time, rest, text) => {
  // time is an offset from now in seconds, and rest is what was left at that moment. 40 seconds
  // left 10 seconds ago makes 30 now, and after 50 seconds nothing is left. A moment 3600 seconds
  // ahead may not raise the 40, and 5000 is cut to 60.
  await visit('/pages/login/codeLogin', { stored: { closeCodeLoginTime: Date.now() + time * 1000, closeCodeLoginSNum: rest } })
  await expect.element(screen().getByText(text)).toBeVisible()
})

it.each([
  ['success', 'pages/tabbar/local', undefined],
  ['cancel', 'pages/login/codeLogin', undefined],
  ['fail', 'pages/login/login', '登录错误'],
] as const)('after one-key sign-in ends with %s, opens %s', async (outcome, to, message) => {
  const world = await visit('/pages/login/login')
  world.outcomes.carrier = outcome
  await agree()
  await button('本机号码一键登录').click()
  if (message)
    await expectMessage(message)
  await expect.poll(route).toBe(to)
  // A token may exist only after success; the other two outcomes leave the user signed out.
  expect(!!$token()).toBe(outcome === 'success')
})
