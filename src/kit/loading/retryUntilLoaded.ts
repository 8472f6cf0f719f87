import { latest } from './latest'
import { reloadOnShow } from './reloadOnShow'

/** Loads data once. After a failure, it tries again when the screen comes to the front or the network returns. */
export function retryUntilLoaded(isLoaded: () => boolean, load: () => Promise<unknown>) {
  const attempt = latest(load)
  reloadOnShow(async () => isLoaded() || attempt())
}
