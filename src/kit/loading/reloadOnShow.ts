import { watch } from 'vue'

/** Loads data each time the screen comes to the front or the network returns. For data without a retry button. */
export function reloadOnShow(load: () => unknown) {
  onShow(load)
  watch(() => $store.sysConfig.getNetworkType, type => type !== 'none' && load())
}
