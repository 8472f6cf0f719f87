import { expect } from 'vitest'
import { page } from 'vitest/browser'
import { screen } from './app'

// What a buyer taps and reads at a checkout.

export const button = (name: string) => screen().getByRole('button', { name, exact: true })
export const row = (name: string) => screen().getByRole('button', { name: new RegExp(name) })
export const payButton = () => button('确认支付').first()
/** An earlier message may still be fading. */
export const tells = (text: string) => expect.poll(() => page.getByText(text).elements().some(element => element.checkVisibility())).toBe(true)

/** "全部抵扣", or an amount. */
export async function deduct(account: string, amount?: string) {
  await row(account).click()
  const sheet = screen().getByRole('dialog')
  if (amount) {
    await sheet.getByText('自定义使用余额数值').click()
    await sheet.getByRole('textbox').fill(amount)
  }
  else {
    await sheet.getByText('全部抵扣').click()
  }
  await sheet.getByRole('button', { name: '确认', exact: true }).click()
}
