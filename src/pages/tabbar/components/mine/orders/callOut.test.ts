/*
 * Plays whole stories in the list of call orders against a simulated server, from the unpaid order
 * to its payment, refund or cancellation. Most tests start with `openOrder`, which leaves one
 * order in a fresh `world` and waits for its card. They then tap like a user, and change `world`
 * directly where the server or a provider acts. Results are checked on the screen, in the recorded
 * requests and in the order object that the test shares with `world`.
 */
import type { ServiceOrder } from '@sandbox/services/services'
import { makeOffer } from '@sandbox/services/services'
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { deduct, payAtCashier, payCash } from '@tests/checkout'
import { answer, button, dialog, expectMessage, me, row, sheet, tab } from '@tests/person'
import { beforeEach, expect, it } from 'vitest'
import { pressBack } from '@/shell/backPress'

const MINE = 'pages/tabbar/mine'

let world: ReturnType<typeof createWorld>
beforeEach(() => {
  world = createWorld()
  // `money` is in cents, so the buyer starts with a balance of 500 yuan. It must cover a whole
  // offer, because several tests expect 0 yuan in cash once the balance is used.
  Object.assign(me(world).wallet, { use: 2000, money: 50_000 })
})

/**
 * Matches all cards on the screen. With more than one order, narrow it with `first` or `nth`, as
 * an assertion on a single element needs exactly one match.
 */
const card = () => screen().getByRole('article')
const expectCard = (text: string) => expect.element(card()).toHaveTextContent(text)

/** Opens the list with a single order of this kind and state. */
async function openOrder(list: string, kind: ServiceOrder['kind'], state: number) {
  const order = world.serviceOrders.find(order => order.kind === kind && order.state === state && order.userId === me(world).id)!
  // With one order left, `card()` and the buttons are unambiguous. It stays the same object, not a
  // copy, so tests can read from `order` what a payment or cancellation has changed.
  world.serviceOrders = [order]
  await visit(`/${MINE}`, { world, signedIn: true })
  await tab('呼叫').click()
  await tab(list).click()
  await expect.element(card()).toBeInTheDocument()
  return order
}

it('pays 20 yuan for an accepted call and completes it', async () => {
  const order = await openOrder('语音呼叫单', 'call', 1)
  await expectCard('呼叫中...')
  // A provider accepts the call while the phone is locked.
  world.merchant.advanceOrder(order.id)
  // `advanceOrder` changes only the simulated server. This event stands for the return to the app,
  // after which the card must show the accepted call.
  document.dispatchEvent(new Event('visibilitychange'))
  await expectCard('联系电话：138****')

  await button('呼叫预付').click()
  // Leaving the cashier must not pay. The exact list of requests below would have a second entry
  // if the first opening had sent one.
  pressBack()
  await expect.element(sheet('收银台')).not.toBeInTheDocument()
  await button('呼叫预付').click()
  await payAtCashier(20)
  expect(world.requestInputs('/app/ShopSerC/serCCallOrderPay')).toEqual([{ payType: 20, id: order.id, price: 20 }])
  await expectCard('待服务')
  await button('确认完成').click()
  await expectMessage('呼叫已完成')
  // Requests carry yuan and the bill cents: the price of 20 becomes 2000 here.
  expect(order).toMatchObject({ state: 3, bill: { cash: 2000 } })
})

it('plays one recording at a time and pauses it on a second tap', async () => {
  await visit(`/${MINE}`, { world, signedIn: true })
  await tab('呼叫').click()
  const play = button('播放录音')
  await play.first().click()
  const pause = button('暂停录音')
  await expect.element(card().first()).toHaveTextContent(/\/[\d.]+s/)
  // Locators search anew at each use. The first card's button now reads 暂停录音, so the first one
  // still named 播放录音 belongs to the second card.
  await play.first().click()
  await expect.element(card().nth(1)).toHaveTextContent(/\/[\d.]+s/)
  // A slash followed by seconds is visible only on the card that is playing. It has to vanish
  // here, or two recordings would run at once.
  await expect.element(card().first()).not.toHaveTextContent(/\/[\d.]+s/)
  await pause.click()
  await expect.element(pause).not.toBeInTheDocument()
})

it('pays an offer from the accounts, and skips the cashier at 0 yuan', async () => {
  const order = await openOrder('服务需求单', 'demand', 1)
  // `second` is reached with `last()` below, so the order needs exactly two offers, shown in this
  // sequence.
  const [first, second] = order.offers
  await button('付款').first().click()
  await deduct('用消费金')
  await sheet('服务付款').getByRole('button', { name: '关闭' }).first().click()
  await expect.element(sheet('服务付款')).not.toBeInTheDocument()

  // Deductions chosen for the first offer are cleared.
  await button('付款').last().click()
  await expect.element(sheet('服务付款')).toHaveTextContent(`应付现金：${second.cents / 100}元`)
  await deduct('使用余额')
  await expect.element(sheet('服务付款')).toHaveTextContent('应付现金：0元')
  world.fault('/app/ShopSerC/serCHallOrderPay', { msg: '账户繁忙' })
  await button('确认支付').click()
  await expectMessage('支付错误')
  await answer()
  // Each fault hits one request: first a refusal, then a lost reply. The sheet stays open both
  // times, and the third confirmation goes through without any reset.
  world.fault('/app/ShopSerC/serCHallOrderPay', { lost: true })
  await button('确认支付').click()
  await expectMessage('没有收到支付结果，请查看订单')
  await button('确认支付').click()
  await expectMessage('支付成功')
  await expectCard('待服务')
  await expect.element(row('账户余额')).toHaveTextContent(`${(50_000 - second.cents) / 100}`)
  expect(order).toMatchObject({ state: 2, shopId: second.shopId, bill: { money: second.cents, cash: 0 } })
  // Backs up the check of `shopId` above, which couldn't tell the offers apart if both came from
  // the same shop.
  expect(first.shopId).not.toBe(second.shopId)
  // The 0 for type 30 shows that the deduction picked for the first offer wasn't carried over. The
  // balance pays the whole price, sent in yuan: 12_300 cents would appear as 123.
  expect(world.requestInputs('/app/ShopSerC/serCHallOrderPay').at(-1)).toMatchObject({ payType: 20, id: order.id, shopPriceId: second.id, dePrices: [{ type: 30, price: 0 }, { type: 40, price: second.cents / 100 }] })

  await button('申请退款').click()
  await answer('取消')
  expect(order.state).toBe(2)
  await button('申请退款').click()
  await answer('确认')
  await expectMessage('退款已申请，请耐心等待')
  // The request alone doesn't return the money; the merchant's step does. As the balance paid for
  // everything, it must be back at exactly 50_000.
  world.merchant.advanceOrder(order.id)
  expect(me(world).wallet.money).toBe(50_000)
})

it('shows a provider\'s new price before the payment', async () => {
  const order = await openOrder('服务需求单', 'demand', 1)
  await button('付款').first().click()
  // Changes the price behind the open sheet. The first confirmation then only updates the sheet,
  // from which the user can confirm the 888 yuan.
  order.offers[0].cents = 88_800
  await button('确认支付').click()
  await expectMessage('价格有变动，请确认后再支付')
  await expect.element(sheet('服务付款')).toHaveTextContent('报价金额：888元')

  // Here the same shop makes a new offer instead of changing the price of the old one. The
  // selection no longer holds, so the sheet closes and the card shows 999 yuan to choose from.
  makeOffer(world, order, order.offers[0].shopId, 99_900)
  await button('确认支付').click()
  await payCash()
  await expectMessage('服务方已重新报价，请重新选择')
  expect(order.state).toBe(1)
  await expectCard('报价金额：999元')
  await expect.element(sheet('服务付款')).not.toBeInTheDocument()
})

it('keeps the payment of another demand open when a slow one has ended', async () => {
  const order = await openOrder('服务需求单', 'demand', 1)
  // The deep copy gets its own id and its own offers, so paying one demand can't alter the other.
  const other = { ...structuredClone(order), id: world.nextId() }
  world.serviceOrders.push(other)
  document.dispatchEvent(new Event('visibilitychange'))
  await expect.poll(() => card().elements().length).toBe(2)
  await button('付款').first().click()
  await deduct('使用余额')
  const releaseReply = world.holdReply('/app/ShopSerC/serCHallOrderPay')
  await button('确认支付').click()
  // The sheet may be closed only after the request has left. Otherwise the test wouldn't cover a
  // payment that ends while another sheet is open.
  await expect.poll(() => world.requestInputs('/app/ShopSerC/serCHallOrderPay')).toHaveLength(1)
  await sheet('服务付款').getByRole('button', { name: '关闭' }).first().click()
  await button('付款').last().click()
  releaseReply()
  await expectMessage('支付成功')
  // The message belongs to the first demand, while the sheet now shows the other. A late success
  // must not close it.
  await expect.element(sheet('服务付款')).toBeVisible()
  // Sorted, because the test doesn't rely on which demand's card comes first. One is paid, the
  // other still open.
  expect([order, other].map(({ state }) => state).toSorted()).toEqual([1, 2])
})

it('shows a lower balance before the payment', async () => {
  const order = await openOrder('服务需求单', 'demand', 1)
  await button('付款').first().click()
  await deduct('使用余额')
  await expect.element(sheet('服务付款')).toHaveTextContent('应付现金：0元')
  me(world).wallet.money = 0
  await button('确认支付').click()
  await expectMessage('价格有变动，请确认后再支付')
  await expect.element(sheet('服务付款')).toHaveTextContent(`应付现金：${order.offers[0].cents / 100}元`)
  // The outdated sum of 0 yuan must be noticed before anything is sent, so the list of payment
  // requests stays empty.
  expect(world.requestInputs('/app/ShopSerC/serCHallOrderPay')).toEqual([])
})

it('closes the cashier if the balance has dropped since', async () => {
  const order = await openOrder('服务需求单', 'demand', 1)
  const price = order.offers[0].cents / 100
  await button('付款').first().click()
  await deduct('使用余额', '10')
  await button('确认支付').click()
  await expect.element(sheet('收银台')).toHaveTextContent(`¥${price - 10}`)
  // This time the balance drops while the cashier is already open with the lower sum. Paying there
  // must compare the price again, close the cashier and send nothing.
  me(world).wallet.money = 0
  await payCash()
  await expectMessage('价格有变动，请确认后再支付')
  await expect.element(sheet('收银台')).not.toBeInTheDocument()
  expect(world.requestInputs('/app/ShopSerC/serCHallOrderPay')).toEqual([])
  await expect.element(sheet('服务付款')).toHaveTextContent(`应付现金：${price}元`)
  await button('确认支付').click()
  await payAtCashier(price)
  expect(order).toMatchObject({ state: 2, bill: { cash: price * 100 } })
})

it('asks before the buyer pays a second time for the same demand', async () => {
  const order = await openOrder('服务需求单', 'demand', 1)
  // The server learns of the payment later.
  world.fault('/sandbox/play', { body: '{"outcome":"success"}' })
  await button('付款').first().click()
  await deduct('用消费金', '10')
  await button('确认支付').click()
  // The cash left after the deduction of 10 yuan: an offer of 30_000 cents leaves 290.
  const cash = order.offers[0].cents / 100 - 10
  await payAtCashier(cash)
  await expect.element(sheet('服务付款')).not.toBeInTheDocument()

  await button('取消服务').click()
  await expect.element(dialog).toHaveTextContent('是否仍要取消服务？')
  await answer('不取消')
  // The simulated server hasn't booked the payment, so the demand is still in state 1. Only the
  // app knows of it and can warn the user.
  expect(order.state).toBe(1)

  await button('付款').last().click()
  await button('确认支付').click()
  await payCash()
  await expectMessage(`刚才已支付成功¥${cash}，结果可能稍后才显示。是否再支付一次？`)
  await answer('不再支付')

  // The app also asks if the balance covers everything.
  await deduct('使用余额')
  await button('确认支付').click()
  await expect.element(dialog).toHaveTextContent('是否再支付一次？')
  await answer('不再支付')
  await expect.element(dialog).not.toBeInTheDocument()
  // The one request is the first payment. Neither refusal, at the cashier or with the balance
  // alone, may add another.
  expect(world.requestInputs('/app/ShopSerC/serCHallOrderPay')).toHaveLength(1)
})

it('shows new offers in the demand\'s detail and pays the chosen one', async () => {
  const order = await openOrder('服务需求单', 'demand', 1)
  const [offer] = order.offers
  await screen().getByText(order.serInfo).click()
  await expect.poll(route).toBe('pages/mine/order/hujiao/xqfwlists')

  // New offers arrive after the phone is unlocked and while the screen is open.
  await expect.element(screen().getByText(`报价服务方${order.offers.length}`)).toBeVisible()
  makeOffer(world, order, world.shops[0].id, 12_300)
  document.dispatchEvent(new Event('visibilitychange'))
  await expect.element(screen().getByText('报价金额：123元')).toBeVisible()
  // No event follows this offer, unlike the one before. The tap on 选择付款 must itself bring the 456
  // yuan to the screen.
  makeOffer(world, order, world.shops[1].id, 45_600)
  await button('选择付款').click()
  await expect.element(screen().getByRole('radio').getByText('报价金额：456元')).toBeVisible()
  await button('确认并支付').click()
  await expectMessage('请选择服务商家')
  await screen().getByRole('radio').first().click()
  await deduct('用消费金', '10')
  await button('确认并支付').click()
  const cash = offer.cents / 100 - 10
  await payAtCashier(cash)
  // Cash and deductions add up to the offer's price, all in yuan. Unused deductions are sent as 0,
  // not left out.
  expect(world.requestInputs('/app/ShopSerC/serCHallOrderPay')).toEqual([{ payType: 20, id: order.id, shopPriceid: offer.id, price: cash, dePrices: [{ type: 30, price: 10 }, { type: 40, price: 0 }] }])
  await expect.poll(route).toBe(MINE)
  await expectCard('待服务')
})

it('pays a booking in the list and cancels one in its detail', async () => {
  const order = await openOrder('预约服务单', 'booking', 7)
  await button('确认付款').click()
  await payAtCashier(order.bill!.cash / 100)
  await expectCard('实付金额')
  expect(order.state).toBe(2)

  // The server learns of the payment later.
  order.state = 7
  await screen().getByText('日常保洁').click()
  await expect.poll(route).toBe('pages/mine/order/hujiao/yyfwlists')
  await button('取消服务').click()
  await expect.element(dialog).toHaveTextContent('刚才已支付成功')
  await answer('取消服务')
  await expectMessage('操作成功！')
  await expect.element(screen().getByText('已取消')).toBeVisible()
  expect(order.state).toBe(4)
})
