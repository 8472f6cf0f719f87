import type { World } from '../world'
import type { User } from './users'
import { VIP_NAMES } from './users'

export const LEVELS = [0, 300, 3000, 10_000].map((price, index) => {
  const code = `vip${index + 1}`
  return { id: index + 1, code, name: VIP_NAMES[code], cents: price * 100 }
})

/** Opens a level for three years; a joint member climbs a step instead. */
export function upgradeMembership(world: World, user: User, code: string, paid: number) {
  const isStep = code === 'vip4' && user.vipCode === 'vip4'
  user.vipStep = code === 'vip4' ? (isStep ? user.vipStep + 1 : 1) : 0
  user.vipCode = code
  user.vipEndTime = new Date(world.now()).setFullYear(new Date(world.now()).getFullYear() + 3)
  if (code === 'vip4') {
    user.joinNum += 3
    user.vipOffer += 1
  }
  world.memberships.unshift({ userId: user.id, vipCode: code, vipLv: user.vipStep, cents: paid, vipEndTime: user.vipEndTime })
}
