import type { World } from '../world'
import { HOUR, midnight } from '../time'
import { receivePayment } from '../wallet/payments'
import { payPurchase } from '../wallet/purchases'
import { programme } from './cinemas'
import { CINEMAS } from './films.seed'
import { cancelTickets, orderTickets, seatsOf } from './tickets'

/** Lets the first person have been to the cinema before: tickets in every state. */
export function seedTickets(world: World) {
  const [user] = world.users
  const begin = world.now()
  const at = (hoursAgo: number) => world.advanceClock(begin - hoursAgo * HOUR - world.now())

  const order = (hoursAgo: number, place: number, count: number) => {
    at(hoursAgo)
    const show = programme(CINEMAS[place], midnight(world.now(), 1))[place]
    const seats = seatsOf(world, show).filter(({ isTaken, partner }) => !isTaken && !partner).slice(-count)
    return orderTickets(world, user, { showId: show.id, seats: seats.map(({ seatNo }) => seatNo), mobile: user.mobile!, wish: { use: 0, money: 0 } })
  }
  const paid = (...asked: Parameters<typeof order>) => receivePayment(world, payPurchase(world, user, order(...asked)))

  paid(300, 1, 2)
  cancelTickets(world, order(100, 2, 1))
  paid(2, 3, 2)
  paid(0, 2, 1) // The cinema needs a minute for it.
  order(0, 1, 3)
}
