/*
 * Moves store orders between screens and finds them again. Opening a detail hands the whole record
 * over, while a reload or a redeemed order goes through findOrder, which pages through a matching
 * list until the id turns up.
 */
import type { Numeric, Paging } from '@/records/common'
import type { StoreOrder } from '@/records/orders'
import { sameId } from '@/app/api/readers'
import { formatTime } from '@/app/time'
import { handover } from '@/kit/screen/handover'
import { toast } from '@/platform/feedback'
import { createScreenCheck } from '@/shell/stack'

// The server has no call for a single convenience store order. So lists pass their record on, and a reload searches the list.

export const bldshoplist = handover<StoreOrder>('bldshoplist')
/**
 * The record is given before navigating, so that it is already there when the detail screen opens.
 */
function open(screen: string, order: StoreOrder) {
  bldshoplist.give(order)
  $navigateToPage(screen)
}
export const openBought = (order: StoreOrder) => open('/pages/mine/order/bldshop/detail', order)
export const openSold = (order: StoreOrder) => open('/pages/sellerManage/supermarket/orderlist/details', order)

async function findOrder(list: (page: Paging) => Promise<{ datas?: StoreOrder[] }>, orderId: Numeric) {
  // Without a match, only an empty page ends the search. If 120 orders come in pages of 50, 50 and
  // 20, page 4 is empty and the result is undefined. The list callback must pass the page on, or
  // the loop would keep asking for the same rows.
  for (let page = 1; ; page++) {
    const { datas = [] } = await list({ page, pageSize: 50 })
    const order = datas.find(({ id }) => sameId(id, orderId))
    if (order || !datas.length)
      return order
  }
}

export const reloadBoughtOrder = ({ id }: StoreOrder) => findOrder(page => $API.supermarket.bldorderBuyList.http({ ...page, orderStatus: '' }), id)
export function reloadSoldOrder(shopId: Numeric, { id, createTime }: StoreOrder) {
  // Seven characters of a date written like 2024-05-17 leave 2024-05, so the request carries the
  // month, not the day.
  const date = formatTime(createTime, 'YMD').slice(0, 7)
  return findOrder(page => $API.merchant.supermarket.orderSellList.http({ ...page, shopId, date }), id)
}

/** Opens the order that was just redeemed. */
export async function openRedeemed(shopId: Numeric, orderId: Numeric) {
  // Made before the search, which may take several requests; if the user leaves meanwhile, the
  // order isn't opened.
  const isStillHere = createScreenCheck()
  const order = await findOrder(page => $API.merchant.supermarket.orderSellList.http({ ...page, shopId, orderStatus: '50' }), orderId)
  if (!order)
    toast('没有相关订单')
  else if (isStillHere())
    openSold(order)
}
