import type { User } from '../people/users'
import type { World } from '../world'
import type { Share } from './money'
import { find, refuse } from '../route'
import { SHARES } from './money'
import { changeBalance } from './wallets'

/** One attempt to pay something in cash. What is paid for decides in `settle` whether it still can be. */
export interface Payment {
  no: string
  userId: number
  cents: number
  subject: string
  state: 'open' | 'paid'
  time: number
  paidTime?: number
  /** What went back to the payer. */
  returned: number
  settle: (no: string) => void
}

/** Opens a payment and gives the text that the app hands to the payment service. */
export function openPayment(world: World, user: User, cents: number, subject: string, settle: Payment['settle']) {
  const no = `P${world.nextId()}`
  world.payments.push({ no, userId: user.id, cents, subject, state: 'open', time: world.now(), returned: 0, settle })
  return new URLSearchParams({ trade_no: no, total_amount: (cents / 100).toFixed(2), subject }).toString()
}

/** The payment service reports the money: however often it does, the payment counts once. */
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

/** What somebody has paid goes back to where it came from: their accounts get their parts, the payment its cash. */
export function returnMoney(world: World, { userId, paymentNo }: { userId: number, paymentNo?: string }, parts: Record<Share | 'cash', number>, title: string) {
  const user = find(world.users, userId, '用户')
  SHARES.forEach(account => changeBalance(world, user, account, parts[account], title))
  const payment = world.payments.find(({ no }) => no === paymentNo)
  if (payment)
    payment.returned += parts.cash
}
