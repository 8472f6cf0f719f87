/*
 * Lets those who serve in a community publish activities, agents and notices, and handle the
 * residents who respond. Reading and writing pass through `serving`, either directly with the
 * community of the request or through `served` with the community of the stored row. The save
 * functions turn request fields into stored types and leave it to `put` to change a row or add
 * one. Sign-ups and consults hold no community of their own here, so they are reached through
 * their activity or agent.
 */
import type { User } from '../people/users'
import type { Call, Numeric } from '../route'
import type { World } from '../world'
import { VIP_NAMES } from '../people/users'
import { find, get, post, refuse } from '../route'
import { timeText } from '../time'
import { cents, sum, yuan } from '../wallet/money'
import { activityStatus, guestsOf, providerOf } from './activities'
import { serving } from './operating.answers'

// What a community's provider publishes, and who answers to it.

function publisher(world: World, communityId: number, time: number) {
  // A community may have no provider. The empty object then leaves image and name undefined
  // instead of failing.
  const { icon, nickName } = providerOf(world, communityId) ?? {}
  return { img: icon, userName: nickName, createTime: timeText(time) }
}

function guest(world: World, { id, userId, time }: { id: number, userId: number, time: number }) {
  const { icon, nickName, vipCode, mobile } = find(world.users, userId, '用户')
  return { id, img: icon, userName: nickName, vipName: VIP_NAMES[vipCode], tep: mobile, createTime: timeText(time) }
}

/** Something of a community, for those who serve there. */
function served<Row extends { id: number, communityId: number }>({ world, user }: { world: World, user: User }, rows: Row[], id: Numeric | undefined) {
  // The community is taken from the stored row, so a request can't gain access by naming another
  // community.
  const row = find(rows, id, '内容')
  serving(world, user, row.communityId)
  return row
}

function isOf({ communityInfoId, status }: Record<string, any>) {
  // Without a status, rows in any state of the community match. Both sides become text because
  // requests may send '1' where the row holds 1.
  return (row: { communityId: number, status: number }) =>
    `${row.communityId}` === `${communityInfoId}` && (!status || `${row.status}` === `${status}`)
}

/** Changes what is there, or begins something new. A change may be the state alone. */
function put<Row extends { id: number, communityId: number }>({ world, user, input }: Call, rows: Row[], facts: object, begin: () => Omit<Row, 'id' | 'communityId'>) {
  // Only undefined is dropped, so an empty text still clears a field, while fields left out of the
  // request keep their value.
  const given = Object.fromEntries(Object.entries(facts).filter(([, value]) => value !== undefined))
  if (input.id)
    return void Object.assign(served({ world, user }, rows, input.id), given)
  const { id: communityId } = serving(world, user, input.communityJoinId ?? input.communityInfoId)
  // The order of the spreads matters: `given` overrides the starting values, and the id and
  // community come last so that neither can be overridden. New rows go to the front.
  rows.unshift({ ...begin(), ...given, id: world.nextId(), communityId } as Row)
}

const ACTIVITY = '/app/community/communityActivity'
function saveActivity(call: Call) {
  const { title, loopImg, lable, content, address, price, activityType, startTime, endTime, buckleProfit, status } = call.input
  // The comparison is negated so that a missing `endTime`, which becomes NaN, is refused as well.
  // Equal times are refused too.
  if (startTime && !(Number(startTime) < Number(endTime)))
    refuse('结束时间须晚于开始时间')
  // Price and `buckleProfit` are tested against undefined because 0 is a valid value that a plain
  // truth test would leave unconverted.
  put(call, call.world.activities, {
    title,
    loopImg,
    lable,
    content,
    address,
    price: price === undefined ? undefined : cents(price),
    activityType: activityType && Number(activityType),
    startTime: startTime && Number(startTime),
    endTime: endTime && Number(endTime),
    buckleProfit: buckleProfit === undefined ? undefined : Number(buckleProfit),
    status: status && Number(status),
  }, () => ({ status: 1, time: call.world.now() }) as any)
}

const AGENT = '/app/community/communityAgent'
function saveAgent(call: Call) {
  const { loopImg, content, status } = call.input
  put(call, call.world.agents, { loopImg, content, status: status && Number(status) }, () => ({ loopImg, content, status: 1, time: call.world.now() }))
}

const NOTICE = '/app/community/communityNotice'
function saveNotice(call: Call) {
  const { type, img, title, content, status } = call.input
  // The unconverted `type` among the starting values is replaced by the number from the facts,
  // since `put` spreads those later.
  put(call, call.world.notices, { type: type && Number(type), img, title, content, status: status && Number(status) }, () => ({ type, img, title, content, status: 1, time: call.world.now() }))
}

export default [
  get(`${ACTIVITY}/communityActivityList`, ({ world, user, input, page }) => {
    serving(world, user, input.communityInfoId)
    // Only the community is handed to `isOf`, so a `status` in the request doesn't narrow this
    // list.
    return page(world.activities
      .filter(activity => isOf({ communityInfoId: input.communityInfoId })(activity) && `${activity.activityType}` === input.activityType && `${activityStatus(world, activity)}` === input.activityStatus)
      .map((activity) => {
        const { content: _, price, startTime, endTime, time, ...facts } = activity
        // Amounts of 0, 500 and 500 give an `enrollment` of 3, a `payNum` of 2 and a sum of 1000,
        // because free sign-ups count as guests but not as payers.
        const paid = guestsOf(world, activity).map(({ bill }) => bill.goods)
        return {
          ...facts,
          ...publisher(world, activity.communityId, time),
          price: yuan(price),
          startTime: timeText(startTime),
          endTime: timeText(endTime),
          activityStatus: activityStatus(world, activity),
          enrollment: paid.length,
          payNum: paid.filter(Boolean).length,
          payPrice: yuan(sum(paid)),
          activityPrice: yuan(sum(paid)),
        }
      }))
  }),
  get(`${ACTIVITY}/getById`, ({ world, user, input }) => {
    const activity = served({ world, user }, world.activities, input.id)
    return { ...activity, price: yuan(activity.price) }
  }),
  post(`${ACTIVITY}/add`, saveActivity),
  post(`${ACTIVITY}/edit`, saveActivity),
  get(`${ACTIVITY}/communityActivityEnrollDetail`, ({ world, user, input, page }) => {
    const activity = served({ world, user }, world.activities, input.activityId)
    // Status '20' lists the guests who have checked in, any other value those who haven't. The
    // time shown is that of the payment.
    return page(guestsOf(world, activity).filter(({ thereTime }) => !!thereTime === (input.status === '20')).map(row => guest(world, { ...row, time: row.payTime! })))
  }),
  /** The code that a guest shows at the activity. */
  get('/app/community/communityActivityOrder/scanConfirm', ({ world, user, input: { qrCode } }) => {
    const signUp = world.signUps.find(({ code, state }) => code === qrCode && state === 'paid') ?? refuse('无效的签到码')
    // The code alone finds a sign-up in any community, so the right to check this guest in is
    // tested through its activity.
    served({ world, user }, world.activities, signUp.activityId)
    if (signUp.thereTime)
      refuse('该成员已签到')
    // This time also moves the guest to the '20' list and makes a second scan fail.
    signUp.thereTime = world.now()
  }),

  get(`${AGENT}/communityAgentList`, ({ world, user, input, page }) => {
    serving(world, user, input.communityInfoId)
    return page(world.agents.filter(isOf(input)).map((agent) => {
      const consults = world.consults.filter(({ agentId }) => agentId === agent.id)
      // Each list previews at most three consults, while `consultNum` counts them all.
      const list = (state: number) => consults.filter(({ isContact }) => isContact === state).slice(0, 3).map(row => guest(world, row))
      return { ...agent, ...publisher(world, agent.communityId, agent.time), consultNum: consults.length, communityAgentConsultNotList: list(1), communityAgentConsultList: list(2) }
    }))
  }),
  get(`${AGENT}/getById`, ({ world, user, input }) => served({ world, user }, world.agents, input.id)),
  post(`${AGENT}/add`, saveAgent),
  post(`${AGENT}/edit`, saveAgent),
  get(`${AGENT}Consult/communityAgentConsultList`, ({ world, user, input, page }) => {
    const { id } = served({ world, user }, world.agents, input.agentId)
    return page(world.consults.filter(({ agentId, isContact }) => agentId === id && `${isContact}` === input.isContact).map(row => guest(world, row)))
  }),
  post(`${AGENT}Consult/edit`, ({ world, user, input }) => {
    const consult = find(world.consults, input.id, '咨询')
    served({ world, user }, world.agents, consult.agentId)
    // Stored as a number because the lists above compare with `===`, where '2' would not equal 2.
    consult.isContact = Number(input.isContact)
  }),

  post(`${NOTICE}/add`, saveNotice),
  post(`${NOTICE}/edit`, saveNotice),
]
