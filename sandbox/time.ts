// In milliseconds.
export const MINUTE = 60_000
export const HOUR = 60 * MINUTE
export const DAY = 24 * HOUR

/** As a server in China writes a time. */
export const timeText = (time: number) => new Date(time + 8 * HOUR).toISOString().slice(0, 19).replace('T', ' ')
export const dayOf = (time: number) => timeText(time).slice(0, 10)

/** The beginning of a day in China, so many days after a moment. */
export const midnight = (time: number, later = 0) => time - (time + 8 * HOUR) % DAY + later * DAY
