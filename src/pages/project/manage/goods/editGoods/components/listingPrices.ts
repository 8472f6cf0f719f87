import type { ListingSpec } from '@/records/projects'
import { money } from '@/app/money'

/** The app accepts at most this amount in yuan per payment. */
const MAX_PAYMENT = 20_000

type Prices = Pick<ListingSpec, 'purchasePrice' | 'price' | 'depositPrice'>

/**
 * Returns the first error in a spec's prices. A price above the limit needs a deposit, and shipped projects can't have one.
 * `isFinal` adds the purchase price to the text.
 */
export function firstBrokenRule({ purchasePrice, price, depositPrice }: Prices, isShipped: boolean, isFinal = false) {
  const [purchase, sale, deposit] = [money(purchasePrice), money(price), money(depositPrice || 0)]
  if (!sale.moreThan(purchase))
    return `售价必须 大于 供应结算价${isFinal ? purchase.number : ''}`
  if (isShipped)
    return sale.moreThan(MAX_PAYMENT) ? `售价最大为${MAX_PAYMENT}元` : undefined
  // The buyer pays the rest at the venue, so the deposit must be below the price.
  if (!sale.moreThan(MAX_PAYMENT))
    return deposit.lessThan(sale) ? undefined : '预付定金必须小于售价'
  const minDeposit = sale.minus(purchase).round()
  if (deposit.lessThan(minDeposit))
    return `预付定金最小为${minDeposit.text}元`
  return deposit.moreThan(MAX_PAYMENT) ? `预付定金最大为${MAX_PAYMENT}元` : undefined
}
