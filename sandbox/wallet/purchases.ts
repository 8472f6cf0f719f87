import type { User } from '../people/users'
import type { Numeric } from '../route'
import type { World } from '../world'
import type { Bill } from './money'
import { refuse } from '../route'
import { MINUTE, orderNumber } from '../time'
import { SHARES } from './money'
import { openPayment, returnMoney } from './payments'
import { changeBalance } from './wallets'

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
export function createPurchase<Facts extends object>(world: World, user: User, subject: string, bill: Bill, facts: Facts): Purchase & Facts {
  SHARES.forEach(account => changeBalance(world, user, account, -bill[account], `${subject}抵扣`))
  const id = world.nextId()
  return { id, orderNo: orderNumber(id, world.now()), userId: user.id, subject, state: 'unpaid', bill, createTime: world.now(), ...facts }
}

export function markPaid(world: World, purchase: Purchase, paymentNo?: string) {
  if (purchase.state !== 'unpaid')
    refuse('交易已关闭')
  Object.assign(purchase, { state: 'paid', payTime: world.now(), paymentNo })
}

/** Pay type 99 settles what costs no cash. */
export function payPurchase(world: World, user: User, purchase: Purchase, payType?: Numeric) {
  const { state, bill: { cash }, subject } = purchase
  if (state !== 'unpaid')
    refuse('订单已支付或已取消')
  if (Number(payType) !== 99)
    return openPayment(world, user, cash, subject, no => markPaid(world, purchase, no))
  if (cash)
    refuse('订单还有现金未支付')
  markPaid(world, purchase)
  return ''
}

/** Undoes it, once. */
export function cancelPurchase(world: World, purchase: Purchase) {
  if (purchase.state === 'cancelled')
    return
  purchase.state = 'cancelled'
  returnMoney(world, purchase, purchase.bill, `${purchase.subject}返还`)
}

/** Nothing is kept for whoever doesn't pay within half an hour. */
export function cancelUnpaidPurchases(world: World) {
  [...world.tickets, ...world.signUps, ...world.unlocks]
    .filter(({ state, createTime }) => state === 'unpaid' && world.now() - createTime >= 30 * MINUTE)
    .forEach(purchase => cancelPurchase(world, purchase))
}
