import type { Numeric } from '@/records/user'
import { money } from '@/app/money'
import { normalizeNumber } from './normalizeNumber'

/**
 * What stays of a typed amount: text as long as it is one in whole cents and within `max`; else the number that it
 * is cut to. So a "0" that somebody typed is told from a 0 that nothing else was left of.
 */
export function cleanAmount(typed: string, max: Numeric = Infinity): Numeric {
  const [text] = normalizeNumber(typed).replace(/^\./, '0.').match(/^\d+(?:\.\d*)?/) ?? ['']
  const amount = money(text)
  if (amount.moreThan(max))
    return Number(max)
  const inCents = amount.floor()
  return amount.moreThan(inCents) ? inCents.number! : text
}
