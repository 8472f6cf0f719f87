/*
 * Runs orders through checkout, payment, cancellation, shipping and refunds, mostly by sending
 * requests as the app would, and compares the stored orders, wallets, stock and payments with
 * exact expected values. Most tests on money or stock start from prepareShop, which fixes the
 * balances and the price; those on shipping, declining and projects search the created world for
 * an order in a suitable status. Wallets and bills hold cents, while the request forms and replies
 * use whole units, so 10 in a form is 1000 in a wallet. Time passes only through advanceClock,
 * which also triggers due cancellations, refund payments and expiries. The order of the steps
 * matters, because each status change limits what the next request may do.
 */
import { expect, it } from 'vitest'
import { commissionOf } from '../selling/account'
import { createClient, setFreight } from '../testing'
import { MINUTE } from '../time'
import { calculateBill } from '../wallet/money'
import { createWorld } from '../world'
import { declineOrder } from './orders'

/** Prepares a buyer with these balances, in cents, and goods with a known price. */
function prepareShop({ use = 5000, money = 10_000, offset = 700 } = {}) {
  const world = createWorld()
  // With these lists empty, the newest order or refund belongs to the test itself, and a count of
  // 0 proves that nothing was created.
  Object.assign(world, { orders: [], refunds: [], tickets: [], cart: [] })
  const [buyer] = world.users
  Object.assign(buyer.wallet, { use, money, offset })
  const goods = world.goods.find(({ kind }) => kind === 'area')!
  const [spec] = goods.specs
  Object.assign(spec, { price: 6000, deductible: 1000, stock: 5 })
  setFreight(world, goods.shopId, 8)

  const request = createClient(world)
  // Plays the payment service. Asking to pay with a code other than 99 only opens a payment and
  // returns its order info; the order becomes paid when that info is posted here.
  const completePayment = async (orderInfo: string) => {
    const reply = await world.fetch(new Request('http://sandbox.test/sandbox/play', { method: 'POST', body: JSON.stringify({ service: 'payment', request: orderInfo }) }))
    return (await reply.json()).outcome
  }
  // Type 30 asks for the balance `use` and type 40 for `money`, both in whole units. The amounts
  // are wishes that the bill may cap. `offset` has no entry because it is deducted without being
  // asked for.
  const orderForm = (use = 0, money = 0, number = 1) =>
    ({ goodsId: spec.id, number, addressId: world.addresses[0].id, dePrices: [{ type: 30, price: use }, { type: 40, price: money }] })
  // Takes the newest stored order, so it suits only submissions that succeed and create a single
  // order.
  const buy = async (...wish: Parameters<typeof orderForm>) => {
    const { data } = await request('/region/appRegionOrder/buyNowSubmitOrder', orderForm(...wish))
    return { ...data, order: world.orders.at(-1)! }
  }
  return { world, buyer, spec, request, completePayment, orderForm, buy, pay: (groupOrderCode: string, payType: number) => request('/region/appRegionOrder/payOrder', { groupOrderCode, payType }) }
}

// The amount due is 6000 + 800 = 6800. The offset goes first, limited by both the balance and the
// deductible: 700 leaves 6100, and a large balance still gives only 1000, leaving 5800. Then comes
// `use`, then `money`, each limited by its balance and by what is left: 6100 - 5000 = 1100, which
// `money` can cover completely. A negative wish counts as 0 and must not raise the cash.
it.each([
  ['nothing unless chosen', {}, { use: 0, money: 0 }, { offset: 700, use: 0, money: 0, cash: 6100 }],
  ['the chosen amounts', {}, { use: 100, money: 250 }, { offset: 700, use: 100, money: 250, cash: 5750 }],
  ['no more than the balance', {}, { use: 9999, money: 0 }, { offset: 700, use: 5000, money: 0, cash: 1100 }],
  ['no more than the amount due', {}, { use: 9999, money: 9999 }, { offset: 700, use: 5000, money: 1100, cash: 0 }],
  ['nothing for a negative amount', { money: 0 }, { use: -500, money: 300 }, { offset: 700, use: 0, money: 0, cash: 6100 }],
  ['deduction money up to the goods\' limit', { offset: 99_999 }, { use: 0, money: 0 }, { offset: 1000, use: 0, money: 0, cash: 5800 }],
])('deducts from the balances %s', (_, balances, wish, bill) => {
  const wallet = { use: 5000, money: 10_000, offset: 700, gift: 0, ...balances }
  expect(calculateBill({ goods: 6000, freight: 800, deductible: 1000 }, wallet, wish)).toMatchObject(bill)
})

it('reserves goods and balances, and accepts only one payment', async () => {
  const { buyer, spec, buy, pay, completePayment, world, request, orderForm } = prepareShop()
  // The quote must come before the purchase, because prices depend on the current balances and the
  // purchase uses up the offset.
  const quote = await request('/region/appRegionOrder/nowCalculatePrice', orderForm(10, 20, 2))
  const { price, groupOrderCode, order } = await buy(10, 20, 2)
  expect(price).toBe(quote.data.practicalPrice)
  expect(spec.stock).toBe(3)
  // Balances are deducted when the order is placed, not when it is paid: 5000 - 1000 = 4000 and
  // 10,000 - 2000 = 8000. The stock falls at the same moment, from 5 to 3.
  expect(buyer.wallet).toMatchObject({ offset: 0, use: 4000, money: 8000 })

  // Code 99 pays without the payment service, so it is refused while cash is due.
  expect(await pay(groupOrderCode, 99)).toMatchObject({ code: 500 })
  // Both payments are opened while the order is still unpaid. Opening one doesn't change the
  // order, so the conflict shows only on completion.
  const [first, second] = [await pay(groupOrderCode, 20), await pay(groupOrderCode, 20)]
  expect(await completePayment(first.data.orderInfo)).toBe('success')
  // Reporting the same payment again succeeds without a second effect, whereas a different payment
  // for the paid order fails in `markPaid` and stays open.
  expect(await completePayment(first.data.orderInfo)).toBe('success')
  expect(await completePayment(second.data.orderInfo)).toBe('fail')
  expect(order.status).toBe(20)
  expect(world.payments.filter(({ state, no }) => state === 'paid' && no === order.paymentNo)).toHaveLength(1)
  expect(world.payments.filter(({ state }) => state === 'open')).toHaveLength(1)
  expect(buyer.wallet).toMatchObject({ offset: 0, use: 4000, money: 8000 })
})

it('pays an order without cash due by the code 99', async () => {
  const { buy, pay } = prepareShop()
  // The wishes of 5000 and 10,000 cents exceed the amount due, so the balances cover everything
  // and the cash is 0.
  const { price, groupOrderCode, order } = await buy(50, 100)
  expect(price).toBe(0)
  expect(await pay(groupOrderCode, 99)).toMatchObject({ code: 200 })
  // The first call moved the order from 10 to 20, so no unpaid order is left to pay.
  expect(await pay(groupOrderCode, 99)).toMatchObject({ code: 500 })
  expect(order.status).toBe(20)
})

it.each([
  ['for more than the stock', { number: 6 }],
  ['for less than one', { number: -1 }],
  ['without an address', { addressId: '' }],
])('refuses an order %s, and changes nothing', async (_, wrong) => {
  const { request, orderForm, world, spec, buyer } = prepareShop()
  // The form asks for 10 from `use`, so a refusal that came after the deduction would show up as
  // 4000 instead of 5000. `placeOrders` finishes its checks before it touches stock or balances.
  expect(await request('/region/appRegionOrder/buyNowSubmitOrder', { ...orderForm(10), ...wrong })).toMatchObject({ code: 500 })
  expect([world.orders.length, spec.stock, buyer.wallet.use, buyer.wallet.offset]).toEqual([0, 5, 5000, 700])
})

it('cancels an unpaid order after 30 minutes and returns goods and balances', async () => {
  const { world, buyer, spec, buy, pay, completePayment } = prepareShop()
  const { groupOrderCode, order } = await buy(10, 20)
  // Opened while the order is unpaid, but completed only after the cancellation, when `markPaid`
  // no longer accepts the order.
  const latePayment = await pay(groupOrderCode, 20)
  // Stops one minute short of the limit. The next minute makes exactly 30, so the limit itself
  // already cancels.
  world.advanceClock(29 * MINUTE)
  expect(order.status).toBe(10)
  world.advanceClock(MINUTE)
  expect(order.status).toBe(40)
  expect(spec.stock).toBe(5)
  expect(buyer.wallet).toMatchObject({ offset: 700, use: 5000, money: 10_000 })
  expect(await completePayment(latePayment.data.orderInfo)).toBe('fail')
})

it('refunds exactly the paid amounts after the merchant accepts', async () => {
  const { world, buyer, spec, buy, pay, completePayment, request } = prepareShop()
  const { groupOrderCode, order } = await buy(10, 20)
  await completePayment((await pay(groupOrderCode, 20)).data.orderInfo)

  // Without an `orderGoodsId` the request covers all lines that have no refund yet. The second
  // call therefore finds no lines and is refused.
  const requestRefund = () => request('/refund/applyRefund', { orderId: order.id, remark: '不要了' })
  expect(await requestRefund()).toMatchObject({ code: 200 })
  expect(await requestRefund()).toMatchObject({ code: 500 })
  const refund = world.refunds.at(-1)!
  world.merchant.decideRefund(refund.id, false)
  expect(refund.state).toBe(92)
  // Reuses the rejected refund and sets it back to 90, the only state that the merchant can
  // decide. The variable `refund` stays valid for that reason.
  await request('/refund/reApplyRefund', { refundOrderId: refund.id, remark: '还是不想要' })
  world.merchant.decideRefund(refund.id, true)
  expect(refund.state).toBe(91)
  // Accepting only promises the money, so the balance still lacks the 1000 cents.
  expect(buyer.wallet.use).toBe(4000)

  // The first minute pays the refund. The second shows that a paid refund isn't paid again, which
  // would push the balances above their starting values.
  world.advanceClock(MINUTE)
  world.advanceClock(MINUTE)
  expect([refund.state, order.status, spec.stock]).toEqual([93, 41, 5])
  expect(buyer.wallet).toMatchObject({ offset: 700, use: 5000, money: 10_000 })
  const payment = world.payments.find(({ no }) => no === order.paymentNo)!
  expect(payment.returned).toBe(payment.cents)
})

it('refunds the exact total if lines are refunded one by one', async () => {
  // The wishes of 10 and 7.77 use up both balances, and 777 cents rarely divide evenly among the
  // lines.
  const { world, buyer, request, completePayment, pay } = prepareShop({ use: 1000, money: 777 })
  const [first] = world.goods.filter(({ kind }) => kind === 'area')
  const shopGoods = world.goods.filter(({ shopId }) => shopId === first.shopId).slice(0, 3)
  for (const { specs } of shopGoods)
    await request('/region/appRegionGoodsCart/addCart', { goodsId: specs[0].id, number: 1 })
  const cartId = world.cart.map(({ cartId }) => cartId)
  const { data } = await request('/region/appRegionOrder/submitOrder', { cartId, addressId: world.addresses[0].id, dePrices: [{ type: 30, price: 10 }, { type: 40, price: 7.77 }] })
  await completePayment((await pay(data.groupOrderCode, 20)).data.orderInfo)

  const [order] = world.orders
  // Earlier refunds are rounded down, and the last takes the remainder. For example, with three
  // lines of 1000 and freight of 800, 777 cents give 204, 204 and 369. Each request must see the
  // earlier ones, or none would count as the last.
  for (const { id } of order.lines) {
    await request('/refund/applyRefund', { orderGoodsId: id, remark: '不要了' })
    world.merchant.decideRefund(world.refunds.at(-1)!.id, true)
  }
  // One minute pays all three refunds, and the order closes with 41 only when the last of its
  // lines is paid back.
  world.advanceClock(MINUTE)
  expect(order).toMatchObject({ status: 41, lines: { length: 3 } })
  expect(buyer.wallet).toMatchObject({ use: 1000, money: 777, offset: 700 })
  expect(world.payments.find(({ no }) => no === order.paymentNo)!.returned).toBe(order.bill.cash)
})

it('refunds an order that a community store declines, once, without commission', () => {
  const world = createWorld()
  const order = world.orders.find(({ kind, status }) => kind === 'community' && status === 20)!
  const [{ wallet }] = world.users
  const payment = world.payments.find(({ no }) => no === order.paymentNo)!
  // The wallet comes from the created world with a balance that isn't fixed here, so only the
  // difference is compared.
  const before = wallet.offset
  declineOrder(world, order)
  // The status changes before the money is returned, so a repeated call is refused before it could
  // pay twice. It throws because the function is called directly and not through a request.
  expect(() => declineOrder(world, order)).toThrow()
  expect([order.status, wallet.offset - before, payment.returned, commissionOf(world, order)]).toEqual([21, order.bill.offset, order.bill.cash, 0])
})

it('ships a line only after its refund request is rejected', async () => {
  const world = createWorld()
  const sell = createClient(world)
  // Each round ends with its order at 30, so the search for status 20 finds a different order in
  // the second round.
  for (const agree of [true, false]) {
    const order = world.orders.find(({ shopId, status, lines }) => shopId === 3002 && status === 20 && lines.length > 1)!
    const [keptLine, returnedLine] = order.lines
    const buyer = createClient(world, world.users.find(({ id }) => id === order.userId)!.mobile)
    const send = (...lines: { id: number }[]) => sell('/region/appRegionDispatchBill/addDispatchBill', { orderSn: order.orderNo, courierName: '顺丰速运', courierCode: 'SF', courierNumber: 'SF1', orderGoodsIds: lines.map(({ id }) => id).join() })
    await buyer('/refund/applyRefund', { orderGoodsId: returnedLine.id, remark: '不要了' })
    // One line with an open refund request blocks the whole shipment, including the line that
    // could be sent.
    expect(await send(keptLine, returnedLine)).toMatchObject({ code: 500 })
    // The line with the open request still counts as left to ship, so the order stays at 21,
    // partly shipped.
    await send(...order.lines.filter(line => line !== returnedLine))
    expect(order.status).toBe(21)
    // Accepting leaves nothing to ship, so `decideRefund` itself moves the order to 30. After a
    // rejection the line must be sent first.
    await sell('/refund/sellerRefund', { refundOrderId: world.refunds.at(-1)!.id, type: agree ? 1 : 2, remark: '' })
    if (!agree)
      await send(returnedLine)
    expect(order.status).toBe(30)
  }
})

it('neither redeems nor expires a project during a refund request', async () => {
  const world = createWorld()
  const party = createClient(world)
  const order = world.orders.find(({ shopId, status, lines }) => shopId === 8505 && status === 30 && !world.refunds.some(({ lineIds }) => lineIds.includes(lines[0].id)))!
  const buyer = createClient(world, world.users.find(({ id }) => id === order.userId)!.mobile)
  const REFUND = '/project/projectRefundOrder'
  const redeem = () => party('/project/projectOrder/scanConfirm', { qrCode: order.pickupCode }, 'GET')
  await buyer(`${REFUND}/applyRefund`, { orderId: order.id, remark: '不要了' })
  const refund = world.refunds.at(-1)!
  expect(await redeem()).toMatchObject({ code: 500 })
  // The period ends now, so the order would expire at the next tick if the pending refund didn't
  // hold it at 30.
  order.usePeriod = { from: 0, until: world.now() }
  world.advanceClock(MINUTE)
  expect(order.status).toBe(30)

  // Removes the past end before the rejection, since the order would lose its protection from
  // expiry together with the pending refund.
  order.usePeriod = { from: 0 }
  await party(`${REFUND}/sellerRefund`, { refundOrderId: refund.id, type: 2, remark: '' })
  expect(await party(`${REFUND}/sellerRefund`, { refundOrderId: refund.id, type: 1, remark: '' })).toMatchObject({ code: 500 })
  expect(await redeem()).toMatchObject({ code: 200 })
  // The rejected refund could normally be requested again, but the redeemed order, now at 60, no
  // longer has a refundable status. The refund therefore stays at 92.
  expect(await buyer(`${REFUND}/reApplyRefund`, { refundOrderId: refund.id, remark: '还是不想要' })).toMatchObject({ code: 500 })
  expect([order.status, refund.state]).toEqual([60, 92])
})

it('pays the creator\'s commission on receipt, and takes it back after a refund', async () => {
  const { world, spec, request, orderForm } = prepareShop()
  spec.commission = 250
  const [article] = world.articles
  Object.assign(world, { videos: [] })
  article.specIds = [spec.id]
  const creator = world.users.find(({ id }) => id === article.userId)!
  const requestAsCreator = createClient(world, creator.mobile)
  const month = { yearTime: '', monthTime: '' }
  const readEarnings = async () => {
    const { taskOperate, commerceWorksListVoList: works } = (await requestAsCreator('/commerce/commerceShop/commerceShopOperate', {}, 'GET')).data
    return { taskOperate, works, rows: (await requestAsCreator('/commerce/commerceShop/incomeDetail', month, 'GET')).data }
  }

  await request('/region/appRegionOrder/buyNowSubmitOrderCommerce', { ...orderForm(0, 0, 2), worksType: 1, worksId: article.id })
  const order = world.orders.at(-1)!
  // Skips payment and shipping, as only the receipt matters for the commission.
  Object.assign(order, { status: 30, payTime: world.now() })
  // Two pieces at 250 cents make 5 in whole units. The sale is listed at once, but the earnings
  // stay 0 until the receipt.
  expect(await readEarnings()).toMatchObject({ taskOperate: 0, works: [{ sale: 2, incomePrice: 0 }], rows: [{ settlementStateText: '待结算', goodsPubHirePrice: 5 }] })
  await request('/region/appRegionOrder/confirmReceipt', { id: order.id })
  expect(await readEarnings()).toMatchObject({ taskOperate: 5, works: [{ sale: 2, incomePrice: 5 }], rows: [{ settlementStateText: '已结算', worksName: article.title }] })

  await request('/refund/applyRefund', { orderId: order.id, remark: '坏了' })
  world.merchant.decideRefund(world.refunds.at(-1)!.id, true)
  // Paying the refund closes the received order, and that transition takes the 500 cents back from
  // the creator.
  world.advanceClock(MINUTE)
  expect(await readEarnings()).toMatchObject({ taskOperate: 0, works: [{ sale: 0, incomePrice: 0 }], rows: [] })
  expect(creator.wallet).toMatchObject({ shopCommercePrice: 0 })
})

it('notifies sellers of payments, refund requests and service demands', async () => {
  const { world, request, spec, buy, pay } = prepareShop()
  const ownerOf = (shopId: number) => world.subjects.find(({ id }) => id === world.shops.find(({ id }) => id === shopId)!.businessId)!.ownerId
  const notifiedIds: number[] = []
  for (const userId of [ownerOf(world.goods.find(({ specs }) => specs.includes(spec))!.shopId), ownerOf(8605)])
    world.phones.push({ clientId: `${userId}`, userId, receive: () => notifiedIds.push(userId) })
  // Relies on no other phones being registered, so that the two added above come first, in this
  // order.
  const [seller, provider] = world.phones.map(({ userId }) => userId)

  // The balances cover the whole bill, which lets code 99 pay it directly. Placing the order alone
  // notifies nobody.
  const { groupOrderCode } = await buy(10, 58)
  expect(notifiedIds).toEqual([])
  await pay(groupOrderCode, 99)
  expect(notifiedIds).toEqual([seller])
  await request('/refund/applyRefund', { orderId: world.orders.at(-1)!.id, remark: '不要了' })
  expect(notifiedIds).toEqual([seller, seller])
  await request('/ShopSerC/serHall', { wordAddr: '文三路 1 号', serCategoryId: 1, serInfo: '擦玻璃', serRemark: '', preTimeStr: '2030-01-01 10:00:00', wordDuration: 2 })
  expect(notifiedIds).toContain(provider)

  // Empties the array in place, because the phones' callbacks keep adding to this same array.
  notifiedIds.splice(0)
  const demand = world.serviceOrders.find(({ kind, state, userId }) => kind === 'demand' && state === 2 && userId === world.users[0].id)!
  // Assigns the demand to the provider's shop directly, so that its refund has someone to notify.
  demand.shopId = 8605
  await request('/ShopSerC/serCHallOrderRefund', { id: demand.id })
  expect(notifiedIds).toEqual([provider])
})
