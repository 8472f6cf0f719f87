interface Point { x: number, y: number }

/** Parts of a full turn, clockwise. */
const angleOf = (centre: Point, { x, y }: Point) => Math.atan2(y - centre.y, x - centre.x) / (2 * Math.PI)
export const angleBetween = (centre: Point, from: Point, to: Point) => angleOf(centre, to) - angleOf(centre, from)

/** How far a wheel that stands at `place` has to turn on until what sits at `seat` of its rim is at the top. */
export function turnToTop(place: number, seat: number) {
  const past = Number(((place + seat) % 1).toFixed(6))
  // None either where the rim is still empty.
  return past ? 1 - past : 0
}
