import type { Seat } from '@/records/films'
import type { Numeric } from '@/records/user'

/** A seat as the plan draws it and the ticket order gets it. */
export interface HallSeat {
  YCoord: number
  XCoord: number
  SeatCode: Numeric
  /** 0 can't be had. */
  Status: 0 | 1
  RowNum: string
  ColumnNum: string
  Price: Numeric
  xyseat: string
  /** Of a seat for two. */
  flag?: Numeric
}

export function hallSeat({ rowNo, columnNo, seatId, seatNo = '', status, lovestatus }: Seat, netPrice: Numeric): HallSeat {
  const [RowNum, rest = ''] = seatNo.split('排')
  return {
    YCoord: Number(rowNo),
    XCoord: Number(columnNo),
    SeatCode: seatId,
    Status: status === 'LK' ? 0 : 1,
    RowNum,
    ColumnNum: rest.split('座')[0],
    Price: netPrice,
    xyseat: seatNo,
    flag: lovestatus,
  }
}

export const seatName = ({ RowNum, ColumnNum }: Pick<HallSeat, 'RowNum' | 'ColumnNum'>) => `${RowNum}排${ColumnNum}座`
export const isForTwo = ({ flag }: HallSeat) => !!flag && `${flag}` !== '0'

/** The seats for two as pairs: in a row, each takes the free neighbour at its right. */
export function couples(seats: HallSeat[]) {
  const halves = seats.filter(isForTwo).sort((one, other) => one.YCoord - other.YCoord || one.XCoord - other.XCoord)
  const pairs = new Map<Numeric, HallSeat>()
  halves.forEach((seat, index) => {
    const next = halves[index + 1]
    if (!pairs.has(seat.SeatCode) && next?.YCoord === seat.YCoord && next.XCoord === seat.XCoord + 1) {
      pairs.set(seat.SeatCode, next)
      pairs.set(next.SeatCode, seat)
    }
  })
  return pairs
}
