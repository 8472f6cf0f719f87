import { watch } from 'vue'
import { oneAtATime } from './oneAtATime'

/** For what a screen loads once and then keeps: tried whenever the screen shows or the network comes back, until it is there. */
export function untilThere(isThere: () => boolean, load: () => Promise<unknown>) {
  const attempt = oneAtATime(load)
  const ask = async () => isThere() || attempt()
  onShow(ask)
  watch(() => $store.sysConfig.getNetworkType, type => type !== 'none' && ask())
}
