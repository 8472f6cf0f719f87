const HALF_AN_HOUR = 30 * 60_000

/** When an order that nobody has paid runs out. Undefined where its time is unknown. */
export function paymentDeadline(createTime: unknown) {
  const time = Number(createTime)
  return time ? time + HALF_AN_HOUR : undefined
}
