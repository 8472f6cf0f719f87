/** When the hours of a day begin that can be booked: the first from 08:00 to 09:00, the last until midnight. */
export const SERVE_HOURS = Array.from({ length: 16 }, (_, index) => 8 + index)

const clock = (hour: number) => `${hour}:00`.padStart(5, '0')
export const startText = (hour: number) => `${clock(hour)}:00`
export const slotText = (hour: number) => `${clock(hour)}-${clock(hour + 1)}`
