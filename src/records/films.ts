import type { Deduction, DeductPrice } from './checkout'
import type { Joined, Numeric } from './common'

/** The user's position. */
export interface NearMe { latitude?: Numeric, longitude?: Numeric, cityName?: string }

export interface Cinema {
  cinemaId: Numeric
  cinemaName: string
  address?: string
  latitude?: Numeric
  longitude?: Numeric
  /** The distance in metres. */
  ranges?: Numeric
}

export interface Film {
  id: Numeric
  filmId?: Numeric
  name: string
  pic: string
  versionTypes?: string
  grade?: Numeric
  director?: string
  cast?: string
  /** The length in minutes. */
  duration?: Numeric
  filmTypes?: string
}

export interface FilmCinemas {
  filmName: string
  filmPic: string
  versionTypes?: string
  filmGrade?: Numeric
  language?: string
  filmTypes?: string
  publishDate?: string
  /** The number of users who want to see it. */
  like?: Numeric
  cinemaDatas?: { list?: (Cinema & { showTime?: string, distance?: string })[] }
}

export interface Show {
  showId: Numeric
  cinemaId: Numeric
  showTime: Numeric
  closeTime?: Numeric
  planType?: string
  language?: string
  hallName?: string
  sellPrice: Numeric
  /** The price of a seat without deductions. */
  netPrice: Numeric
  /** The largest number of seats in one order. */
  restrictions?: Numeric
}

export interface ShowDay { showDate: string, schedules: Show[] }

export interface Seat {
  seatId: Numeric
  /** For example "5排7座". */
  seatNo: string
  rowNo: Numeric
  columnNo: Numeric
  /** "LK" means taken. */
  status: string
  lovestatus?: Numeric
}

/** `seat` holds the names of the chosen seats. */
export interface TicketQuestion { cinemaId: Numeric, showId: Numeric, seat: Joined, dePrices: Deduction[] }

export interface TicketPrice {
  filmName: string
  totalPrice: Numeric
  /** The cash still due. */
  payPrice: Numeric
  ticketStartTime?: Numeric
  ticketEndTime?: Numeric
  /** Deduction money, consumption money and balance, in this order. */
  deductPrices?: DeductPrice[]
}

export interface TicketOrder {
  cinemaId: Numeric
  showId: Numeric
  clientMobile: string
  dePrices: Deduction[]
  seat: Pick<Seat, 'seatNo' | 'lovestatus'>[]
}

export interface FilmOrder {
  id: Numeric
  orderState: Numeric
  createTime?: Numeric
  cinemaName: string
  cinemaAddress?: string
  cinemaLatitude?: Numeric
  cinemaLongitude?: Numeric
  filmPic: string
  filmName: string
  planType?: string
  language?: string
  showTime: Numeric
  hallName?: string
  seat: string
  payPrice: Numeric
}

export interface FilmOrderDetail extends FilmOrder {
  orderNo: string
  showVersionType?: string
  totalPrice: Numeric
  clientMobile?: string
  payCloseTimeL?: Numeric
  ticketImage?: string
  ticketCode?: string
}
