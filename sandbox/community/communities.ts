/*
 * Holds the shared rules for communities: who belongs to them, which store they have, what is in a
 * user's bag and who takes part in a group purchase. The seed function creates the lists, and the
 * other functions derive their answers from them on each call. Participations combine seeded
 * entries with real orders, so a payment or refund shows up without any update to the group
 * purchase.
 */
import type { Order } from '../orders/orders'
import type { User } from '../people/users'
import type { Numeric } from '../route'
import type { World } from '../world'
import type { CommunitySeed } from './communities.seed'
import type { ChainSeed } from './stores.seed'
import { findSpec, isOnSale } from '../goods/goods'
import { find } from '../route'
import { incomeOf, settlementState } from '../selling/account'
import { DAY, HOUR, midnight } from '../time'
import { noticeBlocks } from '../works/blocks.seed'
import { COMMUNITIES } from './communities.seed'
import { NOTICES } from './notices.seed'
import { CHAINS, COMMUNITY_GOODS } from './stores.seed'

/** 1 provider of the community's services, 2 steward, 3 resident. */
type Role = 1 | 2 | 3

/**
 * A role applies to one community: user 1001 is a resident of 7801 but the provider of 7802.
 */
const RESIDENTS: [communityId: number, userId: number, role: Role][] = [
  [7801, 1001, 3],
  [7801, 1020, 1],
  [7801, 1011, 2],
  [7802, 1001, 1],
  [7802, 1014, 2],
  [7803, 1001, 3],
  [7804, 1012, 1],
]

export function seedCommunities(now: number) {
  // The communities are cloned because opening a store later writes `shopId` into them. Sharing
  // the constant would carry that into other worlds.
  return {
    communities: structuredClone(COMMUNITIES),
    residents: RESIDENTS.map(([communityId, userId, role]) => ({ communityId, userId, role })),
    /** Shopping bags of the community stores. */
    bags: [] as { id: number, userId: number, specId: number, number: number }[],
    chains: CHAINS.map(({ from, to, participantIds = [], ...chain }): Chain => {
      const startTime = midnight(now, from)
      // Participants take the goods in turn: with two goods, the third participant gets the first
      // one again. Their times run backwards, the first at eight hours after the start and the
      // second at seven, so the list is already latest first for up to nine participants within
      // the first day.
      const seeded = participantIds.map((userId, index) => {
        const { id, name, specs: [{ price, purchase }] } = COMMUNITY_GOODS.find(({ id }) => id === chain.goodsIds[index % chain.goodsIds.length])!
        return { userId, goodsIds: [id], names: [name], cents: price, income: purchase, time: startTime + (8 - index) * HOUR }
      })
      // `to` is the last day inclusively, so the end is just before the next midnight. The
      // creation time is two days before the start or before now, whichever is earlier: `from` -3
      // gives five days ago, `from` 2 gives two days ago.
      return { ...structuredClone(chain), seeded, startTime, endTime: midnight(now, to + 1) - 1, time: now + (Math.min(from, 0) - 2) * DAY }
    }),
    notices: NOTICES.map(({ days, text, ...notice }) => ({ ...notice, status: 1, time: now - days * DAY, content: JSON.stringify(noticeBlocks(notice.id, notice.img, text)) })),
  }
}

/** The app removes a steward by this id. */
export const membershipId = ({ communityId, userId }: Pick<World['residents'][number], 'communityId' | 'userId'>) => communityId * 100_000 + userId

/**
 * Compares as text because ids from requests may be strings.
 */
export const isResident = (world: World, user: User, id: Numeric) => world.residents.some(({ userId, communityId }) => userId === user.id && `${communityId}` === `${id}`)

/** The record includes the community's provider and stewards. */
export function communityRecord(world: World, { id, cityId, communityName, fullName, lat, lon }: CommunitySeed) {
  // Roles below 3 are the provider and the stewards. Plain residents are left out of the record.
  const people = world.residents.filter(({ communityId, role }) => communityId === id && role < 3)
  return {
    id,
    cityId,
    communityName,
    fullName,
    latitude: lat,
    longitude: lon,
    communityRoleVos: people.map(({ userId }) => {
      // The user must exist, so a membership row of a missing user makes the whole community
      // record fail.
      const { icon, nickName } = find(world.users, userId, '用户')
      return { id: membershipId({ communityId: id, userId }), img: icon, userName: nickName }
    }),
  }
}

export function storeOf(world: World, communityId: Numeric) {
  // An unknown community and one without a store both give undefined here, and then no shop is
  // found.
  const shopId = world.communities.find(({ id }) => `${id}` === `${communityId}`)?.shopId
  return world.shops.find(({ id }) => id === shopId)
}

/**
 * Returns the bag's lines with their goods details, for one shop or for all if `shopId` is
 * omitted. Lines that are off sale are skipped but stay stored, so they reappear once the goods
 * are on sale again.
 */
export function bagOf(world: World, user: User, shopId?: Numeric) {
  return world.bags
    .filter(({ userId, specId }) => userId === user.id && isOnSale(world, specId))
    .map(line => ({ ...findSpec(world, line.specId), line }))
    .filter(({ shop }) => shopId === undefined || `${shop.id}` === `${shopId}`)
}

/** One resident's order in a group purchase. */
interface Participation {
  userId: number
  goodsIds: number[]
  /**
   * Matches `goodsIds` by position.
   */
  names: string[]
  /**
   * For a real order this is the goods amount of its bill, so later price changes don't affect it.
   */
  cents: number
  /** The regional company's share in cents. */
  income: number
  /**
   * The time of payment for a real order, not the time when it was placed.
   */
  time: number
}

/**
 * The seed's relative days become absolute times and its participants become `seeded`, so those
 * three fields are dropped.
 */
export interface Chain extends Omit<ChainSeed, 'from' | 'to' | 'participantIds'> {
  /** Participations from the seed, which have no order. */
  seeded: Participation[]
  startTime: number
  endTime: number
  time: number
  /** Hidden by the regional company. */
  isOffline?: boolean
}

/** 1 not started, 2 running, 3 ended, 4 hidden. */
export function chainStatus(world: World, { startTime, endTime, isOffline }: Chain) {
  // Checked first, because hiding applies before, during and after the running time.
  if (isOffline)
    return 4
  // The start belongs to the running time and the end doesn't.
  return world.now() < startTime ? 1 : world.now() < endTime ? 2 : 3
}

/**
 * Looks at the first line alone, so it expects an order with at least one line whose goods all
 * come from the same kind of sale.
 */
export const isChainOrder = ({ chains }: World, { lines: [{ goodsId }] }: Order) => chains.some(({ goodsIds }) => goodsIds.includes(goodsId))

/** Participations, latest first, without cancelled and refunded orders. */
export function participationsOf(world: World, { goodsIds, seeded }: Chain): Participation[] {
  // `settlementState` gives a falsy value for orders that don't count. One matching line is enough
  // to include an order.
  const orders = world.orders.filter(order => order.kind === 'community' && settlementState(order) && order.lines.some(({ goodsId }) => goodsIds.includes(goodsId)))
  // New orders are appended to the world's list, so reversing it puts the latest first. The seeded
  // entries follow after all real ones, whatever their times.
  return [...orders.toReversed().map(order => ({
    userId: order.userId,
    goodsIds: order.lines.map(({ goodsId }) => goodsId),
    names: order.lines.map(({ name }) => name),
    cents: order.bill.goods,
    income: incomeOf(world, order),
    time: order.payTime!,
  })), ...seeded]
}
