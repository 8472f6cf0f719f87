/** The first day of the month that contains `day`. */
export function firstOfMonth(day = Date.now()) {
  const date = new Date(day)
  return new Date(date.getFullYear(), date.getMonth())
}
