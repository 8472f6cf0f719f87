import type { Order } from '@/records/orders'
import { priceTag } from '@/app/money'

/** What goods and their way cost, and which part of it the buyer's accounts bore. The first names differ, and a sign. */
export function shopMoney(order: Order, [goods, freight]: [string, string], sum = '合计￥'): [string, string?][][] {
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
      ['应付总额', priceTag(order.totalPrice, sum)],
      ['抵扣总额', priceTag(order.totalDePrice, sum)],
    ],
  ]
}
