import type { Ref } from 'vue'
import { watch } from 'vue'

/** Clicks a visible retry button when the network returns. */
export function clickWhenOnline(button: Readonly<Ref<HTMLElement | null>>) {
  watch(() => $store.sysConfig.getNetworkType, (_, previousType) => {
    if (previousType === 'none' && button.value?.getClientRects().length)
      button.value.click()
  })
}
