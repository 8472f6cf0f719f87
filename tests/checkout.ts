import { expect } from 'vitest'
import { button, row, sheet, tells } from './person'

// What a buyer taps at a checkout.

export const payButton = () => button('确认支付').first()

/** At the cashier, once it is there. */
export const payCash = () => sheet('收银台').getByRole('button', { name: '确认支付' }).click()

/** The same, for what it shows. */
export async function payAtCashier(amount: number) {
  await expect.element(sheet('收银台')).toHaveTextContent(`¥${amount}`)
  await payCash()
  await tells('支付成功')
}

/** "全部抵扣", or an amount. */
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
