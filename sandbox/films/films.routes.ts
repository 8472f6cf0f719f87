/*
 * Serves the cinema screens: finding cinemas and shows, choosing seats, pricing them and managing
 * the user's ticket orders. Handlers look up seed records or computed shows, leave booking rules
 * and bills to the ticket and purchase functions, and shape the results with the record helpers.
 * Amounts stay in cents until yuan converts them for the response. A booking goes from showSeat
 * through payinfo, which creates no order, to createfilmOrder, and then to filmPay if cash is due.
 */
import type { Call, Numeric } from '../route'
import type { World } from '../world'
import type { Show } from './cinemas'
import type { CinemaSeed, FilmSeed } from './films.seed'
import type { TicketOrder } from './tickets'
import { distance } from '../places/distance'
import { find, get, post } from '../route'
import { dayOf, midnight, MINUTE, timeText } from '../time'
import { readWish, yuan } from '../wallet/money'
import { payPurchase } from '../wallet/purchases'
import { findShow, showsOn } from './cinemas'
import { CINEMAS, FILMS } from './films.seed'
import { cancelTickets, MAX_SEATS, orderTickets, seatsOf, ticketBill, ticketState } from './tickets'

/** The number of days with tickets on sale, including today. */
const DAYS = 5

interface Location { latitude?: Numeric, longitude?: Numeric }

const cinemaRecord = ({ id, name, address, lat, lon }: CinemaSeed) => ({ cinemaId: id, cinemaName: name, address, latitude: lat, longitude: lon })
/**
 * Leaves out language, publishDate and like, which filmCinemaList sends on its own. The id stays
 * in the record and is repeated as filmId.
 */
const filmRecord = ({ language: _, publishDate, like, ...film }: FilmSeed) => ({ ...film, filmId: film.id })

/**
 * Missing coordinates become NaN. A distance of NaN counts as 0, because the sort needs real
 * numbers; if all distances are 0, the stable sort keeps the order of CINEMAS.
 */
function cinemasByDistance({ latitude, longitude }: Location) {
  const here = { lat: Number(latitude), lon: Number(longitude) }
  return CINEMAS
    .map(cinema => ({ cinema, ranges: distance(here, cinema) || 0 }))
    .sort((one, other) => one.ranges - other.ranges)
}

/**
 * Names the first three days relative to today and later ones by weekday. With daysAhead 3 and the
 * date 2026-12-12, the list has no entry, so the result is "周六 12-12". A date without a time is
 * parsed as UTC, hence getUTCDay.
 */
function dayLabel(daysAhead: number, time: number) {
  const date = dayOf(time)
  return `${['今天', '明天', '后天'][daysAhead] ?? `周${'日一二三四五六'[new Date(date).getUTCDay()]}`} ${date.slice(5)}`
}

/** Future shows of a film in a cinema, grouped by day. */
function upcomingShows(world: World, cinema: CinemaSeed, filmId: Numeric) {
  // Labels are made before empty days are dropped, so tomorrow is still called tomorrow if today
  // has no shows left. Callers can rely on each returned day having at least one show.
  return Array.from({ length: DAYS }, (_, daysAhead) => {
    const day = midnight(world.now(), daysAhead)
    // Film ids are compared as text because the request may carry a number or a string. Sorting is
    // needed since showsOn lists the shows hall by hall, not by time.
    const shows = showsOn(cinema, day)
      .filter(({ film, begin }) => `${film.id}` === `${filmId}` && begin > world.now())
      .sort((one, other) => one.begin - other.begin)
    return { showDate: dayLabel(daysAhead, day), shows }
  }).filter(({ shows }) => shows.length)
}

function showRecord({ id, cinema, film, hall, version, begin, end, netPrice, sellPrice }: Show) {
  return {
    showId: id,
    cinemaId: cinema.id,
    showTime: begin,
    closeTime: end,
    planType: version,
    language: film.language,
    hallName: hall,
    sellPrice: yuan(sellPrice),
    netPrice: yuan(netPrice),
    restrictions: MAX_SEATS,
  }
}

/**
 * An order stores only the show's id, so cinema, film, hall and times are computed again by
 * findShow. Changes to the seeds therefore also change how existing orders look, or make findShow
 * refuse them.
 */
function orderRecord(world: World, order: TicketOrder) {
  const { cinema, film, hall, version, begin } = findShow(order.showId)
  const state = ticketState(world, order)
  // The code appears once tickets are issued and stays after the show. It joins the order id and
  // the last six digits of the show id: order 100123 for show 8101-1781222400000-0-2 gets
  // 100123000002.
  const ticketCode = state >= 20 ? `${order.id}${order.showId.replaceAll('-', '').slice(-6)}` : undefined
  return {
    id: order.id,
    orderNo: order.orderNo,
    orderState: state,
    createTime: order.createTime,
    cinemaName: cinema.name,
    cinemaAddress: cinema.address,
    cinemaLatitude: cinema.lat,
    cinemaLongitude: cinema.lon,
    filmPic: film.pic,
    filmName: film.name,
    planType: version,
    showVersionType: `${film.language}${version}`,
    language: film.language,
    showTime: begin,
    hallName: hall,
    seat: order.seats.join(),
    totalPrice: yuan(order.bill.goods),
    payPrice: yuan(order.bill.cash),
    clientMobile: order.mobile,
    payCloseTimeL: order.payTime,
    ticketCode,
    ticketImage: ticketCode && `/media/tickets/${ticketCode}`,
  }
}

/**
 * Narrows the tickets to the user's own before searching, so another user's order id is treated
 * like one that doesn't exist.
 */
const findOwnTicketOrder = ({ world, user, input }: Call) => find(world.tickets.filter(({ userId }) => userId === user.id), input.orderid, '订单')

export default [
  get('/app/film/nearbyCinema', ({ input, page }) => page(cinemasByDistance(input).map(({ cinema, ranges }) => ({ ...cinemaRecord(cinema), ranges })))),
  get('/app/film/hotList', () => FILMS.map(filmRecord)),
  get('/app/film/cinemaInfo', ({ input }) => {
    const cinema = find(CINEMAS, input.cinemaId, '影院')
    return { info: cinemaRecord(cinema), films: cinema.filmIds.map(id => filmRecord(find(FILMS, id))) }
  }),
  get('/app/film/cinemaSchedule', ({ world, input }) =>
    upcomingShows(world, find(CINEMAS, input.cinemaId, '影院'), input.filmId)
      .map(({ showDate, shows }) => ({ showDate, schedules: shows.map(showRecord) }))),
  get('/app/film/filmCinemaList', ({ world, input, page }) => {
    const { id, name, pic, versionTypes, grade, language, filmTypes, publishDate, like } = find(FILMS, input.filmid, '影片')
    // Filtering keeps the order by distance. Without an area, cinemas of all districts pass.
    const cinemas = cinemasByDistance(input)
      .filter(({ cinema }) => cinema.filmIds.includes(id) && (!input.area || cinema.district === input.area))
      .map(({ cinema, ranges }) => {
        // The first remaining day holds the next show. A cinema with no show in the sale period
        // stays in the list, but without a showTime.
        const [next] = upcomingShows(world, cinema, id)
        return {
          ...cinemaRecord(cinema),
          showTime: next && `${next.showDate} ${timeText(next.shows[0].begin).slice(11, 16)}`,
          distance: `${(ranges / 1000).toFixed(1)}km`,
        }
      })
    return { filmName: name, filmPic: pic, versionTypes, filmGrade: grade, language, filmTypes, publishDate, like, cinemaDatas: { list: page(cinemas).datas } }
  }),
  get('/app/film/showSeat', ({ world, input }) => ({
    seats: seatsOf(world, findShow(input.showId)).map(({ row, column, seatNo, partner, isTaken }) => ({
      seatId: `${input.showId}/${seatNo}`,
      seatNo,
      rowNo: row,
      columnNo: column,
      status: isTaken ? 'LK' : 'N',
      lovestatus: partner ? 1 : 0,
    })),
  })),

  post('/app/film/payinfo', ({ world, user, input }) => {
    const show = findShow(input.showId)
    // Only the number of seats affects the price, so "3排7座,3排8座" counts as 2. Whether the seats
    // are free is checked later by orderTickets.
    const bill = ticketBill(user, show, `${input.seat}`.split(',').length, readWish(input.dePrices))
    return {
      filmName: show.film.name,
      totalPrice: yuan(bill.goods),
      payPrice: yuan(bill.cash),
      ticketStartTime: world.now() + 5 * MINUTE,
      ticketEndTime: world.now() + 40 * MINUTE,
      deductPrices: [
        { payType: 10, deVal: yuan(bill.offset), orgVal: yuan(user.wallet.offset) },
        { payType: 30, deVal: yuan(bill.use), orgVal: yuan(user.wallet.use) },
        { payType: 40, deVal: yuan(bill.money), orgVal: yuan(user.wallet.money) },
      ],
    }
  }),
  post<{ showId: string, clientMobile: string, seat: { seatNo: string }[], dePrices: [] }>('/app/film/createfilmOrder', ({ world, user, input }) => {
    const { showId, clientMobile, seat, dePrices } = input
    const { id, bill } = orderTickets(world, user, { showId, seats: seat.map(({ seatNo }) => seatNo), mobile: `${clientMobile}`, wish: readWish(dePrices) })
    // A needPay of 0 means that deductions covered the whole price; orderTickets has then already
    // marked the order as paid.
    return { needPay: bill.cash ? 1 : 0, orderId: id }
  }),
  post('/app/film/filmPay', call => ({ payInfo: payPurchase(call.world, call.user, findOwnTicketOrder(call)) })),

  get('/app/film/filmOrderPage', ({ world, user, page }) => page(world.tickets.filter(({ userId }) => userId === user.id).reverse().map(order => orderRecord(world, order)))),
  get('/app/film/filmOrderInfo', call => orderRecord(call.world, findOwnTicketOrder(call))),
  post('/app/film/filmOrderCancel', call => cancelTickets(call.world, findOwnTicketOrder(call))),
]
