/*
 * Tests the helpers that shorten amounts, mask personal data and remove characters, mainly at
 * their limits and with missing or unsuitable values.
 */
import { expect, it } from 'vitest'

it('shortens counters and amounts', () => {
  // A counter changes its form at exactly 10,000, and further decimals are cut, not rounded:
  // 12,345 gives 1.23w.
  expect([9999, 10_000, 12_345, 15_000, 0, '77', 'many', undefined].map(value => formatNmuber(value)))
    .toEqual(['9999', '1w', '1.23w', '1.5w', '0', '77', '0', '0'])
  // Unlike a counter, an amount of exactly 10,000 stays in 元.
  expect([10_000, 10_001, 123_456, 19_900, undefined].map(value => `${wFilter(value)}${wTextFilter(value)}`))
    .toEqual(['10000元', '1万元', '12.34万元', '1.99万元', '0元'])
  // 1.15 * 100 is slightly less than 115 in floating point, so simple truncation would give 1.14.
  expect([12.349, -1.239, 1.15, undefined].map(value => priceFilter(value))).toEqual([12.34, -1.23, 1.15, 0])
  expect([0, 5_242_880].map(bytes => MB(bytes))).toEqual(['0.00M', '5.00M'])
})

it('hides the middle of personal numbers and names', () => {
  // Ten digits don't fit the pattern of 3, 4 and 4, so that number stays unmasked.
  expect([13912345678, '1391234567', ''].map(value => phoneFilter(value))).toEqual(['139****5678', '1391234567', '000****0000'])
  expect(['110101199003071234', '11010119900307123X', null].map(value => idCardFilter(value)))
    .toEqual(['110101********1234', '110101********123X', '000000********0000'])
  expect(bankCardFilter('6222020200112233')).toBe('6222******2233')
  // The emoji takes two UTF-16 units but must survive as one character.
  expect(['a', '小明', '欧阳小明', '😀小明'].map(name => nickNameFilter(name))).toEqual(['a', '小明', '欧***明', '😀***明'])
  expect(commonNumFilter('a')).toBe('a**a')
})

it('removes characters that a field doesn\'t allow', () => {
  expect($wordsFilter('ab 12：中', 'N,E,C,S')).toBe('ab12中')
  // The backslash, `=` and `、` aren't in class S, so they disappear with the letters and digits.
  expect($wordsFilter('aZ [9]\\^-=、“好”', 'S')).toBe('[]^-“”')
  expect([$wordsFilter('ab 12', 'N'), $wordsFilter('ab 12', 'X'), $wordsFilter('ab 12')]).toEqual(['12', '', 'ab 12'])
  expect([-0.01, 12.345, '12.3', '12.', 1.15, 19.9 - 19.9 + 1e-9, '1.239', ''].map($priceFilter))
    .toEqual(['', 12.34, '12.3', '12.', 1.15, 0, 1.23, ''])
  expect($arrEmptyFilter([0, ' ', 'null', 'None', 'a', undefined])).toEqual(['None', 'a'])
})
