import type { Numeric } from '@/records/common'
import type { Seat } from '@/records/films'

/** A seat in the format of the seat plan and the ticket order. */
export interface HallSeat {
  YCoord: number
  XCoord: number
  SeatCode: Numeric
  /** 0: taken. */
  Status: 0 | 1
  RowNum: string
  ColumnNum: string
  Price: Numeric
  xyseat: string
  /** Set for couple seats. */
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
export const isCoupleSeat = ({ flag }: HallSeat) => !!flag && `${flag}` !== '0'

/** Maps each half of a couple seat to the other half, its neighbour in the same row. */
export function pairCoupleSeats(seats: HallSeat[]) {
  const halves = seats.filter(isCoupleSeat).sort((one, other) => one.YCoord - other.YCoord || one.XCoord - other.XCoord)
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
