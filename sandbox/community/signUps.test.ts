/*
 * Tests check-in and cancelling through the endpoints, with a fresh world for each test.
 * `signUpAndPay` brings a resident to a paid sign-up and hands back functions to scan its code and
 * cancel it, which return the response message. Balances are compared in cents.
 */
import { expect, it } from 'vitest'
import { createClient } from '../testing'
import { HOUR } from '../time'
import { createWorld } from '../world'

const ORDER = '/community/communityActivityOrder'
/** The seeded first user provides the services of this activity's community. */
const ACTIVITY = 7863

/** Signs a resident up and pays from the balance. */
async function signUpAndPay() {
  const world = createWorld()
  const guest = world.users.find(({ id }) => id === 1013)!
  // A known balance makes the later sums checkable: 5000 cents less the 19 yuan paid leave 3100.
  guest.wallet.money = 5000
  const ask = createClient(world, guest.mobile)
  const { data: { orderNo, price } } = await ask(`${ORDER}/buyNowSubmitOrder`, { activityId: ACTIVITY, type: 1, dePrices: [{ type: 40, price: 19 }] })
  // The balance covers the whole price, so no cash is due.
  expect(price).toBe(0)
  await ask(`${ORDER}/payOrder`, { orderId: orderNo, payType: 99 })
  const { data: { qrCodeUrl } } = await ask(`${ORDER}/communityEnrollDetail`, { activityId: ACTIVITY }, 'GET')
  const qrCode = qrCodeUrl.split('/').at(-1)
  // Without a mobile number the client acts as its default user, whose scan the community accepts.
  const scan = async (mobile?: string) => (await createClient(world, mobile)(`${ORDER}/scanConfirm`, { qrCode }, 'GET')).msg
  const signUp = world.signUps.at(-1)!
  return { world, guest, signUp, scan, cancel: async () => (await ask(`${ORDER}/communityActivityCancelOrder`, { orderId: signUp.id }, 'GET')).msg }
}

it('checks a resident in once, by the community\'s staff, and then refuses to cancel', async () => {
  const { world, guest, signUp, scan, cancel } = await signUpAndPay()
  // Being the provider of another community must not be enough.
  const otherProvider = world.users.find(({ id }) => id === 1020)!.mobile
  expect(await scan(guest.mobile)).toBe('您不是该社区的服务商')
  expect(await scan(otherProvider)).toBe('您不是该社区的服务商')
  expect(signUp.checkInTime).toBeUndefined()
  await scan()
  expect(signUp.checkInTime).toBeTruthy()
  expect(await scan()).toBe('该成员已签到')
  expect(await cancel()).toBe('活动已开始，不能取消报名')
  expect(guest.wallet.money).toBe(3100)
})

it('refunds a cancelled sign-up once and rejects its code', async () => {
  const { guest, signUp, scan, cancel } = await signUpAndPay()
  await cancel()
  expect(await cancel()).toBe('报名已取消')
  // A second refund would have brought the balance to 6900.
  expect(guest.wallet.money).toBe(5000)
  expect(await scan()).toBe('无效的签到码')
  expect(signUp.checkInTime).toBeUndefined()
})

it('refuses to cancel a paid sign-up within two hours of the start', async () => {
  const { world, guest, cancel } = await signUpAndPay()
  // Moves the clock to one hour before the start, inside the two-hour limit but before the
  // activity begins.
  world.advanceClock(world.activities.find(({ id }) => id === ACTIVITY)!.startTime - world.now() - HOUR)
  expect(await cancel()).toBe('活动开始前2小时内不允许退款')
  expect(guest.wallet.money).toBe(3100)
})
