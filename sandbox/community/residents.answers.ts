/*
 * Lets a user become a community's provider, browse activities and agents, and ask an agent for a
 * service. The handlers work on the shared `world`: joining writes `residents`, asking writes
 * `consults`, and the agent list reads those consults back to mark what the user has asked for.
 */
import type { Activity, Agent } from './activities'
import { VIP_NAMES } from '../people/users'
import { CODES, find, get, post, refuse } from '../route'
import { activityRecord, phaseOf, providerOf } from './activities'
import { isResident } from './communities'

// What residents ask of a community, and may become there.

const isShown = ({ status }: Activity | Agent) => status === 1

export default [
  /** Whoever may serve a community that has nobody yet does so at once. */
  post('/app/community/communityJoin/add', ({ world, user, input }) => {
    const { id: communityId } = find(world.communities, input.communityInfoId, '社区')
    const provider = providerOf(world, communityId)
    // Asked again, because the answer was lost.
    if (provider === user)
      return
    // The comparison with `user` has to come first, or a provider who repeats the request would be
    // refused here.
    if (provider)
      refuse('该社区已有服务商')
    if (!user.idcard)
      refuse('请先完成实名认证', CODES.realName)
    if (user.vipCode !== 'vip4')
      refuse('升级为联营会员后才能申请', CODES.member)
    if (!isResident(world, user, communityId))
      world.residents.push({ communityId, userId: user.id, role: 1 })
    // Sets role 1 for someone who had joined before with another role; a new entry has it already.
    world.residents.find(resident => resident.communityId === communityId && resident.userId === user.id)!.role = 1
  }),

  /** Of one community or all: `typeStatus` 1 what is to come, the next first, 2 what is over, the last first. */
  get('/app/community/communityActivity/communityActivityUserList', ({ world, input: { communityInfoId, activityType, typeStatus, title = '' }, page }) => {
    // Anything but '2', even a missing value, selects what is not over. Type '0' or no type leaves
    // the type filter out, as `Number` gives 0 or NaN. Starts 100 and 300 differ by -200, which
    // the factor -1 turns round, so 300 leads among past ones.
    const isPast = typeStatus === '2'
    return page(world.activities
      .filter(activity => isShown(activity) && (phaseOf(world, activity) === 2) === isPast && activity.title.includes(title)
        && (!communityInfoId || `${activity.communityId}` === communityInfoId)
        && (!Number(activityType) || `${activity.activityType}` === activityType))
      .toSorted((one, other) => (one.startTime - other.startTime) * (isPast ? -1 : 1))
      .map(activity => activityRecord(world, activity)))
  }),

  get('/app/community/communityAgent/communityAgentListUser', ({ world, user, input, page }) => page(world.agents
    .filter(agent => isShown(agent) && `${agent.communityId}` === input.communityInfoId && agent.content.includes(input.content ?? ''))
    .map(({ id, loopImg, content, communityId }) => {
      // Without a provider the agent is listed all the same, with no icon or name.
      const { icon, nickName, vipCode = '' } = providerOf(world, communityId) ?? {}
      const hasAsked = world.consults.some(({ agentId, userId }) => agentId === id && userId === user.id)
      return { id, loopImg, content, img: icon, userName: nickName, vipName: VIP_NAMES[vipCode], isConsult: hasAsked ? 1 : 2 }
    }))),
  post('/app/community/communityAgentConsult/add', ({ world, user, input }) => {
    const { id: agentId } = find(world.agents.filter(isShown), input.agentId, '服务')
    // Asking twice keeps the first consult and still succeeds.
    if (!world.consults.some(consult => consult.agentId === agentId && consult.userId === user.id))
      world.consults.unshift({ id: world.nextId(), agentId, userId: user.id, time: world.now(), isContact: 1 })
  }),
]
