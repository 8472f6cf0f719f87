/*
 * Backs the management pages for a community's activities, agents and notices, together with their
 * sign-ups and consults. Each handler first establishes that the user manages the community, by
 * `findManagedCommunity` for lists and new rows or by `findManaged` for existing ones. The add and
 * edit endpoints share one save function per kind, and `saveRow` picks between updating and adding
 * by whether the request has an id. Raw times and cents stay in the world, and the records for the
 * lists convert them to text.
 */
import type { User } from '../people/users'
import type { Call, Numeric } from '../route'
import type { World } from '../world'
import { VIP_NAMES } from '../people/users'
import { find, get, post, refuse } from '../route'
import { timeText } from '../time'
import { cents, sum, yuan } from '../wallet/money'
import { activityStatus, paidSignUpsOf, providerOf } from './activities'
import { findManagedCommunity } from './operating.routes'

// Endpoints for the activities, services and notices that a community's provider manages.

function publisherRecord(world: World, communityId: number, time: number) {
  // Falls back to an empty object when the community has no provider, so the record still has its
  // time but no image or name.
  const { icon, nickName } = providerOf(world, communityId) ?? {}
  return { img: icon, userName: nickName, createTime: timeText(time) }
}

/**
 * Takes any row with an id, a user and a time, which lets sign-ups and consults share it. `id` is
 * that of the row, not of the user.
 */
function residentRecord(world: World, { id, userId, time }: { id: number, userId: number, time: number }) {
  const { icon, nickName, vipCode, mobile } = find(world.users, userId, '用户')
  return { id, img: icon, userName: nickName, vipName: VIP_NAMES[vipCode], tep: mobile, createTime: timeText(time) }
}

/** Finds a row and refuses users who don't manage its community. */
function findManaged<Row extends { id: number, communityId: number }>({ world, user }: { world: World, user: User }, rows: Row[], id: Numeric | undefined) {
  // The row is looked up first because its own `communityId` decides who may touch it.
  const row = find(rows, id, '内容')
  findManagedCommunity(world, user, row.communityId)
  return row
}

function matchesFilter({ communityInfoId, status }: Record<string, any>) {
  // Returns a predicate for `filter`. With community '7801' and status '1' it keeps rows holding
  // 7801 and 1, and with no status it ignores the row's state.
  return (row: { communityId: number, status: number }) =>
    `${row.communityId}` === `${communityInfoId}` && (!status || `${row.status}` === `${status}`)
}

/** Updates the row with `input.id` or adds one. A request may send the status alone. */
function saveRow<Row extends { id: number, communityId: number }>({ world, user, input }: Call, rows: Row[], fields: object, defaults: () => Omit<Row, 'id' | 'communityId'>) {
  // Removing undefined values is what makes partial updates work: `Object.assign` would otherwise
  // overwrite stored fields with undefined.
  const changes = Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined))
  if (input.id)
    return void Object.assign(findManaged({ world, user }, rows, input.id), changes)
  // A new row has no stored community to check, so it comes from the request, with
  // `communityJoinId` taking precedence over `communityInfoId`.
  const { id: communityId } = findManagedCommunity(world, user, input.communityJoinId ?? input.communityInfoId)
  // `defaults` fills what the request left out, `changes` overrides it, and the new id and the
  // checked community are set last. `unshift` keeps the newest row first.
  rows.unshift({ ...defaults(), ...changes, id: world.nextId(), communityId } as Row)
}

const ACTIVITY = '/app/community/communityActivity'
function saveActivity(call: Call) {
  const { title, loopImg, lable, content, address, price, activityType, startTime, endTime, buckleProfit, status } = call.input
  // A request without `startTime` skips this check, which lets one that sends the status alone
  // through. With a start, the end must be a later number.
  if (startTime && !(Number(startTime) < Number(endTime)))
    refuse('结束时间须晚于开始时间')
  // Left-out values must stay undefined so that `saveRow` can drop them. Converting them
  // regardless would turn a missing number into NaN and store it.
  saveRow(call, call.world.activities, {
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
  saveRow(call, call.world.agents, { loopImg, content, status: status && Number(status) }, () => ({ loopImg, content, status: 1, time: call.world.now() }))
}

const NOTICE = '/app/community/communityNotice'
function saveNotice(call: Call) {
  const { type, img, title, content, status } = call.input
  saveRow(call, call.world.notices, { type: type && Number(type), img, title, content, status: status && Number(status) }, () => ({ type, img, title, content, status: 1, time: call.world.now() }))
}

export default [
  get(`${ACTIVITY}/communityActivityList`, ({ world, user, input, page }) => {
    findManagedCommunity(world, user, input.communityInfoId)
    // Activity type and status must be given, since a missing value matches no row. The status is
    // worked out for each activity by `activityStatus`, not read from the `status` field.
    return page(world.activities
      .filter(activity => matchesFilter({ communityInfoId: input.communityInfoId })(activity) && `${activity.activityType}` === input.activityType && `${activityStatus(world, activity)}` === input.activityStatus)
      .map((activity) => {
        // `content` is taken out so that the list doesn't carry it, and the raw price and times
        // are taken out to be added again as text.
        const { content: _, price, startTime, endTime, time, ...fields } = activity
        // A free sign-up has an amount of 0, which `filter(Boolean)` leaves out of `payNum`. Two
        // free sign-ups and one of 990 give 3 enrolled, 1 paid and a sum of 990.
        const paid = paidSignUpsOf(world, activity).map(({ bill }) => bill.goods)
        return {
          ...fields,
          ...publisherRecord(world, activity.communityId, time),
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
    const activity = findManaged({ world, user }, world.activities, input.id)
    return { ...activity, price: yuan(activity.price) }
  }),
  post(`${ACTIVITY}/add`, saveActivity),
  post(`${ACTIVITY}/edit`, saveActivity),
  get(`${ACTIVITY}/communityActivityEnrollDetail`, ({ world, user, input, page }) => {
    const activity = findManaged({ world, user }, world.activities, input.activityId)
    // The filter compares two booleans, so a sign-up is in exactly one of the two lists. `payTime`
    // stands in as the time of the record, and the `!` relies on paid sign-ups having one.
    return page(paidSignUpsOf(world, activity).filter(({ checkInTime }) => !!checkInTime === (input.status === '20')).map(row => residentRecord(world, { ...row, time: row.payTime! })))
  }),
  /** Checks a resident in by the QR code of the sign-up. */
  get('/app/community/communityActivityOrder/scanConfirm', ({ world, user, input: { qrCode } }) => {
    const signUp = world.signUps.find(({ code, state }) => code === qrCode && state === 'paid') ?? refuse('无效的签到码')
    // Must run before `checkInTime` is set, because the code may belong to an activity of a
    // community that the user doesn't manage.
    findManaged({ world, user }, world.activities, signUp.activityId)
    if (signUp.checkInTime)
      refuse('该成员已签到')
    signUp.checkInTime = world.now()
  }),

  get(`${AGENT}/communityAgentList`, ({ world, user, input, page }) => {
    findManagedCommunity(world, user, input.communityInfoId)
    return page(world.agents.filter(matchesFilter(input)).map((agent) => {
      const consults = world.consults.filter(({ agentId }) => agentId === agent.id)
      // `filter` keeps the order of `world.consults`, so the preview shows the first three in that
      // order for state 1 and for state 2.
      const list = (state: number) => consults.filter(({ isContact }) => isContact === state).slice(0, 3).map(row => residentRecord(world, row))
      return { ...agent, ...publisherRecord(world, agent.communityId, agent.time), consultNum: consults.length, communityAgentConsultNotList: list(1), communityAgentConsultList: list(2) }
    }))
  }),
  get(`${AGENT}/getById`, ({ world, user, input }) => findManaged({ world, user }, world.agents, input.id)),
  post(`${AGENT}/add`, saveAgent),
  post(`${AGENT}/edit`, saveAgent),
  get(`${AGENT}Consult/communityAgentConsultList`, ({ world, user, input, page }) => {
    const { id } = findManaged({ world, user }, world.agents, input.agentId)
    return page(world.consults.filter(({ agentId, isContact }) => agentId === id && `${isContact}` === input.isContact).map(row => residentRecord(world, row)))
  }),
  post(`${AGENT}Consult/edit`, ({ world, user, input }) => {
    const consult = find(world.consults, input.id, '咨询')
    // A consult names only its agent, so access is checked on the agent's community. The result
    // isn't needed, as the call is there to refuse others.
    findManaged({ world, user }, world.agents, consult.agentId)
    // The conversion keeps `isContact` comparable with the numbers used in the agent list, and the
    // new value moves the consult to the other preview.
    consult.isContact = Number(input.isContact)
  }),

  post(`${NOTICE}/add`, saveNotice),
  post(`${NOTICE}/edit`, saveNotice),
]
