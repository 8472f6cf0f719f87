import { shallowRef } from 'vue'

/** A list of orders on the mine tab: its tab, and the inner tab if there is one. `serve` lists film tickets, `callOut` home services. */
export type OrderList = 'eCommerce' | 'supermarket' | 'project' | 'serve' | 'callOut/callOut-appointment' | 'community/supermarket' | 'community/community'

/** The list that the mine tab shows next. */
export const nextOrderList = shallowRef<OrderList>()

/** Opens the mine tab with this list of orders. */
export function showOrders(list?: OrderList) {
  nextOrderList.value = list
  $switchTabPage('/pages/tabbar/mine')
}
