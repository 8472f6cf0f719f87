// Durations in milliseconds.
export const MINUTE = 60_000
export const HOUR = 60 * MINUTE
export const DAY = 24 * HOUR

/** Formats a time in China's time zone, such as "2026-03-01 08:00:00". */
export const timeText = (time: number) => new Date(time + 8 * HOUR).toISOString().slice(0, 19).replace('T', ' ')
export const dayOf = (time: number) => timeText(time).slice(0, 10)
export const orderNumber = (id: number, time: number) => `${dayOf(time).replaceAll('-', '')}${id}`

/** Returns the time when a day such as "2026-03-01" begins in China. */
export const startOfDay = (day: string) => Date.parse(`${day}T00:00:00+08:00`)
/** Returns the start of the day in China that is `later` days after the given time. */
export const midnight = (time: number, later = 0) => time - (time + 8 * HOUR) % DAY + later * DAY

/** 0 is Monday. */
export const weekdayOf = (time: number) => (new Date(dayOf(time)).getUTCDay() + 6) % 7
