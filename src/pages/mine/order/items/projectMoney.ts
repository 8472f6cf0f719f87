/*
 * Turns the amounts of a project order into labelled rows and picks the one amount to show in
 * large. The groups of the full price are the same in each case; an order with a deposit gets one
 * more group, with the part that isn't shown in large.
 */
import type { ProjectOrder } from '@/records/orders'
import { priceTag, sum } from '@/app/money'
import { DEPOSIT_PAID, hasDeposit, REST_EXPIRED, TO_PAY } from '@/features/orders/kinds/project'

type Rows = [label: string, value?: string][]

/** Only the deposit was paid. */
const isPartPaid = (order: ProjectOrder) => hasDeposit(order) && [DEPOSIT_PAID, REST_EXPIRED].includes(Number(order.orderStatus))

/** Rows with the amounts of a project order. `cash` is the amount due now or paid, shown in large. */
export function projectMoney(order: ProjectOrder, status: number) {
  // The defaults replace `undefined` but not null.
  const { goodsTotalPrice, fastTotalPrice = 0, totalDeOfferPrice = 0, totalDeUsePrice = 0, totalDeAccMonyPrice = 0 } = order
  const groups: Rows[] = [
    [
      ['订单金额', priceTag(goodsTotalPrice, '￥')],
      ...Number(fastTotalPrice) ? [['运费', priceTag(fastTotalPrice, '￥')]] as Rows : [],
      ['使用抵扣金', priceTag(totalDeOfferPrice, '-￥')],
      ['使用消费金', priceTag(totalDeUsePrice, '-￥')],
      ['使用余额', priceTag(totalDeAccMonyPrice, '-￥')],
    ],
    [
      ['应付金额', priceTag(sum([goodsTotalPrice, fastTotalPrice]).number, '合计￥')],
      ['扣减总额', priceTag(sum([totalDeOfferPrice, totalDeUsePrice, totalDeAccMonyPrice]).number, '￥')],
    ],
  ]
  const [deposit, cash] = [priceTag(order.depositPrice, '￥'), priceTag(order.totalRealPrice, '￥')]
  // Before the deposit is paid it is the large amount, and the rest becomes a row. This case goes
  // by the `status` argument, the next one by the order's own `orderStatus`.
  if (hasDeposit(order) && status === TO_PAY)
    return { groups: [...groups, [['剩余尾款', cash]] as Rows], cashName: '应付定金', cash: deposit }
  // Now the two swap places: the paid deposit is the row and the rest is large.
  if (isPartPaid(order))
    return { groups: [...groups, [['实付定金', deposit]] as Rows], cashName: '剩余尾款', cash }
  return { groups, cashName: '实付总额', cash }
}
