import { latest } from './latest'
import { reloadOnShow } from './reloadOnShow'

/** For what a screen loads once and then keeps: tried whenever the screen shows or the network comes back, until it is there. */
export function retryUntilLoaded(isThere: () => boolean, load: () => Promise<unknown>) {
  const attempt = latest(load)
  reloadOnShow(async () => isThere() || attempt())
}
