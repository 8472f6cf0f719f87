import { watch } from 'vue'

/** Loads data each time the screen comes to the front or the network returns. Use it for data that has no retry button. */
export function reloadOnShow(load: () => unknown) {
  onShow(load)
  watch(() => $store.sysConfig.getNetworkType, type => type !== 'none' && load())
}
