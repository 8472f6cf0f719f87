import { onScopeDispose } from 'vue'
import { onForeground } from '@/platform/lifecycle'
import { onEvent } from '@/shell/bus'

/** An order has come in, or may have while the phone lay locked or somebody was called: nobody hears of it then. */
export function onNewOrders(run: () => unknown) {
  onEvent('order', run)
  onScopeDispose(onForeground(run))
}
