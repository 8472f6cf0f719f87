/*
 * Fills the ticket list by running the regular order, payment and cancellation functions at
 * shifted clock times, so the seeds obey the same rules as real bookings. The orders run from
 * oldest to newest, and the last ones return the clock to its start.
 */
import type { World } from '../world'
import { HOUR, midnight } from '../time'
import { receivePayment } from '../wallet/payments'
import { payPurchase } from '../wallet/purchases'
import { showsOn } from './cinemas'
import { CINEMAS } from './films.seed'
import { cancelTickets, orderTickets, seatsOf } from './tickets'

/** Creates ticket orders of the first user in every state. */
export function seedTickets(world: World) {
  const [user] = world.users
  const start = world.now()
  const setTime = (hoursAgo: number) => world.advanceClock(start - hoursAgo * HOUR - world.now())

  const order = (hoursAgo: number, cinemaIndex: number, count: number) => {
    setTime(hoursAgo)
    const show = showsOn(CINEMAS[cinemaIndex], midnight(world.now(), 1))[cinemaIndex]
    // Couple seats are skipped because orderTickets refuses half a pair. Taking seats from the end
    // leaves the front rows free.
    const seats = seatsOf(world, show).filter(({ isTaken, partner }) => !isTaken && !partner).slice(-count)
    return orderTickets(world, user, { showId: show.id, seats: seats.map(({ seatNo }) => seatNo), mobile: user.mobile!, wish: { use: 0, money: 0 } })
  }
  const orderAndPay = (...args: Parameters<typeof order>) => receivePayment(world, payPurchase(world, user, order(...args)))

  orderAndPay(300, 1, 2)
  cancelTickets(world, order(100, 2, 1))
  orderAndPay(2, 3, 2)
  orderAndPay(0, 2, 1) // An order counts as "issuing tickets" for one minute after payment.
  order(0, 1, 3)
}
