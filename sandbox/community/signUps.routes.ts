/*
 * Covers what a resident does with an activity: view it, sign up, look up the order and cancel.
 * The shared single-purchase endpoints do the buying and ask the callback here for price, order
 * fields and previous orders. Every order lookup starts from the caller's own sign-ups, which
 * keeps other users' orders out of reach. Statistics, list and check-in code then narrow these to
 * paid ones.
 */
import type { Call, Numeric } from '../route'
import type { World } from '../world'
import type { Activity, SignUp } from './activities'
import { singlePurchaseEndpoints } from '../checkout/single'
import { find, get, refuse } from '../route'
import { DAY, dayOf, HOUR, midnight, timeText } from '../time'
import { yuan } from '../wallet/money'
import { cancelPurchase } from '../wallet/purchases'
import { activityRecord, paidSignUpsOf, phaseOf } from './activities'

// Endpoints for residents: view activities, sign up, and cancel.

const ACTIVITY = '/app/community/communityActivity'
const ORDER = '/app/community/communityActivityOrder'

/** A hidden activity can't be found here; its participants still see it through their sign-ups. */
const findPublished = (world: World, id: Numeric) => find(world.activities.filter(({ status }) => status === 1), id, '活动')

const ownSignUps = ({ world, user }: Call) => world.signUps.filter(({ userId }) => userId === user.id)
/** The user's paid sign-ups, newest first. */
const paidSignUps = (call: Call) => ownSignUps(call).filter(({ state }) => state === 'paid').toReversed()
const activityOf = (world: World, { activityId }: SignUp) => find(world.activities, activityId, '活动')

/**
 * Works on paid sign-ups alone, because the `!` assumes a `payTime`.
 */
const signUpDay = ({ payTime }: SignUp) => dayOf(payTime!)
/**
 * The check-in time goes out under the name `cancelTime`, and is undefined before the check-in.
 */
const checkInRecord = ({ checkInTime }: SignUp) => ({ cancelTime: checkInTime && timeText(checkInTime) })

/**
 * Unpaid sign-ups pass the state check too, so they can be cancelled under the same time rules.
 */
function checkCancellable(world: World, { state, checkInTime, bill }: SignUp, activity: Activity) {
  if (state === 'cancelled')
    refuse('报名已取消')
  // A check-in blocks cancelling even before the start; otherwise any phase other than 0 does.
  if (checkInTime || phaseOf(world, activity))
    refuse('活动已开始，不能取消报名')
  // Applies when the goods amount isn't 0, so a free sign-up can be cancelled up to the start.
  // With a price, 119 minutes before is too late and 120 is still accepted.
  if (bill.goods && activity.startTime - world.now() < 2 * HOUR)
    refuse('活动开始前2小时内不允许退款')
}

export default [
  get(`${ACTIVITY}/communityActivityUserById`, ({ world, input }) => {
    const activity = findPublished(world, input.activityId)
    return { ...activityRecord(world, activity), content: activity.content }
  }),
  get(`${ACTIVITY}/communityActivityEnroll`, ({ world, input, page }) => page(paidSignUpsOf(world, findPublished(world, input.activityId)).map(({ id, userId, payTime }) => {
    const { icon, nickName, vipCode } = find(world.users, userId, '用户')
    return { id, img: icon, userName: nickName, vipCode, createTime: timeText(payTime!) }
  }))),

  ...singlePurchaseEndpoints<SignUp>(ORDER, world => world.signUps, (call) => {
    const activity = findPublished(call.world, call.input.activityId)
    // Phase 0 is the one that accepts sign-ups; every other value is refused.
    if (phaseOf(call.world, activity))
      refuse('活动已开始，不能报名')
    // `Math.random()` stays below 1, so the random part runs from 100000 to 999999 and has six
    // digits in every code. Previous orders are passed in any state, not just paid ones.
    return {
      subject: '活动报名',
      cents: activity.price,
      orderFields: { activityId: activity.id, code: `${activity.id}${Math.floor(100_000 + Math.random() * 900_000)}` },
      previousOrders: ownSignUps(call).filter(({ activityId }) => activityId === activity.id),
      alreadyPaidMessage: '您已报名该活动',
    }
  }),

  get(`${ORDER}/communityEnrollStatistics`, (call) => {
    const signUps = paidSignUps(call).filter(signUp => signUpDay(signUp).startsWith(call.input.dateTime))
    // Counts by the activity's type, so two sign-ups for activities of type 1 add 2 to `redNum`.
    const count = (type: number) => signUps.filter(signUp => activityOf(call.world, signUp).activityType === type).length
    // `slice(8)` keeps the day of the month, and `Number` drops its leading zero: 'YYYY-MM-07'
    // becomes 7.
    return { redNum: count(1), playNum: count(2), activityDayList: [...new Set(signUps.map(signUp => Number(signUpDay(signUp).slice(8))))] }
  }),
  get(`${ORDER}/communityEnrollList`, (call) => {
    const { world, input: { dateActivityTime: day }, page } = call
    const weekAgo = midnight(world.now(), -6)
    // A given day must match the payment day exactly; without one, payments from `weekAgo` on are
    // listed, that moment included.
    return page(paidSignUps(call).filter(signUp => day ? signUpDay(signUp) === day : signUp.payTime! >= weekAgo).map((signUp) => {
      const activity = activityOf(world, signUp)
      // `distanceStartDay` rounds down, so 47 hours ahead count as 1 day, and `Math.max` keeps it
      // at 0 after the start.
      return {
        ...activityRecord(world, activity),
        ...checkInRecord(signUp),
        distanceStartDay: Math.max(0, Math.floor((activity.startTime - world.now()) / DAY)),
        price: yuan(signUp.bill.goods),
        orderId: signUp.id,
      }
    }))
  }),
  get(`${ORDER}/communityEnrollDetail`, (call) => {
    // Takes the newest paid sign-up. The id is compared as text because it comes from the query.
    const signUp = paidSignUps(call).find(({ activityId }) => `${activityId}` === call.input.activityId) ?? refuse('您未报名该活动')
    return { ...activityRecord(call.world, activityOf(call.world, signUp)), ...checkInRecord(signUp), qrCodeUrl: `/media/signUps/${signUp.code}` }
  }),
  get(`${ORDER}/communityActivityOrderById`, (call) => {
    const { id, bill } = find(ownSignUps(call), call.input.orderId, '报名')
    return { id, orderPrice: yuan(bill.goods), totalRealPrice: yuan(bill.cash), deUsePrice: yuan(bill.use), deAccPrice: yuan(bill.money) }
  }),
  get(`${ORDER}/communityActivityCancelOrder`, (call) => {
    const signUp = find(ownSignUps(call), call.input.orderId, '报名')
    // Must precede the cancellation, which would otherwise go ahead for a started or already
    // cancelled sign-up.
    checkCancellable(call.world, signUp, activityOf(call.world, signUp))
    cancelPurchase(call.world, signUp)
  }),
]
