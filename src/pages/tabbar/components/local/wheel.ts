interface Point { x: number, y: number }

/** In full turns, clockwise. */
const angleOf = (centre: Point, { x, y }: Point) => Math.atan2(y - centre.y, x - centre.x) / (2 * Math.PI)
export const angleBetween = (centre: Point, from: Point, to: Point) => angleOf(centre, to) - angleOf(centre, from)

/** The turn that moves an item to the top. `place` is the wheel's rotation, `seat` the item's position on the rim; both in full turns. */
export function turnToTop(place: number, seat: number) {
  const offset = Number(((place + seat) % 1).toFixed(6))
  // Also returns 0 while the wheel has no items and the result isn't a number.
  return offset ? 1 - offset : 0
}
