/*
 * Turns the lines of a past mall order into cart lines, sends them in one request and then opens
 * the cart. Both exported actions and `buyLinesAgain` go through the same `addToCart`.
 */
import type { OrderAction } from '@/features/orders/useOrderActions'
import type { MallOrder, OrderLine } from '@/records/orders'
import { confirmResend } from '@/kit/saving/confirmResend'
import { oneAtATime } from '@/kit/saving/oneAtATime'
import { toastBriefly } from '@/platform/feedback'
import { createScreenCheck } from '@/shell/stack'

const sendConfirmed = confirmResend('buyAgain')

/** Adds ordered lines to the cart and opens it. */
const addToCart = oneAtATime(async ({ shopId }: MallOrder, lines: OrderLine[] = []) => {
  // Taken before sending, so that a buyer who has left meanwhile isn't pulled to the cart.
  const isStillHere = createScreenCheck()
  const newLines = lines.map(line => ({
    sellBusinessUserId: line.goodsSource,
    goodsId: line.goodsId,
    goodsSpecDetailsValue: line.goodsSpecItem,
    goodsUrl: line.goodsImg,
    number: line.goodsNum,
    shopChannelId: line.channelId,
    shopId,
    type: 1,
  }))
  // The ids of the ordered lines identify this request. If it rejects, the cart doesn't open.
  await sendConfirmed(lines.map(({ id }) => id), () => $API.cart.addCartList.http(newLines))
  if (isStillHere())
    $navigateToPage('/pages/mine/cart/index')
})

/** Like `addToCart`, but reports a closed shop. */
export const buyLinesAgain = (order: MallOrder, lines?: OrderLine[]) => order.shopId ? addToCart(order, lines) : toastBriefly('该店铺已注销')

export const againBuy: OrderAction<MallOrder> = { name: '再次购买', open: order => addToCart(order, order.shopMallOrderGoodsList) }
/**
 * Without a `shopId` this one shows the toast and sends nothing.
 */
export const againBuyOnDetail: OrderAction<MallOrder> = { name: '再次购买', open: order => buyLinesAgain(order, order.shopMallOrderGoodsList) }
