import type { Amount } from '@/app/money'
import { money } from '@/app/money'

type Text = string | number | null

const WAN = 10_000

/** Converts to units of 10,000 (万), with at most two decimals. */
const toWan = (value: Amount) => money(value).times(1 / WAN).trunc().number

/** Shortens a counter: 9999, 1w, 1.23w. */
export function formatNmuber(value?: Text, unit = 'w') {
  const number = Number(value ?? Number.NaN)
  if (Number.isNaN(number))
    return '0'
  return number >= 0 && number < WAN ? `${number}` : `${toWan(number)}${unit}`
}

/** Returns an amount in 元, or in 万元 if it is more than 10,000. `wTextFilter` returns the unit. */
export const wFilter = (value: Amount = 0) => money(value).moreThan(WAN) ? toWan(value) : value
export const wTextFilter = (value: Amount = 0) => money(value).moreThan(WAN) ? '万元' : '元'

/** Cuts an amount to whole cents. */
export const priceFilter = (value: Amount = 0) => money(value ?? 0).trunc().number

export const MB = (bytes: number | string = 0) => `${(Number(bytes) / 1048576).toFixed(2)}M`

export function commonNumFilter(value?: Text) {
  const text = `${value || '00000000'}`
  return `${text.slice(0, 2)}**${text.slice(-2)}`
}

export const phoneFilter = (value?: Text) => `${value || '00000000000'}`.replace(/(\d{3})\d{4}(\d{4})/, '$1****$2')

export const idCardFilter = (value?: Text) => `${value || '000000000000000000'}`.replace(/(\d{6})\d{8}(\d{3}[\dX])/i, '$1********$2')

export function bankCardFilter(value?: Text) {
  const text = `${value || '00000000'}`
  return `${text.slice(0, 4)}******${text.slice(-4)}`
}

export function nickNameFilter(value?: Text) {
  const characters = [...`${value || '00'}`]
  return characters.length > 2 ? `${characters[0]}***${characters.at(-1)}` : characters.join('')
}
