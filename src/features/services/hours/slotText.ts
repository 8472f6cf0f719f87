/**
 * Writes hours as text: 8 starts at `08:00:00` and spans `08:00-09:00`.
 */
const clock = (hour: number) => `${hour}:00`.padStart(5, '0')
export const startText = (hour: number) => `${clock(hour)}:00`
export const slotText = (hour: number) => `${clock(hour)}-${clock(hour + 1)}`
