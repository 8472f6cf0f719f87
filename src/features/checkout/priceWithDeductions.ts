import type { Price } from './checkoutKind'
import type { Amount } from '@/app/money'
import type { Numeric } from '@/records/common'
import { money } from '@/app/money'

/** The buyer's balances, in the order of `ACCOUNTS`. */
export function accountBalances(): Numeric[] {
  const { use, money } = $store.user.getUserInfo
  return [use ?? 0, money ?? 0]
}

/**
 * Calculates the price of a home service. Each account pays the chosen amount, at most its balance and the cash
 * still due. For all other orders, the server calculates the price (`CheckoutKind.price`).
 */
export function priceWithDeductions(amount: Amount, chosenAmounts: Numeric[], balances: Numeric[]): Price {
  const total = money(amount).round()
  let cash = total
  const accounts = balances.map((balance, index) => {
    const used = money(chosenAmounts[index] || 0).min(balance).min(cash)
    cash = cash.minus(used)
    return { used: used.number!, balance }
  })
  return { accounts, total: total.text, cash: cash.text }
}
