/*
 * Drives the four checkouts of a single spec as a buyer would, by taps and messages on the screen,
 * against a simulated server whose records a test can change directly. `checkOut` sets price,
 * stock and freight, stores the goods and the address, opens the screen and returns what the
 * assertions need. Tests steer a server call with `world.fault` or `world.holdReply`, which must
 * be set before the action that sends the call. They then compare the screen with the world's
 * orders, payments and recorded request inputs.
 */
import { setFreight } from '@sandbox/testing'
import { createWorld } from '@sandbox/world'
import { route, screen, settled, visit } from '@tests/app'
import { deduct, payButton, payCash } from '@tests/checkout'
import { answer, button, dialog, expectMessage, me, row, sheet } from '@tests/person'
import { beforeEach, expect, it } from 'vitest'
import { pressBack } from '@/shell/backPress'

const REGION = '/app/region/appRegionOrder'
const PRICE = `${REGION}/nowCalculatePrice`
const PAY = `${REGION}/payOrder`
/**
 * Where the buyer ends up once the checkout has closed without a choice of another screen.
 */
const HOME = 'pages/tabbar/local'

/** The checkouts of one spec, with their storage keys and server calls. */
const CHECKOUTS = {
  specialty: {
    goods: 'area',
    url: '/pages/areaSpecialty/goods/order',
    key: 'specialtyOrderGoodsInfo',
    // `shop` gives the fields that this kind adds to the stored goods. Here the shop's id sits
    // inside `storeInfo`, while the mall keeps it flat as `storeId`.
    shop: (id: number) => ({ shopName: '山里人家', storeInfo: { id, tep: '0571-1' } }),
    price: PRICE,
    create: `${REGION}/buyNowSubmitOrder`,
    pay: PAY,
    // The parameter names become the request's field names, so they must match the server call.
    // `goodsId` receives the id of the spec, not that of the goods.
    choice: (goodsId: number, number: number, moveShopId: number) => ({ goodsId, number, moveShopId }),
    ordered: { goodsImg: '/media/tea.jpg', goodsSpecItem: '50g' },
    payment: (order: { groupCode: string }) => ({ payType: 20, groupOrderCode: order.groupCode }),
  },
  mall: {
    goods: 'mall',
    url: '/pages/buyGoods/goods/order',
    key: 'buyGoodsOrderGoodsInfo',
    shop: (storeId: number) => ({ shopName: '数码之家', storeId, storeTep: '0571-2' }),
    price: '/app/mall/mallPayinfo',
    create: '/app/mall/mallPreSubmit',
    pay: '/app/mall/mallPaySubmit',
    choice: (goodsid: number, goodsNum: number, moveShopId: number) => ({ goodsid, goodsNum, moveShopId }),
    ordered: {},
    // The mall identifies the order by its numeric id and names the method `payWay`; the other
    // three send `payType` with the order's `groupCode`.
    payment: (order: { id: number }) => ({ payWay: 20, orderid: order.id }),
  },
  select: {
    goods: 'select',
    url: '/pages/welfare/selectGoods/goods/order',
    key: 'selectGoodsOrderGoodsInfo',
    shop: () => ({}),
    price: PRICE,
    create: `${REGION}/buyNowSubmitOrderPick`,
    pay: PAY,
    // `checkOut` passes the shop's id as a third argument here too. It is dropped, so the exact
    // comparison of inputs also proves that no shop is sent.
    choice: (goodsId: number, number: number) => ({ goodsId, number }),
    ordered: { goodsImg: '/media/tea.jpg', goodsSpecItem: '50g' },
    payment: (order: { groupCode: string }) => ({ payType: 20, groupOrderCode: order.groupCode }),
  },
  welfare: {
    goods: 'welfare',
    url: '/pages/welfare/welfareGoods/goods/order',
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
type Name = keyof typeof CHECKOUTS
/**
 * The cast is needed because `Object.keys` is typed as `string[]`, which could not index
 * `CHECKOUTS`.
 */
const NAMES = Object.keys(CHECKOUTS) as Name[]

let world: ReturnType<typeof createWorld>
beforeEach(() => {
  world = createWorld()
  // With no orders at the start, `world.orders[0]` and the length checks refer to what the test
  // itself has placed.
  world.orders = []
  world.refunds = []
  // Wallet amounts are in cents: 50 yuan in `use`, 500 in `money`, 7 in `offset` and 500 in
  // `gift`.
  Object.assign(me(world).wallet, { use: 5000, money: 50_000, offset: 700, gift: 50_000 })
})

/** Two pieces at 60 yuan, 8 yuan for delivery, and 7 yuan deduction money: 121 yuan. */
async function checkOut(name: Name = 'specialty', { address = world.addresses[0] as object | null, freight = 8 } = {}) {
  const kind = CHECKOUTS[name]
  const goods = world.goods.find(goods => goods.kind === kind.goods)!
  const [spec] = goods.specs
  // `spec` is the world's own object, so this sets the server's price, in cents. A test can later
  // raise `spec.price` to change it behind the open checkout.
  Object.assign(spec, { price: 6000, deductible: 1000, stock: 5 })
  const shop = world.shops.find(({ id }) => id === goods.shopId)!
  setFreight(world, shop.id, freight)
  // The stored goods hold the price in yuan, 60 for the 6000 cents above. The spread adds the shop
  // fields in the form this kind expects.
  const goodsInfo = { id: spec.id, name: '高山云雾茶', specName: '50g', goodsImg: '/media/tea.jpg', price: 60, buyNum: 2, ...kind.shop(shop.id) }
  // The stored entries stand in for the goods detail and the address book. An `address` of null
  // opens the checkout without a remembered address.
  await visit(kind.url, { world, signedIn: true, stored: { [kind.key]: goodsInfo, VLM_DEFAULT_RECEIVE_ADDRESS: address } })
  await expect.element(screen().getByText('高山云雾茶')).toBeVisible()
  return { kind, spec, choice: kind.choice(spec.id, 2, shop.id), requestInputs: world.requestInputs }
}

/**
 * The exact match matters: by substring, an expected 12 would also be found in 121.
 */
const cashDue = (amount: string) => expect.element(screen().getByText(`应付现金：¥${amount}`, { exact: true })).toBeVisible()

// Follows one purchase through its price, order and payment calls. `toEqual` on the whole list of
// inputs also fails on a repeated call or an additional field.
it.each(NAMES)('%s: sends the right fields for price, order and payment', async (name) => {
  const { kind, spec, choice, requestInputs } = await checkOut(name)
  const isGift = name === 'welfare'
  await cashDue(isGift ? '8' : '121')
  // Welfare goods send no deduction rows at all. For the others the balances default to 0, as in
  // the first price request, which goes out before any reply has told them.
  const rows = (balance = { use: 0, money: 0 }) => isGift
    ? {}
    : { dePrices: [
        { title: '用消费金', alertText: '消费金', type: 30, price: 0, totalPrice: balance.use },
        { title: '使用余额', alertText: '余额', type: 40, price: 0, totalPrice: balance.money },
      ] }
  expect(requestInputs(kind.price)).toEqual([{ ...choice, addressId: 2001, ...rows() }])

  await row('订单备注').click()
  await sheet('订单备注').getByRole('textbox').fill('放门口')
  await button('保存').click()
  await payButton().click()
  await payCash()
  await expectMessage('支付成功')

  // By now the rows carry the balances of the wallet: 5000 and 50,000 cents appear as 50 and 500
  // yuan. The remark travels with the order but not with the price request.
  expect(requestInputs(kind.create)).toEqual([{ ...choice, ...kind.ordered, addressId: 2001, remark: '放门口', ...rows({ use: 50, money: 500 }) }])
  const [order] = world.orders
  expect(requestInputs(kind.pay)).toEqual([kind.payment(order)])
  expect(order).toMatchObject({ status: 20, remark: '放门口' })
  // The payment is in cents: 121 yuan give 12,100, and the 8 yuan of freight for welfare goods
  // give 800.
  expect(world.payments.at(-1)).toMatchObject({ no: order.paymentNo, cents: isGift ? 800 : 12_100, state: 'paid' })
  expect(spec.stock).toBe(3)
})

// The last column is the `payType` expected when nothing is due in cash. For the mall it is
// undefined, because creating the order settles it and no payment call may follow.
it.each([
  ['specialty', '支付成功', 99],
  ['mall', '支付成功', undefined],
  ['select', '支付成功', 99],
  ['welfare', '购买成功', 99],
] as const)('%s: pays an order without cash due, without the cashier', async (name, message, payType) => {
  // Welfare goods offer no deduction that could cover the freight, so it has to be 0 to bring the
  // cash to 0.
  const { kind, requestInputs } = await checkOut(name, { freight: name === 'welfare' ? 0 : 8 })
  if (name !== 'welfare')
    await deduct('使用余额')
  await cashDue('0')
  const payments = world.payments.length
  await payButton().click()
  await expectMessage(message)
  const [order] = world.orders
  expect(requestInputs(kind.pay)).toEqual(payType ? [{ payType, groupOrderCode: order.groupCode }] : [])
  expect(order.status).toBe(20)
  // The order is paid, yet the number of cash payments hasn't grown, which shows that the cashier
  // was skipped.
  expect(world.payments).toHaveLength(payments)
  // Two pieces take 12,000 cents from `gift`, leaving 38,000. Elsewhere the 121 yuan come out of
  // `money`: 50,000 - 12,100 = 37,900.
  expect(me(world).wallet).toMatchObject(name === 'welfare' ? { gift: 38_000 } : { money: 37_900 })
})

it('needs an order number only if cash is due', async () => {
  const { kind } = await checkOut('mall')
  await cashDue('121')
  // Neither reply has an order number. Both checkouts show 121 yuan, so it is `needPay` in the
  // reply that decides whether the missing number is an error.
  world.fault(kind.create, { data: { needPay: 1 } })
  await payButton().click()
  await expectMessage('订单返回有误')
  await expect.poll(route).toBe(HOME)

  await checkOut('mall')
  await cashDue('121')
  world.fault(kind.create, { data: { needPay: 0 } })
  await payButton().click()
  await expectMessage('支付成功')
})

it.each(NAMES)('%s: shows a raised price before the order is placed', async (name) => {
  const { spec } = await checkOut(name)
  // Welfare goods cost coupons; the cash is only the freight.
  const isGift = name === 'welfare'
  await cashDue(isGift ? '8' : '121')
  // Changes the server's price after the screen has loaded its own. The first tap must reveal the
  // difference and place nothing; the second one accepts the new price.
  spec.price = 9000
  await payButton().click()
  await expectMessage('价格有变动，请确认后再支付')
  await expect.element(screen().getByText('¥180', { exact: true }).first()).toBeVisible()
  await expect.element(screen().getByText(isGift ? '福利卷:90' : '¥90', { exact: true })).toBeVisible()
  expect(world.orders).toEqual([])
  await payButton().click()
  await payCash()
  await expectMessage('支付成功')
  // Two pieces at 90 yuan, plus 8 for freight and minus 7 of deduction money, make 181 yuan. For
  // welfare goods the cash stays at 8.
  expect(world.payments.at(-1)).toMatchObject({ cents: isGift ? 800 : 18_100 })
})

it('shows an address changed on another phone before the order is placed', async () => {
  await checkOut()
  await cashDue('121')
  const home = world.addresses[0]
  // Only the world's record is edited here, and the open checkout learns of it at the tap. The
  // order must then carry the new text.
  home.addressDetail = '浙江省 杭州市 余杭区 新家 9 幢'
  await payButton().click()
  await expectMessage('收货地址有变动，请确认后再支付')
  await expect.element(screen().getByText(home.addressDetail)).toBeVisible()
  expect(world.orders).toEqual([])
  await payButton().click()
  await expect.element(screen().getByText('收银台')).toBeVisible()
  expect(world.orders[0].receiver.address).toBe(home.addressDetail)
})

it('places and pays one order after several taps', async () => {
  const { kind, requestInputs } = await checkOut()
  await deduct('使用余额')
  await cashDue('0')
  // Native `click()` calls on the element run synchronously, so both taps fall before the reply is
  // released. The third one, below, comes after the success message.
  const element = payButton().element() as HTMLElement
  const releaseReply = world.holdReply(kind.create)
  element.click()
  element.click()
  releaseReply()
  await expectMessage('支付成功')
  element.click()
  await expect.poll(route).toBe(HOME)
  expect(world.orders).toHaveLength(1)
  expect(requestInputs(kind.pay)).toHaveLength(1)
})

/** Leaves the checkout and opens it again for the same goods. */
async function reopenCheckout({ url, key }: { url: string, key: string }) {
  // Leaving the checkout removes the stored goods. They are read first and written back only after
  // the removal has been seen, or the late removal would delete them again.
  const goodsInfo = localStorage.getItem(key)!
  pressBack()
  await expect.poll(() => localStorage.getItem(key)).toBeNull()
  localStorage.setItem(key, goodsInfo)
  $navigateToPage(url)
  // Routes have no leading slash, unlike the address passed to the navigation.
  await expect.poll(route).toBe(url.slice(1))
}

it('reports a pending order instead of placing a second one after the checkout is reopened', async () => {
  const { kind } = await checkOut()
  await cashDue('121')
  // Only the reply is held back. The world has already carried out the order, as the higher price
  // after reopening shows, but the app doesn't know the outcome yet.
  const releaseReply = world.holdReply(kind.create)
  await payButton().click()
  await reopenCheckout(kind)
  // The first order has used the deduction money, so this price is higher.
  await cashDue('128')
  await payButton().click()
  releaseReply()
  await expectMessage('刚才提交的订单已生成，可在我的待支付中查看')
  expect(world.orders).toHaveLength(1)

  await answer('知道了')
  // Once the buyer has acknowledged the first order, another tap counts as a deliberate second
  // purchase.
  await payButton().click()
  await expect.element(screen().getByText('收银台')).toBeVisible()
  expect(world.orders).toHaveLength(2)
})

it('warns of a second order if the phone ended the app during the payment', async () => {
  const { kind } = await checkOut()
  await cashDue('121')
  await payButton().click()
  await expect.element(screen().getByText('收银台')).toBeVisible()
  // A new visit with the same world and these entries acts as a restart: the server keeps its
  // order, and the app keeps just what it had stored. A missing key becomes null instead of making
  // `JSON.parse` fail.
  const stored = Object.fromEntries([kind.key, 'VLM_DEFAULT_RECEIVE_ADDRESS', 'VLM_UNANSWERED'].map(key => [key, JSON.parse(localStorage.getItem(key) ?? 'null')]))
  await visit(kind.url, { world, signedIn: true, stored })
  await cashDue('128')
  await payButton().click()
  await answer('查看订单')
  await expect.poll(route).toBe('pages/tabbar/mine')
  expect(world.orders).toHaveLength(1)
})

it('pays an order without cash due after the buyer has left the checkout', async () => {
  const { kind } = await checkOut()
  await deduct('使用余额')
  await cashDue('0')
  const releaseReply = world.holdReply(kind.create)
  await payButton().click()
  pressBack()
  await expect.poll(route).toBe(HOME)
  // The reply arrives when the checkout is already closed. The order must still be paid, and the
  // buyer is told on whatever screen is open.
  releaseReply()
  await expectMessage('刚才提交的订单已支付成功')
  expect(world.orders.map(({ status }) => status)).toEqual([20])
  await answer('查看')
  await expect.poll(route).toBe('pages/tabbar/mine')
})

it('retries a failed order, and a failed payment of the same order', async () => {
  const { kind, requestInputs } = await checkOut()
  await cashDue('121')
  // A fault applies to one call, so the next tap goes through. The failed attempt must not block a
  // retry or leave an order behind.
  world.fault(kind.create, { msg: '系统繁忙' })
  await payButton().click()
  await answer()
  await payButton().click()

  world.fault(PAY, { msg: '支付通道繁忙' })
  await payCash()
  await answer()
  await payCash()
  await expectMessage('支付成功')
  const [order] = world.orders
  expect(world.orders).toHaveLength(1)
  expect(order.status).toBe(20)
  // Failed calls are recorded too. Two equal inputs prove that the retry paid the same order
  // instead of creating another.
  expect(requestInputs(PAY)).toEqual([kind.payment(order), kind.payment(order)])
})

it('closes the checkout after a payment that comes too late', async () => {
  await checkOut()
  await cashDue('121')
  await payButton().click()
  await expect.element(screen().getByText('收银台')).toBeVisible()
  // Moves the world's clock beyond the time in which it accepts a payment for the order, while the
  // cashier is still open.
  world.advanceClock(31 * 60_000)
  await payCash()
  await expectMessage('订单已支付或已取消')
  await expect.poll(route).toBe(HOME)
  await answer('确认')
  expect(world.orders.map(({ status }) => status)).toEqual([40])
})

it('closes the checkout if the session expires and the buyer closes the sign-in screen', async () => {
  const { kind } = await checkOut()
  await cashDue('121')
  world.fault(kind.create, { code: 402, msg: '登录已过期' })
  await payButton().click()
  await answer('去登录')
  await expect.poll(route).toBe('pages/login/login')
  // One press has to leave both the sign-in screen and the checkout under it. The address must
  // also disappear from the page, not just the route.
  pressBack()
  await expect.poll(route).toBe(HOME)
  await expect.poll(() => document.body.textContent).not.toContain(world.addresses[0].addressDetail)
})

it('keeps the unpaid order after a cancelled payment', async () => {
  const { kind } = await checkOut()
  await cashDue('121')
  world.outcomes.payment = 'cancel'
  await payButton().click()
  await payCash()
  await expectMessage('支付失败')
  await expect.poll(route).toBe(HOME)
  // The stored goods go with the checkout, while the order stays on the server with status 10,
  // still to be paid.
  expect(localStorage.getItem(kind.key)).toBeNull()
  expect(world.orders.map(({ status }) => status)).toEqual([10])
})

// In the first case the server refuses the payment and the order stays at 10. In the second it
// carries the payment out but the reply is lost, so the order is at 20 although the app can't
// know; the message therefore claims neither success nor failure.
it.each([
  ['返回', HOME, { msg: '账户繁忙' }, '已下单，可在我的待支付中查看', 10],
  ['查看', 'pages/tabbar/mine', { lost: true, carriedOut: true }, '已下单，但没有收到支付结果，请查看订单', 20],
])('opens the right screen after a failed payment without cash: %s', async (answer, target, fault, message, status) => {
  await checkOut()
  await deduct('使用余额')
  await cashDue('0')
  world.fault(PAY, fault)
  await payButton().click()
  await expectMessage(message)
  // The same dialog shows the server's reason.
  if ('msg' in fault)
    await expect.element(dialog).toHaveTextContent(`支付错误${fault.msg}`)
  await dialog.getByRole('button', { name: answer }).click()
  await expect.poll(route).toBe(target)
  // The reason and the news of the order share one dialog, so a single answer must leave none
  // open.
  expect(dialog.elements()).toEqual([])
  expect(world.orders.map(({ status }) => status)).toEqual([status])
})

it('tells of the unpaid order only after the buyer has returned from another screen', async () => {
  await checkOut()
  await deduct('使用余额')
  await cashDue('0')
  world.fault(PAY, { code: 101001, msg: '请先完成实名认证' })
  await payButton().click()
  await answer('去认证')
  await expect.poll(route).toBe('pages/mine/set/realName/index')
  // An absent dialog can't be waited for. The app has to come to rest first, or the check would
  // pass before a dialog had time to open.
  await settled()
  expect(dialog.query()).toBeNull()
  pressBack()
  await expectMessage('已下单，可在我的待支付中查看')
})

it.each([true, false])('tells only the buyer of the unpaid order after signing in again: %s', async (isBuyer) => {
  await checkOut()
  await deduct('使用余额')
  await cashDue('0')
  world.fault(PAY, { code: 402, msg: '请先登录' })
  await payButton().click()
  await answer('去登录')
  await expect.poll(route).toBe('pages/login/login')
  // Without a number the buyer signs in again; otherwise another user takes over the phone and
  // must not hear of the buyer's order.
  $inLogin(world.signIn(isBuyer ? undefined : world.users[1].mobile) as Parameters<typeof $inLogin>[0])
  await expect.poll(route).not.toBe('pages/login/login')
  if (isBuyer)
    return expectMessage('已下单，可在我的待支付中查看')
  await settled()
  expect(dialog.query()).toBeNull()
})

it('ignores stale prices, and places no order while the price loads', async () => {
  await checkOut()
  await cashDue('121')
  const first = world.holdReply(PRICE)
  await deduct('用消费金', '10')
  // Counts the first price request and the one with 10 yuan deducted. Only when the latter has
  // been sent can the next hold apply to the request after it.
  await expect.poll(() => world.requestInputs(PRICE)).toHaveLength(2)
  const second = world.holdReply(PRICE)
  await deduct('使用余额', '20')
  await payButton().click()
  await expectMessage('金额计算中，请稍后')
  expect(world.orders).toEqual([])

  // The replies are released in reverse order. The newer one gives 121 - 10 - 20 = 91 yuan.
  second()
  await cashDue('91')
  first()
  // The stale reply would turn the amount into 111. As nothing should change on the screen, there
  // is nothing to poll for, and a fixed wait gives a wrong update time to appear.
  await new Promise(resolve => setTimeout(resolve, 300))
  await cashDue('91')
  await payButton().click()
  await expect.element(screen().getByText('收银台')).toBeVisible()
  expect(world.orders[0].bill).toMatchObject({ use: 1000, money: 2000, cash: 9100 })
})

it('restores the previous deduction if the new price fails to load', async () => {
  await checkOut()
  await deduct('用消费金', '10')
  await cashDue('111')
  world.fault(PRICE, { lost: true })
  await deduct('用消费金', '30')
  await expectMessage('服务器维护中，无法请求')
  await expect.element(row('用消费金')).toHaveTextContent('-¥10')
  await payButton().click()
  await expect.element(screen().getByText('收银台')).toBeVisible()
  // The order uses the restored 10 yuan, not the 30 that failed: 121 - 10 = 111 yuan in cash.
  expect(world.orders[0].bill).toMatchObject({ use: 1000, cash: 11_100 })
})

it('reports an empty price reply and loads the price again', async () => {
  // Set before the checkout opens, because opening it already loads the price.
  world.fault(PRICE, { data: null })
  await checkOut()
  await expectMessage('错误的数据内容')
  await button('重新计算').click()
  await cashDue('121')
  expect(localStorage.getItem('errlog')).toBeNull()
})

it('sends the order to the address of the loaded price', async () => {
  const [home, office] = world.addresses
  // Without a default in the address book and without a stored address, the checkout has none to
  // start with, so it must not ask for a price.
  home.isDefault = 0
  const { requestInputs } = await checkOut('specialty', { address: null })
  await expect.element(payButton()).toBeDisabled()
  expect(screen().getByText('请先选择地址').elements()).toHaveLength(3)
  expect(requestInputs(PRICE)).toEqual([])

  const choose = $store.sysConfig.updateChooseReceiveAddress
  const releaseReply = world.holdReply(PRICE)
  choose({ ...home })
  // The first request must have been sent before the fault is set, or the fault would hit it
  // instead of the one for the office.
  await expect.poll(() => requestInputs(PRICE)).toHaveLength(1)
  world.fault(PRICE, { msg: '该地址暂不支持配送' })
  choose({ ...office })
  releaseReply()
  await answer()

  // The reply for the first address is stale, and the request for the second one failed.
  await button('重新计算').click()
  await cashDue('121')
  expect(world.orders).toEqual([])
  await payButton().click()
  await expect.element(screen().getByText('收银台')).toBeVisible()
  // The order goes to the office, the address whose price was finally loaded, and not to the home
  // of the stale reply.
  expect(world.orders[0].receiver.address).toBe(office.addressDetail)
  pressBack()
  await expectMessage('订单已生成')
})

it('shows no price after the only address is deleted', async () => {
  const [home] = world.addresses
  await checkOut()
  await cashDue('121')
  const { updateDefaultReceiveAddress } = $store.sysConfig
  // Called without an address, this clears the remembered one. The price depends on the address,
  // so the old amount must go as well.
  updateDefaultReceiveAddress()
  await cashDue('--')
  await expect.element(payButton()).toBeDisabled()
  updateDefaultReceiveAddress({ ...home })
  await cashDue('121')
  await expect.element(payButton()).toBeEnabled()
})

// The limit is the cash still due plus what this account already covers, but no more than its
// balance: 12.3 + 5 = 17.3, while 100 + 5 = 105 is cut to the balance of 40. The third case shows
// 9.995 rounded to 10.
it.each([
  [{ practicalPrice: 12.3, useUsePrice: 5, usePrice: 40 }, '17.3'],
  [{ practicalPrice: 0.6, useUsePrice: 0.5, usePrice: 40 }, '1.1'],
  [{ practicalPrice: 9.995, useUsePrice: 0, usePrice: 40 }, '10'],
  [{ practicalPrice: 100, useUsePrice: 5, usePrice: 40 }, '40'],
])('limits a deduction to the cash due without it: %o', async (data, cap) => {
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
])('warns of a second order after a lost reply, a new login and an app restart: %s', async (choice, orders) => {
  const { kind } = await checkOut()
  await cashDue('121')
  // The promise below replaces this function as soon as it is created. Calling it later ends the
  // delay, so the test decides when the connection breaks.
  let breakOff = () => {}
  world.fault(kind.create, { carriedOut: true, lost: true, delay: new Promise<void>(done => breakOff = done) })
  await payButton().click()
  // Waits until the server has the order before the reply is lost; that is what makes a second
  // order possible.
  await expect.poll(() => world.orders.length).toBe(1)
  $store.sysConfig.updateNetworkType('none')
  breakOff()
  await expectMessage('服务器维护中，无法请求')

  // These entries are read before signing out, but `VLM_UNANSWERED` only afterwards. It must
  // survive the sign-out: if it were gone, `JSON.parse` would get undefined and throw.
  const stored = Object.fromEntries([kind.key, 'VLM_DEFAULT_RECEIVE_ADDRESS'].map(key => [key, JSON.parse(localStorage[key])]))
  $outLogin()
  await visit(kind.url, { world, signedIn: true, stored: { ...stored, VLM_UNANSWERED: JSON.parse(localStorage.VLM_UNANSWERED) } })
  await cashDue('128')
  // While the price is calculated again, a tap only shows a message.
  await settled()
  await payButton().click()
  await answer(choice)
  await (orders === 1 ? expect.poll(route).toBe('pages/tabbar/mine') : expect.element(screen().getByText('收银台')).toBeVisible())
  expect(world.orders).toHaveLength(orders)
})
