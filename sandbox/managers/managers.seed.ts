/*
 * Builds the channels, giveaways and package requests that a new world starts with. Their users
 * are picked by position in PEOPLE, so reordering that list hands them to others.
 */
import type { ManagerRequest } from './managerRequests'
import { PEOPLE } from '../people/people.seed'
import { DAY } from '../time'

export function seedChannels() {
  return [
    { id: 501, userId: PEOPLE[0].id, name: '杭州直营渠道' },
    { id: 502, userId: PEOPLE[4].id, name: '云南合作渠道' },
  ]
}

/** Gifts for new customers. The user `userId` hands them over. */
export function seedGiveaways() {
  return [
    { id: 601, shopName: '小满茶铺', tep: '13800000001', address: '浙江省杭州市西湖区龙井路 18 号', userId: PEOPLE[0].id, musicImg: '', backImg: JSON.stringify(['/media/goods/6001.webp', '/media/goods/6002.webp']) },
  ]
}

/**
 * Times count back from `now`, so the requests keep their age. The first two have state 1 and wait
 * for review; the third was reviewed a day after it was made.
 */
export function seedManagerRequests(now: number): ManagerRequest[] {
  return [
    { id: 701, kind: 'package', userId: PEOPLE[1].id, requesterId: PEOPLE[4].id, cents: 30_000, vipCode: 'vip2', time: now - DAY, state: 1 },
    { id: 702, kind: 'package', userId: PEOPLE[7].id, requesterId: PEOPLE[4].id, cents: 300_000, vipCode: 'vip3', time: now - 2 * DAY, state: 1 },
    { id: 703, kind: 'package', userId: PEOPLE[5].id, requesterId: PEOPLE[0].id, reviewerId: PEOPLE[0].id, cents: 300_000, vipCode: 'vip3', time: now - 9 * DAY, reviewTime: now - 8 * DAY, state: 2 },
  ]
}
