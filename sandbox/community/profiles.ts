import type { User } from '../people/users'
import type { Numeric } from '../route'
import type { Purchase } from '../wallet/purchases'
import type { World } from '../world'
import { VIP_NAMES } from '../people/users'
import { find } from '../route'
import { PROFILES } from './profiles.seed'

/** Somebody's number, bought by somebody else. */
export interface Unlock extends Purchase {
  profileId: number
}

export const openProfiles = () => ({ profiles: structuredClone(PROFILES), unlocks: [] as Unlock[] })

export type Profile = World['profiles'][number]

/** How many numbers a membership lets somebody buy; 0 is any. */
const QUOTAS: Record<string, number> = { vip1: 1, vip2: 3, vip3: 10, vip4: 0 }
/** By level, as people know them. */
export const QUOTA_TABLE = Object.fromEntries(Object.entries(QUOTAS).map(([code, quota]) => [VIP_NAMES[code], quota]))

export const quotaOf = ({ vipCode }: User) => QUOTAS[vipCode]

export function unlocksOf(world: World, user: User, profileId?: Numeric) {
  return world.unlocks.filter(unlock => unlock.userId === user.id && (profileId === undefined || unlock.profileId === profileId))
}

export function isUsedUp(world: World, user: User) {
  const quota = quotaOf(user)
  return !!quota && unlocksOf(world, user).filter(({ state }) => state === 'paid').length >= quota
}

/** One's own, and what has been paid for. */
export const isGiven = (world: World, user: User, { id, userId }: Profile) => userId === user.id || unlocksOf(world, user, id).some(({ state }) => state === 'paid')

export function contactOf(world: World, { userId, wx }: Profile) {
  return { phone: find(world.users, userId, '用户').mobile, wx }
}
