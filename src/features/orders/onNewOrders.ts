import { inject, onScopeDispose, watch } from 'vue'
import { invalidatePendingReads } from '@/app/api/http'
import { onForeground } from '@/platform/lifecycle'
import { onEvent, sendEvent } from '@/shell/bus'
import { screenKey } from '@/shell/hooks'

/** Runs after an order event, and also when the app returns to the foreground or goes online, since it may have missed one. */
export function onNewOrders(run: () => unknown) {
  const handleOrders = () => {
    invalidatePendingReads()
    return run()
  }
  onEvent('order', handleOrders)
  onScopeDispose(onForeground(handleOrders))
  watch(() => $store.sysConfig.getNetworkType, (_, before) => before === 'none' && handleOrders())
}

/** Call it after changing an order if the user has opened another screen, whose orders may be stale now. */
export const notifyOrdersChanged = () => sendEvent('order')

/** Like `onNewOrders`, but only while the screen is visible. */
export function refreshOnNewOrders(refresh: () => unknown) {
  const screen = inject(screenKey)!
  onNewOrders(() => screen.shown && refresh())
}
