import { cancelOrder } from '@sandbox/orders/orders'
import { createClient } from '@sandbox/testing'
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { payCash } from '@tests/checkout'
import { button, row, sheet, tab, tells } from '@tests/person'
import { describe, expect, it } from 'vitest'
import { pickAddress } from '@/features/places/pickAddress'
import { pressBack } from '@/shell/backPress'

const MINE = '/pages/tabbar/mine'
const CHOOSER = 'pages/mine/set/address/list'
const MINUTE = 60_000
const ORDERS = '/app/region/appRegionOrder'

type World = ReturnType<typeof createWorld>

const asked = (world: World, path: string) => world.requests.filter(request => request.path === `${ORDERS}/${path}`)
const orderIn = (world: World, ...states: number[]) => world.orders.find(({ kind, status, goodsKind }) => kind === 'eCommerce' && goodsKind !== 'welfare' && states.includes(status))!

/** The person's orders in one state. */
async function openOrders(state: string, world = createWorld()) {
  await visit(MINE, { world, signedIn: true })
  await expect.element(screen().getByRole('article').first()).toBeInTheDocument()
  await tab(state).click()
  await expect.element(tab(state)).toHaveAttribute('aria-disabled', 'false')
  return world
}

it('a stranger is led to the sign-in by any tap, and nothing is asked in their name', async () => {
  const world = await visit(MINE)
  await expect.element(screen().getByText('您还未登录')).toBeVisible()
  await expect.element(screen().getByRole('img', { name: '广告' })).toBeInTheDocument()
  expect(world.requests.filter(({ path }) => /getCount|getCartNumber|orderBuyList|userinfo/.test(path))).toEqual([])
  await button('登录').click()
  await expect.poll(route).toBe('pages/login/login')
})

it('a higher level costs the credit account, and in cash what that lacks', async () => {
  const world = createWorld()
  const [{ wallet }] = world.users
  wallet.credit = 333_333
  await visit(MINE, { world, signedIn: true })
  await row('信用升级').click()
  await tells('6666.67')
  await button('升级').click()
  await expect.element(sheet('收银台')).toHaveTextContent('¥6666.67')
  await button('关闭').click()

  wallet.credit = 1_000_000
  await row('信用升级').click()
  await button('升级').click()
  await tells('信用已升级')
  expect(wallet.credit).toBe(0)
  await expect.element(screen().getByText('您是联营会员')).toBeVisible()
})

describe('the orders', () => {
  it.each([
    ['待付款', [10], '取消订单', '订单已取消', { status: 40 }],
    ['待收货', [30], '确认收货', '商品已收货', { status: 50 }],
    ['已完成', [50], '删除订单', '订单已删除', { isDeleted: true }],
  ])('in the state %s, %s: %s', async (state, codes, action, word, result) => {
    const world = createWorld()
    const order = orderIn(world, ...codes)
    world.orders = [order]
    await openOrders(state, world)
    await button(action).click()
    await tells(word)
    expect(order).toMatchObject(result)
    await expect.element(screen().getByText('没有相关订单')).toBeInTheDocument()
  })

  it('of another state open while the first list still loads', async () => {
    const world = createWorld()
    const releaseReply = world.holdReply(`${ORDERS}/orderBuyList`)
    await visit(MINE, { world, signedIn: true })
    await expect.poll(() => asked(world, 'orderBuyList').length).toBe(1)
    await tab('已完成').click()
    const count = () => screen().getByRole('article').elements().length
    await expect.poll(count).toBeGreaterThan(0)
    const before = count()
    releaseReply()
    await new Promise(done => setTimeout(done, 200))
    expect(count()).toBe(before)
  })

  it('are bought again by way of the cart', async () => {
    const world = await openOrders('已取消')
    world.cart = []
    const { lines: [line] } = orderIn(world, 40)
    await button('再次购买').click()
    await expect.poll(route).toBe('pages/mine/cart/index')
    expect(world.cart).toMatchObject([{ specId: line.specId, number: line.count }])
  })

  it('are paid here, and the cashier closes on a back press', async () => {
    const world = await openOrders('待付款')
    const order = orderIn(world, 10)
    await button('确认支付').click()
    await tells('收银台')
    pressBack()
    await expect.element(screen().getByRole('dialog')).not.toBeInTheDocument()
    expect(route()).toBe('pages/tabbar/mine')

    await button('确认支付').click()
    await payCash()
    await tells('支付成功')
    expect(order.status).toBe(20)
    await expect.element(screen().getByText('没有相关订单')).toBeInTheDocument()
    expect(route()).toBe('pages/tabbar/mine')
  })

  it('are given up on a second phone: the cashier says so and closes', async () => {
    const world = await openOrders('待付款')
    await button('确认支付').click()
    cancelOrder(world, orderIn(world, 10))
    await payCash()
    await tells('订单已支付或已取消')
    await expect.element(sheet('收银台')).not.toBeInTheDocument()
  })

  it('go where the person says so in the chooser opened for them, and nowhere else', async () => {
    const world = createWorld()
    const order = orderIn(world, 20)
    world.orders = [order]
    world.refunds = []
    await openOrders('待发货', world)
    const before = order.receiver.address

    await button('修改地址').click()
    await expect.poll(route).toBe(CHOOSER)
    await expect.element(button(/江南大道/)).toBeVisible()
    await button('返回').click()
    await expect.poll(route).toBe('pages/tabbar/mine')

    const elsewhere = pickAddress()
    await expect.poll(route).toBe(CHOOSER)
    await button(/江南大道/).click()
    await elsewhere
    await expect.poll(route).toBe('pages/tabbar/mine')
    expect(order.receiver.address).toBe(before)

    await button('修改地址').click()
    await expect.poll(route).toBe(CHOOSER)
    await button(/江南大道/).click()
    await tells('地址已修改')
    expect(order.receiver.address).toContain('江南大道')
    expect(asked(world, 'updateOrderAddress')).toHaveLength(1)
  })

  it('an answer that comes after another kind was chosen is dropped', async () => {
    const world = createWorld()
    world.orders = world.orders.filter(({ kind }) => kind === 'eCommerce')
    const arrive = world.holdReply(`${ORDERS}/orderBuyList`)
    await visit(MINE, { world, signedIn: true })
    await tab('便利').click()
    await expect.element(screen().getByText('没有相关订单')).toBeInTheDocument()
    arrive()
    await new Promise(resolve => setTimeout(resolve, 200))
    expect(screen().getByRole('article').elements()).toEqual([])
    await tab('电商').click()
    await expect.element(screen().getByRole('article').first()).toBeInTheDocument()
  })
})

describe('the time to pay', () => {
  it('is the server\'s, however wrong the phone\'s clock', async () => {
    const world = createWorld()
    world.advanceClock(-40 * MINUTE)
    orderIn(world, 10).createTime = world.now() - 20 * MINUTE
    await openOrders('待付款', world)
    await expect.element(screen().getByText(/^(?:9分5\d|10分00)秒$/)).toBeInTheDocument()
  })

  it.each([
    ['gives the order up at its end', 10, '', 1],
    ['leaves an order alone that is being paid', 10, '确认支付', 0],
    ['leaves an order alone that another phone has paid', 20, '', 0],
  ])('%s', async (_, status, tapped, given) => {
    const world = createWorld()
    const order = orderIn(world, 10)
    world.orders = [order]
    order.createTime = world.now() - 30 * MINUTE + 6500
    await openOrders('全部订单', world)
    await expect.element(screen().getByText('0分04秒')).toBeInTheDocument()
    if (tapped)
      await button(tapped).click()
    order.status = status
    // The server takes its time to give up what wasn't paid.
    const { data } = await createClient(world)('/region/appRegionOrder/orderBuyList', { page: 1, pageSize: 10 }, 'GET')
    world.fault(`${ORDERS}/orderBuyList`, { data })
    const read = asked(world, 'orderBuyList').length
    await expect.poll(() => asked(world, 'orderBuyList').length).toBeGreaterThan(read)
    await new Promise(resolve => setTimeout(resolve, 200))
    await expect.poll(() => asked(world, 'cancleOrder')).toHaveLength(given)
  })
})
