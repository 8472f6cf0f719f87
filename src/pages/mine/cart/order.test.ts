/*
 * Runs the two checkout screens, MALL and STORE, in the rendered app against a simulated server
 * whose state the tests read and change directly. Before each test a new world is built; checkOut
 * then fills its cart, stores the chosen cart ids and opens the screen. From there a test acts
 * through buttons and sheets, and compares what the screen shows with the recorded requests,
 * orders and payments. Faults and held replies have to be set up before the action whose request
 * they are meant to hit.
 */
import { setFreight } from '@sandbox/testing'
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { deduct, payButton, payCash } from '@tests/checkout'
import { answer, button, expectMessage, field, me, row, sheet } from '@tests/person'
import { beforeEach, expect, it } from 'vitest'
import { pressBack } from '@/shell/backPress'

const MALL = {
  at: '/pages/mine/cart/order',
  price: '/app/region/appRegionOrder/cartCalculatePrice',
  create: '/app/region/appRegionOrder/submitOrder',
}
const STORE = {
  at: '/pages/mine/cart/bldorder?id=3010',
  price: '/app/supermarket/shopSupermarketOrder/cartCalculatePrice',
  create: '/app/supermarket/shopSupermarketOrder/submitOrder',
}
const MAP = '/v3/geocode/geo'

let world: ReturnType<typeof createWorld>
// Orders are emptied so that later checks on world.orders see just what the test itself created.
// The wallet is in cents: 50_000 is the 500 yuan that a price reply calls accPrice.
beforeEach(() => {
  world = createWorld()
  world.orders = []
  Object.assign(me(world).wallet, { use: 5000, money: 50_000, offset: 0 })
})

/** Opens the checkout with two pieces at 30 yuan and one at 12.50 from two shops; each delivery costs 8 yuan. */
async function checkOut({ at }: typeof MALL, { address = world.addresses[0] as object | null } = {}) {
  // Both kinds use the same prices and quantities, so 88.5 holds for either: 2 × 30 + 12.50 =
  // 72.50 for the goods, plus 2 × 8 for delivery.
  const shops = at === MALL.at ? [3001, 3003] : [3010, 3011]
  world.cart = shops.map((shopId, index) => {
    const { specs: [spec] } = world.goods.find(goods => goods.shopId === shopId)!
    Object.assign(spec, { price: [3000, 1250][index], stock: 5 })
    setFreight(world, shopId, 8)
    return { cartId: world.nextId(), userId: me(world).id, specId: spec.id, number: 2 - index }
  })
  // The ids are collected before the extra line is pushed, so the stored selection leaves that
  // line out.
  const cartId = world.cart.map(({ cartId }) => cartId)
  // A line that isn't part of this order.
  world.cart.push({ ...world.cart[0], cartId: world.nextId(), specId: 0 })
  await visit(at, { world, signedIn: true, stored: { cartOrderGoodsInfo: cartId.map(cartId => ({ cartId })), VLM_DEFAULT_RECEIVE_ADDRESS: address } })
  return cartId
}

/**
 * Builds the deduction list as the requests carry it, in yuan. Both entries are present even when
 * nothing is deducted, so rows() is two zeros and not an empty list.
 */
const rows = (use = 0, money = 0) => [{ type: 30, price: use }, { type: 40, price: money }]
/**
 * Without exact, the text would match as a substring, and an expected 8 would pass on a screen
 * showing 88.5.
 */
const expectCash = (amount: string) => expect.element(screen().getByText(`实付金额 ：￥${amount}`, { exact: true })).toBeVisible()
const chooseDelivery = (name: string) => screen().getByRole('radio', { name }).click()

it('orders and pays goods of several shops once after a double tap', async () => {
  const cartId = await checkOut(MALL)
  await expectCash('88.5')
  expect(screen().getByText('商品总金额').elements().map(label => label.parentElement!.textContent)).toEqual(['商品总金额￥60', '商品总金额￥12.5'])
  await deduct('使用余额', '20.5')
  await expectCash('68')

  // The reply is held before the taps, so the create request can't finish between them. Native
  // clicks run synchronously, one right after the other, while an awaited locator click would give
  // the page time to react.
  const releaseReply = world.holdReply(MALL.create)
  const element = payButton().element() as HTMLElement
  element.click()
  element.click()
  releaseReply()
  await payCash()
  await expectMessage('支付成功')

  // Three price requests: one on opening, one after the deduction, and one more on payment, which
  // confirms the price before the order is created.
  expect(world.requestInputs(MALL.price)).toEqual([rows(), rows(0, 20.5), rows(0, 20.5)].map(dePrices => ({ cartId, dePrices, addressId: 2001 })))
  expect(world.requestInputs(MALL.create)).toEqual([{ cartId, dePrices: rows(0, 20.5), addressId: 2001, remark: {} }])
  expect(world.orders).toMatchObject([{ status: 20, shopId: 3001 }, { status: 20, shopId: 3003 }])
  // 88.5 − 20.5 = 68 yuan, which the payment records as 6800 cents.
  expect(world.payments.at(-1)).toMatchObject({ cents: 6800, state: 'paid' })
  // The two ordered lines are gone; what remains is the extra line that checkOut added.
  expect(world.cart).toHaveLength(1)
  await expect.poll(route).toBe('pages/tabbar/local')
  expect(localStorage.getItem('cartOrderGoodsInfo')).toBeNull()
})

it('shows quantities that were changed on another phone, even if the total is the same', async () => {
  await checkOut(MALL)
  await expectCash('88.5')
  const [line] = world.cart
  // Four pieces at 15 yuan cost the same 60 as two at 30, so the total stays 88.5. Comparing
  // totals alone would miss the change.
  line.number = 4
  world.goods.flatMap(({ specs }) => specs).find(({ id }) => id === line.specId)!.price = 1500
  await payButton().click()
  await expectMessage('价格有变动，请确认后再支付')
  await expect.element(screen().getByText('x4')).toBeVisible()
  expect(world.orders).toEqual([])
})

it('doesn\'t send the server\'s own deduction as the buyer\'s choice', async () => {
  // This reply deducts 10 by itself: 88.5 − 10 = 78.5. The next request must still send 0 for that
  // kind, since the buyer entered just the 20.5.
  world.fault(MALL.price, { data: { totalOrderPrice: 88.5, totalUsePrice: 10, usePrice: 50, totalAccPrice: 0, accPrice: 500, totalRealOrderPrice: 78.5 } })
  await checkOut(MALL)
  await expectCash('78.5')
  await deduct('使用余额', '20.5')
  await expect.poll(() => world.requestInputs(MALL.price).at(-1)?.dePrices).toEqual(rows(0, 20.5))
})

it('orders nothing if one line has sold out', async () => {
  await checkOut(MALL)
  await expectCash('88.5')
  // The line from shop 3001 is still in stock, yet no order may be created for it either: the
  // submission succeeds or fails as a whole.
  world.goods.find(({ shopId }) => shopId === 3003)!.specs[0].stock = 0
  await payButton().click()
  await expectMessage('商品库存不足')
  expect(world.orders).toEqual([])
  await answer()
  await expect.element(payButton()).toBeEnabled()
})

it('opens the cashier for 0 yuan, too', async () => {
  await checkOut(MALL)
  // With no amount given, the deduction covers the whole 88.5.
  await deduct('使用余额')
  await expectCash('0')
  await payButton().click()
  await expect.element(sheet('收银台').getByText('¥0')).toBeVisible()
  await payCash()
  await expectMessage('支付成功')
  expect(world.orders.map(({ status }) => status)).toEqual([20, 20])
  // Payment apps refuse an amount of 0.
  expect(world.payments.filter(({ cents }) => !cents)).toEqual([])
})

it('closes a sheet on back, and asks before leaving an unpaid order', async () => {
  await checkOut(MALL)
  await expectCash('88.5')
  await payButton().click()
  await expect.element(screen().getByText('收银台')).toBeVisible()
  // The order exists by now, so back leads to a question instead of straight out of the screen.
  pressBack()
  await expectMessage('订单已生成')
  await answer('去查看')
  await expect.poll(route).toBe('pages/tabbar/mine')

  await checkOut(MALL)
  await expectCash('88.5')
  await row('使用余额').click()
  pressBack()
  expect(route()).toBe('pages/mine/cart/order')
  // The sheet must be gone before the next back press, which is meant for the screen itself.
  await expect.element(screen().getByRole('dialog')).not.toBeInTheDocument()
  pressBack()
  await expect.poll(route).toBe('pages/tabbar/local')
})

it('prices and orders a store\'s delivery and pickup', async () => {
  const cartId = await checkOut(STORE)
  await expectCash('88.5')
  // The coordinates are split off because they are checked by pattern, while the other fields must
  // match exactly.
  const [{ lat, lon, ...delivered }] = world.requestInputs(STORE.price)
  expect(delivered).toEqual({ cartId, dePrices: rows(), deliveryType: 3, addressId: 2001, selfPickupAddressId: '3010' })
  expect([lon, lat]).toEqual([expect.stringMatching(/^120\.\d{6}$/), expect.stringMatching(/^30\.\d{6}$/)])

  // A deduction that covered the delivery applies again after switching back.
  await deduct('使用余额')
  await expectCash('0')
  await chooseDelivery('到店')
  await expectCash('0')
  // Pickup drops the 16 yuan of delivery, so just 72.5 of the chosen 88.5 can be used. The request
  // keeps sending 88.5, which is why switching back restores the full deduction.
  await expect.element(row('使用余额')).toHaveTextContent('- ¥72.5')
  expect(screen().getByText('物流运费').query()).toBeNull()
  expect(world.requestInputs(STORE.price).at(-1)).toEqual({ cartId, dePrices: rows(0, 88.5), deliveryType: 2 })
  await chooseDelivery('配送')
  await expect.element(row('使用余额')).toHaveTextContent('- ¥88.5')
  // Changing the delivery type twice reuses the coordinates found at the start.
  expect(world.requestInputs(MAP)).toHaveLength(1)

  await chooseDelivery('到店')
  await expectCash('0')
  const phone = field('请输入手机号码')
  // This number has the right length, 11 digits, but is still refused. The single create request
  // checked below shows that the refusal came before anything was sent.
  await phone.fill('12345678901')
  await payButton().click()
  await expectMessage('手机号码格式不正确')
  await phone.fill('13900000002')
  await payButton().click()
  await payCash()
  await expectMessage('支付成功')
  expect(world.requestInputs(STORE.create)).toEqual([{ cartId, dePrices: rows(0, 88.5), deliveryType: 2, buyerMobile: '13900000002' }])
  expect(world.orders).toMatchObject([{ status: 20, receiver: { mobile: '13900000002' } }, { status: 20 }])
})

it('neither prices nor orders for an unknown address', async () => {
  const [home, office] = world.addresses
  home.addressDetail = '无名之地'
  await checkOut(STORE)
  await button('重新计算').click()
  // One lookup on opening and one from the button. Neither finds the place, so no price may be
  // requested.
  await expect.poll(() => world.requestInputs(MAP)).toHaveLength(2)
  expect(world.requestInputs(STORE.price)).toEqual([])

  // The reply for the previous address arrives late.
  const releaseReply = world.holdReply(MAP)
  $store.sysConfig.updateChooseReceiveAddress({ ...home })
  await expect.poll(() => world.requestInputs(MAP)).toHaveLength(3)
  // The lookup for home is still held here. Its late reply must not displace office, so both price
  // requests, on display and on payment, carry the id of office.
  $store.sysConfig.updateChooseReceiveAddress({ ...office })
  await expectCash('88.5')
  releaseReply()
  await payButton().click()
  await expect.element(screen().getByText('收银台')).toBeVisible()
  expect(world.requestInputs(STORE.price).map(({ addressId }) => addressId)).toEqual([office.id, office.id])
  expect(world.orders[0].receiver.address).toBe(office.addressDetail)
})

it.each([MALL, STORE])('requires an address: $at', async (kind) => {
  // With no default address and none stored, the checkout has nothing to fall back on.
  world.addresses[0].isDefault = 0
  await checkOut(kind, { address: null })
  await payButton().click()
  await expectMessage('请先选择地址')
  if (kind === STORE) {
    // Pickups need an address, too.
    await chooseDelivery('到店')
    // 88.5 less two deliveries of 8 yuan.
    await expectCash('72.5')
    await payButton().click()
    await expectMessage('请先选择地址')
  }
  expect(world.orders).toEqual([])
})

it('offers to view the order after a lost reply has emptied the cart', async () => {
  await checkOut(MALL)
  await expectCash('88.5')
  // The server creates both orders and empties the cart, but the screen doesn't learn of it.
  // Submitting again can therefore only fail, and the two orders at the end come from this first
  // attempt.
  world.fault(MALL.create, { lost: true, carriedOut: true })
  await payButton().click()
  for (let tries = 0; tries < 2; tries++) {
    await expect.element(payButton()).toBeEnabled()
    await payButton().click()
    await answer('重新提交')
    await expectMessage('购物车已更新，请重新选择商品')
    await answer()
  }
  await payButton().click()
  await answer('查看订单')
  await expect.poll(route).toBe('pages/tabbar/mine')
  expect(world.orders).toHaveLength(2)
})
