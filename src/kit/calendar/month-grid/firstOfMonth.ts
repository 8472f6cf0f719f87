/** The first day of a day's month, or of the current one. */
export function firstOfMonth(day = Date.now()) {
  const time = new Date(day)
  return new Date(time.getFullYear(), time.getMonth())
}
