import { money } from '@/app/money'
import { bankCardFilter, idCardFilter, phoneFilter } from './filters'

export const $phoneFilter = phoneFilter
export const $idCardFilter = idCardFilter
export const $bankCardFilter = bankCardFilter

const CLASSES: Record<string, string> = {
  N: '0-9',
  E: 'a-z',
  C: '\u4E00-\u9FA5',
  S: '!#$%^&@?()<>{}[\\]_;*,.+\\-\'"！￥…？《》【】—；，。‘’“”',
}

/** Removes all characters except the given classes, such as "N,E": digits (N), letters (E), Chinese characters (C), signs (S). */
export function $wordsFilter(text: string, sign = '') {
  if (!sign)
    return text
  const allowed = sign.split(',').map(name => Object.hasOwn(CLASSES, name) ? CLASSES[name] : '').join('')
  return allowed ? text.replace(new RegExp(`[^${allowed}]`, 'gi'), '') : ''
}

/** Cuts an amount to two decimals. A negative amount gives blank text. */
export function $priceFilter(value: number | string) {
  const amount = money(value)
  if (amount.lessThan(0))
    return ''
  const decimals = typeof value === 'string' ? value.split('.')[1] : amount.exact?.toFixed().split('.')[1]
  return decimals && decimals.length > 2 ? amount.floor().number ?? value : value
}

const EMPTY = ['', 'null', 'undefined', 'none']

export const $arrEmptyFilter = <Item>(list: Item[] = []) => list.filter(item => item && !EMPTY.includes(`${item}`.trim()))
