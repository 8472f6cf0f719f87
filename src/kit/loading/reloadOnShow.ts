import { watch } from 'vue'

/** For what a screen shows without offering another try: read each time it comes to the front, and when the network is back. */
export function reloadOnShow(read: () => unknown) {
  onShow(read)
  watch(() => $store.sysConfig.getNetworkType, type => type !== 'none' && read())
}
