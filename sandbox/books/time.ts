const HOUR = 3_600_000

/** As a server in China writes a time. */
export const timeText = (time: number) => new Date(time + 8 * HOUR).toISOString().slice(0, 19).replace('T', ' ')
export const dayOf = (time: number) => timeText(time).slice(0, 10)
