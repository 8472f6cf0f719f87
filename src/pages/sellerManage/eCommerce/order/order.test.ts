/*
 * Runs the shop's order desk in a browser against a simulated server: shipping in parcels, and
 * refusing or approving refunds. Tests usually narrow the simulated data first, to one order or a
 * couple of refunds, so that a button label points to a known card. They then change `world`
 * behind the page or disturb chosen requests, and compare the screen and the stored records with
 * the expected outcome. Such a change has to come after the page has read the old state, or else
 * the outdated case isn't reached.
 */
import { shipLines } from '@sandbox/orders/shipping'
import { createClient } from '@sandbox/testing'
import { createWorld } from '@sandbox/world'
import { route, screen } from '@tests/app'
import { answer, button, dialog, expectMessage, tab } from '@tests/person'
import { SHOP, visitBackOffice } from '@tests/shopkeeper'
import { expect, it } from 'vitest'
import { pressBack } from '@/shell/backPress'

const cards = () => screen().getByRole('article')

/**
 * Waits for the first card, so the list is loaded before a test goes on.
 */
async function openDesk(world: ReturnType<typeof createWorld>, name: string) {
  await visitBackOffice('eCommerce/order/index', { world })
  await tab(name).click()
  await expect.element(cards().first()).toBeVisible()
}

it('sends an order in two parcels, each line once', async () => {
  const world = createWorld()
  const order = world.orders.find(({ shopId, status, lines }) => shopId === SHOP && status === 20 && lines.length === 3)!
  // With a single order there is just one 去发货 button to press. Its three lines leave something to
  // send after the first parcel.
  world.orders = [order]
  world.refunds = []
  await openDesk(world, '待处理')
  await button('去发货').click()
  await expect.poll(route).toMatch(/deliver$/)
  await button('确认发货').click()
  await expectMessage('请选择物流类型')
  await screen().getByPlaceholder('请选择物流公司').click()
  await expect.poll(route).toMatch(/logistics$/)
  await screen().getByRole('button', { name: '中通快递' }).click()
  await expect.poll(route).toMatch(/deliver$/)
  await screen().getByPlaceholder('请输入物流单号').fill('ZT 1')
  // The typed parcel number would be lost by leaving, so going back asks first, and the answer
  // keeps the page open.
  pressBack()
  await answer('继续编辑')
  await screen().getByRole('checkbox', { name: order.lines[1].name }).click()
  // The parcel is saved, but the order can't be reloaded.
  const SEND = '/app/region/appRegionDispatchBill/addDispatchBill'
  // Holding the reply gives the test time to break the reload. The poll makes sure that the
  // request has arrived, and the fault is set before the reply is released, so it hits the reload
  // that follows the send.
  const releaseReply = world.holdReply(SEND)
  await button('确认发货').click()
  await expect.poll(() => world.requestInputs(SEND)).toHaveLength(1)
  world.fault('/app/region/appRegionOrder/getOrderById', { lost: true })
  releaseReply()
  await answer('取消')
  // One of three lines is sent, so the order moves from 20 to 21 and not yet to 30.
  expect(order).toMatchObject({ status: 21, shipments: [{ lineIds: [order.lines[1].id], courierName: '中通快递', courierNumber: 'ZT 1' }] })

  // The reload failed, so the sent line can only disappear because the page remembers its own
  // parcel.
  expect(screen().getByRole('checkbox', { name: order.lines[1].name }).elements()).toEqual([])
  // Shipping by order takes the two remaining lines, which completes the order and brings it to
  // status 30.
  await screen().getByRole('radio', { name: '按订单发货' }).click()
  await screen().getByPlaceholder('请输入物流单号').fill('ZT 2')
  await button('确认发货').click()
  await answer('确认')
  await expect.poll(route).toMatch(/order\/index$/)
  expect(order.status).toBe(30)
  await tab('已发货').click()
  await expect.element(button('查看物流')).toBeVisible()
})

it('asks before a parcel is sent again, and leaves out goods with a refund request', async () => {
  const world = createWorld()
  const order = world.orders.find(({ shopId, status, lines }) => shopId === SHOP && status === 20 && lines.length === 3)!
  const [first, back, last] = order.lines
  world.orders = [order]
  world.refunds = []
  const checkbox = ({ name }: { name: string }) => screen().getByRole('checkbox', { name })
  await openDesk(world, '待处理')
  await button('去发货').click()
  await screen().getByRole('radio', { name: '按订单发货' }).click()
  await expect.element(checkbox(back)).toBeChecked()

  const buyer = world.users.find(({ id }) => id === order.userId)!
  // The buyer asks for the refund through a separate client, so the seller's page doesn't know of
  // it yet. Opening the courier list and coming back makes the page read the order again, which
  // deselects this line.
  await createClient(world, buyer.mobile)('/refund/applyRefund', { orderGoodsId: back.id })
  await screen().getByPlaceholder('请选择物流公司').click()
  await screen().getByRole('button', { name: '中通快递' }).click()
  await expect.element(checkbox(back)).not.toBeChecked()
  await expect.element(screen().getByText('已申请退款')).toBeVisible()

  await screen().getByPlaceholder('请输入物流单号').fill('ZT 1')
  // The server saves the parcel, but its reply is lost.
  const SEND = '/app/region/appRegionDispatchBill/addDispatchBill'
  let releaseReply = () => {}
  // The parcel is saved, but the reply is held back and then lost. The promise runs its callback
  // at once, so `releaseReply` is the real function as soon as this statement is done.
  world.fault(SEND, { carriedOut: true, lost: true, delay: new Promise<void>(done => releaseReply = done) })
  await button('确认发货').click()
  await expect.poll(() => world.requestInputs(SEND)).toHaveLength(1)
  // The reload fails as well, so the button becomes usable again while the page can't tell whether
  // the parcel was saved. That is why the second press has to ask.
  world.fault('/app/region/appRegionOrder/getOrderById', { lost: true })
  releaseReply()
  await expect.element(button('确认发货')).toBeEnabled()
  await button('确认发货').click()
  await expect.element(dialog).toHaveTextContent('上次提交没有收到答复')
  await answer('取消')
  // Cancelling leaves a single shipment, and the line with the refund request isn't in it.
  expect(order.shipments.map(({ lineIds }) => lineIds)).toEqual([[first.id, last.id]])
  expect([checkbox(first).elements(), checkbox(last).elements()]).toEqual([[], []])
})

it('keeps the reason of a refusal after a failure, and clears it for the next refund', async () => {
  const world = createWorld()
  const pendingRefunds = world.refunds.filter(({ state, orderId }) => state === 90 && world.orders.some(({ id, shopId }) => id === orderId && shopId === SHOP))
  // One refund is for refusing, the other for approving.
  world.refunds = pendingRefunds.slice(0, 2)
  const refuse = async () => {
    await button('拒绝退款').first().click()
    await expect.element(dialog).toBeVisible()
  }
  await openDesk(world, '退换/售后')
  await expect.poll(() => cards().elements().length).toBe(2)
  await refuse()
  await dialog.getByPlaceholder('请输入拒绝原因').fill('已经发货')
  // The first submission fails, so the dialog has to stay open with the typed reason. The second
  // one goes through without typing it again.
  world.fault('/app/refund/sellerRefund', { lost: true })
  await answer('提交')
  await expect.element(dialog.getByRole('button', { name: '提交' })).toBeEnabled()
  await expect.element(dialog.getByPlaceholder('请输入拒绝原因')).toHaveValue('已经发货')
  await answer('提交')
  await expect.poll(() => button('拒绝退款').elements().length).toBe(1)

  // The dialog now belongs to the other refund, so the previous reason must not appear in it.
  await refuse()
  await expect.element(dialog.getByPlaceholder('请输入拒绝原因')).toHaveValue('')
  await answer('取消')
  await button('同意退款').click()
  await answer('确认')
  await expect.poll(() => button('同意退款').elements()).toEqual([])
  // Sorted so that the result doesn't depend on which of the two refunds was refused. The approved
  // one ends at 91 without a reply, the refused one at 92 with its reason.
  expect(world.refunds.map(({ state, reply }) => [state, reply]).toSorted()).toEqual([[91, ''], [92, '已经发货']])
})

it('shows the state of a refund and approves it', async () => {
  const world = createWorld()
  const refund = world.refunds.find(({ state, orderId }) => state === 90 && world.orders.some(({ id, shopId }) => id === orderId && shopId === SHOP))!
  await visitBackOffice(`eCommerce/order/tklists?id=${refund.id}`, { world })
  await expect.element(screen().getByText('待商家确认', { exact: true })).toBeVisible()
  await button('同意申请').click()
  await answer('确认')
  await expect.element(screen().getByText('退款处理中', { exact: true })).toBeVisible()
  // Approval moves the refund from 90 to 91, and the button goes away on the same page.
  expect([refund.state, button('同意申请').elements()]).toEqual([91, []])
})

it('updates the order list if the user leaves before a refund decision is saved', async () => {
  const world = createWorld()
  world.refunds = world.refunds.filter(({ state, orderId }) => state === 90 && world.orders.some(({ id, shopId }) => id === orderId && shopId === SHOP)).slice(0, 1)
  await openDesk(world, '退换/售后')
  await cards().first().getByText(/^顾客/).click()
  let releaseReply = () => {}
  // The request gets this prepared answer, but not before `releaseReply` is called. That leaves
  // time to go back to the list while the decision is still being saved.
  world.fault('/app/refund/sellerRefund', { data: {}, delay: new Promise<void>(done => releaseReply = done) })
  await button('同意申请').click()
  await answer('确认')
  history.back()
  await expect.element(button('同意退款')).toBeVisible()
  // The list has just been seen with the refund still open. The state is changed before the reply
  // is released, so a reload caused by that reply finds the new one.
  world.refunds[0].state = 91
  releaseReply()
  await expect.element(cards().first().getByText('退款中')).toBeVisible()
})

it('disables shipping for an order that was closed meanwhile', async () => {
  const world = createWorld()
  const order = world.orders.find(({ shopId, status }) => shopId === SHOP && status === 20)!
  world.orders = [order]
  await openDesk(world, '待处理')
  // Closed after the list was loaded, so the card still offers shipping. The shipping page has to
  // read the order anew to notice.
  order.status = 41
  await button('去发货').click()
  await expect.element(screen().getByText('已关闭')).toBeVisible()
  await expect.element(button('确认发货')).toBeDisabled()
})

/** Fills in a parcel with all lines of an order. */
async function packOrder() {
  // Stops before confirming, so that a test can change the stored order between filling in the
  // parcel and sending it.
  const world = createWorld()
  const order = world.orders.find(({ shopId, status }) => shopId === SHOP && status === 20)!
  world.orders = [order]
  world.refunds = []
  await openDesk(world, '待处理')
  await button('去发货').click()
  await screen().getByPlaceholder('请选择物流公司').click()
  await screen().getByRole('button', { name: '中通快递' }).click()
  await screen().getByPlaceholder('请输入物流单号').fill('ZT 1')
  await screen().getByRole('radio', { name: '按订单发货' }).click()
  return { world, order }
}

it('asks before shipping if the buyer has changed the address', async () => {
  const { order } = await packOrder()
  // The page still holds the old address. The first attempt is cancelled and must store no
  // shipment; the second goes on and stores one.
  order.receiver = { ...order.receiver, address: '文一西路 998 号' }
  await button('确认发货').click()
  await expect.element(dialog.getByText('文一西路 998 号')).toBeVisible()
  await answer('取消')
  expect(order.shipments).toEqual([])
  await button('确认发货').click()
  await answer('继续发货')
  await expect.element(dialog.getByText('发货成功')).toBeVisible()
  expect(order.shipments).toHaveLength(1)
})

it('refuses a parcel whose goods a colleague has already sent', async () => {
  const { world, order } = await packOrder()
  // A colleague ships the goods on the server while this page still has them selected. The one
  // shipment counted at the end is the colleague's.
  shipLines(world, order, { courierName: '顺丰速运', courierNumber: 'SF 1' })
  await button('确认发货').click()
  await expect.element(dialog).toHaveTextContent('所选商品已发货')
  await answer('确认')
  await expect.element(screen().getByText('已发货')).toBeVisible()
  expect(order.shipments).toHaveLength(1)
  // The typed parcel number is no longer needed, so leaving asks no question.
  pressBack()
  await expect.poll(route).toMatch(/order\/index$/)
})
