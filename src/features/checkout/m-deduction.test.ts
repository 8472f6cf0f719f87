/*
 * Mounts the deduction sheet on a host page and checks which amount it reports through `setprice`.
 * Each test opens it with a balance (`ksypic`) and an amount due (`payPrice`), picks an option by
 * its label and confirms. The lower of the two caps the result, and `ind` comes back unchanged.
 */
import { screen } from '@tests/app'
import { visitHost } from '@tests/host'
import { beforeEach, expect, it, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { h } from 'vue'
import MDeduction from './m-deduction.vue'

const setprice = vi.fn()
let sheet: InstanceType<typeof MDeduction> | null

beforeEach(async () => {
  setprice.mockClear()
  sheet = null
  await visitHost(() => h(MDeduction, { ref: now => sheet = now as typeof sheet, onSetprice: setprice }))
  // The ref is filled once the host has rendered; `open` relies on that through `sheet!`.
  await expect.poll(() => sheet).toBeTruthy()
})

const open = (ksypic: number, payPrice: number | string, ind = 1) => sheet!.init({ ksypic, payPrice, word: '余额', ind })
const choose = (label: string) => screen().getByText(label).click()
const sure = () => screen().getByRole('button', { name: '确认' }).click()
const field = () => screen().getByRole('textbox', { name: /^使用/ })

it.each([
  ['the amount due', 50, '30.00', 30],
  ['the whole balance', 20, 30, 20],
  ['nothing without a balance', 0, 30, 0],
])('deducts all: %s', async (_, ksypic, payPrice, price) => {
  open(ksypic, payPrice, 2)
  await choose('全部抵扣')
  await sure()
  expect(setprice).toHaveBeenCalledExactlyOnceWith({ price, ind: 2 })
  expect(sheet!.show).toBe(false)
})

// Extra decimals are cut, not rounded: 12.349 gives 12.34. 0.29 * 100 is 28.999999999999996 in
// floating point, so naive cutting would give 0.28.
it.each([
  ['12.349', '12.34', 12.34],
  ['0.29', '0.29', 0.29],
  ['150', '100', 100],
  ['0', '', 0],
  ['-5', '', 0],
  ['', '', 0],
])('corrects a typed "%s" to "%s"', async (typed, shown, price) => {
  open(100, 200)
  await choose('自定义使用余额数值')
  await field().click()
  if (typed)
    await userEvent.keyboard(typed)
  await userEvent.tab()
  await expect.element(field()).toHaveValue(shown)
  await sure()
  expect(setprice).toHaveBeenCalledExactlyOnceWith({ price, ind: 1 })
})

it('keeps the typed amount after closing, within the new limit', async () => {
  open(100, 200)
  await choose('自定义使用余额数值')
  await field().fill('80')
  sheet!.close()
  // The limit is now min(100, 30.5), below the kept 80.
  open(100, 30.5)
  await expect.element(field()).toHaveValue('30.5')
  await sure()
  expect(setprice).toHaveBeenCalledExactlyOnceWith({ price: 30.5, ind: 1 })
})
