/*
 * Turns the seed rows of activities and agents into the world's records and derives the figures
 * shown to clients. An activity's phase is worked out from the world's clock and its enrollment
 * from paid sign-ups, so neither is stored on the activity or needs updating when time passes or
 * someone pays. The activity record builds on the community record, which must find the community
 * and the users who serve it.
 */
import type { Purchase } from '../wallet/purchases'
import type { World } from '../world'
import { find } from '../route'
import { DAY, HOUR, timeText } from '../time'
import { yuan } from '../wallet/money'
import { noticeBlocks } from '../works/blocks.seed'
import { ACTIVITIES, AGENTS } from './activities.seed'
import { communityRecord } from './communities'

/**
 * The inherited `state` decides whether a sign-up counts: `paidSignUpsOf` leaves it out until it
 * is paid.
 */
export interface SignUp extends Purchase {
  activityId: number
  /** The content of the QR code that the resident shows at the activity. */
  code: string
  /** When the community's staff scanned the code. */
  checkInTime?: number
}

/**
 * Guests and check-ins are dropped from the activities, and `signUps` starts empty, so seeded
 * guests don't count as enrolled until sign-ups are added for them.
 */
export function seedActivities(now: number) {
  // Times are counted from the last full hour, which keeps them tidy: at 10:37, an activity with
  // `from` 3 and `to` 3.2 runs three days later from 10:00 to 14:48. Consult ids are the agent's
  // id times 100 plus the position, such as 788101 for the second guest of agent 7881, so they
  // stay unique up to 100 guests per agent.
  return {
    activities: ACTIVITIES.map(({ from, to, about, guests: _, checkedIn: __, img, ...activity }) => ({
      ...activity,
      loopImg: JSON.stringify([{ type: 'image', url: img }]),
      content: JSON.stringify(noticeBlocks(activity.id, img, about)),
      startTime: now - now % HOUR + from * DAY,
      endTime: now - now % HOUR + to * DAY,
      buckleProfit: 0,
      /** 1 published, 2 hidden. */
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
      /** 1 waiting for a call, 2 called. */
      isContact: index < called ? 2 : 1,
    }))),
  }
}

/**
 * Taken from the world's list, so the type follows the fields stored there.
 */
export type Activity = World['activities'][number]
export type Agent = World['agents'][number]

/** 0 not started, 1 running, 2 ended. */
export const phaseOf = (world: World, { startTime, endTime }: Activity) => world.now() < startTime ? 0 : world.now() < endTime ? 1 : 2

/** Like `phaseOf`, but 3 for a hidden activity. */
export const activityStatus = (world: World, activity: Activity) => activity.status === 2 ? 3 : phaseOf(world, activity)

/** Paid sign-ups, newest first. */
export const paidSignUpsOf = (world: World, { id }: Activity) => world.signUps.filter(({ activityId, state }) => activityId === id && state === 'paid').toReversed()

export function activityRecord(world: World, activity: Activity) {
  const { id, communityId, activityType, title, loopImg, lable, address, price, startTime, endTime } = activity
  // The community's staff are split off because the record carries them beside `communityInfo`,
  // not inside it.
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
    enrollment: paidSignUpsOf(world, activity).length,
    communityInfo,
    communityRoleVoList: communityRoleVos,
  }
}

/** The user who provides the community's services. */
export function providerOf(world: World, communityId: number) {
  // The first matching resident wins, so a community is expected to have one provider at most.
  const resident = world.residents.find(resident => resident.communityId === communityId && resident.role === 1)
  // Without a provider the result is undefined, which callers have to handle.
  return resident && find(world.users, resident.userId, '用户')
}
