import type { ListingSpec } from '@/records/projects'
import { money } from '@/app/money'

/** The most that is paid in the app at once. */
const MOST = 20_000

type Prices = Pick<ListingSpec, 'purchasePrice' | 'price' | 'depositPrice'>

/**
 * What is wrong with a spec's prices: the party is paid less than the buyer pays, and of a high price a deposit
 * comes first, unless the project is sent. `isFinal` where nothing is saved for it, and figures are named.
 */
export function firstBrokenRule({ purchasePrice, price, depositPrice }: Prices, isSent: boolean, isFinal = false) {
  const [paid, sale, deposit] = [money(purchasePrice), money(price), money(depositPrice || 0)]
  if (!sale.moreThan(paid))
    return `售价必须 大于 供应结算价${isFinal ? paid.number : ''}`
  if (isSent)
    return sale.moreThan(MOST) ? `售价最大为${MOST}元` : undefined
  // The rest is paid at the venue: there has to be one.
  if (!sale.moreThan(MOST))
    return deposit.lessThan(sale) ? undefined : '预付定金必须小于售价'
  const least = sale.minus(paid).round()
  if (deposit.lessThan(least))
    return `预付定金最小为${least.text}元`
  return deposit.moreThan(MOST) ? `预付定金最大为${MOST}元` : undefined
}
