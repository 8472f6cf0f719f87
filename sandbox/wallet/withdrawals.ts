import type { World } from '../world'
import { refuse } from '../route'
import { dayOf } from '../time'

/** Money on its way to an account outside. */
export interface Withdrawal {
  id: number
  orderNo: string
  /** Whose it is: a person's or a company's. */
  holderId: number
  /** 1 a bank, 2 the chat app, 3 the payment app. */
  type: number
  bankCard: string
  cents: number
  time: number
  /** 1 being checked, 2 refused, 3 paid. */
  state: number
  reviewerId?: number
  reviewTime?: number
}

export const withdrawalsOf = (world: World, holderId: number) => world.withdrawals.filter(withdrawal => withdrawal.holderId === holderId)

/** What is left after tax. */
export const payoutAfterTax = ({ cents }: Pick<Withdrawal, 'cents'>) => Math.floor(cents * 0.9)

export function createWithdrawal(world: World, facts: Pick<Withdrawal, 'holderId' | 'type' | 'bankCard' | 'cents'>): Withdrawal {
  if (withdrawalsOf(world, facts.holderId).some(({ time }) => dayOf(time) === dayOf(world.now())))
    refuse('每日只能提现一次')
  const id = world.nextId()
  const withdrawal = { id, orderNo: `T${id}`, ...facts, time: world.now(), state: 1 }
  world.withdrawals.unshift(withdrawal)
  return withdrawal
}
