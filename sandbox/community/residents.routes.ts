/*
 * Handles a user's path from joining a community as its provider to browsing activities and
 * requesting an agent's service. State lives in `world`: `residents` records who joined,
 * `consults` who requested what. The agent list depends on the latter to tell each user which
 * services they have already requested.
 */
import type { Activity, Agent } from './activities'
import { VIP_NAMES } from '../people/users'
import { CODES, find, get, post, refuse } from '../route'
import { activityRecord, phaseOf, providerOf } from './activities'
import { isResident } from './communities'

// Endpoints for residents: become a provider, browse activities, and request services.

const isPublished = ({ status }: Activity | Agent) => status === 1

export default [
  /** Makes the user the community's provider at once, without a review. */
  post('/app/community/communityJoin/add', ({ world, user, input }) => {
    const { id: communityId } = find(world.communities, input.communityInfoId, '社区')
    const provider = providerOf(world, communityId)
    // A retry after a lost reply succeeds.
    if (provider === user)
      return
    // This must follow the check for the user's own retry, which would otherwise end in a refusal.
    if (provider)
      refuse('该社区已有服务商')
    if (!user.idcard)
      refuse('请先完成实名认证', CODES.realName)
    if (user.vipCode !== 'vip4')
      refuse('升级为联营会员后才能申请', CODES.member)
    if (!isResident(world, user, communityId))
      world.residents.push({ communityId, userId: user.id, role: 1 })
    // Upgrades an entry that existed before the request; after the push above it changes nothing.
    world.residents.find(resident => resident.communityId === communityId && resident.userId === user.id)!.role = 1
  }),

  /** `typeStatus`: 1 current and future activities, earliest first; 2 past ones, latest first. */
  get('/app/community/communityActivity/communityActivityUserList', ({ world, input: { communityInfoId, activityType, typeStatus, title = '' }, page }) => {
    // A missing or unknown `typeStatus` counts as 1. Query values are text, so ids are turned into
    // strings to compare them.
    const isPast = typeStatus === '2'
    return page(world.activities
      .filter(activity => isPublished(activity) && (phaseOf(world, activity) === 2) === isPast && activity.title.includes(title)
        && (!communityInfoId || `${activity.communityId}` === communityInfoId)
        && (!Number(activityType) || `${activity.activityType}` === activityType))
      .toSorted((one, other) => (one.startTime - other.startTime) * (isPast ? -1 : 1))
      .map(activity => activityRecord(world, activity)))
  }),

  get('/app/community/communityAgent/communityAgentListUser', ({ world, user, input, page }) => page(world.agents
    .filter(agent => isPublished(agent) && `${agent.communityId}` === input.communityInfoId && agent.content.includes(input.content ?? ''))
    .map(({ id, loopImg, content, communityId }) => {
      // The fallback object keeps agents listed when their community has no provider; icon and
      // name are then undefined.
      const { icon, nickName, vipCode = '' } = providerOf(world, communityId) ?? {}
      const hasRequested = world.consults.some(({ agentId, userId }) => agentId === id && userId === user.id)
      // `isConsult` is 1 after a request by this user and 2 otherwise; requests by others don't
      // count.
      return { id, loopImg, content, img: icon, userName: nickName, vipName: VIP_NAMES[vipCode], isConsult: hasRequested ? 1 : 2 }
    }))),
  post('/app/community/communityAgentConsult/add', ({ world, user, input }) => {
    // Filtering before the lookup treats an unpublished agent like an unknown id.
    const { id: agentId } = find(world.agents.filter(isPublished), input.agentId, '服务')
    // One consult per user and agent: a repeated request adds nothing and is not an error.
    if (!world.consults.some(consult => consult.agentId === agentId && consult.userId === user.id))
      world.consults.unshift({ id: world.nextId(), agentId, userId: user.id, time: world.now(), isContact: 1 })
  }),
]
