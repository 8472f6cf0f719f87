import { expect } from 'vitest'
import { button, expectMessage, row, sheet } from './person'

// The steps of a buyer at a checkout.

export const payButton = () => button('确认支付').first()

/** Pays in the cashier. */
export const payCash = () => sheet('收银台').getByRole('button', { name: '确认支付' }).click()

/** Checks the amount in the cashier, then pays. */
export async function payAtCashier(amount: number) {
  await expect.element(sheet('收银台')).toHaveTextContent(`¥${amount}`)
  await payCash()
  await expectMessage('支付成功')
}

/** Pays a part of the order from an account of the buyer. Without an amount, as much as possible. */
export async function deduct(account: string, amount?: string) {
  await row(account).click()
  if (amount) {
    await sheet().getByText('自定义使用余额数值').click()
    await sheet().getByRole('textbox').fill(amount)
  }
  else {
    await sheet().getByText('全部抵扣').click()
  }
  await sheet().getByRole('button', { name: '确认', exact: true }).click()
}
