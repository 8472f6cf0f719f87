import type { User } from '../people/users'
import type { World } from '../world'
import { upgradeMembership } from '../people/membership'
import { refuse } from '../route'
import { changeBalance } from '../wallet/wallets'

/** What a manager has asked for on somebody's behalf, and what became of it: 1 closes an account, 2 is a membership. */
export interface ManagerRequest {
  id: number
  kind: 'closing' | 'package'
  userId: number
  /** Who asked for it, and who decided. */
  byId: number
  reviewerId?: number
  cents: number
  vipCode?: string
  time: number
  reviewTime?: number
  /** 1 waits, 2 passed, 3 rejected. */
  state: 1 | 2 | 3
}

/** The platform's managers, and nobody else. */
export function requireManager(world: World, user: User) {
  return world.managers.includes(user.id) ? user : refuse('您没有管理权限')
}

/** A withdrawal that is rejected gives the money back. */
export function reviewRequest(world: World, by: User, id: number, passes: boolean) {
  const booking = world.managerRequests.find(booking => booking.id === id && booking.state === 1)
  const withdrawal = world.withdrawals.find(withdrawal => withdrawal.id === id && withdrawal.state === 1)
  if (booking) {
    Object.assign(booking, { state: passes ? 2 : 3, reviewerId: by.id, reviewTime: world.now() })
    if (passes && booking.vipCode)
      upgradeMembership(world, world.users.find(({ id }) => id === booking.userId)!, booking.vipCode, booking.cents)
  }
  else if (withdrawal) {
    Object.assign(withdrawal, { state: passes ? 3 : 2, reviewerId: by.id, reviewTime: world.now() })
    // What a company has follows from its orders and from what it was paid.
    const person = world.users.find(({ id }) => id === withdrawal.holderId)
    if (!passes && person)
      changeBalance(world, person, 'money', withdrawal.cents, '提现退回')
  }
  else {
    refuse('该项已审核')
  }
}
