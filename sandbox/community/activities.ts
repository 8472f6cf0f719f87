import type { World } from '../world'
import { find } from '../route'
import { noticeBlocks } from '../works/blocks.seed'
import { ACTIVITIES, AGENTS } from './activities.seed'

const HOUR = 3_600_000
const DAY = 24 * HOUR

/** Activities and services of communities, who has signed up for them, and who has asked. */
export function openActivities(now: number) {
  return {
    activities: ACTIVITIES.map(({ from, to, about, guests: _, seen: __, img, ...activity }) => ({
      ...activity,
      loopImg: JSON.stringify([{ type: 'image', url: img }]),
      content: JSON.stringify(noticeBlocks(activity.id, img, about)),
      startTime: now - now % HOUR + from * DAY,
      endTime: now - now % HOUR + to * DAY,
      buckleProfit: 0,
      /** 1 online, 2 offline. */
      status: 1,
      time: now - 20 * DAY,
    })),
    signUps: ACTIVITIES.flatMap(({ id, guests, price, seen = 0 }) => guests.map((userId, index) => ({
      id: id * 100 + index,
      activityId: id,
      userId,
      /** Paid in cash, in cents. */
      paid: price,
      time: now - (index + 1) * 7 * HOUR,
      /** What the guest shows at the activity. */
      code: `${id}${userId}`,
      isThere: index < seen,
    }))),
    agents: AGENTS.map(({ guests: _, called: __, ...agent }) => ({ ...agent, status: 1, time: now - 9 * DAY })),
    consults: AGENTS.flatMap(({ id, guests, called = 0 }) => guests.map((userId, index) => ({
      id: id * 100 + index,
      agentId: id,
      userId,
      time: now - (index + 1) * 5 * HOUR,
      /** 1 waits for a call, 2 has had it. */
      isContact: index < called ? 2 : 1,
    }))),
  }
}

export type Activity = World['activities'][number]

/** 0 not started, 1 running, 2 ended, 3 taken out of sight. */
export function activityStatus(world: World, { status, startTime, endTime }: Activity) {
  return status === 2 ? 3 : world.now() < startTime ? 0 : world.now() < endTime ? 1 : 2
}

/** The one who runs a community's services, and has published what there is. */
export function providerOf(world: World, communityId: number) {
  const resident = world.residents.find(resident => resident.communityId === communityId && resident.role === 1)
  return resident && find(world.users, resident.userId, '用户')
}
