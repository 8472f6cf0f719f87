import type { Price } from './checkoutKind'
import type { Amount } from '@/app/money'
import type { Numeric } from '@/records/user'
import { money } from '@/app/money'

/** What the buyer has of each kind of money that may pay a part. */
export function accountBalances(): Numeric[] {
  const { use, money } = $store.user.getUserInfo
  return [use ?? 0, money ?? 0]
}

/** For what the server doesn't price beforehand: of each account goes as much into it as is wished, balance and still due. */
export function priceWithDeductions(amount: Amount, wishes: Numeric[], balances: Numeric[]): Price {
  const total = money(amount).round()
  let cash = total
  const accounts = balances.map((balance, index) => {
    const used = money(wishes[index] || 0).min(balance).min(cash)
    cash = cash.minus(used)
    return { used: used.number!, balance }
  })
  return { accounts, total: total.text, cash: cash.text }
}
