import type { Ref } from 'vue'
import { watch } from 'vue'

/** For a button that asks again for what couldn't be had: when the network comes back, nobody in front of it needs to tap. */
export function clickWhenOnline(button: Readonly<Ref<HTMLElement | null>>) {
  watch(() => $store.sysConfig.getNetworkType, (_, before) => {
    if (before === 'none' && button.value?.getClientRects().length)
      button.value.click()
  })
}
