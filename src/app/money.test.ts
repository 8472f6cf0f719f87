/*
 * Checks that `money` computes with exact decimals, rounds by the sign of the amount and passes
 * missing amounts through.
 */
import { expect, it } from 'vitest'
import { balanceText, money, sum } from './money'

it('computes amounts without floating-point errors', () => {
  // As floating-point numbers, 100 * 1.1 is 110.00000000000001, which `ceil` would raise to
  // 110.01.
  expect(money(100).times(1.1).ceil().number).toBe(110)
  expect(money(1).times('1.1').ceil().number).toBe(1.1)
  expect(money('19.9').minus(18.8).trunc().number).toBe(1.1)
  expect(money(1.15).floor().number).toBe(1.15)
  expect(money(0.1).times(3).ceil().number).toBe(0.3)
  expect(money(19.9).minus(9.9).text).toBe('10.00')
  expect(sum([0.1, '0.2', money(0.3)]).equals(0.6)).toBe(true)
})

it('rounds to whole cents', () => {
  expect([1.005, 9.995, '2.675'].map(value => money(value).round().number)).toEqual([1.01, 10, 2.68])
  // The exact product is 2.01. Rounding the price first would give 1.01 * 2 = 2.02.
  expect(money(1.005).times(2).round().number).toBe(2.01)
  expect(money(-1.239).trunc().number).toBe(-1.23)
  expect(money(-1.231).floor().number).toBe(-1.24)
  expect(money(-0.001).text).toBe('0.00')
})

it('keeps a missing amount missing', () => {
  for (const missing of [undefined, null, '', 'abc', Number.NaN]) {
    expect(money(missing).plus(5).number).toBeUndefined()
    expect(money(5).min(missing).text).toBe('')
    // `compare` gives NaN here, so even `equals(0)` is false: missing isn't zero.
    expect(money(missing).lessThan(1) || money(missing).moreThan(-1) || money(missing).equals(0)).toBe(false)
  }
  expect(sum([]).number).toBe(0)
})

// Blank text converts to 0, but "AA" to NaN, so a letter level passes unchanged.
it.each([[undefined, '0.00'], ['', '0.00'], [0, '0.00'], ['0.0', '0.00'], [12.5, 12.5], ['AA', 'AA']])('shows the balance %o as %s', (value, text) => {
  expect(balanceText(value)).toBe(text)
})
