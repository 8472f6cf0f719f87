import type { User, Wallet } from '../people/users'
import type { World } from '../world'
import { refuse } from '../route'

/** One change of an account balance. */
export interface Movement {
  id: number
  userId: number
  account: keyof Wallet
  cents: number
  /** The balance after the change. */
  balance: number
  title: string
  time: number
}

/** Adds `cents` to an account and logs it. A negative amount must be covered by the balance. */
export function changeBalance(world: World, user: User, account: keyof Wallet, cents: number, title: string) {
  if (!cents)
    return
  const balance = (user.wallet[account] ?? 0) + cents
  if (balance < 0)
    refuse('账户余额不足')
  user.wallet[account] = balance
  world.movements.push({ id: world.nextId(), userId: user.id, account, cents, balance, title, time: world.now() })
}
