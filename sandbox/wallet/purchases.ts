import type { User } from '../people/users'
import type { Numeric } from '../route'
import type { World } from '../world'
import type { Bill } from './money'
import { find, refuse } from '../route'
import { dayOf, MINUTE } from '../time'
import { SHARES } from './money'
import { openPayment } from './payments'
import { move } from './wallets'

/** What is bought at once and never sent: seats in a cinema, a place at an activity, somebody's number. */
export interface Purchase {
  id: number
  orderNo: string
  userId: number
  /** What it is called in the books. */
  subject: string
  state: 'unpaid' | 'paid' | 'cancelled'
  bill: Bill
  createTime: number
  payTime?: number
  paymentNo?: string
}

/** What the buyer's accounts give is taken at once; the cash follows. */
export function buy<Facts extends object>(world: World, user: User, subject: string, bill: Bill, facts: Facts): Purchase & Facts {
  SHARES.forEach(account => move(world, user, account, -bill[account], `${subject}抵扣`))
  const id = world.nextId()
  const orderNo = `${dayOf(world.now()).replaceAll('-', '')}${id}`
  return { id, orderNo, userId: user.id, subject, state: 'unpaid', bill, createTime: world.now(), ...facts }
}

export function settle(world: World, purchase: Purchase, paymentNo?: string) {
  if (purchase.state !== 'unpaid')
    refuse('交易已关闭')
  Object.assign(purchase, { state: 'paid', payTime: world.now(), paymentNo })
}

/** Pay type 99 settles what costs no cash. */
export function pay(world: World, user: User, purchase: Purchase, payType?: Numeric) {
  const { state, bill: { cash }, subject } = purchase
  if (state !== 'unpaid')
    refuse('订单已支付或已取消')
  if (Number(payType) !== 99)
    return openPayment(world, user, cash, subject, no => settle(world, purchase, no))
  if (cash)
    refuse('订单还有现金未支付')
  settle(world, purchase)
  return ''
}

/** Undoes it, once: the accounts get back what they gave, and the payment its cash. */
export function cancel(world: World, purchase: Purchase) {
  const { state, userId, bill, paymentNo, subject } = purchase
  if (state === 'cancelled')
    return
  purchase.state = 'cancelled'
  const user = find(world.users, userId, '用户')
  SHARES.forEach(account => move(world, user, account, bill[account], `${subject}返还`))
  const payment = world.payments.find(({ no }) => no === paymentNo)
  if (payment)
    payment.returned += bill.cash
}

/** Nothing is kept for whoever doesn't pay within half an hour. */
export function dropUnpaid(world: World) {
  [...world.tickets, ...world.signUps, ...world.unlocks]
    .filter(({ state, createTime }) => state === 'unpaid' && world.now() - createTime >= 30 * MINUTE)
    .forEach(purchase => cancel(world, purchase))
}
