/*
 * Follows the stack of screens through an expired session and a new sign-in. `openOrder` puts a
 * signed-in user on an order, and a fault then makes requests fail with the code for an expired
 * session. Whether the order survives depends on the request that failed and on what the user does
 * at the sign-in screen. The last test starts as a visitor and checks which screen opens after
 * signing in.
 */
import type { Login } from '@/records/person'
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { answer, button, field } from '@tests/person'
import { expect, it, vi } from 'vitest'
import { stack } from '@/shell/stack'

const ORDER = '/pages/mine/order/shop/detail'
const CANCEL = '/app/region/appRegionOrder/cancleOrder'
const EXPIRED = { code: 402, msg: '登录已过期' }

const routes = () => stack.map(({ route }) => route)

async function openOrder() {
  const world = createWorld()
  const order = world.orders.find(({ kind, status }) => kind === 'eCommerce' && status === 10)!
  await visit(`${ORDER}?id=${order.id}`, { world, signedIn: true })
  const receiver = screen().getByText(order.lines[0].name)
  await expect.element(receiver).toBeVisible()
  return { world, goods: order.lines[0].name }
}

it('closes all screens when the session expires', async () => {
  const { world, goods } = await openOrder()
  world.fault(/./, EXPIRED)
  // A failed read loses no work of the user, so `$resetLogin` clears the session and relaunches at
  // the sign-in screen.
  void $API.user.getUserInfo.http({ userid: 1 }).catch(() => {})
  await answer('去登录')
  await expect.poll(routes).toEqual(['pages/tabbar/local', 'pages/login/login'])
  await expect.poll(() => document.body.textContent).not.toContain(goods)
  await button('关闭').click()
  await expect.poll(route).toBe('pages/tabbar/local')
})

it.each([true, false])('returns to the order after an expired session only if the user signs in: %s', async (signsIn) => {
  const { world, goods } = await openOrder()
  // Only the cancellation fails. It is a change, so the order stays open below the sign-in screen.
  world.fault(CANCEL, EXPIRED)
  await button('取消订单').click()
  await answer('去登录')
  await expect.poll(route).toBe('pages/login/login')
  if (signsIn) {
    $inLogin(world.signIn() as Login)
    await expect.poll(route).toBe(ORDER.slice(1))
    return
  }
  await button('使用其他手机号').click()
  await field('请输入手机号').fill('13800000001')
  await button('关闭').click()
  // A sign-in screen is still open after the first close. `watchExpiredUser` removes the order
  // only when none is left in the stack.
  await expect.poll(route).toBe('pages/login/login')
  await button('关闭').click()
  await expect.poll(routes).toEqual(['pages/tabbar/local'])
  await expect.poll(() => document.body.textContent).not.toContain(goods)
  expect($userInfo().id).toBeUndefined()
})

it.each([
  ['the goods that a visitor tapped', '.waterfall-card button', 'pages/buyGoods/goods/detail'],
  ['the screen of a copied share code after any other tap', '[aria-label=发布]', 'pages/tabbar/higo'],
])('opens %s after signing in', async (_, tapped, wanted) => {
  vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue()
  // Both cases have a code in the clipboard, so the first one also proves that the tapped goods
  // take precedence over it.
  vi.spyOn(navigator.clipboard, 'readText').mockResolvedValue('打开看看】SANDBOX「')
  const world = await visit()
  await expect.poll(() => document.querySelector(tapped)).not.toBeNull()
  document.querySelector<HTMLElement>(tapped)!.click()
  await expect.poll(route).toBe('pages/login/login')
  $inLogin(world.signIn() as Login)
  // The wanted screen opens only after the home tab has become the top screen, so both routes
  // appear in turn.
  await expect.poll(route).toBe('pages/tabbar/local')
  await expect.poll(route).toBe(wanted)
})
