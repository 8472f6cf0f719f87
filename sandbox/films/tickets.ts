/*
 * Books cinema seats and derives what state a ticket order is in. orderTickets checks the request
 * against the computed seat plan and earlier orders, has the bill calculated, and stores a
 * purchase in world.tickets. That list is also what seatsOf reads, so a stored order blocks its
 * seats without any further step.
 */
import type { User } from '../people/users'
import type { Wish } from '../wallet/money'
import type { Purchase } from '../wallet/purchases'
import type { World } from '../world'
import type { Show } from './cinemas'
import { refuse } from '../route'
import { MINUTE } from '../time'
import { calculateBill } from '../wallet/money'
import { cancelPurchase, createPurchase, markPaid } from '../wallet/purchases'
import { findShow, seatPlanOf } from './cinemas'

export const MAX_SEATS = 4

export interface TicketOrder extends Purchase {
  showId: string
  /** Seat names such as "3排7座". */
  seats: string[]
  /** The pickup code is sent to this number. */
  mobile: string
}

export function seatsOf(world: World, show: Show) {
  // Unpaid orders hold their seats, too; only cancelling frees them.
  const taken = new Set(world.tickets.filter(({ showId, state }) => showId === show.id && state !== 'cancelled').flatMap(({ seats }) => seats))
  return seatPlanOf(show).map(seat => ({ ...seat, isTaken: seat.isSold || taken.has(seat.seatNo) }))
}

export function ticketBill(user: User, { netPrice, sellPrice }: Show, count: number, wish: Wish) {
  // Only the gap between the two prices can be deducted. Two 3D seats at 5280 and 4650 cents give
  // goods of 10560 and a deductible part of 1260.
  return calculateBill({ goods: netPrice * count, freight: 0, deductible: (netPrice - sellPrice) * count }, user.wallet, wish)
}

export function orderTickets(world: World, user: User, { showId, seats, mobile, wish }: { showId: unknown, seats: string[], mobile: string, wish: Wish }) {
  const show = findShow(showId)
  if (show.begin <= world.now())
    refuse('该场次已停止售票')
  if (!/^\d{11,}$/.test(mobile))
    refuse('手机号码格式不正确')
  // The set drops repeated names, so a smaller size reveals a seat that was requested twice.
  if (!seats.length || seats.length > MAX_SEATS || new Set(seats).size < seats.length)
    refuse(`每单可购 1 至 ${MAX_SEATS} 张票`)
  const places = seatsOf(world, show)
  for (const name of seats) {
    const seat = places.find(({ seatNo }) => seatNo === name) ?? refuse(`没有${name}`)
    if (seat.isTaken)
      refuse(`${name}已被选走，请重新选座`)
    if (seat.partner && !seats.includes(seat.partner))
      refuse('情侣座须成对购买')
  }

  const order: TicketOrder = createPurchase(world, user, '电影票', ticketBill(user, show, seats.length, wish), { showId: show.id, seats, mobile })
  world.tickets.push(order)
  // With nothing left to pay in cash, no payment will follow that could complete the order.
  if (!order.bill.cash)
    markPaid(world, order)
  return order
}

export function cancelTickets(world: World, order: TicketOrder) {
  if (order.state === 'paid')
    refuse('电影票售出后不支持退换')
  cancelPurchase(world, order)
}

/** The app's state code: 10 unpaid, 11 issuing tickets, 13 cancelled, 20 ready to use, 21 show over. */
export function ticketState(world: World, { state, payTime, showId }: TicketOrder) {
  if (state !== 'paid')
    return state === 'unpaid' ? 10 : 13
  // This comes before the check for the show's end, so a fresh payment counts as issuing for a
  // full minute in any case.
  if (world.now() - payTime! < MINUTE)
    return 11
  return findShow(showId).end > world.now() ? 20 : 21
}
