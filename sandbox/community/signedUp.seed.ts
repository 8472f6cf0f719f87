/*
 * Builds earlier sign-ups with the same `buy` and `pay` functions as live ones, moving the world's
 * clock before each and back when done.
 */
import type { World } from '../world'
import { find } from '../route'
import { HOUR, MINUTE } from '../time'
import { price } from '../wallet/money'
import { receivePayment } from '../wallet/payments'
import { buy, pay } from '../wallet/purchases'
import { ACTIVITIES } from './activities.seed'

/** Lets people have signed up for what their communities offer, and some of them have been there. */
export function signUpEarlier(world: World) {
  const begin = world.now()
  for (const { id, guests, seen = 0 } of ACTIVITIES) {
    const { startTime, price: goods } = find(world.activities, id)
    guests.forEach((userId, index) => {
      // The last guest signs up 7 hours before the earlier of `begin` and the start, the one
      // before 14 hours, so the payments run in guest order.
      world.advance(Math.min(begin, startTime) - (guests.length - index) * 7 * HOUR - world.now())
      const user = find(world.users, userId)
      const bill = price({ goods, freight: 0, deductible: 0 }, user.wallet, { use: 0, money: 0 })
      const signUp = buy(world, user, '活动报名', bill, { activityId: id, code: `${id}${userId}`, thereTime: index < seen ? startTime + index * MINUTE : undefined })
      world.signUps.push(signUp)
      // Method 99 is used when the bill leaves no cash to pay, otherwise 20.
      const payment = pay(world, user, signUp, bill.cash ? 20 : 99)
      if (payment)
        receivePayment(world, payment)
    })
  }
  world.advance(begin - world.now())
}
