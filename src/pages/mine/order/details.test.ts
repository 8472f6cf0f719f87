/*
 * Follows orders of several kinds (store, community, project and cinema tickets) through their
 * detail screens in a browser. Each test gets a fresh world from `beforeEach`, and most reduce it
 * with `orderIn` to a single order in the wanted status. They then act as the customer, and
 * sometimes as the merchant through `world.merchant`, and compare the screen with the order object
 * that the sandbox changes.
 */
import type { OrderKind } from '@sandbox/orders/stateMachines'
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { payAtCashier } from '@tests/checkout'
import { answer, button, expectMessage, tab } from '@tests/person'
import { beforeEach, expect, it, vi } from 'vitest'

/**
 * Without a leading slash, as `route()` returns it; `visit` gets one added.
 */
const MINE = 'pages/tabbar/mine'
const MINUTE = 60_000
const DAY = 24 * 60 * MINUTE

let world: ReturnType<typeof createWorld>
beforeEach(() => {
  world = createWorld()
})

/**
 * A string has to match the whole text of an element, while a pattern may match a part of it.
 */
const expectText = (text: string | RegExp) => expect.element(screen().getByText(text, typeof text === 'string' ? { exact: true } : {})).toBeVisible()
const expectScreen = (path: string) => expect.poll(route).toBe(path)
const qrCode = () => screen().getByRole('img', { name: '二维码' })

/**
 * Leaves one order and no refunds in the world, so texts and buttons can't match another order and
 * refund counts start at zero. The returned object is the one the sandbox works on, so its
 * `status` can be read after an action. The seeded orders must include the wanted combination; the
 * `!` hides a failed search from the type checker.
 */
function orderIn(kind: OrderKind, status: number) {
  world.refunds = []
  const order = world.orders.find(order => order.kind === kind && order.status === status)!
  world.orders = [order]
  return order
}

it('shows a store\'s order as cancelled', async () => {
  // Opened without an order id, the screen has nothing to show and sends the person to the local
  // tab.
  await visit('/pages/mine/order/bldshop/detail', { world, signedIn: true })
  await expectScreen('pages/tabbar/local')

  const order = orderIn('supermarket', 10)
  await visit(`/${MINE}`, { world, signedIn: true })
  await tab('便利').click()
  await screen().getByRole('article').getByText(order.lines[0].name).click()
  await expectScreen('pages/mine/order/bldshop/detail')
  await expectText('到店自提')
  // An unpaid order has no pickup code to scan yet.
  expect(qrCode().elements()).toEqual([])
  await button('取消订单').click()
  await expectText('已取消')
  expect(order.status).toBe(40)
  // After the cancellation there must be neither a way to pay nor a code for the pickup.
  expect([button('确认支付').elements(), qrCode().elements()]).toEqual([[], []])
})

it('refuses a second refund request for a store\'s order', async () => {
  const order = orderIn('supermarket', 20)
  await visit(`/${MINE}`, { world, signedIn: true })
  await tab('便利').click()
  await screen().getByRole('article').getByText(order.lines[0].name).click()
  await expectScreen('pages/mine/order/bldshop/detail')
  await button('申请退款').click()
  await expectScreen('pages/mine/order/bldshop/refund')
  await button('提交退款申请').click()
  await answer('确认')
  await expectScreen('pages/mine/order/bldshop/detail')
  // The second attempt is stopped by a message on the detail screen, so `world.refunds` still has
  // one entry.
  await button('申请退款').click()
  await expectMessage('该订单退款已申请')
  expect(world.refunds).toHaveLength(1)
})

it('pays a community order and returns to the previous screen', async () => {
  const order = orderIn('community', 10)
  const url = `/pages/mine/order/community/index?id=${order.id}`
  // Gives the order screen a predecessor, since the payment has to lead back to it.
  await visit('/pages/mine/set/index', { world, signedIn: true })
  $navigateToPage(url)
  await expectScreen('pages/mine/order/community/index')
  await expectText('待付款')
  await button('确认付款').click()
  // The bill is in cents and the cashier helper takes yuan: 1250 would become 12.5.
  await payAtCashier(order.bill.cash / 100)
  await expectScreen('pages/mine/set/index')

  $navigateToPage(url)
  await expectScreen('pages/mine/order/community/index')
  await expectText('待接单')
  // The merchant moves the order on twice, from waiting for acceptance to ready for pickup. The
  // screen is opened again afterwards to show the new state.
  world.merchant.advanceOrder(order.id)
  world.merchant.advanceOrder(order.id)
  await visit(url, { world, signedIn: true })
  await expectText('待自提')
  await expectText(order.pickupCode!)
})

it('changes a project\'s delivery address before it is sent', async () => {
  const order = orderIn('project', 31)
  await visit(`/pages/mine/order/items/list?id=${order.id}`, { world, signedIn: true })
  await button('修改地址').click()
  await expectScreen('pages/mine/set/address/list')
  await button(/江南大道/).click()
  await expectMessage('操作成功~~')
  await expectScreen('pages/mine/order/items/list')
  await expectText(/江南大道/)
  // Once the merchant has moved the order on, the customer can confirm that it arrived.
  world.merchant.advanceOrder(order.id)
  await visit(`/pages/mine/order/items/list?id=${order.id}`, { world, signedIn: true })
  await button('确认收货').click()
  await expectText('已完成')
})

it('keeps an order\'s address if the chosen one was edited on another phone', async () => {
  const order = orderIn('project', 31)
  const before = order.receiver.address
  await visit(`/pages/mine/order/items/list?id=${order.id}`, { world, signedIn: true })
  await button('修改地址').click()
  // The list has to show the old text before the record changes; otherwise it would load the new
  // address and there would be no conflict.
  await expect.element(button(/江南大道/)).toBeVisible()
  const address = world.addresses.find(({ addressDetail }) => addressDetail.includes('江南大道'))!
  address.addressDetail = '浙江省 杭州市 西湖区 文三路 2 号'
  await button(/江南大道/).click()
  // The tapped row no longer matches the stored address. The order keeps its receiver, and the
  // person has to choose again from a fresh list.
  await expectMessage('收货地址有变动，请重新选择')
  expect(order.receiver.address).toBe(before)
  await button('修改地址').click()
  await button(/文三路 2 号/).click()
  await expectMessage('操作成功~~')
  expect(order.receiver.address).toContain('文三路 2 号')
})

it('shows the time left to pay the rest after a deposit', async () => {
  const order = orderIn('project', 20)
  // Fakes the date but leaves the timers real, so screens still load while the countdown stands
  // still until the test advances it. It has to come before `payTime` is computed from the clock.
  vi.useFakeTimers({ toFake: ['Date'] })
  // Paid five days ago less one minute. The screen shows 10 days and 1 minute, so the rest is due
  // 15 days after the deposit. Minutes and seconds appear without a leading zero: `00:1:0`.
  order.payTime = world.now() - 5 * DAY + MINUTE
  const url = `/pages/mine/order/items/list?id=${order.id}`
  await visit(url, { world, signedIn: true })
  await expectText('10天00:1:0')
  await expectText(`该定金已支付${order.deposit / 100}元,剩余尾款需要前往体验地址支付,定金不支持退款`)
  // The rest is the bill less the deposit, both in cents.
  await expectText(`￥${(order.bill.cash - order.deposit) / 100}`)
  await expectText(order.receiver.address)
  await expectText(/^\d{4}-\d\d-\d\d至\d{4}-\d\d-\d\d$/)

  await expectText(/后自动取消订单/)
  // Exactly the time that was left, so this checks the moment at which the countdown reaches zero.
  vi.advanceTimersByTime(10 * DAY + MINUTE)
  await expect.element(screen().getByText(/后自动取消订单/)).not.toBeInTheDocument()
  // The rest stays on the screen after its time has run out, without the note about the
  // cancellation.
  await expectText(/^剩余尾款/)
})

it('cancels unpaid tickets', async () => {
  const ticket = world.tickets.find(({ state }) => state === 'unpaid')!
  await visit(`/pages/mine/order/movie/detail?id=${ticket.id}`, { world, signedIn: true })
  await expectText('待支付')
  await expect.element(button('去支付')).toBeVisible()
  await button('取消订单').click()
  await expectMessage('取消成功')
  await expectText('已取消')
  // The payment button must go together with the state, or a cancelled ticket could still be paid
  // for.
  expect(button('去支付').elements()).toEqual([])
  expect(ticket.state).toBe('cancelled')
})

it('requests a refund from a community store after a confirmation', async () => {
  const order = orderIn('community', 20)
  await visit(`/pages/mine/order/community/index?id=${order.id}`, { world, signedIn: true })
  await button('申请退款').click()
  await answer('确认')
  await expectMessage('申请成功')
  // The remark is filled in by the app, as the person typed no reason. The array also has to match
  // in length, so there is exactly one refund.
  expect(world.refunds).toMatchObject([{ orderId: order.id, remark: '不要了' }])
})
