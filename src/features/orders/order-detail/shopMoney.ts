/*
 * Turns an order into two groups of label and value pairs, deductions marked with "-". Callers
 * name the goods and freight rows themselves.
 */
import type { Order } from '@/records/orders'
import { priceTag } from '@/app/money'

/** The rows of `order-money` for an order at a shop. */
export function shopMoney(order: Order, [goods, freight]: [string, string], totalPrefix = '合计￥'): [string, string?][][] {
  // Rows keep their places even if a value is undefined, as with an order without a remark.
  return [
    [
      [goods, priceTag(order.goodsTotalPrice, '￥')],
      [freight, priceTag(order.fastTotalPrice, '￥')],
      ['使用抵扣金', priceTag(order.totalDeOfferPrice, '-')],
      ['使用消费金', priceTag(order.totalDeUsePrice, '-')],
      ['使用余额', priceTag(order.totalDeAccMonyPrice, '-')],
    ],
    [
      ['订单备注', order.buyerRemark],
      ['应付总额', priceTag(order.totalPrice, totalPrefix)],
      ['抵扣总额', priceTag(order.totalDePrice, totalPrefix)],
    ],
  ]
}
