import type { World } from '../world'
import type { Order } from './orders'
import { findSpec } from './goods'
import { payOrders, placeOrders, step } from './orders'
import { receivePayment } from './payments'
import { applyRefund, decideRefund } from './refunds'
import { serve, ship } from './shipping'

const HOUR = 3_600_000
const PARCEL = { courierName: '顺丰速运', courierNumber: 'SF1390041287755' }

/** Lets the first person have bought before: one order and one refund in every state. */
export function shopEarlier(world: World) {
  const [user] = world.users
  const [address] = world.addresses
  const begin = world.now()
  const at = (hoursAgo: number) => world.advance(begin - hoursAgo * HOUR - world.now())

  const goods = world.goods.filter(({ kind }) => kind === 'area' || kind === 'mall')
  // Some of everything, far apart in the table.
  let next = 0
  const buy = (hoursAgo: number, several = false) => {
    at(hoursAgo)
    const first = goods[next++ * 13 % goods.length]
    const chosen = several ? goods.filter(({ shopId }) => shopId === first.shopId).slice(0, 2) : [first]
    const choices = chosen.map(({ specs }, index) => ({ ...findSpec(world, specs[0].id), count: 1 + index }))
    return placeOrders(world, user, { kind: 'eCommerce', choices, address, wish: { use: 500, money: 1000 } })[0]
  }
  const pay = (order: Order) => {
    const orderInfo = payOrders(world, user, [order], order.bill.cash ? 20 : 99)
    if (orderInfo)
      receivePayment(world, orderInfo)
    return order
  }
  const sent = (hoursAgo: number) => {
    const order = pay(buy(hoursAgo))
    at(hoursAgo - 5)
    ship(world, order, PARCEL)
    return order
  }
  const asked = (hoursAgo: number) => {
    const order = pay(buy(hoursAgo))
    applyRefund(world, order, order.lines, '不要了')
    return world.refunds.at(-1)!
  }

  const received = sent(240)
  at(180)
  step(world, received, 'receive')
  buy(200) // Left unpaid, and so cancelled.
  decideRefund(world, asked(120), true) // Paid back, which closes the order.
  decideRefund(world, asked(96), false)
  sent(40)
  asked(20)
  pay(buy(6))
  const parts = pay(buy(30, true))
  at(12)
  ship(world, parts, PARCEL, [parts.lines[0].id])
  decideRefund(world, asked(0), true)
  buy(0)

  // Paid in coupons: one on its way, one still to be sent.
  const gifts = world.goods.filter(({ kind }) => kind === 'welfare')
  const welfare = (hoursAgo: number, { specs }: typeof goods[number]) => {
    at(hoursAgo)
    return pay(placeOrders(world, user, { kind: 'eCommerce', choices: [{ ...findSpec(world, specs[0].id), count: 1 }], address, wish: { use: 0, money: 0 } })[0])
  }
  const gift = welfare(50, gifts[1])
  at(44)
  ship(world, gift, PARCEL)
  welfare(3, gifts[5])
  at(0)

  // The convenience store: one order to fetch, one on its way, one to be paid.
  const snacks = world.goods.filter(({ kind }) => kind === 'supermarket')
  const snack = (place: number, pickupMobile?: string) => placeOrders(world, user, {
    kind: 'supermarket',
    choices: snacks.slice(place, place + 2).map(({ specs }) => ({ ...findSpec(world, specs[0].id), count: 2 })),
    address,
    pickupMobile,
    wish: { use: 0, money: 0 },
  })[0]
  const steps = (order: Order, count: number) => {
    pay(order)
    for (let done = 0; done < count; done++)
      serve(world, order)
    return order
  }
  at(50)
  step(world, steps(snack(4), 4), 'receive')
  at(1)
  steps(snack(0, user.mobile), 2)
  steps(snack(2), 3)
  at(0)
  snack(6)

  // And some of everything laid aside for the next time.
  const kinds = ['area', 'mall', 'supermarket'].map(kind => world.goods.filter(goods => goods.kind === kind))
  const laidAside = kinds.flatMap(goods => [goods[0], goods[1], goods.at(-1)!])
  world.cart = laidAside.map(({ specs }, index) => ({ cartId: world.nextId(), userId: user.id, specId: specs[0].id, number: 1 + index % 2 }))
}
