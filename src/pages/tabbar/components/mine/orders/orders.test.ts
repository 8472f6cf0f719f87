/*
 * Tests the lists of goods, project, community and film orders as a user sees them, against a
 * simulated server. `openOrder` reduces `world` to one order before the page loads, so that cards
 * and buttons are unambiguous; `openList` leaves the data as the test has prepared it. Prices on
 * the screen are in yuan, those in `world` in cents.
 */
import type { Order } from '@sandbox/orders/orders'
import type { OrderKind } from '@sandbox/orders/stateMachines'
import type { OrderList } from '@/features/checkout/showOrders'
import { findShow } from '@sandbox/films/cinemas'
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { payAtCashier } from '@tests/checkout'
import { answer, button, expectMessage, tab } from '@tests/person'
import { beforeEach, expect, it } from 'vitest'
import { page } from 'vitest/browser'
import { showOrders } from '@/features/checkout/showOrders'

let world: ReturnType<typeof createWorld>
beforeEach(() => {
  world = createWorld()
})

const card = () => screen().getByRole('article')

/**
 * Tabs are tapped in the given sequence, so the main tab comes first, then its parts, then the
 * state.
 */
async function openList(...tabs: string[]) {
  await visit('/pages/tabbar/mine', { world, signedIn: true })
  for (const name of tabs)
    await tab(name).click()
  await expect.element(card()).toBeInTheDocument()
}

/** Opens the list with a single order of this kind and state. */
async function openOrder(kind: OrderKind, status: number, ...tabs: string[]) {
  // Orders with a refund are passed over, since the refunds are cleared below and such an order
  // would lose the record that belongs to it.
  const order = world.orders.find(order => order.kind === kind && order.status === status && !world.refunds.some(({ orderId }) => orderId === order.id))!
  world.orders = [order]
  world.refunds = []
  await openList(...tabs)
  return order
}

async function pay(amount: number) {
  await button('确认支付').click()
  await payAtCashier(amount)
}

// The columns are kind, state, tabs, button, message and the resulting order. State numbers depend
// on the kind: a cancelled project has 50, which means received for the supermarket.
it.each<[OrderKind, number, string[], string, string, Partial<Order>]>([
  ['supermarket', 10, ['便利', '待付款'], '取消订单', '订单已取消', { status: 40 }],
  ['supermarket', 31, ['便利', '待到店/收货'], '确认收货', '商品已收货', { status: 50 }],
  ['project', 10, ['项目', '待付款'], '取消订单', '订单已取消', { status: 50 }],
  ['project', 40, ['项目', '待收货'], '确认收货', '项目已验收', { status: 60 }],
  ['community', 10, ['社区', '待付款'], '取消订单', '订单已取消', { status: 40 }],
])('%s order in state %i, tabs %s: %s', async (kind, status, tabs, action, word, result) => {
  const order = await openOrder(kind, status, ...tabs)
  await button(action).click()
  await expectMessage(word)
  expect(order).toMatchObject(result)
  // In its new state the order no longer belongs to the chosen tab, so the list must be empty.
  await expect.element(screen().getByText('没有相关订单')).toBeInTheDocument()
})

it.each<[OrderList, string[]]>([
  ['project', ['项目', '全部订单']],
  ['community/community', ['社区', '接龙订单', '全部订单']],
  ['callOut/callOut-appointment', ['呼叫', '预约服务单', '全部']],
])('opens the order list %s whatever tab was chosen before', async (list, tabs) => {
  await openOrder('project', 10, '项目', '待付款')
  // Resets the scroll position, so that the check of the heading at the end doesn't depend on
  // where the taps have left the page.
  screen().element().querySelector('.screen-scroll')!.scrollTop = 0
  $navigateToPage('/pages/mine/set/index')
  await expect.poll(route).toBe('pages/mine/set/index')
  showOrders(list)
  await expect.poll(route).toBe('pages/tabbar/mine')
  // Compares the selected tabs of all rows, from the main tab to the state. It polls because they
  // change only after the page is back.
  await expect.poll(() => screen().getByRole('tab', { selected: true }).elements().map(tab => tab.textContent.trim())).toEqual(tabs)
  await expect.element(screen().getByRole('heading', { name: '我的消费' })).toBeInViewport({ ratio: 1 })
})

it('charges only the deposit of a project that has one', async () => {
  const order = await openOrder('project', 10, '项目')
  // A deposit of 3000 out of 10_000 cents: 30 yuan are due now, and the remaining 70 appear under
  // 待补款.
  Object.assign(order, { deposit: 3000, bill: { ...order.bill, cash: 10_000 } })
  await tab('待付款').click()
  await expect.element(card()).toHaveTextContent('应付定金：¥30')
  await pay(30)
  expect(world.payments.at(-1)).toMatchObject({ state: 'paid', cents: 3000 })
  await tab('待补款').click()
  await expect.element(card()).toHaveTextContent('应付现金：¥70')
})

it('shows an order as paid when the server confirms the payment', async () => {
  const order = await openOrder('supermarket', 10, '便利')
  world.fault('/sandbox/play', { body: '{"outcome":"success"}' })
  await pay(order.bill.cash / 100)
  await expect.element(button('确认支付')).toBeVisible()
  // The reply above reports success without booking the payment. No tap or event follows this
  // change, so the app has to ask the server again by itself.
  order.status = 20
  await expect.element(card()).toHaveTextContent('待接单')
})

it('requests the refund of a group order only after a confirmation', async () => {
  // Picks one known group order. All other orders stay in `world`, so the tab must offer just one
  // 申请退款 button.
  const order = world.orders.find(({ kind, status, shopId, lines: [{ goodsId }] }) => kind === 'community' && status === 20 && shopId === 7811 && goodsId === 783100)!
  world.refunds = []
  await openList('社区', '接龙订单', '已接龙')
  await button('申请退款').click()
  await answer('取消')
  // Dismissing the question must not create a refund.
  expect(world.refunds).toEqual([])
  await button('申请退款').click()
  await answer('确认')
  await expectMessage('退款已申请，请耐心等待')
  expect(world.refunds).toMatchObject([{ orderId: order.id, remark: '不想要了' }])
})

it('pays tickets in the list and offers the way to the cinema', async () => {
  const ticket = world.tickets.find(({ state }) => state === 'unpaid')!
  world.tickets = [ticket]
  await openList('服务')
  await expect.element(card()).toHaveTextContent(`共${ticket.seats.length}张，应付现金：¥${ticket.bill.cash / 100}`)
  await card().getByRole('button', { name: findShow(ticket.showId).cinema.name }).click()
  await page.getByRole('dialog').getByRole('button', { name: '取消' }).click()
  // The cinema's button only opens a choice. Cancelling it leaves the user in the list, where the
  // ticket can still be paid.
  expect(route()).toBe('pages/tabbar/mine')
  await pay(ticket.bill.cash / 100)
  expect(world.requestInputs('/app/film/filmPay')).toEqual([{ payWay: 20, orderid: ticket.id }])
  await expect.element(card()).toHaveTextContent('出票中')
})

it('opens the refund\'s progress from the order list', async () => {
  // Keeps refunds in state 90 that belong to a supermarket order, so that other kinds and stages
  // can't fill the tab.
  world.refunds = world.refunds.filter(({ orderId, state }) => state === 90 && world.orders.some(({ id, kind }) => id === orderId && kind === 'supermarket'))
  await openList('便利', '退换/售后')
  await card().getByText('待还现金').click()
  await expect.poll(route).toBe('pages/mine/order/bldshop/Refund/lists')
  await expect.element(screen().getByText('待商家确认', { exact: true })).toBeVisible()
})
