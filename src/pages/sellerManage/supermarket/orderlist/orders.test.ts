/*
 * Plays a shopkeeper who works through orders against a simulated server, `world`, built anew for
 * each test. `openOrder` leaves a single order there and returns the live object, so a test can
 * change its status behind the app's back and read what the app's requests did to it. Delivery
 * passes through 20, 22, 30 and 32 here, and redeeming a code takes a pickup order from 31 to 50.
 * Held, lost and empty replies create the moments in which a second tap or an old answer could do
 * harm.
 */
import { createWorld } from '@sandbox/world'
import { route, screen, settled } from '@tests/app'
import { answer, asSoonAs, button, dialog, doubleTap, expectMessage, me, tab } from '@tests/person'
import { STORE, visitBackOffice } from '@tests/shopkeeper'
import { beforeEach, expect, it } from 'vitest'
import { userEvent } from 'vitest/browser'
import { SKIP_DELAY } from '@/app/config'

const CODES = 'pages/sellerManage/supermarket/verification/'

let world: ReturnType<typeof createWorld>
beforeEach(() => {
  world = createWorld()
})

/**
 * `isPickedUp` selects an order with a pickup code, not one already collected. With one order and
 * no refunds in the world, a button name matches a single card. The status must be set before the
 * visit, so that the list loads with it.
 */
async function openOrder(status: number, isPickedUp: boolean) {
  const order = world.orders.find(order => order.shopId === STORE && order.payTime && !!order.pickupCode === isPickedUp)!
  order.status = status
  world.orders = [order]
  world.refunds = []
  await visitBackOffice('supermarket/orderlist/list', { shopId: STORE, world })
  return order
}
const expectRoute = (path: string) => expect.poll(route).toBe(path)

it('delivers an order step by step, from the list and the order screen', async () => {
  const order = await openOrder(20, false)
  await button('接单备货').click()
  await screen().getByRole('article').getByText(order.lines[0].name).click()
  await expectRoute('pages/sellerManage/supermarket/orderlist/details')
  // Each button must lead to the status beside it and make room for the next button.
  for (const [name, status] of [['备货完成', 22], ['开始配送', 30], ['确认送达', 32]] as const) {
    // The reply is held so that the busy state lasts long enough to be seen. The pattern matches
    // the ends of the paths these three steps request.
    const releaseReply = world.holdReply(/(?:Complete|Delivery|Arrive)$/)
    await button(name).click()
    await expect.element(button(name)).toHaveAttribute('aria-busy', 'true')
    releaseReply()
    await expect.poll(() => order.status).toBe(status)
  }
  await expect.element(button('确认送达')).not.toBeInTheDocument()
  await expect.element(screen().getByText('商家配送 · 已送达')).toBeVisible()
  await button('返回').click()
  await expectRoute('pages/sellerManage/supermarket/orderlist/list')
  // The list was opened before these steps, so it must have taken over the new state.
  await expect.element(screen().getByText('已送达')).toBeVisible()
})

it('stays in the list after a double tap on the last button of an order', async () => {
  const order = await openOrder(30, false)
  // The card around the button opens the order when tapped, so a stray second tap could leave the
  // list.
  await doubleTap(button('确认送达'))
  expect(order.status).toBe(32)
  // A wrong change of screen may come late. Checking the route at once would pass too early.
  await new Promise(done => setTimeout(done, 2 * SKIP_DELAY))
  expect(route()).toBe('pages/sellerManage/supermarket/orderlist/list')
})

it('warns after a lost reply, before a second tap can take the next step', async () => {
  const order = await openOrder(22, false)
  await screen().getByRole('article').getByText(order.lines[0].name).click()
  await expectRoute('pages/sellerManage/supermarket/orderlist/details')
  // The server starts the delivery, but the app gets no answer.
  world.fault('/app/supermarket/shopSupermarketOrder/startDelivery', { lost: true, carriedOut: true })
  await button('开始配送').click()
  await expect.element(dialog.getByText(/可能已经成功/)).toBeVisible()
  // The next step's button is already there while the dialog is open. A second tap that got
  // through to it would raise the status to 32, so the check for 30 shows that it hasn't.
  await expect.element(button('确认送达')).toBeVisible()
  expect(order.status).toBe(30)
})

it('keeps the new state of an order when an older reply arrives late', async () => {
  const order = await openOrder(22, false)
  await screen().getByRole('article').getByText(order.lines[0].name).click()
  await expect.element(screen().getByText('订单详情')).toBeVisible()
  const orderList = '/app/supermarket/shopSupermarketOrder/orderSellList'
  const reloads = world.requestInputs(orderList).length
  // The order of events matters: the reload is requested while the order is at 22, its reply is
  // held, and the delivery starts before that reply is let through.
  const releaseReply = world.holdReply(orderList)
  world.pushMessage(me(world).id, { type: 'order' })
  // Waits until the reload has been sent. Otherwise the tap could come first and there would be no
  // older reply to test.
  await expect.poll(() => world.requestInputs(orderList).length).toBe(reloads + 1)
  await button('开始配送').click()
  await expect.element(button('确认送达')).toBeVisible()
  releaseReply()
  // Lets the app process the late reply first, since the old button is absent before it arrives
  // anyway.
  await settled()
  expect(button('开始配送').elements()).toEqual([])
})

it('shows changes from another phone and new orders', async () => {
  const order = await openOrder(20, false)
  await screen().getByRole('article').getByText(order.lines[0].name).click()
  await expectRoute('pages/sellerManage/supermarket/orderlist/details')
  // Changes the server's data without telling the app, so the screen still offers the step for 20.
  order.status = 22
  await button('接单备货').click()
  await expectMessage('订单状态已变更，请刷新后重试')
  await answer()
  await expect.element(button('开始配送')).toBeVisible()

  await button('返回').click()
  await expectRoute('pages/sellerManage/supermarket/orderlist/list')
  await expect.element(screen().getByText('待配送')).toBeVisible()
  // The copy has its own id and status, so the first order stays at 22 and the accept button can
  // only belong to the new one.
  world.orders.push({ ...order, id: order.id + 1, status: 20 })
  world.pushMessage(me(world).id, { type: 'order' })
  await expect.element(button('接单备货')).toBeVisible()
})

it('ignores a tap on an order that has just moved up', async () => {
  const order = await openOrder(20, false)
  // The copies share the goods but not the status. Moving the first order to 50 later leaves two
  // cards in the tab.
  world.orders = [order, ...[1, 2].map(place => ({ ...order, id: order.id + place }))]
  await tab('待接单').click()
  const cards = screen().getByRole('article')
  await expect.poll(() => cards.elements().length).toBe(3)
  await cards.first().getByText(order.lines[0].name).click()
  await expectRoute('pages/sellerManage/supermarket/orderlist/details')
  order.status = 50
  history.back()
  // The tap must fall right after the list shrinks, while a finger aimed at the old first card
  // would hit the next order.
  await asSoonAs(() => cards.elements().length === 2)
  // The element's own `click()` doesn't wait for the button to become enabled, so it lands in that
  // short moment. The later `accept.click()` shows that the same button works again afterwards.
  const accept = button('接单备货').first()
  ;(accept.element() as HTMLElement).click()
  await expect.element(accept).toBeEnabled()
  const accepted = () => world.requestInputs('/app/supermarket/shopSupermarketOrder/takeOrder')
  expect(accepted()).toEqual([])
  await accept.click()
  await expect.poll(accepted).toHaveLength(1)
})

it('redeems a pickup code once and updates the open order', async () => {
  const order = await openOrder(31, true)
  await screen().getByRole('article').getByText(order.lines[0].name).click()
  await expectRoute('pages/sellerManage/supermarket/orderlist/details')
  await button('扫码核销').click()
  await expectRoute(`${CODES}index`)
  await button('手动核销').click()
  const code = screen().getByPlaceholder('请输入条形码')
  await expect.element(code).toHaveFocus()
  // A wrong code must stay in the field, so that the user can correct it.
  await code.fill('1')
  await button('核销').click()
  await expectMessage('无效的核销码')
  await expect.element(code).toHaveValue('1')
  await dialog.getByRole('button').last().click()

  await code.fill(order.pickupCode!)
  await button('核销').click()
  await expectRoute(`${CODES}success`)
  await expect.element(screen().getByText(order.lines.map(({ name }) => name).join('、'))).toBeVisible()
  expect(order.status).toBe(50)
  await button('完成').click()
  await expectRoute(`${CODES}index`)
  // Typing replaces the previous buyer's code.
  await button('手动核销').click()
  await expect.element(code).toHaveFocus()
  // The old code must be selected before the key is pressed, or the 7 would be added to it instead
  // of replacing it.
  await expect.poll(() => getSelection()!.toString()).toBe(order.pickupCode)
  await userEvent.keyboard('7')
  await expect.element(code).toHaveValue('7')
  await button('关闭').click()
  await button('返回').click()
  // Going back leads to the order that was open before scanning, which must no longer offer to
  // redeem.
  await expectRoute('pages/sellerManage/supermarket/orderlist/details')
  expect(button('扫码核销').elements()).toEqual([])
})

it('redeems a code even if the reply holds no data', async () => {
  const order = await openOrder(31, true)
  await button('扫码核销').click()
  await button('手动核销').click()
  await screen().getByPlaceholder('请输入条形码').fill(order.pickupCode!)
  // The code is redeemed although the reply is empty. The success screen then has no order to link
  // to, but the list must still drop the button.
  world.fault('/app/supermarket/shopSupermarketOrder/scanConfirm', { data: null, carriedOut: true })
  await button('核销').click()
  await expectRoute(`${CODES}success`)
  expect(button('查看订单详情').elements()).toEqual([])
  await button('完成').click()
  await expectRoute(`${CODES}index`)
  await button('返回').click()
  await expectRoute('pages/sellerManage/supermarket/orderlist/list')
  await expect.element(button('扫码核销')).not.toBeInTheDocument()
})

it('warns before a code is sent again after a lost reply', async () => {
  const order = await openOrder(31, true)
  await button('扫码核销').click()
  await button('手动核销').click()
  await screen().getByPlaceholder('请输入条形码').fill(order.pickupCode!)
  world.fault('/app/supermarket/shopSupermarketOrder/scanConfirm', { lost: true, carriedOut: true })
  await button('核销').click()
  await expectMessage('服务器维护中')
  // The second tap must bring the warning. The status is 50 because the first request was carried
  // out.
  await button('核销').click()
  await expectMessage('上次提交没有收到答复，可能已经成功')
  expect(order.status).toBe(50)
})
