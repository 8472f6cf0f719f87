import type { CinemaSeed, FilmSeed } from './films.seed'
import { refuse } from '../route'
import { DAY, MINUTE } from '../time'
import { CINEMAS, FILMS } from './films.seed'

export interface Show {
  id: string
  cinema: CinemaSeed
  film: FilmSeed
  hall: string
  version: string
  begin: number
  end: number
  /** The price of one seat in cents: `netPrice` without and `sellPrice` with the highest deduction. */
  netPrice: number
  sellPrice: number
}

export interface Seat {
  row: number
  /** The column in the seat plan; aisles take columns, too. */
  column: number
  seatNo: string
  /** The name of the other seat of a couple seat. */
  partner?: string
  /** Sold outside the app. */
  isSold: boolean
}

const PRICES: Record<string, number> = { 'IMAX': 6850, '3D': 5280, '杜比': 5600, '2D': 4250 }

/** Hashes a text to a number from 0 to 99, so that a show always has the same sold seats. */
const hashPercent = (text: string) => [...text].reduce((sum, letter) => (sum + letter.codePointAt(0)!) * 7919 % 1_000_003, 1) % 100

/** The shows of a cinema on a day, computed from the date. Each hall plays its films one after another. */
export function showsOn(cinema: CinemaSeed, day: number): Show[] {
  const films = cinema.filmIds.map(id => FILMS.find(film => film.id === id)!)
  return cinema.halls.flatMap((hall, place) => {
    const shows: Show[] = []
    for (let minute = 9 * 60 + 40 + place * 35; minute < 23 * 60;) {
      const film = films[(place * 2 + shows.length + Math.round(day / DAY)) % films.length]
      const [version] = film.versionTypes.split(' ')
      const begin = day + minute * MINUTE
      const netPrice = PRICES[version]
      shows.push({ id: [cinema.id, day, place, shows.length].join('-'), cinema, film, hall, version, begin, end: begin + film.duration * MINUTE, netPrice, sellPrice: Math.round(netPrice * 0.088) * 10 })
      minute += Math.ceil((film.duration + 15) / 5) * 5
    }
    return shows
  })
}

export function findShow(id: unknown): Show {
  const [cinemaId, day] = `${id}`.split('-').map(Number)
  const cinema = CINEMAS.find(({ id }) => id === cinemaId)
  return (cinema && showsOn(cinema, day).find(show => show.id === `${id}`)) ?? refuse('场次不存在')
}

/** The last row has couple seats; halls named 情侣 have three such rows. */
export function seatPlanOf({ id, hall }: Pick<Show, 'id' | 'hall'>): Seat[] {
  const [rows, seats] = hall.includes('巨幕') ? [12, 18] : hall.includes('儿童') ? [6, 10] : [9, 14]
  const coupleRows = hall.includes('情侣') ? 3 : 1
  const soldPercent = 10 + hashPercent(id) / 2
  return Array.from({ length: rows * seats }, (_, index) => {
    const row = Math.floor(index / seats) + 1
    const seat = index % seats + 1
    const seatName = (seat: number) => `${row}排${seat}座`
    return {
      row,
      column: seat + Number(seat > 4) + Number(seat > seats - 4),
      seatNo: seatName(seat),
      partner: row > rows - coupleRows ? seatName(seat % 2 ? seat + 1 : seat - 1) : undefined,
      // The first two seats of each row always stay free.
      isSold: seat > 2 && hashPercent(`${id}/${row}/${Math.ceil(seat / 2)}`) < soldPercent,
    }
  })
}
