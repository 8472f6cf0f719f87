/*
 * Pays for a wallet top-up twice, first cancelled and then tapped twice, and compares the wallet
 * with its earlier state.
 */
import { visit } from '@tests/app'
import { button, expectMessage, me } from '@tests/person'
import { expect, it } from 'vitest'

it('recharges once after a cancelled payment and a double tap', async () => {
  const world = await visit('/pages/rechargeAmount/index', { signedIn: true })
  const { wallet } = me(world)
  // Needs a copy: `wallet` is the world's own object, and comparing it with itself would prove
  // nothing.
  const before = { ...wallet }
  await button('300元').click()
  await button('确认充值').click()
  world.outcomes.payment = 'cancel'
  await button('确认支付').click()
  await expectMessage('支付失败')
  await expect.poll(() => button('确认支付').query()).toBeNull()
  expect(wallet).toEqual(before)

  world.outcomes.payment = 'success'
  await button('确认充值').click()
  const pay = button('确认支付').element() as HTMLElement
  // Both taps happen before the page can redraw. 300 yuan are 30,000 cents, so a second charge
  // would show up as 60,000.
  pay.click()
  pay.click()
  await expectMessage('支付成功')
  await expect.poll(() => button('确认支付').query()).toBeNull()
  expect(wallet).toMatchObject({ money: before.money + 30_000, offset: before.offset + 30_000, use: before.use + 30_000 })
  await expect.element(button('300元')).toHaveAttribute('aria-pressed', 'true')
})
