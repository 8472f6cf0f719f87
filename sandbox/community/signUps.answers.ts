/*
 * Serves the resident's side of activities, from looking and signing up to cancelling. Buying is
 * left to the shared single-purchase endpoints, which get the price and the earlier sign-ups from
 * a callback here. The other handlers start from the caller's own sign-ups, so an order id of
 * somebody else is not found. Lists and statistics narrow these to paid ones, while order details
 * and cancelling take any state.
 */
import type { Call, Numeric } from '../route'
import type { World } from '../world'
import type { Activity, SignUp } from './activities'
import { singleEndpoints } from '../checkout/single'
import { find, get, refuse } from '../route'
import { DAY, dayOf, HOUR, midnight, timeText } from '../time'
import { yuan } from '../wallet/money'
import { cancel } from '../wallet/purchases'
import { activityRecord, guestsOf, phaseOf } from './activities'

// What residents do with activities: look, sign up, see where they have to be, and stay at home after all.

const ACTIVITY = '/app/community/communityActivity'
const ORDER = '/app/community/communityActivityOrder'

/** What its provider has taken out of sight is there only for those who have a place. */
const shown = (world: World, id: Numeric) => find(world.activities.filter(({ status }) => status === 1), id, '活动')

const own = ({ world, user }: Call) => world.signUps.filter(({ userId }) => userId === user.id)
/** The places that somebody has, the newest first. */
const places = (call: Call) => own(call).filter(({ state }) => state === 'paid').toReversed()
/**
 * Looks through all activities whatever their status, so a place stays readable after its activity
 * is hidden.
 */
const activityOf = (world: World, { activityId }: SignUp) => find(world.activities, activityId, '活动')

/**
 * Needs a sign-up that has been paid, as `payTime` is taken for granted; callers pass what
 * `places` returns.
 */
const signedUpOn = ({ payTime }: SignUp) => dayOf(payTime!)
/**
 * The response field `cancelTime` carries `thereTime` as text and stays undefined while that is
 * not set.
 */
const checkIn = ({ thereTime }: SignUp) => ({ cancelTime: thereTime && timeText(thereTime) })

/**
 * The order decides the message: a cancelled sign-up says so even after the activity has begun.
 */
function mayCancel(world: World, { state, thereTime, bill }: SignUp, activity: Activity) {
  if (state === 'cancelled')
    refuse('报名已取消')
  if (thereTime || phaseOf(world, activity))
    refuse('活动已开始，不能取消报名')
  // Free activities skip this limit, since `bill.goods` is 0. A paid one is refused 90 minutes
  // before the start, but passes at exactly two hours.
  if (bill.goods && activity.startTime - world.now() < 2 * HOUR)
    refuse('活动开始前2小时内不允许退款')
}

export default [
  get(`${ACTIVITY}/communityActivityUserById`, ({ world, input }) => {
    const activity = shown(world, input.activityId)
    return { ...activityRecord(world, activity), content: activity.content }
  }),
  get(`${ACTIVITY}/communityActivityEnroll`, ({ world, input, page }) => page(guestsOf(world, shown(world, input.activityId)).map(({ id, userId, payTime }) => {
    const { icon, nickName, vipCode } = find(world.users, userId, '用户')
    return { id, img: icon, userName: nickName, vipCode, createTime: timeText(payTime!) }
  }))),

  ...singleEndpoints<SignUp>(ORDER, world => world.signUps, (call) => {
    const activity = shown(call.world, call.input.activityId)
    if (phaseOf(call.world, activity))
      refuse('活动已开始，不能报名')
    // The code is the activity id followed by six digits from 100000 to 999999. `earlier` holds
    // this user's sign-ups for the activity in any state, unpaid and cancelled ones included.
    return {
      subject: '活动报名',
      cents: activity.price,
      facts: { activityId: activity.id, code: `${activity.id}${Math.floor(100_000 + Math.random() * 900_000)}` },
      earlier: own(call).filter(({ activityId }) => activityId === activity.id),
      had: '您已报名该活动',
    }
  }),

  get(`${ORDER}/communityEnrollStatistics`, (call) => {
    // `dateTime` is a prefix of the day text, so a year and month select that whole month.
    const signUps = places(call).filter(signUp => signedUpOn(signUp).startsWith(call.input.dateTime))
    const count = (type: number) => signUps.filter(signUp => activityOf(call.world, signUp).activityType === type).length
    // From index 8 on, the day text holds the day of the month: 'YYYY-MM-07' gives 7. The set
    // drops days with several sign-ups.
    return { redNum: count(1), playNum: count(2), activityDayList: [...new Set(signUps.map(signUp => Number(signedUpOn(signUp).slice(8))))] }
  }),
  get(`${ORDER}/communityEnrollList`, (call) => {
    const { world, input: { dateActivityTime: day }, page } = call
    const weekAgo = midnight(world.now(), -6)
    return page(places(call).filter(signUp => day ? signedUpOn(signUp) === day : signUp.payTime! >= weekAgo).map((signUp) => {
      const activity = activityOf(world, signUp)
      // Counts whole days until the start: 36 hours give 1, and an activity already begun gives 0
      // instead of a negative number.
      return {
        ...activityRecord(world, activity),
        ...checkIn(signUp),
        distanceStartDay: Math.max(0, Math.floor((activity.startTime - world.now()) / DAY)),
        price: yuan(signUp.bill.goods),
        orderId: signUp.id,
      }
    }))
  }),
  get(`${ORDER}/communityEnrollDetail`, (call) => {
    const signUp = places(call).find(({ activityId }) => `${activityId}` === call.input.activityId) ?? refuse('您未报名该活动')
    return { ...activityRecord(call.world, activityOf(call.world, signUp)), ...checkIn(signUp), qrCodeUrl: `/media/signUps/${signUp.code}` }
  }),
  get(`${ORDER}/communityActivityOrderById`, (call) => {
    const { id, bill } = find(own(call), call.input.orderId, '报名')
    return { id, orderPrice: yuan(bill.goods), totalRealPrice: yuan(bill.cash), deUsePrice: yuan(bill.use), deAccPrice: yuan(bill.money) }
  }),
  get(`${ORDER}/communityActivityCancelOrder`, (call) => {
    const signUp = find(own(call), call.input.orderId, '报名')
    // Has to run before `cancel`, as the refusals come from here.
    mayCancel(call.world, signUp, activityOf(call.world, signUp))
    cancel(call.world, signUp)
  }),
]
