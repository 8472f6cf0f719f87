import type { OrderAction } from '@/features/orders/useOrderActions'
import type { MallOrder, OrderLine } from '@/records/orders'
import { oneAtATime } from '@/kit/saving/oneAtATime'
import { toastBriefly } from '@/platform/feedback'
import { createScreenCheck } from '@/shell/stack'

/** Puts what was bought at an e-commerce shop into the cart, and leads there. */
const putIntoCart = oneAtATime(async ({ shopId }: MallOrder, lines: OrderLine[] = []) => {
  const isStillHere = createScreenCheck()
  await $API.cart.addCartList.http(lines.map(line => ({
    sellBusinessUserId: line.goodsSource,
    goodsId: line.goodsId,
    goodsSpecDetailsValue: line.goodsSpecItem,
    goodsUrl: line.goodsImg,
    number: line.goodsNum,
    shopChannelId: line.channelId,
    shopId,
    type: 1,
  })))
  if (isStillHere())
    $navigateToPage('/pages/mine/cart/index')
})

/** The lines of an order once more, unless their shop is gone. */
export const buy = (order: MallOrder, lines?: OrderLine[]) => order.shopId ? putIntoCart(order, lines) : toastBriefly('该店铺已注销')

export const againBuy: OrderAction<MallOrder> = { name: '再次购买', open: order => putIntoCart(order, order.shopMallOrderGoodsList) }
/** On the order's own screen, which says so when the shop is gone. */
export const againBuyOnDetail: OrderAction<MallOrder> = { name: '再次购买', open: order => buy(order, order.shopMallOrderGoodsList) }
