import type { User, Wallet } from '../people/users'
import type { World } from '../world'
import { refuse } from '../route'

/** One line of an account's book. Every cent that moves leaves one. */
export interface Movement {
  id: number
  userId: number
  account: keyof Wallet
  cents: number
  /** What the account held afterwards. */
  left: number
  title: string
  time: number
}

/** Adds to an account, or takes from it: never more than it holds. */
export function changeBalance(world: World, user: User, account: keyof Wallet, cents: number, title: string) {
  if (!cents)
    return
  const left = (user.wallet[account] ?? 0) + cents
  if (left < 0)
    refuse('账户余额不足')
  user.wallet[account] = left
  world.movements.push({ id: world.nextId(), userId: user.id, account, cents, left, title, time: world.now() })
}
