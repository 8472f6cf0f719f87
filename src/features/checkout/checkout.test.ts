import { setFreight } from '@sandbox/testing'
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { deduct, payButton, payCash } from '@tests/checkout'
import { answer, button, dialog, me, row, tells } from '@tests/person'
import { beforeEach, expect, it } from 'vitest'
import { pressBack } from '@/shell/backPress'

const REGION = '/app/region/appRegionOrder'
const PRICE = `${REGION}/nowCalculatePrice`
const PAY = `${REGION}/payOrder`
const HOME = 'pages/tabbar/local'

/** The checkouts of one spec: where they are, what they are handed, and what they ask the server. */
const KINDS = {
  specialty: {
    goods: 'area',
    at: '/pages/areaSpecialty/goods/order',
    key: 'specialtyOrderGoodsInfo',
    shop: (id: number) => ({ shopName: '山里人家', storeInfo: { id, tep: '0571-1' } }),
    price: PRICE,
    create: `${REGION}/buyNowSubmitOrder`,
    pay: PAY,
    choice: (goodsId: number, number: number, moveShopId: number) => ({ goodsId, number, moveShopId }),
    ordered: { goodsImg: '/media/tea.jpg', goodsSpecItem: '50g' },
    payment: (order: { groupCode: string }) => ({ payType: 20, groupOrderCode: order.groupCode }),
  },
  mall: {
    goods: 'mall',
    at: '/pages/buyGoods/goods/order',
    key: 'buyGoodsOrderGoodsInfo',
    shop: (storeId: number) => ({ shopName: '数码之家', storeId, storeTep: '0571-2' }),
    price: '/app/mall/mallPayinfo',
    create: '/app/mall/mallPreSubmit',
    pay: '/app/mall/mallPaySubmit',
    choice: (goodsid: number, goodsNum: number, moveShopId: number) => ({ goodsid, goodsNum, moveShopId }),
    ordered: {},
    payment: (order: { id: number }) => ({ payWay: 20, orderid: order.id }),
  },
  select: {
    goods: 'select',
    at: '/pages/welfare/selectGoods/goods/order',
    key: 'selectGoodsOrderGoodsInfo',
    shop: () => ({}),
    price: PRICE,
    create: `${REGION}/buyNowSubmitOrderPick`,
    pay: PAY,
    choice: (goodsId: number, number: number) => ({ goodsId, number }),
    ordered: { goodsImg: '/media/tea.jpg', goodsSpecItem: '50g' },
    payment: (order: { groupCode: string }) => ({ payType: 20, groupOrderCode: order.groupCode }),
  },
  welfare: {
    goods: 'welfare',
    at: '/pages/welfare/welfareGoods/goods/order',
    key: 'welfareGoodsOrderGoodsInfo',
    shop: () => ({}),
    price: `${REGION}/nowCalculatePriceGift`,
    create: `${REGION}/buyNowSubmitOrderGift`,
    pay: PAY,
    choice: (goodsId: number, number: number) => ({ goodsId, number }),
    ordered: { goodsImg: '/media/tea.jpg', goodsSpecItem: '50g' },
    payment: (order: { groupCode: string }) => ({ payType: 20, groupOrderCode: order.groupCode }),
  },
}
type Name = keyof typeof KINDS
const NAMES = Object.keys(KINDS) as Name[]

let world: ReturnType<typeof createWorld>
beforeEach(() => {
  world = createWorld()
  world.orders = []
  world.refunds = []
  Object.assign(me(world).wallet, { use: 5000, money: 50_000, offset: 700, gift: 50_000 })
})

/** Two pieces at 60 yuan and 8 for the delivery: 128, less 7 of deduction money. */
async function checkOut(name: Name = 'specialty', { address = world.addresses[0] as object | null, freight = 8 } = {}) {
  const kind = KINDS[name]
  const goods = world.goods.find(goods => goods.kind === kind.goods)!
  const [spec] = goods.specs
  Object.assign(spec, { price: 6000, deductible: 1000, stock: 5 })
  const shop = world.shops.find(({ id }) => id === goods.shopId)!
  setFreight(world, shop.id, freight)
  const goodsInfo = { id: spec.id, name: '高山云雾茶', specName: '50g', goodsImg: '/media/tea.jpg', price: 60, buyNum: 2, ...kind.shop(shop.id) }
  await visit(kind.at, { world, signedIn: true, stored: { [kind.key]: goodsInfo, VLM_DEFAULT_RECEIVE_ADDRESS: address } })
  await expect.element(screen().getByText('高山云雾茶')).toBeVisible()
  return { kind, spec, choice: kind.choice(spec.id, 2, shop.id), asked: world.requestInputs }
}

const cashDue = (amount: string) => expect.element(screen().getByText(`应付现金：¥${amount}`, { exact: true })).toBeVisible()

it.each(NAMES)('%s: asks for the price, places the order and pays it, each in the server\'s words', async (name) => {
  const { kind, spec, choice, asked } = await checkOut(name)
  const isGift = name === 'welfare'
  await cashDue(isGift ? '8' : '121')
  const rows = (balance = { use: 0, money: 0 }) => isGift
    ? {}
    : { dePrices: [
        { title: '用消费金', alertText: '消费金', type: 30, price: 0, totalPrice: balance.use },
        { title: '使用余额', alertText: '余额', type: 40, price: 0, totalPrice: balance.money },
      ] }
  expect(asked(kind.price)).toEqual([{ ...choice, addressId: 2001, ...rows() }])

  await row('订单备注').click()
  await screen().getByRole('textbox').fill('放门口')
  await button('保存').click()
  await payButton().click()
  await payCash()
  await tells('支付成功')

  expect(asked(kind.create)).toEqual([{ ...choice, ...kind.ordered, addressId: 2001, remark: '放门口', ...rows({ use: 50, money: 500 }) }])
  const [order] = world.orders
  expect(asked(kind.pay)).toEqual([kind.payment(order)])
  expect(order).toMatchObject({ status: 20, remark: '放门口' })
  expect(world.payments.at(-1)).toMatchObject({ no: order.paymentNo, cents: isGift ? 800 : 12_100, state: 'paid' })
  expect(spec.stock).toBe(3)
})

it.each([
  ['specialty', '支付成功', 99],
  ['mall', '支付成功', undefined],
  ['select', '支付成功', 99],
  ['welfare', '购买成功', 99],
] as const)('%s: an order without cash due is settled without the cashier', async (name, message, payType) => {
  const { kind, asked } = await checkOut(name, { freight: name === 'welfare' ? 0 : 8 })
  if (name !== 'welfare')
    await deduct('使用余额')
  await cashDue('0')
  const payments = world.payments.length
  await payButton().click()
  await tells(message)
  const [order] = world.orders
  expect(asked(kind.pay)).toEqual(payType ? [{ payType, groupOrderCode: order.groupCode }] : [])
  expect(order.status).toBe(20)
  expect(world.payments).toHaveLength(payments)
  expect(me(world).wallet).toMatchObject(name === 'welfare' ? { gift: 38_000 } : { money: 37_900 })
})

it.each(NAMES)('%s: nobody orders at a price that the shop has raised meanwhile without having seen it', async (name) => {
  const { spec } = await checkOut(name)
  // The coupons count as much as the cash.
  const isGift = name === 'welfare'
  await cashDue(isGift ? '8' : '121')
  spec.price = 9000
  await payButton().click()
  await tells('价格有变动，请确认后再支付')
  await expect.element(screen().getByText('¥180', { exact: true }).first()).toBeVisible()
  await expect.element(screen().getByText(isGift ? '福利卷:90' : '¥90', { exact: true })).toBeVisible()
  expect(world.orders).toEqual([])
  await payButton().click()
  await payCash()
  await tells('支付成功')
  expect(world.payments.at(-1)).toMatchObject({ cents: isGift ? 800 : 18_100 })
})

it('nobody orders to an address that another phone has changed meanwhile without having seen it', async () => {
  await checkOut()
  await cashDue('121')
  const home = world.addresses[0]
  home.addressDetail = '浙江省 杭州市 余杭区 新家 9 幢'
  await payButton().click()
  await tells('收货地址有变动，请确认后再支付')
  await expect.element(screen().getByText(home.addressDetail)).toBeVisible()
  expect(world.orders).toEqual([])
  await payButton().click()
  await expect.element(screen().getByText('收银台')).toBeVisible()
  expect(world.orders[0].receiver.address).toBe(home.addressDetail)
})

it('however often the button is tapped, one order is placed and paid', async () => {
  const { kind, asked } = await checkOut()
  await deduct('使用余额')
  await cashDue('0')
  const element = payButton().element() as HTMLElement
  const releaseReply = world.holdReply(kind.create)
  element.click()
  element.click()
  releaseReply()
  await tells('支付成功')
  element.click()
  await expect.poll(route).toBe(HOME)
  expect(world.orders).toHaveLength(1)
  expect(asked(kind.pay)).toHaveLength(1)
})

/** Leaves the checkout, and comes back to it from the same goods. */
async function comeAgain({ at, key }: { at: string, key: string }) {
  const goodsInfo = localStorage.getItem(key)!
  pressBack()
  await expect.poll(() => localStorage.getItem(key)).toBeNull()
  localStorage.setItem(key, goodsInfo)
  $navigateToPage(at)
  await expect.poll(route).toBe(at.slice(1))
}

it('whoever leaves while the order is being placed and buys again hears of that one; afterwards the same can be bought', async () => {
  const { kind } = await checkOut()
  await cashDue('121')
  const releaseReply = world.holdReply(kind.create)
  await payButton().click()
  await comeAgain(kind)
  // Meanwhile the order holds the deduction money, so that this one isn't quite the same.
  await cashDue('128')
  await payButton().click()
  releaseReply()
  await tells('刚才提交的订单已生成，可在我的待支付中查看')
  expect(world.orders).toHaveLength(1)

  await answer('知道了')
  await payButton().click()
  await expect.element(screen().getByText('收银台')).toBeVisible()
  expect(world.orders).toHaveLength(2)
})

it('whoever finds the checkout again, since the phone has closed the app behind the payment app, is told of the order', async () => {
  const { kind } = await checkOut()
  await cashDue('121')
  await payButton().click()
  await expect.element(screen().getByText('收银台')).toBeVisible()
  const stored = Object.fromEntries([kind.key, 'VLM_DEFAULT_RECEIVE_ADDRESS', 'VLM_UNANSWERED'].map(key => [key, JSON.parse(localStorage.getItem(key) ?? 'null')]))
  await visit(kind.at, { world, signedIn: true, stored })
  await cashDue('128')
  await payButton().click()
  await answer('查看订单')
  await expect.poll(route).toBe('pages/tabbar/mine')
  expect(world.orders).toHaveLength(1)
})

it('an order without cash due is settled though its buyer has left', async () => {
  const { kind } = await checkOut()
  await deduct('使用余额')
  await cashDue('0')
  const releaseReply = world.holdReply(kind.create)
  await payButton().click()
  pressBack()
  await expect.poll(route).toBe(HOME)
  releaseReply()
  await tells('刚才提交的订单已支付成功')
  expect(world.orders.map(({ status }) => status)).toEqual([20])
  await answer('查看')
  await expect.poll(route).toBe('pages/tabbar/mine')
})

it('a failed order can be placed again; a failed payment is tried again for the same order', async () => {
  const { kind, asked } = await checkOut()
  await cashDue('121')
  world.fault(kind.create, { msg: '系统繁忙' })
  await payButton().click()
  await answer()
  await payButton().click()

  world.fault(PAY, { msg: '支付通道繁忙' })
  await payCash()
  await answer()
  await payCash()
  await tells('支付成功')
  const [order] = world.orders
  expect(world.orders).toHaveLength(1)
  expect(order.status).toBe(20)
  expect(asked(PAY)).toEqual([kind.payment(order), kind.payment(order)])
})

it('whoever comes to pay too late is told, and finds the goods again instead of a cashier that takes nothing', async () => {
  await checkOut()
  await cashDue('121')
  await payButton().click()
  await expect.element(screen().getByText('收银台')).toBeVisible()
  world.advanceClock(31 * 60_000)
  await payCash()
  await tells('订单已支付或已取消')
  await expect.poll(route).toBe(HOME)
  await answer('确认')
  expect(world.orders.map(({ status }) => status)).toEqual([40])
})

it('a cancelled payment leaves the order, unpaid, to the order list', async () => {
  const { kind } = await checkOut()
  await cashDue('121')
  world.outcomes.payment = 'cancel'
  await payButton().click()
  await payCash()
  await tells('支付失败')
  await expect.poll(route).toBe(HOME)
  expect(localStorage.getItem(kind.key)).toBeNull()
  expect(world.orders.map(({ status }) => status)).toEqual([10])
})

it.each([
  ['返回', HOME, { msg: '账户繁忙' }, '已下单，可在我的待支付中查看', 10],
  ['查看', 'pages/tabbar/mine', { lost: true, carriedOut: true }, '已下单，但没有收到支付结果，请查看订单', 20],
])('an order that could not be settled, or nobody knows, is among the orders: %s', async (answer, target, fault, message, status) => {
  await checkOut()
  await deduct('使用余额')
  await cashDue('0')
  world.fault(PAY, fault)
  await payButton().click()
  await tells(message)
  await dialog.last().getByRole('button', { name: answer }).click()
  await expect.poll(route).toBe(target)
  expect(world.orders.map(({ status }) => status)).toEqual([status])
})

it('only the newest price counts, and nothing is ordered before it is there', async () => {
  await checkOut()
  await cashDue('121')
  const first = world.holdReply(PRICE)
  await deduct('用消费金', '10')
  await expect.poll(() => world.requestInputs(PRICE)).toHaveLength(2)
  const second = world.holdReply(PRICE)
  await deduct('使用余额', '20')
  await payButton().click()
  await tells('金额计算中，请稍后')
  expect(world.orders).toEqual([])

  second()
  await cashDue('91')
  first()
  await new Promise(resolve => setTimeout(resolve, 300))
  await cashDue('91')
  await payButton().click()
  await expect.element(screen().getByText('收银台')).toBeVisible()
  expect(world.orders[0].bill).toMatchObject({ use: 1000, money: 2000, cash: 9100 })
})

it('a deduction that could not be priced goes back to what it was', async () => {
  await checkOut()
  await deduct('用消费金', '10')
  await cashDue('111')
  world.fault(PRICE, { lost: true })
  await deduct('用消费金', '30')
  await tells('服务器维护中，无法请求')
  await expect.element(row('用消费金')).toHaveTextContent('-¥10')
  await payButton().click()
  await expect.element(screen().getByText('收银台')).toBeVisible()
  expect(world.orders[0].bill).toMatchObject({ use: 1000, cash: 11_100 })
})

it('a price that the server leaves out is said to be missing, and asked for again', async () => {
  world.fault(PRICE, { data: null })
  await checkOut()
  await tells('错误的数据内容')
  await button('重新计算').click()
  await cashDue('121')
  expect(localStorage.getItem('errlog')).toBeNull()
})

it('an order goes to the address that was priced', async () => {
  const [home, office] = world.addresses
  home.isDefault = 0
  const { asked } = await checkOut('specialty', { address: null })
  await expect.element(payButton()).toBeDisabled()
  expect(screen().getByText('请先选择地址').elements()).toHaveLength(3)
  expect(asked(PRICE)).toEqual([])

  const choose = $store.sysConfig.updateChooseReceiveAddress
  const releaseReply = world.holdReply(PRICE)
  choose({ ...home })
  await expect.poll(() => asked(PRICE)).toHaveLength(1)
  world.fault(PRICE, { msg: '该地址暂不支持配送' })
  choose({ ...office })
  releaseReply()
  await answer()

  // The answer for the first address came too late, the one for the second was none.
  await button('重新计算').click()
  await cashDue('121')
  expect(world.orders).toEqual([])
  await payButton().click()
  await expect.element(screen().getByText('收银台')).toBeVisible()
  expect(world.orders[0].receiver.address).toBe(office.addressDetail)
  pressBack()
  await tells('订单已生成')
})

it.each([
  [{ practicalPrice: 12.3, useUsePrice: 5, usePrice: 40 }, '17.3'],
  [{ practicalPrice: 0.6, useUsePrice: 0.5, usePrice: 40 }, '1.1'],
  [{ practicalPrice: 9.995, useUsePrice: 0, usePrice: 40 }, '10'],
  [{ practicalPrice: 100, useUsePrice: 5, usePrice: 40 }, '40'],
])('a deduction covers at most what would be due without it: %o', async (data, cap) => {
  world.fault(PRICE, { data })
  await checkOut()
  await cashDue(`${data.practicalPrice}`)
  await row('用消费金').click()
  await expect.element(screen().getByRole('dialog').getByText(cap, { exact: true })).toBeVisible()
  pressBack()
  await expect.element(screen().getByRole('dialog')).not.toBeInTheDocument()
})

it.each([
  ['查看订单', 1],
  ['重新提交', 2],
])('an order whose answer went down with the network is known after signing out and in, and opening the app again: %s', async (choice, orders) => {
  const { kind } = await checkOut()
  await cashDue('121')
  let breakOff = () => {}
  world.fault(kind.create, { carriedOut: true, lost: true, delay: new Promise<void>(done => breakOff = done) })
  await payButton().click()
  await expect.poll(() => world.orders.length).toBe(1)
  $store.sysConfig.updateNetworkType('none')
  breakOff()
  await tells('服务器维护中，无法请求')

  const stored = Object.fromEntries([kind.key, 'VLM_DEFAULT_RECEIVE_ADDRESS'].map(key => [key, JSON.parse(localStorage[key])]))
  $outLogin()
  await visit(kind.at, { world, signedIn: true, stored: { ...stored, VLM_UNANSWERED: JSON.parse(localStorage.VLM_UNANSWERED) } })
  await cashDue('128')
  await payButton().click()
  await answer(choice)
  await (orders === 1 ? expect.poll(route).toBe('pages/tabbar/mine') : expect.element(screen().getByText('收银台')).toBeVisible())
  expect(world.orders).toHaveLength(orders)
})
