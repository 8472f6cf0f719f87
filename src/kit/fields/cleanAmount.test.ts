/*
 * Checks `cleanAmount` with a maximum of 100: kept text comes back as a string, an amount that was
 * cut as a number.
 */
import { expect, it } from 'vitest'
import { cleanAmount } from './cleanAmount'

it.each([
  ['12.345', 12.34],
  ['12.30', '12.30'],
  ['12.', '12.'],
  ['.5', '0.5'],
  ['0', '0'],
  ['0.001', 0],
  ['-5', ''],
  ['￥1,200元', 100],
  ['１２。５', '12.5'],
  ['100.01', 100],
  ['1a2 3', 100],
  ['1e9', '19'],
])('turns the typed amount %s into %o, at most 100', (typed, expected) => {
  expect(cleanAmount(typed, 100)).toBe(expected)
})
