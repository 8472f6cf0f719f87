const HALF_AN_HOUR = 30 * 60_000

/** When an unpaid order expires, in milliseconds. */
export function paymentDeadline(createTime: unknown) {
  const time = Number(createTime)
  return time ? time + HALF_AN_HOUR : undefined
}
