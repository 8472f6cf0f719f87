import type { OrderKind } from '@sandbox/orders/stateMachines'
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { payAtCashier } from '@tests/checkout'
import { answer, button, tab, tells } from '@tests/person'
import { beforeEach, expect, it } from 'vitest'

const MINE = 'pages/tabbar/mine'
const MINUTE = 60_000
const DAY = 24 * 60 * MINUTE

let world: ReturnType<typeof createWorld>
beforeEach(() => {
  world = createWorld()
})

const shows = (text: string | RegExp) => expect.element(screen().getByText(text, typeof text === 'string' ? { exact: true } : {})).toBeVisible()
const opens = (path: string) => expect.poll(route).toBe(path)
const code = () => screen().getByRole('img', { name: '二维码' })

function orderIn(kind: OrderKind, status: number) {
  world.refunds = []
  const order = world.orders.find(order => order.kind === kind && order.status === status)!
  world.orders = [order]
  return order
}

it('a store\'s order shows what was done with it', async () => {
  await visit('/pages/mine/order/bldshop/detail', { world, signedIn: true })
  await opens('pages/tabbar/local')

  const order = orderIn('supermarket', 10)
  await visit(`/${MINE}`, { world, signedIn: true })
  await tab('便利').click()
  await screen().getByRole('article').getByText(order.lines[0].name).click()
  await opens('pages/mine/order/bldshop/detail')
  await shows('到店自提')
  expect(code().elements()).toEqual([])
  await button('取消订单').click()
  await shows('已取消')
  expect(order.status).toBe(40)
  expect([button('确认支付').elements(), code().elements()]).toEqual([[], []])
})

it('what was asked back from a store isn\'t asked back again', async () => {
  const order = orderIn('supermarket', 20)
  await visit(`/${MINE}`, { world, signedIn: true })
  await tab('便利').click()
  await screen().getByRole('article').getByText(order.lines[0].name).click()
  await opens('pages/mine/order/bldshop/detail')
  await button('申请退款').click()
  await opens('pages/mine/order/bldshop/refund')
  await button('提交退款申请').click()
  await answer('确认')
  await opens('pages/mine/order/bldshop/detail')
  await button('申请退款').click()
  await tells('该订单退款已申请')
  expect(world.refunds).toHaveLength(1)
})

it('a community\'s order is paid, and leads back to where it was opened', async () => {
  const order = orderIn('community', 10)
  const url = `/pages/mine/order/community/index?id=${order.id}`
  await visit('/pages/mine/set/index', { world, signedIn: true })
  $navigateToPage(url)
  await opens('pages/mine/order/community/index')
  await shows('待付款')
  await button('确认付款').click()
  await payAtCashier(order.bill.cash / 100)
  await opens('pages/mine/set/index')

  $navigateToPage(url)
  await opens('pages/mine/order/community/index')
  await shows('待接单')
  world.merchant.advanceOrder(order.id)
  world.merchant.advanceOrder(order.id)
  await visit(url, { world, signedIn: true })
  await shows('待自提')
  await shows(order.pickupCode!)
})

it('a project that is sent goes to another address as long as it hasn\'t left', async () => {
  const order = orderIn('project', 31)
  await visit(`/pages/mine/order/items/list?id=${order.id}`, { world, signedIn: true })
  await button('修改地址').click()
  await opens('pages/mine/set/address/list')
  await button(/江南大道/).click()
  await tells('操作成功~~')
  await opens('pages/mine/order/items/list')
  await shows(/江南大道/)
  world.merchant.advanceOrder(order.id)
  await visit(`/pages/mine/order/items/list?id=${order.id}`, { world, signedIn: true })
  await button('确认收货').click()
  await shows('已完成')
})

it('of a project with a deposit the rest can be paid for fifteen days, at the venue', async () => {
  const order = orderIn('project', 20)
  order.payTime = world.now() - 5 * DAY + MINUTE
  const url = `/pages/mine/order/items/list?id=${order.id}`
  await visit(url, { world, signedIn: true })
  await shows(/^10天00:0:5\d$/)
  await shows(`该定金已支付${order.deposit / 100}元,剩余尾款需要前往体验地址支付,定金不支持退款`)
  await shows(`￥${(order.bill.cash - order.deposit) / 100}`)
  await shows(order.receiver.address)
  await shows(/^\d{4}-\d\d-\d\d至\d{4}-\d\d-\d\d$/)

  order.payTime = world.now() - 15 * DAY + 1500
  await visit(url, { world, signedIn: true })
  await shows(/后自动取消订单/)
  await expect.element(screen().getByText(/后自动取消订单/)).not.toBeInTheDocument()
  await shows(/^剩余尾款/)
})

it('tickets that nobody has paid are given up, and no longer offered to pay', async () => {
  const ticket = world.tickets.find(({ state }) => state === 'unpaid')!
  await visit(`/pages/mine/order/movie/detail?id=${ticket.id}`, { world, signedIn: true })
  await shows('待支付')
  await expect.element(button('去支付')).toBeVisible()
  await button('取消订单').click()
  await tells('取消成功')
  await shows('已取消')
  expect(button('去支付').elements()).toEqual([])
  expect(ticket.state).toBe('cancelled')
})

it('nothing is asked back from a community\'s store without a yes', async () => {
  const order = orderIn('community', 20)
  await visit(`/pages/mine/order/community/index?id=${order.id}`, { world, signedIn: true })
  await button('申请退款').click()
  await answer('确认')
  await tells('申请成功')
  expect(world.refunds).toMatchObject([{ orderId: order.id, remark: '不要了' }])
})
