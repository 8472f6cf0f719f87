import { expect, it } from 'vitest'
import { commissionOf } from '../selling/account'
import { createClient, setFreight } from '../testing'
import { MINUTE } from '../time'
import { calculateBill } from '../wallet/money'
import { createWorld } from '../world'
import { declineOrder } from './orders'

/** A buyer with an address and known accounts, in front of a spec with known prices. */
function shopping({ use = 5000, money = 10_000, offset = 700 } = {}) {
  const world = createWorld()
  Object.assign(world, { orders: [], refunds: [], tickets: [], cart: [] })
  const [buyer] = world.users
  Object.assign(buyer.wallet, { use, money, offset })
  const goods = world.goods.find(({ kind }) => kind === 'area')!
  const [spec] = goods.specs
  Object.assign(spec, { price: 6000, deductible: 1000, stock: 5 })
  setFreight(world, goods.shopId, 8)

  const ask = createClient(world)
  const play = async (orderInfo: string) => {
    const reply = await world.fetch(new Request('http://sandbox.test/sandbox/play', { method: 'POST', body: JSON.stringify({ service: 'payment', request: orderInfo }) }))
    return (await reply.json()).outcome
  }
  const choice = (use = 0, money = 0, number = 1) =>
    ({ goodsId: spec.id, number, addressId: world.addresses[0].id, dePrices: [{ type: 30, price: use }, { type: 40, price: money }] })
  const buy = async (...wish: Parameters<typeof choice>) => {
    const { data } = await ask('/region/appRegionOrder/buyNowSubmitOrder', choice(...wish))
    return { ...data, order: world.orders.at(-1)! }
  }
  return { world, buyer, spec, ask, play, choice, buy, pay: (groupOrderCode: string, payType: number) => ask('/region/appRegionOrder/payOrder', { groupOrderCode, payType }) }
}

it.each([
  ['nothing wished', {}, { use: 0, money: 0 }, { offset: 700, use: 0, money: 0, cash: 6100 }],
  ['as wished', {}, { use: 100, money: 250 }, { offset: 700, use: 100, money: 250, cash: 5750 }],
  ['no more than held', {}, { use: 9999, money: 0 }, { offset: 700, use: 5000, money: 0, cash: 1100 }],
  ['no more than is left', {}, { use: 9999, money: 9999 }, { offset: 700, use: 5000, money: 1100, cash: 0 }],
  ['never less than nothing', { money: 0 }, { use: -500, money: 300 }, { offset: 700, use: 0, money: 0, cash: 6100 }],
  ['deduction money only for what may be deducted', { offset: 99_999 }, { use: 0, money: 0 }, { offset: 1000, use: 0, money: 0, cash: 5800 }],
])('a price takes from the accounts %s', (_, held, wish, bill) => {
  const wallet = { use: 5000, money: 10_000, offset: 700, gift: 0, ...held }
  expect(calculateBill({ goods: 6000, freight: 800, deductible: 1000 }, wallet, wish)).toMatchObject(bill)
})

it('an order reserves goods and money, and its payment counts once', async () => {
  const { buyer, spec, buy, pay, play, world, ask, choice } = shopping()
  const quoted = await ask('/region/appRegionOrder/nowCalculatePrice', choice(10, 20, 2))
  const { price, groupOrderCode, order } = await buy(10, 20, 2)
  expect(price).toBe(quoted.data.practicalPrice)
  expect(spec.stock).toBe(3)
  expect(buyer.wallet).toMatchObject({ offset: 0, use: 4000, money: 8000 })

  expect(await pay(groupOrderCode, 99)).toMatchObject({ code: 500 })
  const [first, second] = [await pay(groupOrderCode, 20), await pay(groupOrderCode, 20)]
  expect(await play(first.data.orderInfo)).toBe('success')
  expect(await play(first.data.orderInfo)).toBe('success')
  expect(await play(second.data.orderInfo)).toBe('fail')
  expect(order.status).toBe(20)
  expect(world.payments.filter(({ state, no }) => state === 'paid' && no === order.paymentNo)).toHaveLength(1)
  expect(world.payments.filter(({ state }) => state === 'open')).toHaveLength(1)
  expect(buyer.wallet).toMatchObject({ offset: 0, use: 4000, money: 8000 })
})

it('an order without cash due is paid by the code 99 alone', async () => {
  const { buy, pay } = shopping()
  const { price, groupOrderCode, order } = await buy(50, 100)
  expect(price).toBe(0)
  expect(await pay(groupOrderCode, 99)).toMatchObject({ code: 200 })
  expect(await pay(groupOrderCode, 99)).toMatchObject({ code: 500 })
  expect(order.status).toBe(20)
})

it.each([
  ['for more than is on the shelf', { number: 6 }],
  ['for less than one', { number: -1 }],
  ['without an address', { addressId: '' }],
])('an order %s is refused and changes nothing', async (_, wrong) => {
  const { ask, choice, world, spec, buyer } = shopping()
  expect(await ask('/region/appRegionOrder/buyNowSubmitOrder', { ...choice(10), ...wrong })).toMatchObject({ code: 500 })
  expect([world.orders.length, spec.stock, buyer.wallet.use, buyer.wallet.offset]).toEqual([0, 5, 5000, 700])
})

it('an order left unpaid is cancelled after half an hour and gives everything back', async () => {
  const { world, buyer, spec, buy, pay, play } = shopping()
  const { groupOrderCode, order } = await buy(10, 20)
  const late = await pay(groupOrderCode, 20)
  world.advanceClock(29 * MINUTE)
  expect(order.status).toBe(10)
  world.advanceClock(MINUTE)
  expect(order.status).toBe(40)
  expect(spec.stock).toBe(5)
  expect(buyer.wallet).toMatchObject({ offset: 700, use: 5000, money: 10_000 })
  expect(await play(late.data.orderInfo)).toBe('fail')
})

it('a refund goes through the merchant and pays back exactly what was paid', async () => {
  const { world, buyer, spec, buy, pay, play, ask } = shopping()
  const { groupOrderCode, order } = await buy(10, 20)
  await play((await pay(groupOrderCode, 20)).data.orderInfo)

  const apply = () => ask('/refund/applyRefund', { orderId: order.id, remark: '不要了' })
  expect(await apply()).toMatchObject({ code: 200 })
  expect(await apply()).toMatchObject({ code: 500 })
  const refund = world.refunds.at(-1)!
  world.merchant.decideRefund(refund.id, false)
  expect(refund.state).toBe(92)
  await ask('/refund/reApplyRefund', { refundOrderId: refund.id, remark: '还是不想要' })
  world.merchant.decideRefund(refund.id, true)
  expect(refund.state).toBe(91)
  expect(buyer.wallet.use).toBe(4000)

  world.advanceClock(MINUTE)
  world.advanceClock(MINUTE)
  expect([refund.state, order.status, spec.stock]).toEqual([93, 41, 5])
  expect(buyer.wallet).toMatchObject({ offset: 700, use: 5000, money: 10_000 })
  const payment = world.payments.find(({ no }) => no === order.paymentNo)!
  expect(payment.returned).toBe(payment.cents)
})

it('lines refunded one by one give back neither more nor less than the order cost', async () => {
  const { world, buyer, ask, play, pay } = shopping({ use: 1000, money: 777 })
  const [first] = world.goods.filter(({ kind }) => kind === 'area')
  const shelf = world.goods.filter(({ shopId }) => shopId === first.shopId).slice(0, 3)
  for (const { specs } of shelf)
    await ask('/region/appRegionGoodsCart/addCart', { goodsId: specs[0].id, number: 1 })
  const cartId = world.cart.map(({ cartId }) => cartId)
  const { data } = await ask('/region/appRegionOrder/submitOrder', { cartId, addressId: world.addresses[0].id, dePrices: [{ type: 30, price: 10 }, { type: 40, price: 7.77 }] })
  await play((await pay(data.groupOrderCode, 20)).data.orderInfo)

  const [order] = world.orders
  for (const { id } of order.lines) {
    await ask('/refund/applyRefund', { orderGoodsId: id, remark: '不要了' })
    world.merchant.decideRefund(world.refunds.at(-1)!.id, true)
  }
  world.advanceClock(MINUTE)
  expect(order).toMatchObject({ status: 41, lines: { length: 3 } })
  expect(buyer.wallet).toMatchObject({ use: 1000, money: 777, offset: 700 })
  expect(world.payments.find(({ no }) => no === order.paymentNo)!.returned).toBe(order.bill.cash)
})

it('what a community\'s store declines goes back to the buyer, once, and brings it nothing', () => {
  const world = createWorld()
  const order = world.orders.find(({ kind, status }) => kind === 'community' && status === 20)!
  const [{ wallet }] = world.users
  const payment = world.payments.find(({ no }) => no === order.paymentNo)!
  const before = wallet.offset
  declineOrder(world, order)
  expect(() => declineOrder(world, order)).toThrow()
  expect([order.status, wallet.offset - before, payment.returned, commissionOf(world, order)]).toEqual([21, order.bill.offset, order.bill.cash, 0])
})

it('what a buyer asks back waits; refused, it is sent after all, and agreed, the rest of the order is complete', async () => {
  const world = createWorld()
  const sell = createClient(world)
  for (const agree of [true, false]) {
    const order = world.orders.find(({ shopId, status, lines }) => shopId === 3002 && status === 20 && lines.length > 1)!
    const [kept, doubtful] = order.lines
    const buyer = createClient(world, world.users.find(({ id }) => id === order.userId)!.mobile)
    const send = (...lines: { id: number }[]) => sell('/region/appRegionDispatchBill/addDispatchBill', { orderSn: order.orderNo, courierName: '顺丰速运', courierCode: 'SF', courierNumber: 'SF1', orderGoodsIds: lines.map(({ id }) => id).join() })
    await buyer('/refund/applyRefund', { orderGoodsId: doubtful.id, remark: '不要了' })
    expect(await send(kept, doubtful)).toMatchObject({ code: 500 })
    await send(...order.lines.filter(line => line !== doubtful))
    expect(order.status).toBe(21)
    await sell('/refund/sellerRefund', { refundOrderId: world.refunds.at(-1)!.id, type: agree ? 1 : 2, remark: '' })
    if (!agree)
      await send(doubtful)
    expect(order.status).toBe(30)
  }
})

it('a project gives nothing back once it is used, and isn\'t lost while its buyer waits for an answer', async () => {
  const world = createWorld()
  const party = createClient(world)
  const order = world.orders.find(({ shopId, status, lines }) => shopId === 8505 && status === 30 && !world.refunds.some(({ lineIds }) => lineIds.includes(lines[0].id)))!
  const buyer = createClient(world, world.users.find(({ id }) => id === order.userId)!.mobile)
  const REFUND = '/project/projectRefundOrder'
  const redeem = () => party('/project/projectOrder/scanConfirm', { qrCode: order.pickupCode }, 'GET')
  await buyer(`${REFUND}/applyRefund`, { orderId: order.id, remark: '不要了' })
  const refund = world.refunds.at(-1)!
  expect(await redeem()).toMatchObject({ code: 500 })
  order.use = { from: 0, until: world.now() }
  world.advanceClock(MINUTE)
  expect(order.status).toBe(30)

  order.use = { from: 0 }
  await party(`${REFUND}/sellerRefund`, { refundOrderId: refund.id, type: 2, remark: '' })
  expect(await party(`${REFUND}/sellerRefund`, { refundOrderId: refund.id, type: 1, remark: '' })).toMatchObject({ code: 500 })
  expect(await redeem()).toMatchObject({ code: 200 })
  expect(await buyer(`${REFUND}/reApplyRefund`, { refundOrderId: refund.id, remark: '还是不想要' })).toMatchObject({ code: 500 })
  expect([order.status, refund.state]).toEqual([60, 92])
})

it('whoever recommends a goods in a work earns with it once its buyer has it, and as long as they keep it', async () => {
  const { world, spec, ask, choice } = shopping()
  spec.commission = 250
  const [article] = world.articles
  Object.assign(world, { videos: [] })
  article.specIds = [spec.id]
  const creator = world.users.find(({ id }) => id === article.userId)!
  const look = createClient(world, creator.mobile)
  const month = { yearTime: '', monthTime: '' }
  const seen = async () => {
    const { taskOperate, commerceWorksListVoList: works } = (await look('/commerce/commerceShop/commerceShopOperate', {}, 'GET')).data
    return { taskOperate, works, rows: (await look('/commerce/commerceShop/incomeDetail', month, 'GET')).data }
  }

  await ask('/region/appRegionOrder/buyNowSubmitOrderCommerce', { ...choice(0, 0, 2), worksType: 1, worksId: article.id })
  const order = world.orders.at(-1)!
  Object.assign(order, { status: 30, payTime: world.now() })
  expect(await seen()).toMatchObject({ taskOperate: 0, works: [{ sale: 2, incomePrice: 0 }], rows: [{ settlementStateText: '待结算', goodsPubHirePrice: 5 }] })
  await ask('/region/appRegionOrder/confirmReceipt', { id: order.id })
  expect(await seen()).toMatchObject({ taskOperate: 5, works: [{ sale: 2, incomePrice: 5 }], rows: [{ settlementStateText: '已结算', worksName: article.title }] })

  await ask('/refund/applyRefund', { orderId: order.id, remark: '坏了' })
  world.merchant.decideRefund(world.refunds.at(-1)!.id, true)
  world.advanceClock(MINUTE)
  expect(await seen()).toMatchObject({ taskOperate: 0, works: [{ sale: 0, incomePrice: 0 }], rows: [] })
  expect(creator.wallet).toMatchObject({ shopCommercePrice: 0 })
})

it('whoever works in a shop hears what is paid for or asked back there, and every provider of home services what somebody asks for', async () => {
  const { world, ask, spec, buy, pay } = shopping()
  const ownerOf = (shopId: number) => world.subjects.find(({ id }) => id === world.shops.find(({ id }) => id === shopId)!.businessId)!.ownerId
  const heard: number[] = []
  for (const userId of [ownerOf(world.goods.find(({ specs }) => specs.includes(spec))!.shopId), ownerOf(8605)])
    world.phones.push({ clientId: `${userId}`, userId, hear: () => heard.push(userId) })
  const [seller, provider] = world.phones.map(({ userId }) => userId)

  const { groupOrderCode } = await buy(10, 58)
  expect(heard).toEqual([])
  await pay(groupOrderCode, 99)
  expect(heard).toEqual([seller])
  await ask('/refund/applyRefund', { orderId: world.orders.at(-1)!.id, remark: '不要了' })
  expect(heard).toEqual([seller, seller])
  await ask('/ShopSerC/serHall', { wordAddr: '文三路 1 号', serCategoryId: 1, serInfo: '擦玻璃', serRemark: '', preTimeStr: '2030-01-01 10:00:00', wordDuration: 2 })
  expect(heard).toContain(provider)

  heard.splice(0)
  const served = world.serviceOrders.find(({ kind, state, userId }) => kind === 'demand' && state === 2 && userId === world.users[0].id)!
  served.shopId = 8605
  await ask('/ShopSerC/serCHallOrderRefund', { id: served.id })
  expect(heard).toEqual([provider])
})
