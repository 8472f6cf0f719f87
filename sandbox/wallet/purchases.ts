import type { User } from '../people/users'
import type { Numeric } from '../route'
import type { World } from '../world'
import type { Bill } from './money'
import { refuse } from '../route'
import { MINUTE, orderNumber } from '../time'
import { SHARES } from './money'
import { openPayment, refundMoney } from './payments'
import { changeBalance } from './wallets'

/** A purchase without delivery: cinema tickets, a sign-up for an activity, or contact details. */
export interface Purchase {
  id: number
  orderNo: string
  userId: number
  /** The name in the wallet log. */
  subject: string
  state: 'unpaid' | 'paid' | 'cancelled'
  bill: Bill
  createTime: number
  payTime?: number
  paymentNo?: string
}

/** Creates an unpaid purchase. Wallet money is taken at once, cash is paid later. */
export function createPurchase<Fields extends object>(world: World, user: User, subject: string, bill: Bill, fields: Fields): Purchase & Fields {
  SHARES.forEach(account => changeBalance(world, user, account, -bill[account], `${subject}抵扣`))
  const id = world.nextId()
  return { id, orderNo: orderNumber(id, world.now()), userId: user.id, subject, state: 'unpaid', bill, createTime: world.now(), ...fields }
}

export function markPaid(world: World, purchase: Purchase, paymentNo?: string) {
  if (purchase.state !== 'unpaid')
    refuse('交易已关闭')
  Object.assign(purchase, { state: 'paid', payTime: world.now(), paymentNo })
}

/** Returns the text for the payment service. Pay type 99 means that no cash is due. */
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

/** Cancels the purchase and refunds it once. */
export function cancelPurchase(world: World, purchase: Purchase) {
  if (purchase.state === 'cancelled')
    return
  purchase.state = 'cancelled'
  refundMoney(world, purchase, purchase.bill, `${purchase.subject}返还`)
}

/** Cancels purchases that are unpaid after half an hour. */
export function cancelUnpaidPurchases(world: World) {
  [...world.tickets, ...world.signUps, ...world.unlocks]
    .filter(({ state, createTime }) => state === 'unpaid' && world.now() - createTime >= 30 * MINUTE)
    .forEach(purchase => cancelPurchase(world, purchase))
}
