import { normalizeNumber } from '@/kit/fields/normalizeNumber'

export type Figure = 'amount' | 'count'

/** What may be typed: an amount with at most two decimals, or whole pieces. Nothing below 0. */
export const cleanFigure: Record<Figure, (text: string) => string> = {
  amount: text => `${$priceFilter(normalizeNumber(text).replace(/^\./, '0.').match(/^-?\d*\.?\d*/)![0])}`,
  // "12.7" is typed by way of "12.": what follows the point doesn't count.
  count: text => /^-\d/.test(normalizeNumber(text)) ? '0' : normalizeNumber(text).match(/^-|^\d*\.?/)![0].replace(/^0+(?=\d)/, ''),
}
