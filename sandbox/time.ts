// In milliseconds.
export const MINUTE = 60_000
export const HOUR = 60 * MINUTE
export const DAY = 24 * HOUR

/** As a server in China writes a time. */
export const timeText = (time: number) => new Date(time + 8 * HOUR).toISOString().slice(0, 19).replace('T', ' ')
export const dayOf = (time: number) => timeText(time).slice(0, 10)
/** What people call an order: the day on which it was placed, and its id. */
export const orderNumber = (id: number, time: number) => `${dayOf(time).replaceAll('-', '')}${id}`

/** The beginning of a day ("2026-03-01") in China. */
export const startOfDay = (day: string) => Date.parse(`${day}T00:00:00+08:00`)
/** The beginning of the day that comes so many days after a moment. */
export const midnight = (time: number, later = 0) => time - (time + 8 * HOUR) % DAY + later * DAY

/** 0 is Monday. */
export const weekdayOf = (time: number) => (new Date(dayOf(time)).getUTCDay() + 6) % 7
