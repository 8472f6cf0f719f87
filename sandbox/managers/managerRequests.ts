import type { User } from '../people/users'
import type { World } from '../world'
import { upgradeMembership } from '../people/membership'
import { refuse } from '../route'
import { changeBalance } from '../wallet/wallets'

/** A manager's request for a user: to close the account, or to sell a membership. */
export interface ManagerRequest {
  id: number
  kind: 'closing' | 'package'
  userId: number
  /** The manager who made the request. */
  requesterId: number
  reviewerId?: number
  cents: number
  vipCode?: string
  time: number
  reviewTime?: number
  /** 1 pending, 2 accepted, 3 rejected. */
  state: 1 | 2 | 3
}

/** Refuses the request if the user isn't a manager. */
export function requireManager(world: World, user: User) {
  return world.managers.includes(user.id) ? user : refuse('您没有管理权限')
}

/** Accepts or rejects a manager's request or a withdrawal. */
export function reviewRequest(world: World, manager: User, id: number, passes: boolean) {
  const request = world.managerRequests.find(pending => pending.id === id && pending.state === 1)
  const withdrawal = world.withdrawals.find(withdrawal => withdrawal.id === id && withdrawal.state === 1)
  if (request) {
    Object.assign(request, { state: passes ? 2 : 3, reviewerId: manager.id, reviewTime: world.now() })
    if (passes && request.vipCode)
      upgradeMembership(world, world.users.find(({ id }) => id === request.userId)!, request.vipCode, request.cents)
  }
  else if (withdrawal) {
    Object.assign(withdrawal, { state: passes ? 3 : 2, reviewerId: manager.id, reviewTime: world.now() })
    // A company's balance is calculated from its orders and withdrawals, so only a user gets the money back here.
    const person = world.users.find(({ id }) => id === withdrawal.holderId)
    if (!passes && person)
      changeBalance(world, person, 'money', withdrawal.cents, '提现退回')
  }
  else {
    refuse('该项已审核')
  }
}
