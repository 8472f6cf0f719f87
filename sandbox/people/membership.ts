/*
 * Defines the four levels and applies a purchase to the user, together with a history entry;
 * payment is the caller's task.
 */
import type { World } from '../world'
import type { User } from './users'
import { VIP_NAMES } from './users'

export const LEVELS = [0, 300, 3000, 10_000].map((price, index) => {
  const code = `vip${index + 1}`
  return { id: index + 1, code, name: VIP_NAMES[code], cents: price * 100 }
})

/** Starts a membership of three years. A joint member who buys again climbs one step. */
export function upgradeMembership(world: World, user: User, code: string, cents: number) {
  // Has to be read before `vipCode` is overwritten below.
  const isNextStep = code === 'vip4' && user.vipCode === 'vip4'
  user.vipStep = code === 'vip4' ? (isNextStep ? user.vipStep + 1 : 1) : 0
  user.vipCode = code
  // Counts from today, so time left on the old membership isn't added.
  user.vipEndTime = new Date(world.now()).setFullYear(new Date(world.now()).getFullYear() + 3)
  if (code === 'vip4') {
    user.joinNum += 3
    user.vipOffer += 1
  }
  world.memberships.unshift({ userId: user.id, vipCode: code, vipLv: user.vipStep, cents, vipEndTime: user.vipEndTime })
}
