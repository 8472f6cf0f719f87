import { inject, onScopeDispose, watch } from 'vue'
import { invalidatePendingReads } from '@/app/api/http'
import { onForeground } from '@/platform/lifecycle'
import { onEvent, sendEvent } from '@/shell/bus'
import { screenKey } from '@/shell/hooks'

/** An order has come in, or may have while the phone lay locked, had no network or somebody was called: nobody hears of it then. */
export function onNewOrders(run: () => unknown) {
  const look = () => {
    invalidatePendingReads()
    return run()
  }
  onEvent('order', look)
  onScopeDispose(onForeground(look))
  watch(() => $store.sysConfig.getNetworkType, (_, before) => before === 'none' && look())
}

/** For what becomes of an order while another screen is in front: that one may have been read before. */
export const notifyOrdersChanged = () => sendEvent('order')

/** Whoever has heard of an order finds it on the screen in front. */
export function refreshOnNewOrders(refresh: () => unknown) {
  const screen = inject(screenKey)!
  onNewOrders(() => screen.shown && refresh())
}
