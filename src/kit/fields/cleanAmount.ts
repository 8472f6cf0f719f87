import type { Numeric } from '@/records/common'
import { money } from '@/app/money'
import { normalizeNumber } from './normalizeNumber'

/**
 * Returns the typed text if it is a valid amount, or a number if the amount was cut to whole cents or to `max`.
 * So the caller can tell a typed "0" from an amount that was cut to 0.
 */
export function cleanAmount(typed: string, max: Numeric = Infinity): Numeric {
  const [text] = normalizeNumber(typed).replace(/^\./, '0.').match(/^\d+(?:\.\d*)?/) ?? ['']
  const amount = money(text)
  if (amount.moreThan(max))
    return Number(max)
  const inCents = amount.floor()
  return amount.moreThan(inCents) ? inCents.number! : text
}
