import type { User } from '../people/users'
import type { World } from '../world'
import type { Share } from './money'
import { find, refuse } from '../route'
import { SHARES } from './money'
import { changeBalance } from './wallets'

/** A cash payment. `settle` completes the purchase, or refuses if that is no longer possible. */
export interface Payment {
  no: string
  userId: number
  cents: number
  subject: string
  state: 'open' | 'paid'
  time: number
  paidTime?: number
  /** The refunded cash in cents. */
  returned: number
  settle: (no: string) => void
}

/** Returns the text that the app passes to the payment service. */
export function openPayment(world: World, user: User, cents: number, subject: string, settle: Payment['settle']) {
  const no = `P${world.nextId()}`
  world.payments.push({ no, userId: user.id, cents, subject, state: 'open', time: world.now(), returned: 0, settle })
  return new URLSearchParams({ trade_no: no, total_amount: (cents / 100).toFixed(2), subject }).toString()
}

/** Records a successful payment. The payment service may report it more than once. */
export function receivePayment(world: World, orderInfo: string) {
  const no = new URLSearchParams(orderInfo).get('trade_no') ?? ''
  const payment = world.payments.find(payment => payment.no === no) ?? refuse('支付单不存在')
  if (payment.state === 'open') {
    payment.settle(no)
    payment.state = 'paid'
    payment.paidTime = world.now()
  }
  return { trade_no: payment.no, total_amount: (payment.cents / 100).toFixed(2) }
}

/** Refunds a purchase: wallet money to the accounts it came from, cash to the payment. */
export function refundMoney(world: World, { userId, paymentNo }: { userId: number, paymentNo?: string }, amounts: Record<Share | 'cash', number>, title: string) {
  const user = find(world.users, userId, '用户')
  SHARES.forEach(account => changeBalance(world, user, account, amounts[account], title))
  const payment = world.payments.find(({ no }) => no === paymentNo)
  if (payment)
    payment.returned += amounts.cash
}
