import { shallowRef } from 'vue'

/** A list of orders on the mine tab: the kind, and its part if it has several lists. */
export type OrderList = 'eCommerce' | 'supermarket' | 'project' | 'serve' | 'callOut/callOut-appointment' | 'community/supermarket' | 'community/community'

/** The list that the mine tab shows next. */
export const nextOrderList = shallowRef<OrderList>()

/** Opens the mine tab, at one list of orders if it is named. */
export function showOrders(list?: OrderList) {
  nextOrderList.value = list
  $switchTabPage('/pages/tabbar/mine')
}
