import type { Purchase } from '../wallet/purchases'
import type { World } from '../world'
import { find } from '../route'
import { DAY, HOUR, timeText } from '../time'
import { yuan } from '../wallet/money'
import { noticeBlocks } from '../works/blocks.seed'
import { ACTIVITIES, AGENTS } from './activities.seed'
import { communityRecord } from './communities'

/** A place at an activity. */
export interface SignUp extends Purchase {
  activityId: number
  /** What the guest shows there. */
  code: string
  /** When somebody who serves there has read it. */
  thereTime?: number
}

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
    signUps: [] as SignUp[],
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
export type Agent = World['agents'][number]

/** 0 not started, 1 running, 2 ended. */
export const phaseOf = (world: World, { startTime, endTime }: Activity) => world.now() < startTime ? 0 : world.now() < endTime ? 1 : 2

/** The same, and 3 taken out of sight. */
export const activityStatus = (world: World, activity: Activity) => activity.status === 2 ? 3 : phaseOf(world, activity)

/** Who has a place, the newest first. */
export const guestsOf = (world: World, { id }: Activity) => world.signUps.filter(({ activityId, state }) => activityId === id && state === 'paid').toReversed()

/** As residents see it. */
export function activityRecord(world: World, activity: Activity) {
  const { id, communityId, activityType, title, loopImg, lable, address, price, startTime, endTime } = activity
  const { communityRoleVos, ...communityInfo } = communityRecord(world, find(world.communities, communityId, '社区'))
  return {
    id,
    activityType,
    title,
    loopImg,
    lable,
    address,
    price: yuan(price),
    startTime: timeText(startTime),
    endTime: timeText(endTime),
    activityStatus: phaseOf(world, activity),
    enrollment: guestsOf(world, activity).length,
    communityInfo,
    communityRoleVoList: communityRoleVos,
  }
}

/** The one who runs a community's services, and has published what there is. */
export function providerOf(world: World, communityId: number) {
  const resident = world.residents.find(resident => resident.communityId === communityId && resident.role === 1)
  return resident && find(world.users, resident.userId, '用户')
}
