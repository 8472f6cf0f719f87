/*
 * Serves the managers' pages: customer lookup, top-ups, account closing, approvals, channels,
 * package sales and giveaways. Handlers that change data call requireManager first. A package sale
 * is stored with state 1 and shows in the audit list while it keeps that state; the operate
 * endpoint hands it to reviewRequest, and records in other states show in the history. Withdrawals
 * live in their own list with other state numbers, so recordsOf converts them before either list
 * is built.
 */
import type { User } from '../people/users'
import type { Call, Numeric } from '../route'
import type { World } from '../world'
import { LEVELS } from '../people/membership'
import { memberLevel, VIP_NAMES } from '../people/users'
import { del, find, get, post, refuse } from '../route'
import { HOUR, timeText } from '../time'
import { cents, yuan } from '../wallet/money'
import { changeBalance } from '../wallet/wallets'
import { requireManager, reviewRequest } from './managerRequests'

/**
 * Gives undefined for a missing or unknown id, which lets callers put a fallback after it, as the
 * history does with 系统.
 */
const nameOf = (world: World, id?: number) => world.users.find(user => user.id === id)?.realName
/** Seeded users have no registration time, so it is derived from their ids. */
const registrationTime = ({ id, registeredTime = Date.UTC(2024, 0, 1) + id * HOUR }: User) => registeredTime

/**
 * The mobile defaults to the call's `tep` and is compared as text, so a number matches too. Closed
 * accounts are skipped, and undefined is returned if nobody matches.
 */
function findByMobile({ world, input }: Call, mobile = input.tep) {
  return world.users.find(user => user.mobile === `${mobile}` && !user.cancelledTime)
}

/** Types 1001 and 1002 are managers' requests. Any other type means withdrawals. */
function recordsOf(world: World, type: Numeric) {
  // The type may arrive as text, so it is converted first. A missing type becomes NaN, finds no
  // kind and therefore selects withdrawals.
  const kind = { 1001: 'closing', 1002: 'package' }[Number(type)]
  const records = kind
    ? world.managerRequests.filter(booking => booking.kind === kind)
    : world.withdrawals.map((withdrawal) => {
        // A withdrawal's holder is either a subject or a user. For a subject the owner counts as
        // the user; otherwise the holder's id already is the user's id.
        const userId = world.subjects.find(({ id }) => id === withdrawal.holderId)?.ownerId ?? withdrawal.holderId
        // Withdrawals number their states differently: 2 becomes 3 and 3 becomes 2, while 0 and 1
        // stay. Only the copy is changed, so the stored withdrawal keeps its own numbering. The
        // owner also counts as the requester, because the history shows a name for both.
        return { ...withdrawal, userId, requesterId: userId, state: [0, 1, 3, 2][withdrawal.state] }
      })
  return records.toSorted((one, other) => other.time - one.time)
}

export default [
  get('/app/data/appDataApproval/queryByTepUser', (call) => {
    const { world, user } = call
    requireManager(world, user)
    const customer = findByMobile(call)
    // Without a match the call returns no data instead of refusing. The referral count compares
    // only referrerId, so closed accounts are counted as well.
    return customer && {
      id: customer.id,
      name: customer.realName || customer.nickName,
      createTime: registrationTime(customer),
      refName: nameOf(world, customer.referrerId),
      refCustomNum: world.users.filter(({ referrerId }) => referrerId === customer.id).length,
      vipName: VIP_NAMES[customer.vipCode],
      lvalue: yuan(customer.wallet.lValue ?? 0),
      offValue: customer.vipOffer,
    }
  }),
  post('/app/data/appDataRecharge/submit', ({ world, user, input: { userId, price } }) => {
    requireManager(world, user)
    // Zero and negative amounts are refused before the user is looked up or the balance changes.
    if (cents(price) <= 0)
      refuse('充值金额不正确')
    changeBalance(world, find(world.users, userId, '用户'), 'use', cents(price), '系统充值')
  }),
  post('/app/user/cancel/submit', ({ world, user, input: { userId } }) => {
    requireManager(world, user)
    const closed = find(world.users, userId, '用户')
    // The user stays in the list with a closing time, so older records can still resolve the name,
    // while findByMobile no longer finds the account.
    closed.cancelledTime = world.now()
    // Dropping all sessions of this user ends logins that are still open on other devices.
    world.sessions = world.sessions.filter(session => session.userId !== closed.id)
    // The closing has already happened, so it is stored with state 2 and goes straight to the
    // history, never to the audit list. It has no reviewerId, so the history names 系统 as its
    // reviewer.
    world.managerRequests.push({ id: world.nextId(), kind: 'closing', userId: closed.id, requesterId: user.id, cents: 0, time: world.now(), state: 2 })
  }),

  get('/app/data/appDataApproval/queryToAuditData', ({ world, user, input, page }) => {
    requireManager(world, user)
    // Inside this callback `cents` is the record's amount and hides the imported function of that
    // name.
    return page(recordsOf(world, input.type).filter(({ state }) => state === 1).map(({ id, userId, cents }) => {
      const assigned = find(world.users, userId)
      const { realName, mobile, vipCode, referrerId } = assigned
      return {
        id,
        assignUserName: realName,
        assignUserCreatTime: registrationTime(assigned),
        assignUsertep: mobile,
        sysName: Number(input.type) === 1002 ? '商业系统' : '结算系统',
        value: yuan(cents),
        vipName: VIP_NAMES[vipCode],
        refTep: world.users.find(({ id }) => id === referrerId)?.mobile,
      }
    }))
  }),
  get('/app/data/appDataApproval/queryHistoryRecord', ({ world, user, input, page }) => {
    requireManager(world, user)
    // Records without a review show 系统 as the reviewer and their own time as the time of the
    // operation.
    return page(recordsOf(world, input.type).filter(({ state }) => state !== 1).map(record => ({
      id: record.id,
      assignUserName: nameOf(world, record.userId),
      assignUserCreatTime: registrationTime(find(world.users, record.userId)),
      value: yuan(record.cents),
      userName: nameOf(world, record.requesterId),
      createTime: timeText(record.time),
      firstUserName: nameOf(world, record.reviewerId) ?? '系统',
      operateTime: timeText(record.reviewTime ?? record.time),
    })))
  }),
  post<{ id: number, type: Numeric }[]>('/app/data/appDataApproval/operate', ({ world, user, input }) => {
    requireManager(world, user)
    // The lookup goes by id alone through both lists, since one batch may mix requests and
    // withdrawals.
    const isPending = (id: number) => [...world.managerRequests, ...world.withdrawals].some(record => record.id === id && record.state === 1)
    // The whole batch is checked before the first review, so a single settled or unknown id
    // refuses everything and leaves no half-finished batch. An empty batch passes and does
    // nothing.
    if (!input.every(({ id }) => isPending(Number(id))))
      refuse('该项已审核')
    // This type is not the 1001 or 1002 of the lists: 2 passes true to reviewRequest, any other
    // value false.
    input.forEach(({ id, type }) => reviewRequest(world, user, Number(id), Number(type) === 2))
  }),

  get('/app/data/appDataRoleUser/getUserRoleName', ({ world, user }) => world.channels.find(({ userId }) => userId === requireManager(world, user).id)?.name),
  get('/app/data/appDataRoleUser/roleUserPage', ({ world, user, page }) => {
    requireManager(world, user)
    return page(world.channels.map(({ id, userId, name }) => ({ id, name, userName: nameOf(world, userId), tep: find(world.users, userId).mobile })))
  }),
  ...(['addRoleUser', 'editRoleUser'] as const).map(action => post(`/app/data/appDataRoleUser/${action}`, ({ world, user, input: { id, userId, name } }) => {
    requireManager(world, user)
    const owner = find(world.users, userId, '用户')
    // Both paths share this handler. Adding puts a new channel at the front; editing replaces the
    // owner and name in place and keeps the id.
    if (action === 'addRoleUser')
      world.channels.unshift({ id: world.nextId(), userId: owner.id, name })
    else
      Object.assign(find(world.channels, id, '渠道'), { userId: owner.id, name })
  })),

  get('/app/data/appDataVip/buyVips', ({ world, user, input: { userId } }) => {
    requireManager(world, user)
    const level = memberLevel(find(world.users, userId, '用户'))
    // Only levels above the member's present one are offered, so a member at the top gets an empty
    // list.
    return LEVELS.filter(({ id }) => id > level).map(({ name, cents }) => ({ name, price: yuan(cents) }))
  }),
  post('/app/data/appDataVip/submit', ({ world, user, input: { userId, careerId, price } }) => {
    requireManager(world, user)
    // The level is recognised by its price alone and the first match wins, so levels need distinct
    // prices. A price that matches none is refused.
    const { code, cents: amount } = LEVELS.find(level => level.cents === cents(price)) ?? refuse('系统款不存在')
    if (!careerId)
      refuse('事业部编码错误')
    // With state 1 the request only waits for review here. The member's level isn't touched by
    // this handler.
    world.managerRequests.push({ id: world.nextId(), kind: 'package', userId: find(world.users, userId, '用户').id, requesterId: user.id, cents: amount, vipCode: code, time: world.now(), state: 1 })
  }),

  get('/app/toker/appToker/selectList', ({ world, user, page }) => {
    requireManager(world, user)
    return page(world.giveaways)
  }),
  get('/app/toker/appToker/getById', ({ world, user, input: { id } }) => {
    requireManager(world, user)
    const gift = find(world.giveaways, id, '礼品')
    const keeper = find(world.users, gift.userId, '用户')
    // The giveaway stores only the keeper's id, so mobile and name are read from the user on each
    // call.
    return { ...gift, userTep: keeper.mobile, userName: keeper.realName }
  }),
  post('/app/toker/appToker/add', ({ world, user, input }) => {
    requireManager(world, user)
    // The new id comes last, so an id in the input can't replace it. The user id is converted
    // because lookups such as nameOf compare strictly.
    world.giveaways.unshift({ ...input as typeof world.giveaways[0], userId: Number(input.userId), id: world.nextId() })
  }),
  post('/app/toker/appToker/edit', ({ world, user, input }) => {
    requireManager(world, user)
    // Fields that the input leaves out keep their values. The id is written back as a number, or
    // the strict comparison on deletion would miss it.
    Object.assign(find(world.giveaways, input.id, '礼品'), { ...input, id: Number(input.id), userId: Number(input.userId) })
  }),
  del<Numeric[]>('/app/toker/appToker/delete', ({ world, user, input }) => {
    requireManager(world, user)
    // Ids are converted to numbers because `includes` compares strictly. Unknown ids are ignored.
    world.giveaways = world.giveaways.filter(({ id }) => !input.map(Number).includes(id))
  }),
]
