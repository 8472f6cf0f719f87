import { keepFresh } from './keepFresh'
import { latest } from './latest'

/** For what a screen loads once and then keeps: tried whenever the screen shows or the network comes back, until it is there. */
export function untilThere(isThere: () => boolean, load: () => Promise<unknown>) {
  const attempt = latest(load)
  keepFresh(async () => isThere() || attempt())
}
