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
  /** Of one seat, in cents: in full, and with all deduction money that it takes. */
  netPrice: number
  sellPrice: number
}

export interface Place {
  /** On the plan of the hall, aisles included. */
  row: number
  column: number
  seatNo: string
  /** The other half of a seat for two. */
  partner?: string
  /** Somebody bought it at the counter. */
  isSold: boolean
}

const PRICES: Record<string, number> = { 'IMAX': 6850, '3D': 5280, '杜比': 5600, '2D': 4250 }

/** Always the same number for the same text, below 100; any other for one that is nearly the same. */
const chance = (text: string) => [...text].reduce((sum, letter) => (sum + letter.codePointAt(0)!) * 7919 % 1_000_003, 1) % 100

/** What a cinema plays on a day, the same however often it is asked: in each hall one film after another. */
export function programme(cinema: CinemaSeed, day: number): Show[] {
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
  return (cinema && programme(cinema, day).find(show => show.id === `${id}`)) ?? refuse('场次不存在')
}

/** The seats of a hall, with an aisle at each side; in its last row sit couples, in some halls in the last three. */
export function seatPlanOf({ id, hall }: Pick<Show, 'id' | 'hall'>): Place[] {
  const [rows, seats] = hall.includes('巨幕') ? [12, 18] : hall.includes('儿童') ? [6, 10] : [9, 14]
  const couples = hall.includes('情侣') ? 3 : 1
  const busy = 10 + chance(id) / 2
  return Array.from({ length: rows * seats }, (_, index) => {
    const row = Math.floor(index / seats) + 1
    const seat = index % seats + 1
    const name = (seat: number) => `${row}排${seat}座`
    return {
      row,
      column: seat + Number(seat > 4) + Number(seat > seats - 4),
      seatNo: name(seat),
      partner: row > rows - couples ? name(seat % 2 ? seat + 1 : seat - 1) : undefined,
      // Those at the wall are the last to go.
      isSold: seat > 2 && chance(`${id}/${row}/${Math.ceil(seat / 2)}`) < busy,
    }
  })
}
