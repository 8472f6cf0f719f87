/** The distance in metres. */
export function distance(one: { lat: number, lon: number }, other: { lat: number, lon: number }) {
  // Degrees of longitude shrink towards the poles.
  const east = (other.lon - one.lon) * Math.cos(one.lat * Math.PI / 180)
  // 0.01 degrees north gives 1112.
  return Math.round(Math.hypot(east, other.lat - one.lat) * 111_195)
}
