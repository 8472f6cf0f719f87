/*
 * Stores withdrawal requests and works out their payout after tax. Creating one doesn't touch any
 * balance, so the caller must check and deduct the money itself.
 */
import type { World } from '../world'
import { refuse } from '../route'
import { dayOf } from '../time'

export interface Withdrawal {
  id: number
  orderNo: string
  /** The id of the user or company. */
  holderId: number
  /** 1 bank, 2 chat app, 3 payment app. */
  type: number
  bankCard: string
  /**
   * The amount before tax. For 12,345 cents the payout is 11,110, as the half cent is dropped.
   */
  cents: number
  time: number
  /** 1 in review, 2 refused, 3 paid. */
  state: number
  reviewerId?: number
  reviewTime?: number
}

export const withdrawalsOf = (world: World, holderId: number) => world.withdrawals.filter(withdrawal => withdrawal.holderId === holderId)

/** Withdrawals are taxed with 10%. */
export const payoutAfterTax = ({ cents }: Pick<Withdrawal, 'cents'>) => Math.floor(cents * 0.9)

export function createWithdrawal(world: World, fields: Pick<Withdrawal, 'holderId' | 'type' | 'bankCard' | 'cents'>): Withdrawal {
  // Days are compared in China's time zone. The state isn't checked, so a refused withdrawal also
  // uses up its day.
  if (withdrawalsOf(world, fields.holderId).some(({ time }) => dayOf(time) === dayOf(world.now())))
    refuse('每日只能提现一次')
  const id = world.nextId()
  const withdrawal = { id, orderNo: `T${id}`, ...fields, time: world.now(), state: 1 }
  world.withdrawals.unshift(withdrawal)
  return withdrawal
}
