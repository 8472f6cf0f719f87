import { normalizeNumber } from '@/kit/fields/normalizeNumber'

export type Figure = 'amount' | 'count'

/** Removes characters that an amount (at most two decimals) or a count (whole number) can't have. Neither can be negative. */
export const cleanFigure: Record<Figure, (text: string) => string> = {
  amount: text => `${$priceFilter(normalizeNumber(text).replace(/^\./, '0.').match(/^-?\d*\.?\d*/)![0])}`,
  // While "12.7" is typed, "12." must stay; the digits after the point are dropped.
  count: text => /^-\d/.test(normalizeNumber(text)) ? '0' : normalizeNumber(text).match(/^-|^\d*\.?/)![0].replace(/^0+(?=\d)/, ''),
}
