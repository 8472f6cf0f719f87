import { watch } from 'vue'
import { latest } from './latest'

/** For what a screen loads once and then keeps: tried whenever the screen shows or the network comes back, until it is there. */
export function untilThere(isThere: () => boolean, load: () => Promise<unknown>) {
  const attempt = latest(load)
  const ask = async () => isThere() || attempt()
  onShow(ask)
  watch(() => $store.sysConfig.getNetworkType, type => type !== 'none' && ask())
}
