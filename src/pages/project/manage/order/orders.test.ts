/*
 * Takes a project party through its orders: confirming remaining payments, redeeming, shipping,
 * deciding on refunds and viewing its account. Each test gets a fresh world cut down to the
 * party's own records, which the helpers read through the shared `world` variable. Many tests lose
 * or hold back a reply, then compare the buttons still offered with the state the server really
 * has.
 */
import type { Order } from '@sandbox/orders/orders'
import { createWorld } from '@sandbox/world'
import { route, screen, settled, visit } from '@tests/app'
import { answer, button, dialog, expectMessage, field, row, sheet, tab } from '@tests/person'
import { beforeEach, expect, it } from 'vitest'

/** The test user's project party. */
const PARTY = 8505
const PAGES = 'pages/project/manage'

let world: ReturnType<typeof createWorld>
// The orders must be filtered first, because the refunds are then kept only if their order is
// still there.
beforeEach(() => {
  world = createWorld()
  world.orders = world.orders.filter(({ shopId }) => shopId === PARTY)
  world.refunds = world.refunds.filter(({ orderId }) => world.orders.some(({ id }) => id === orderId))
})
const hasRefund = ({ id }: Order) => world.refunds.some(({ orderId }) => orderId === id)
/**
 * Orders with a refund are left out, so a test gets one that can still be paid, redeemed or
 * shipped.
 */
const ordersWithStatus = (status: number) => world.orders.filter(order => order.status === status && !hasRefund(order))
/**
 * The parameter hides the imported `screen` here and in `expectRoute`, so neither can query the
 * page.
 */
const open = (screen: string) => visit(`/${PAGES}/${screen}?projectSquareId=${PARTY}`, { world, signedIn: true })
const expectRoute = (screen: string) => expect.poll(route).toBe(`${PAGES}/${screen}`)
const cards = () => screen().getByRole('article')

async function find(text: string) {
  // The optional part lets this find the search field of both the payment screen and the redeeming
  // screen, whose hints differ.
  await screen().getByPlaceholder(/^请输入(核销码\/)?手机号/).fill(text)
  await button('搜索').click()
}

it('confirms the remaining payment once although the reply was lost', async () => {
  const [order] = ordersWithStatus(20)
  await open('supplement/index')
  await expect.element(button('搜索')).toBeDisabled()
  await find('19900000000')
  await expect.element(screen().getByText('未搜索到订单信息')).toBeVisible()
  await find(order.receiver.mobile)
  // The server completes the order, but the app isn't told. The card has to show the stored state,
  // or the payment could be confirmed twice.
  world.fault('/app/project/projectOrder/paymentOrder', { lost: true, carriedOut: true })
  await button('确认补款').click()
  await answer('核销')
  await expect.element(cards().getByText('已完成')).toBeVisible()
  expect([order.status, button('确认补款').elements()]).toEqual([60, []])
})

it('never offers a confirmed payment again when an older reply arrives late', async () => {
  const [order] = ordersWithStatus(20)
  await open('supplement/index')
  await find(order.receiver.mobile)
  await cards().getByText(order.lines[0].name).click()
  await expectRoute('order/dslist')
  // Lets the detail screen finish loading, so that the reply held next belongs to a request made
  // after going back.
  await settled()
  const releaseReply = world.holdReply('/app/project/projectOrder/getOrderById')
  await button('返回').click()
  await expectRoute('supplement/index')
  await button('确认补款').click()
  await answer('核销')
  await expect.element(cards().getByText('已完成')).toBeVisible()
  // The held reply was requested before the confirmation. It must not replace the newer state and
  // bring the button back.
  releaseReply()
  await settled()
  expect(button('确认补款').elements()).toEqual([])
})

it('redeems a project once, by phone number or code', async () => {
  const [found] = ordersWithStatus(30)
  await open('verification/lists')
  await find(found.receiver.mobile)
  await button('扫码核销').click()
  await answer('核销')
  await expectRoute('verification/success')
  await expect.element(screen().getByText(found.lines[0].name)).toBeVisible()
  expect(found.status).toBe(60)
  await button('完成').click()
  await expectRoute('verification/lists')
  await expect.element(cards().getByText('已完成')).toBeVisible()
  expect(button('扫码核销').elements()).toEqual([])

  await button('扫码').click()
  await expectRoute('verification/index')
  await button('手动核销').click()
  // The code belongs to the order just redeemed, so the server refuses it and the app stays on the
  // scanning screen.
  await field('请输入条形码').fill(found.pickupCode!)
  await button('核销').click()
  await answer('核销')
  await expectMessage('该订单不在待核销状态')
  expect(route()).toBe(`${PAGES}/verification/index`)
})

it('warns after a lost reply that an order may be redeemed already', async () => {
  const [order] = ordersWithStatus(30)
  await open('order/lists')
  await tab('待核销').click()
  // With `carriedOut` the order really is redeemed, so a plain failure message would be wrong. The
  // dialog has to leave both outcomes open.
  world.fault('/app/project/projectOrder/scanConfirm', { lost: true, carriedOut: true })
  await button('扫码核销').first().click()
  await answer('核销')
  await expect.element(dialog.getByText(/可能已经成功/)).toBeVisible()
  expect(order.status).toBe(60)
})

it('clears the parcel number for the next order', async () => {
  const orders = ordersWithStatus(31)
  await open('order/lists')
  await tab('待发货').click()
  await button('快递发货').first().click()
  await field('请选择物流公司').click()
  await expect.poll(route).toMatch(/logistics$/)
  await button('中通快递').click()
  await expectRoute('order/lists')
  await field('请输入物流单号').fill('ZT 1')
  // Nothing is shipped this time. The dialog therefore stays open with the number in it, ready for
  // another try.
  world.fault('/app/project/projectDispatchBill/addDispatchBill', { lost: true })
  await answer('确认发货')
  await expect.element(dialog.getByRole('button', { name: '确认发货' })).toBeEnabled()
  await expect.element(field('请输入物流单号')).toHaveValue('ZT 1')
  await answer('关闭')
  // Closing the dialog is what clears it: number and company must both be empty on reopening, or a
  // parcel could be booked under the wrong order.
  await button('快递发货').first().click()
  await expect.element(field('请输入物流单号')).toHaveValue('')
  await expect.element(field('请选择物流公司')).toHaveValue('')
  expect(orders.flatMap(({ shipments }) => shipments)).toEqual([])
})

it('keeps the reason of a refusal until it is saved, and updates the list', async () => {
  // Sorted newest first to match the list, so `first` is the refund that the first button refuses.
  // `toSorted` leaves the world's own order alone.
  const [first, second] = world.refunds.filter(({ state }) => state === 90).toSorted((one, other) => other.time - one.time)
  await open('afterSale/index')
  await tab('待处理').click()
  await button('拒绝退款').first().click()
  const reasonSheet = sheet('拒绝退款原因')
  await reasonSheet.getByRole('textbox').fill('已经做好了')
  world.fault('/app/project/projectRefundOrder/sellerRefund', { lost: true })
  await reasonSheet.getByRole('button', { name: '保存' }).click()
  // Waits until the failed request has been sent, as the text would trivially still be there
  // before that.
  await expect.poll(() => world.requestInputs('/app/project/projectRefundOrder/sellerRefund').length).toBe(1)
  await expect.element(reasonSheet.getByRole('textbox')).toHaveValue('已经做好了')
  // Holding the second reply allows the sheet to be closed while saving. The list must still drop
  // the refused refund when the reply arrives, leaving one of two cards.
  const releaseReply = world.holdReply('/app/project/projectRefundOrder/sellerRefund')
  await reasonSheet.getByRole('button', { name: '保存' }).click()
  await reasonSheet.getByRole('button', { name: '关闭' }).click()
  releaseReply()
  await expect.poll(() => cards().elements().length).toBe(1)
  expect(first).toMatchObject({ state: 92, reply: '已经做好了' })

  await cards().getByText(/^预估收益/).click()
  await expectRoute('afterSale/detail')
  await expect.element(screen().getByText('退款待处理')).toBeVisible()
  await button('同意退款').click()
  await answer('确认')
  await expect.element(screen().getByText('退款处理中')).toBeVisible()
  // The approved refund moves to state 91 without a reply text, so the reason typed for the first
  // one has not leaked into it.
  expect([second.state, second.reply, button('同意退款').elements()]).toEqual([91, '', []])
  await button('返回').click()
  await expectRoute('afterSale/index')
  await expect.poll(() => cards().elements()).toEqual([])
})

it('lists refunds among the orders and opens their review', async () => {
  // Taken before any action, as the tab should list the refunds that exist at the start.
  const count = world.refunds.length
  await open('order/lists')
  await tab('售后').click()
  await expect.poll(() => cards().elements().length).toBe(count)
  await cards().first().getByText(/^总金额/).click()
  await expectRoute('order/tklists')
  await button('拒绝申请').click()
  await answer('提交')
  await expect.element(screen().getByText('退款失败').first()).toBeVisible()
  expect(button('同意申请').elements()).toEqual([])
})

it('keeps the tabs in place when a short list opens', async () => {
  await open('account/index')
  await expect.element(row('去提现')).toBeVisible()
  // The list must be long enough to scroll. Only then could the switch to an empty list shorten
  // the page and make the tabs jump.
  await expect.poll(() => cards().elements().length).toBeGreaterThan(5)
  cards().last().element().scrollIntoView()
  const tabTop = () => tab('提现记录').element().getBoundingClientRect().top
  const before = tabTop()
  // The locator's own click may scroll first.
  ;(tab('提现记录').element() as HTMLElement).click()
  await expect.element(screen().getByText('没有相关数据')).toBeVisible()
  expect(tabTop()).toBe(before)
})
