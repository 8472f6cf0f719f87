/*
 * Gathers what the checkouts of cart lines share: their accounts and options, and the conversion
 * of price and order replies into the shapes a checkout uses.
 */
import type { PaidBy } from './cashierOrder'
import type { PlacedOrder, Price } from './checkoutKind'
import type { CartPrice, Deduction, OrderGroup } from '@/records/checkout'
import { groupOrder, orderTotals } from './replyAdapters'

// Shared by the checkouts of cart lines.

export const CART = {
  accounts: [
    { title: '使用消费金', alertText: '消费金', type: 30 },
    { title: '使用余额', alertText: '余额', type: 40 },
  ],
  keepsChosenAmounts: true,
  backPage: 'pages/tabbar/mine',
}

/** These server calls take no titles and balances. */
export const chosenDeductions = (rows: Deduction[]) => rows.map(({ type, price }) => ({ type, price }))

export const cartPrice = (reply: CartPrice): Price => ({ ...orderTotals(reply), shops: reply.moveShopCartInfoList })

export function toCartOrder(orderApi: PaidBy<'groupOrderCode'>, reply?: OrderGroup): PlacedOrder | undefined {
  const order = groupOrder(orderApi, reply)
  // Without a result from `groupOrder` this passes on its falsy value. The flags follow the
  // spread, so they override fields of the same name.
  return order && { ...order, showsCashier: true, isSplit: true }
}
