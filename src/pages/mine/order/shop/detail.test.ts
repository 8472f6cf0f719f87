/*
 * Tests the detail screen of a shop order in a browser: payment, countdown, cancelling, buying
 * again, receipt and refunds. `openOrder` picks a seeded order by its status and waits until its
 * goods are visible, so a test can act at once. Several tests concern timing, such as fast
 * repeated taps, a deadline that passes, or a change made on another phone. They read the outcome
 * from the sandbox's orders, cart and recorded requests as well as from the screen.
 */
import { createWorld } from '@sandbox/world'
import { route, screen, settled, visit } from '@tests/app'
import { payCash } from '@tests/checkout'
import { answer, asSoonAs, button, expectMessage } from '@tests/person'
import { expect, it, vi } from 'vitest'
import { page } from 'vitest/browser'
import { pressBack } from '@/shell/backPress'

const DETAIL = '/pages/mine/order/shop/detail'
const MINUTE = 60_000

type World = ReturnType<typeof createWorld>

/**
 * Leaves out welfare goods. It returns the first match, so two calls with the same world and state
 * give the same order as long as its status hasn't changed.
 */
const orderIn = (world: World, state: number) => world.orders.find(({ kind, status, goodsKind }) => kind === 'eCommerce' && goodsKind !== 'welfare' && status === state)!

/**
 * A test that needs a prepared world passes its own. The wait for the goods matters, because
 * buttons are read directly afterwards.
 */
async function openOrder(state: number, world = createWorld()) {
  const order = orderIn(world, state)
  await visit(`${DETAIL}?id=${order.id}`, { world, signedIn: true })
  await expect.element(screen().getByText(order.lines[0].name)).toBeVisible()
  return { world, order }
}

it('returns to the updated order list after the payment', async () => {
  const world = createWorld()
  const order = orderIn(world, 10)
  await visit('/pages/tabbar/mine', { world, signedIn: true })
  // A locator searches anew on each use, so it still works after the list has been left and opened
  // again.
  const row = screen().getByRole('article').getByText(order.lines[0].name)
  await row.click()
  await expect.poll(route).toBe(DETAIL.slice(1))
  await button('确认支付').click()
  await expectMessage('收银台')
  // Leaves the cashier without paying. The order exists already, so the person is sent to it and
  // can pay later.
  pressBack()
  await expectMessage('订单已生成')
  await answer('去查看')
  await expect.poll(route).toBe('pages/tabbar/mine')

  await row.click()
  await expect.poll(route).toBe(DETAIL.slice(1))
  await button('确认支付').click()
  await payCash()
  await expectMessage('支付成功')
  await expect.poll(route).toBe('pages/tabbar/mine')
  expect(order.status).toBe(20)
  // The list behind the detail screen must have been updated; an old row would still offer the
  // payment.
  await expect.element(screen().getByText('确认支付')).not.toBeInTheDocument()
})

it('counts down and shows the order as cancelled without cancelling it', async () => {
  const world = createWorld()
  const order = orderIn(world, 10)
  vi.useFakeTimers({ toFake: ['Date'] })
  // Of the 30 minutes to pay, 24:50.5 have passed, so 5:09.5 are left. The screen shows 5:10, not
  // 5:09. The date has to be faked first, or the clock would move on.
  order.createTime = world.now() - 24 * MINUTE - 50_500
  await openOrder(10, world)
  await expect.element(screen().getByText('00:5:10')).toBeVisible()
  await expectMessage('待付款')
  // Goes half a second past the deadline.
  vi.advanceTimersByTime(5 * MINUTE + 10_000)
  await expectMessage('已取消')
  await expect.element(button('删除订单')).toBeVisible()
  // The screen shows the end by itself and leaves the cancelling to the server. The path is
  // spelled as the server has it.
  expect(world.requests.filter(({ path }) => path.endsWith('cancleOrder'))).toEqual([])
})

it('shows an order that another phone has paid when the time ends', async () => {
  const world = createWorld()
  const order = orderIn(world, 10)
  vi.useFakeTimers({ toFake: ['Date'] })
  order.createTime = world.now() - 30 * MINUTE + 5000
  await openOrder(10, world)
  await expect.element(button('确认支付')).toBeVisible()
  // Paid elsewhere five seconds before the deadline. When the time ends, the screen has to ask the
  // server for the order instead of assuming that it was cancelled.
  order.status = 20
  vi.advanceTimersByTime(5000)
  await expectMessage('待发货')
  await expect.element(button('修改地址')).toBeVisible()
})

it('doesn\'t delete an order when "取消订单" is tapped repeatedly', async () => {
  const { world, order } = await openOrder(10)
  // Remembers the place of the button, because `删除订单` can appear at the same place once the order
  // is cancelled.
  const { x, y, width, height } = button('取消订单').element().getBoundingClientRect()
  const target = () => document.elementFromPoint(x + width / 2, y + height / 2) as HTMLElement
  const tap = () => target().click()
  // Waits until nothing covers the button, so the first tap really reaches it.
  await expect.poll(() => button('取消订单').element().contains(target())).toBe(true)
  tap()
  tap()
  // Taps at the first moment the delete button exists, when a person tapping fast would hit it by
  // accident.
  await asSoonAs(() => !!button('删除订单').query())
  tap()
  await settled()
  await expect.element(button('删除订单')).toBeVisible()
  // Cancelled (40) but not deleted, so the third tap had no effect.
  expect([order.status, order.isDeleted]).toEqual([40, undefined])

  const requestCount = world.requestInputs('/app/region/appRegionOrder/getOrderById').length
  await button('删除订单').click()
  await expect.poll(route).toBe('pages/tabbar/local')
  expect(order.isDeleted).toBe(true)
  // The deleted order must not be loaded again on the way out, so the number of requests stays the
  // same.
  expect(world.requestInputs('/app/region/appRegionOrder/getOrderById')).toHaveLength(requestCount)
})

it('adds goods to the cart once after a double tap', async () => {
  const world = createWorld()
  world.cart = []
  const { order: { lines: [{ count }] } } = await openOrder(20, world)
  const pieces = () => world.cart.map(({ number }) => number)
  const add = button('加入购物车').first()
  // Clicks on the element itself skip the waiting that a locator's click does, so the two taps
  // follow each other directly.
  const element = add.element() as HTMLElement
  element.click()
  element.click()
  // The piece is in the cart, and the next screen hasn't opened yet.
  await asSoonAs(() => element.matches('[data-dim]'))
  element.click()
  await expect.poll(route).toBe('pages/mine/cart/index')
  // One entry with the ordered count: for 3 pieces the cart holds [3], not [6] or [3, 3].
  expect(pieces()).toEqual([count])

  pressBack()
  await expect.poll(route).toBe(DETAIL.slice(1))
  await add.click()
  // A deliberate second purchase still works, and it raises the number of the same entry.
  await expect.poll(pieces).toEqual([2 * count])
})

it('completes a received order and offers after-sales service', async () => {
  const { order } = await openOrder(30)
  await button('确认收货').click()
  await expectMessage('操作成功~~')
  expect(order.status).toBe(50)
  await button('申请售后').click()
  // After-sales service is requested for the whole order, with the order's id and `isd=2`. Before
  // completion a refund goes by a line's id and `isd=1`, as in the refund test below.
  await expect.poll(() => location.hash).toBe(`#/pages/mine/order/shop/refund?id=${order.id}&isd=2`)
})

it('asks before an order with unsent goods is completed', async () => {
  const { order } = await openOrder(21)
  await button('确认收货').click()
  // Part of the goods is still unsent in state 21, so the status must not change before the person
  // has confirmed.
  await expect.element(page.getByText(/^还有商品未发出/)).toBeVisible()
  expect(order.status).toBe(21)
  await answer('确认')
  await expectMessage('操作成功~~')
  expect(order.status).toBe(50)
})

it('refuses a second refund request', async () => {
  const world = createWorld()
  const order = orderIn(world, 20)
  world.refunds = []
  await openOrder(20, world)
  await screen().getByText('申请退款').first().click()
  await expect.poll(() => location.hash).toBe(`#/pages/mine/order/shop/refund?id=${order.lines[0].id}&isd=1`)

  // A refund that contains the line is enough for the refusal, so the other fields are left out.
  world.refunds = [{ lineIds: [order.lines[0].id] } as World['refunds'][number]]
  await openOrder(20, world)
  await button('申请退款').click()
  await expectMessage('该订单退款已申请')
})

it('doesn\'t sell goods of a closed shop again', async () => {
  const world = createWorld()
  // Removes the shop of the very order that `openOrder(50, world)` finds next.
  world.shops = world.shops.filter(({ id }) => id !== orderIn(world, 50).shopId)
  await openOrder(50, world)
  expect(screen().getByText('加入购物车').query()).toBeNull()
  await button('再次购买').click()
  await expectMessage('该店铺已注销')
  // The closed shop is noticed before anything is sent to the cart.
  expect(world.requests.filter(({ path }) => path.endsWith('addCartList'))).toEqual([])
})
