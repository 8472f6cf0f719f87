/*
 * Tests the mine tab in a browser: visitors, the credit upgrade, and above all the order list with
 * its payments, cancellations, address changes and countdown. The simulated server's orders are
 * plain objects that tests change directly, as another phone or a late payment would, and the
 * screen has to catch up. Many tests hold or lose a reply to reach the moment when app and server
 * disagree. Amounts on the server are in hundredths, while the screen shows whole units.
 */
import type { Login } from '@/records/person'
import { cancelOrder } from '@sandbox/orders/orders'
import { createClient } from '@sandbox/testing'
import { createWorld } from '@sandbox/world'
import { endApp, route, screen, settled, visit } from '@tests/app'
import { payCash } from '@tests/checkout'
import { answer, button, dialog, expectMessage, row, sheet, tab } from '@tests/person'
import { describe, expect, it, vi } from 'vitest'
import { useRecentPayments } from '@/features/checkout/useRecentPayments'
import { pickAddress } from '@/features/places/pickAddress'
import { pressBack } from '@/shell/backPress'

const MINE = '/pages/tabbar/mine'
const ADDRESS_LIST = 'pages/mine/set/address/list'
const MINUTE = 60_000
const ORDERS = '/app/region/appRegionOrder'

type World = ReturnType<typeof createWorld>

const requestsTo = (world: World, path: string) => world.requests.filter(request => request.path === `${ORDERS}/${path}`)
/**
 * Returns the world's own object, not a copy, so tests can change the order on the server and read
 * the effect of the app's requests from it. Welfare goods are left out.
 */
const orderIn = (world: World, ...states: number[]) => world.orders.find(({ kind, status, goodsKind }) => kind === 'eCommerce' && goodsKind !== 'welfare' && states.includes(status))!

/** Opens the user's orders in one state. */
async function openOrders(state: string, world = createWorld()) {
  await visit(MINE, { world, signedIn: true })
  await expect.element(screen().getByRole('article').first()).toBeInTheDocument()
  await tab(state).click()
  // Tests tap order buttons right after this helper, so it waits until the opened tab is enabled
  // again.
  await expect.element(tab(state)).toHaveAttribute('aria-disabled', 'false')
  return world
}

it('sends visitors to the sign-in and back, and requests no user data', async () => {
  const world = await visit(MINE)
  await expect.element(screen().getByText('您还未登录')).toBeVisible()
  await expect.element(screen().getByRole('img', { name: '广告' })).toBeInTheDocument()
  // Both waits above come first, so that the screen has had its chance to send requests. A visitor
  // must cause none for counts, cart, orders or profile.
  expect(world.requests.filter(({ path }) => /getCount|getCartNumber|orderBuyList|userinfo/.test(path))).toEqual([])
  await button('登录').click()
  await expect.poll(route).toBe('pages/login/login')
  $inLogin(world.signIn() as Login)
  await expect.poll(route).toBe(MINE.slice(1))
})

it('pays a higher level from the credit account and the rest in cash', async () => {
  const world = createWorld()
  const [{ wallet }] = world.users
  // Worth 3333.33. The level costs 10000, so 6666.67 remains to be paid in cash.
  wallet.credit = 333_333
  await visit(MINE, { world, signedIn: true })
  await row('信用升级').click()
  await expectMessage('6666.67')
  await button('升级').click()
  await expect.element(sheet('收银台')).toHaveTextContent('¥6666.67')
  await button('关闭').click()

  // Now the credit of 10000.00 covers the whole price, so no cashier opens and the balance ends at
  // 0.
  wallet.credit = 1_000_000
  await row('信用升级').click()
  await button('升级').click()
  await expectMessage('信用已升级')
  expect(wallet.credit).toBe(0)
  await expect.element(screen().getByText('您是联营会员')).toBeVisible()
})

it('upgrades only to the level and at the price that were shown', async () => {
  const INDEX = '/app/user/creditUpIndex'
  const UPGRADE = '/app/user/creditUp'
  const world = createWorld()
  const [user] = world.users
  // Equals the 30000 in the prepared reply, so the credit would cover either price. The upgrade
  // stops only because of the changed offer.
  user.wallet.credit = 3_000_000
  const levels = { credit: 30_000, vips: [{ vipCode: 'vip3', vipName: '发展会员', money: 3000 }, { vipCode: 'vip4', vipName: '联营会员', money: 10_000 }] }
  world.fault(INDEX, { data: levels })
  await visit(MINE, { world, signedIn: true })
  await row('信用升级').click()
  // The tap on 升级 reads the offer again. It was shown at 3000 and now costs 9000, so the new price
  // has to be confirmed and no upgrade is sent.
  world.fault(INDEX, { data: { ...levels, vips: [{ ...levels.vips[0], money: 9000 }] } })
  await button('升级').click()
  await expectMessage('价格有变动，请确认后再支付')
  await expect.element(dialog).toHaveTextContent('9000')
  expect(world.requestInputs(UPGRADE)).toEqual([])

  // The server has already carried out the request whose reply was lost.
  world.fault(INDEX, { data: { ...levels, vips: [levels.vips[1]] } })
  await button('升级').click()
  await expectMessage('会员级别有变动，请核对后再升级')
  // The level shown is no longer on offer, so the dialog closes instead of moving on to the higher
  // and dearer level.
  await expect.element(dialog).not.toBeInTheDocument()
  expect(world.requestInputs(UPGRADE)).toEqual([])
})

describe('order list', () => {
  it.each([
    ['待付款', [10], '取消订单', '订单已取消', { status: 40 }],
    ['待收货', [30], '确认收货', '商品已收货', { status: 50 }],
    ['已完成', [50], '删除订单', '订单已删除', { isDeleted: true }],
  ])('changes an order in the tab %s (status %s) by the button %s', async (state, codes, action, word, result) => {
    const world = createWorld()
    const order = orderIn(world, ...codes)
    // With a single order, the button is unambiguous, and an empty list at the end proves that the
    // changed order has left the tab.
    world.orders = [order]
    await openOrders(state, world)
    await button(action).click()
    await expectMessage(word)
    expect(order).toMatchObject(result)
    await expect.element(screen().getByText('没有相关订单')).toBeInTheDocument()
  })

  it('keeps the orders of a newly opened tab when the old tab\'s reply is late', async () => {
    const world = createWorld()
    const releaseReply = world.holdReply(`${ORDERS}/orderBuyList`)
    await visit(MINE, { world, signedIn: true })
    // The first tab's request has to be out before the tap, or the held reply could belong to the
    // new tab.
    await expect.poll(() => requestsTo(world, 'orderBuyList').length).toBe(1)
    await tab('已完成').click()
    const count = () => screen().getByRole('article').elements().length
    await expect.poll(count).toBeGreaterThan(0)
    const before = count()
    releaseReply()
    await settled()
    expect(count()).toBe(before)
  })

  it('adds the goods of a cancelled order to the cart again', async () => {
    const world = await openOrders('已取消')
    // Emptied after the list has loaded, so whatever the cart holds later comes from the tap.
    world.cart = []
    const { lines: [line] } = orderIn(world, 40)
    await button('再次购买').click()
    await expect.poll(route).toBe('pages/mine/cart/index')
    expect(world.cart).toMatchObject([{ specId: line.specId, number: line.count }])
  })

  it('asks before it adds goods again after a lost reply', async () => {
    const world = await openOrders('已取消')
    world.cart = []
    const { lines: [line] } = orderIn(world, 40)
    // The goods do reach the cart, but the app only sees a failure. A plain second tap would
    // therefore add them twice.
    world.fault(/addCartList$/, { lost: true, carriedOut: true })
    await button('再次购买').click()
    await expectMessage('服务器维护中，无法请求')
    await button('再次购买').click()
    await expect.element(dialog).toHaveTextContent('可能已经成功')
    await answer('取消')
    // The count is still that of one purchase: declining the question sends nothing.
    expect(world.cart).toMatchObject([{ specId: line.specId, number: line.count }])
  })

  it('asks before an order is cancelled that was just paid', async () => {
    const world = createWorld()
    const order = orderIn(world, 10)
    world.orders = [order]
    await openOrders('待付款', world)
    // The server learns of the payment later.
    world.fault('/sandbox/play', { body: '{"outcome":"success"}' })
    await button('确认支付').click()
    await payCash()
    await expectMessage('支付成功')
    await expect.element(sheet('收银台')).not.toBeInTheDocument()
    await button('取消订单').click()
    // The order's status on the server is still 10, so the button is offered. The warning can only
    // come from the payment the app itself remembers.
    await expect.element(dialog).toHaveTextContent('刚才已支付成功')
    await answer('不取消')

    // The detail screen offers the same button and has to ask as well, since the payment is
    // remembered outside the list.
    $navigateToPage(`/pages/mine/order/shop/detail?id=${order.id}`)
    await expect.poll(route).toBe('pages/mine/order/shop/detail')
    await button('取消订单').click()
    await expect.element(dialog).toHaveTextContent('刚才已支付成功')
    await answer('不取消')
    // Lets a wrongly sent cancellation show up before the requests are checked.
    await settled()
    expect(requestsTo(world, 'cancleOrder')).toEqual([])
  })

  it('asks before an order is cancelled while its payment is running', async () => {
    const world = createWorld()
    const order = orderIn(world, 10)
    world.orders = [order]
    world.outcomes.payment = 'cancel'
    await openOrders('待付款', world)
    // Without an answer from the payment app, the outcome stays open while the user goes back and
    // tries to cancel.
    const closePaymentApp = world.holdReply('/sandbox/play')
    await button('确认支付').click()
    await payCash()
    // Going back any earlier could leave the cashier before the payment has been recorded, and no
    // question would follow.
    await expect.poll(() => useRecentPayments().payments).toHaveLength(1)
    pressBack()
    await expect.element(sheet('收银台')).not.toBeInTheDocument()
    await button('取消订单').click()
    await expect.element(dialog).toHaveTextContent(`刚才发起的¥${order.bill.cash / 100}支付还没有结果，可能稍后成功。是否仍要取消订单？`)
    await answer('不取消')
    closePaymentApp()
    await expectMessage('支付失败')

    // A failed payment needs no question.
    await button('取消订单').click()
    await expect.poll(() => requestsTo(world, 'cancleOrder')).toHaveLength(1)
  })

  it('shows a payment from a checkout as soon as the server knows of it', async () => {
    const world = createWorld()
    const order = orderIn(world, 10)
    world.orders = [order]
    await openOrders('待付款', world)
    // Records a successful payment without going through the cashier, while the order on the
    // server is still unpaid.
    await useRecentPayments().trackPayment({ price: order.bill.cash / 100, isNew: true }, Promise.resolve({ state: true }))
    await tab('全部订单').click()
    await expect.element(button('取消订单')).toBeVisible()
    // Nothing is tapped after this change, so the button disappears only if the list reads the
    // orders again by itself.
    order.status = 20
    await expect.element(button('取消订单')).not.toBeInTheDocument()
  })

  it('remembers a running payment if the phone has ended the app', async () => {
    const world = createWorld()
    const order = orderIn(world, 10)
    world.orders = [order]
    // The server doesn't know of the payment yet.
    world.outcomes.payment = 'cancel'
    await openOrders('待付款', world)
    world.holdReply('/sandbox/play')
    await button('确认支付').click()
    await payCash()
    await expect.poll(() => useRecentPayments().payments).toHaveLength(1)
    const payments = world.payments.length

    // endApp supplies what was stored on the phone, and the new visit starts from that. The
    // running payment has to be known from storage, as the reply from the payment app never comes.
    await visit(MINE, { world, signedIn: true, stored: endApp() })
    await button('取消订单').click()
    await expect.element(dialog).toHaveTextContent(`刚才发起的¥${order.bill.cash / 100}支付还没有结果`)
    await answer('不取消')
    await button('确认支付').click()
    await payCash()
    await expect.element(dialog).toHaveTextContent('可能稍后成功。是否再支付一次？')
    await answer('不再支付')
    await settled()
    expect(requestsTo(world, 'cancleOrder')).toEqual([])
    // The count from before the restart is unchanged, so declining has started no second payment.
    expect(world.payments).toHaveLength(payments)
  })

  it('pays an order, and closes the cashier on back', async () => {
    const world = await openOrders('待付款')
    const order = orderIn(world, 10)
    await button('确认支付').click()
    await expectMessage('收银台')
    pressBack()
    await expect.element(screen().getByRole('dialog')).not.toBeInTheDocument()
    // Back has to be used up by the cashier; otherwise it would leave the screen too.
    expect(route()).toBe('pages/tabbar/mine')

    await button('确认支付').click()
    await payCash()
    await expectMessage('支付成功')
    expect(order.status).toBe(20)
    await expect.element(screen().getByText('没有相关订单')).toBeInTheDocument()
    expect(route()).toBe('pages/tabbar/mine')
  })

  it('closes the cashier if the order was cancelled on another phone', async () => {
    const world = await openOrders('待付款')
    await button('确认支付').click()
    // Changes the order straight on the server while the cashier is open, so the app learns of it
    // only when it tries to pay.
    cancelOrder(world, orderIn(world, 10))
    await payCash()
    await expectMessage('订单已支付或已取消')
    await expect.element(sheet('收银台')).not.toBeInTheDocument()
  })

  it('changes the address of an order only after a tap on "修改地址"', async () => {
    const world = createWorld()
    const order = orderIn(world, 20)
    world.orders = [order]
    world.refunds = []
    await openOrders('待发货', world)
    const before = order.receiver.address

    await button('修改地址').click()
    await expect.poll(route).toBe(ADDRESS_LIST)
    await expect.element(button(/江南大道/)).toBeVisible()
    // Leaves without choosing. The order must stop waiting for an address at this point, or the
    // next choice made for another purpose would change it.
    await button('返回').click()
    await expect.poll(route).toBe('pages/tabbar/mine')

    const otherChoice = pickAddress()
    await expect.poll(route).toBe(ADDRESS_LIST)
    await button(/江南大道/).click()
    // The other caller gets its address, and the order keeps the old one.
    await otherChoice
    await expect.poll(route).toBe('pages/tabbar/mine')
    expect(order.receiver.address).toBe(before)

    await button('修改地址').click()
    await expect.poll(route).toBe(ADDRESS_LIST)
    await button(/江南大道/).click()
    await expectMessage('地址已修改')
    expect(order.receiver.address).toContain('江南大道')
    // One request in total: the abandoned first attempt and the foreign choice have sent none.
    expect(requestsTo(world, 'updateOrderAddress')).toHaveLength(1)
  })

  it('ignores a late reply for another kind of orders', async () => {
    const world = createWorld()
    // No convenience orders remain, so any card under 便利 could only come from the late reply.
    world.orders = world.orders.filter(({ kind }) => kind === 'eCommerce')
    const arrive = world.holdReply(`${ORDERS}/orderBuyList`)
    await visit(MINE, { world, signedIn: true })
    await tab('便利').click()
    await expect.element(screen().getByText('没有相关订单')).toBeInTheDocument()
    arrive()
    await settled()
    expect(screen().getByRole('article').elements()).toEqual([])
    // The dropped reply must not leave the first kind empty for good: its orders appear when the
    // user returns.
    await tab('电商').click()
    await expect.element(screen().getByRole('article').first()).toBeInTheDocument()
  })
})

describe('countdown of an unpaid order', () => {
  it('follows the server\'s clock', async () => {
    const world = createWorld()
    // Sets the server 40 minutes behind the phone. The order is 20 minutes old by the server's
    // clock and has 10 of its 30 minutes left; by the phone's clock it would be an hour old and
    // expired.
    world.advanceClock(-40 * MINUTE)
    orderIn(world, 10).createTime = world.now() - 20 * MINUTE
    await openOrders('待付款', world)
    await expect.element(screen().getByText(/^(?:9分\d\d|10分00)秒$/)).toBeInTheDocument()
  })

  it.each([
    ['cancels the order at the end', 10, '', 1],
    ['keeps an order that is being paid', 10, '确认支付', 0],
    ['keeps an order that another phone has paid', 20, '', 0],
  ])('%s', async (_, status, tappedButton, cancelCount) => {
    const world = createWorld()
    const order = orderIn(world, 10)
    world.orders = [order]
    // Only Date is replaced. Real timers go on, so polling and waiting still work, while the clock
    // moves when the test advances it.
    vi.useFakeTimers({ toFake: ['Date'] })
    // Unpaid orders last 30 minutes, so this one has 4 seconds left, as the first check confirms.
    order.createTime = world.now() - 30 * MINUTE + 4000
    await openOrders('全部订单', world)
    await expect.element(screen().getByText('0分04秒')).toBeInTheDocument()
    if (tappedButton)
      await button(tappedButton).click()
    // Set after the list has been shown, so in the third case the screen still takes the order for
    // unpaid although the server has 20.
    order.status = status
    await settled()
    // The server cancels unpaid orders with a delay.
    const { data } = await createClient(world)('/region/appRegionOrder/orderBuyList', { page: 1, pageSize: 10 }, 'GET')
    world.fault(`${ORDERS}/orderBuyList`, { data })
    // Counted after the direct request above, so that only a read by the list can raise it.
    const read = requestsTo(world, 'orderBuyList').length
    vi.advanceTimersByTime(4000)
    // The list reads the orders again at the end of the countdown before it decides. This is how
    // it notices a payment from another phone and sends no cancellation.
    await expect.poll(() => requestsTo(world, 'orderBuyList').length).toBeGreaterThan(read)
    await settled()
    // Waiting first lets an unwanted cancellation arrive; a check for zero would otherwise pass at
    // once.
    await expect.poll(() => requestsTo(world, 'cancleOrder')).toHaveLength(cancelCount)
  })
})
