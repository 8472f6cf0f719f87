/*
 * Runs seeded sign-ups through the regular purchase and payment functions, setting the clock back
 * for each one and restoring it at the end.
 */
import type { World } from '../world'
import { find } from '../route'
import { HOUR, MINUTE } from '../time'
import { calculateBill } from '../wallet/money'
import { receivePayment } from '../wallet/payments'
import { createPurchase, payPurchase } from '../wallet/purchases'
import { ACTIVITIES } from './activities.seed'

/** Signs users up for the seeded activities, some of them with a check-in. */
export function seedSignUps(world: World) {
  const start = world.now()
  for (const { id, guests, checkedIn = 0 } of ACTIVITIES) {
    const { startTime, price: goods } = find(world.activities, id)
    guests.forEach((userId, index) => {
      // `advanceClock` takes a difference, hence the subtraction of the current time. Three guests
      // sign up 21, 14 and 7 hours before the start or the seeding moment, whichever is earlier.
      world.advanceClock(Math.min(start, startTime) - (guests.length - index) * 7 * HOUR - world.now())
      const user = find(world.users, userId)
      const bill = calculateBill({ goods, freight: 0, deductible: 0 }, user.wallet, { use: 0, money: 0 })
      // The first `checkedIn` guests get check-in times one minute apart, beginning at the start.
      const signUp = createPurchase(world, user, '活动报名', bill, { activityId: id, code: `${id}${userId}`, checkInTime: index < checkedIn ? startTime + index * MINUTE : undefined })
      world.signUps.push(signUp)
      const payment = payPurchase(world, user, signUp, bill.cash ? 20 : 99)
      if (payment)
        receivePayment(world, payment)
    })
  }
  world.advanceClock(start - world.now())
}
