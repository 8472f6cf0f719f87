/*
 * Runs the refund screens in a browser against a simulated server. Each test creates its own
 * world, may plant faults that lose or replace replies, opens a screen by its path and acts as the
 * buyer or seller. It then checks what the screen shows and, in most tests, what the world
 * recorded: the requests received or the state of its refunds. Because screens update
 * asynchronously, the tests wait for a visible result before they read those records.
 */
import { refundOf, requestRefund } from '@sandbox/orders/refunds'
import { stateMachineOf } from '@sandbox/orders/stateMachines'
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { answer, button, expectMessage, tab } from '@tests/person'
import { SHOP, STORE } from '@tests/shopkeeper'
import { expect, it } from 'vitest'
import { page } from 'vitest/browser'

const PROJECTS = '/app/project/projectRefundOrder'

const confirm = () => page.getByRole('button', { name: '确认', exact: true })
/**
 * Matches the end of the path, so one helper serves the endpoints of different kinds of orders.
 * Requests whose reply was lost are listed too.
 */
const requestInputs = (world: ReturnType<typeof createWorld>, end: string) => world.requests.filter(({ path }) => path.endsWith(end)).map(({ input }) => input)

it('requests a refund of one line once after a double tap', async () => {
  const world = createWorld()
  // Needs an order with several lines, or the test could not tell a refund of one line from a
  // refund of the whole order.
  const [line] = world.orders.find(({ lines }) => lines.length > 1)!.lines
  world.fault('/app/refund/applyRefund', { lost: true })
  const before = world.refunds.length
  await visit(`/pages/mine/order/shop/refund?isd=1&id=${line.id}`, { world, signedIn: true })
  await expect.element(screen().getByText(line.name)).toBeVisible()
  await expect.poll(() => screen().getByRole('listitem').elements()).toHaveLength(1)

  await button('提交退款申请').click()
  // The first request is lost, and the button has to become usable again for another try.
  await expect.element(button('提交退款申请')).toBeEnabled()
  const submit = button('提交退款申请').element() as HTMLElement
  // Native clicks run back to back, without the wait for an enabled button that a locator's click
  // would add between them.
  submit.click()
  submit.click()
  await expectMessage('申请成功')
  submit.click()
  await confirm().click()
  await expect.poll(route).toBe('pages/tabbar/local')
  // Four clicks make two requests: the lost one and one for the double tap. The click after the
  // success adds none. The id is text because it comes from the page's query.
  expect(requestInputs(world, '/applyRefund')).toEqual(Array.from({ length: 2 }).fill({ orderGoodsId: `${line.id}`, remark: '不要了' }))
  expect(world.refunds.slice(before).map(({ lineIds }) => lineIds)).toEqual([[line.id]])
})

it('asks before the refund of a project is requested', async () => {
  const world = createWorld()
  // With no goods list the screen still has to show the amount, here 88 as "￥88".
  world.fault(`${PROJECTS}/applyRefundInfo`, { data: { projectName: '云上民宿', refundGoodsList: null, reReal: 88 } })
  world.fault(`${PROJECTS}/applyRefund`, { data: null })
  await visit('/pages/mine/order/items/refund?isd=2&id=7', { world, signedIn: true })
  await expect.element(screen().getByText('￥88')).toBeVisible()

  await button('提交退款申请').click()
  await page.getByRole('button', { name: '取消' }).click()
  // Cancelling the question must send nothing; the same button then works again.
  expect(requestInputs(world, '/applyRefund')).toEqual([])
  await button('提交退款申请').click()
  await confirm().click()
  await expectMessage('申请成功')
  expect(requestInputs(world, '/applyRefund')).toEqual([{ orderId: '7', remark: '不要了' }])
})

it('requests a refused refund again, and shows the seller\'s approval', async () => {
  const world = createWorld()
  const refund = world.refunds.find(({ state }) => state === 92)!
  const url = `/pages/mine/order/shop/Refund/lists?id=${refund.id}`
  await visit(url, { world, signedIn: true })
  await expect.element(screen().getByText('退款失败')).toBeVisible()

  await button('再次申请').click()
  await expect.element(screen().getByText('待商家确认', { exact: true })).toBeVisible()
  expect(requestInputs(world, '/reApplyRefund')).toEqual([{ refundOrderId: refund.id, remark: '还是不想要' }])
  expect(button('再次申请').elements()).toEqual([])

  // The seller decides while the phone is locked.
  world.merchant.decideRefund(refund.id, true)
  // Stands for the return to the app, upon which the screen loads the refund again.
  document.dispatchEvent(new Event('visibilitychange'))
  await expect.element(screen().getByText('退款处理中')).toBeVisible()
  // The approved refund is still being processed until the clock moves on; the second visit then
  // finds it finished.
  world.advanceClock(60_000)
  await visit(url, { world, signedIn: true })
  await expect.element(screen().getByText(/^您的退款申请处理成功/)).toBeVisible()
})

it('shows a repeated request as pending after a lost reply', async () => {
  const world = createWorld()
  const refund = world.refunds.find(({ state }) => state === 92)!
  await visit(`/pages/mine/order/shop/Refund/lists?id=${refund.id}`, { world, signedIn: true })
  // The server carries the request out but its reply is lost, so the screen has to learn the new
  // state by itself and withdraw the button, or the buyer would apply twice.
  world.fault('/app/refund/reApplyRefund', { lost: true, carriedOut: true })
  await button('再次申请').click()
  await expect.element(screen().getByText('待商家确认', { exact: true })).toBeVisible()
  expect(button('再次申请').elements()).toEqual([])
})

it.each([
  { desk: 'sellerManage/eCommerce/order/index', name: '退换/售后', shopId: SHOP },
  { desk: 'sellerManage/supermarket/orderlist/list', name: '退换/售后', shopId: STORE },
  { desk: 'project/manage/order/lists', name: '售后', shopId: 8505 },
  { desk: 'project/manage/afterSale/index', name: '待处理', shopId: 8505 },
])('$desk refunds nothing before the seller confirms the amount', async ({ desk, name, shopId }) => {
  const world = createWorld()
  const { businessId } = world.shops.find(({ id }) => id === SHOP)!
  // Takes an order that may still be closed and has no refund on any line, so that the new request
  // is the only one for it.
  const order = world.orders.find(order => order.shopId === shopId && stateMachineOf(order).transitions.close.from.includes(order.status) && !order.lines.some(line => refundOf(world, line)))!
  requestRefund(world, order, order.lines, '不要了')
  const refund = world.refunds.at(-1)!
  // The amounts are in hundredths: 100 + 200 + 300 + 4065 = 4665, which the question below shows
  // as ¥46.65.
  Object.assign(refund.amounts, { offset: 100, use: 200, money: 300, cash: 4065 })
  // Leaves one refund in the world, so the approve button is unambiguous in every list.
  world.refunds = [refund]
  const stored = { VLM_SELLER: { businessId, type: 0, info: { id: businessId } }, VLM_SELLER_SHOP: shopId }
  await visit(`/pages/${desk}?projectSquareId=${shopId}`, { world, signedIn: true, stored })
  await tab(name).click()
  await button('同意退款').click()
  await expectMessage('退给顾客：¥46.65')
  await answer('取消')
  expect(refund.state).toBe(90)

  // Without a refund amount in the reply, the question names the order's price instead. The
  // pattern covers the endpoints of all the desks.
  world.fault(/sellerRefundOrderInfo$/, { data: { orderPrice: 158, reReal: null } })
  await button('同意退款').click()
  await expectMessage('订单金额：¥158')
  await answer('确认')
  // Cancelling left the state at 90; confirming moves it to 91 once the request arrives, hence the
  // poll.
  await expect.poll(() => refund.state).toBe(91)
})
