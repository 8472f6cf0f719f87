/*
 * Holds the rules for seeing the contact details in dating profiles. Purchases are kept in
 * `world.unlocks`, and only those in state 'paid' open a contact or count towards the quota.
 * Nothing here changes the world.
 */
import type { User } from '../people/users'
import type { Numeric } from '../route'
import type { Purchase } from '../wallet/purchases'
import type { World } from '../world'
import { VIP_NAMES } from '../people/users'
import { find } from '../route'
import { PROFILES } from './profiles.seed'

/** A purchase of the contact details in a profile. */
export interface Unlock extends Purchase {
  profileId: number
}

/**
 * The clone keeps changes to a world's profiles from reaching the shared `PROFILES`.
 */
export const seedProfiles = () => ({ profiles: structuredClone(PROFILES), unlocks: [] as Unlock[] })

export type Profile = World['profiles'][number]

/** The number of contacts that a member can buy; 0 means no limit. */
const QUOTAS: Record<string, number> = { vip1: 1, vip2: 3, vip3: 10, vip4: 0 }
export const QUOTA_BY_LEVEL_NAME = Object.fromEntries(Object.entries(QUOTAS).map(([code, quota]) => [VIP_NAMES[code], quota]))

export const quotaOf = ({ vipCode }: User) => QUOTAS[vipCode]

export function unlocksOf(world: World, user: User, profileId?: Numeric) {
  return world.unlocks.filter(unlock => unlock.userId === user.id && (profileId === undefined || unlock.profileId === profileId))
}

export function isQuotaUsedUp(world: World, user: User) {
  const quota = quotaOf(user)
  // With vip2, the third paid unlock uses up the quota of 3. A quota of 0 is falsy, so vip4 never
  // gets there.
  return !!quota && unlocksOf(world, user).filter(({ state }) => state === 'paid').length >= quota
}

/**
 * People see their own profile's contact without paying.
 */
export const canSeeContact = (world: World, user: User, { id, userId }: Profile) => userId === user.id || unlocksOf(world, user, id).some(({ state }) => state === 'paid')

export function contactOf(world: World, { userId, wx }: Profile) {
  return { phone: find(world.users, userId, '用户').mobile, wx }
}
