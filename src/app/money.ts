import type { RoundingMode } from 'big.js'
import Big from 'big.js'

/** An amount in yuan. */
export type Amount = number | string | null | undefined | Money

const [DOWN, HALF_UP, UP] = [0, 1, 3] as const

function toBig(value: Amount) {
  if (value instanceof Money)
    return value.exact
  try {
    return new Big(value!)
  }
  catch {
    // The amount is missing or no number.
  }
}

/**
 * Computes with exact decimals. The result of a missing amount is missing, too, and every comparison with it is false.
 */
class Money {
  constructor(readonly exact?: Big) {}

  private combine(other: Amount, run: (exact: Big, other: Big) => Big) {
    const second = toBig(other)
    return new Money(this.exact && second && run(this.exact, second))
  }

  plus(other: Amount) {
    return this.combine(other, (exact, other) => exact.plus(other))
  }

  minus(other: Amount) {
    return this.combine(other, (exact, other) => exact.minus(other))
  }

  times(factor: Amount) {
    return this.combine(factor, (exact, factor) => exact.times(factor))
  }

  min(other: Amount) {
    return this.combine(other, (exact, other) => exact.lt(other) ? exact : other)
  }

  max(other: Amount) {
    return this.combine(other, (exact, other) => exact.gt(other) ? exact : other)
  }

  private roundToCents(mode: RoundingMode) {
    return new Money(this.exact?.round(2, mode))
  }

  /** Rounds to whole cents. Do this only once, at the end. */
  round() {
    return this.roundToCents(HALF_UP)
  }

  /** Cuts to whole cents, toward zero. */
  trunc() {
    return this.roundToCents(DOWN)
  }

  floor() {
    return this.roundToCents(this.exact?.lt(0) ? UP : DOWN)
  }

  ceil() {
    return this.roundToCents(this.exact?.lt(0) ? DOWN : UP)
  }

  /** For sorting. Returns NaN if one of the amounts is missing. */
  compare(other: Amount) {
    const second = toBig(other)
    return this.exact && second ? this.exact.cmp(second) : Number.NaN
  }

  equals(other: Amount) {
    return this.compare(other) === 0
  }

  lessThan(other: Amount) {
    return this.compare(other) < 0
  }

  moreThan(other: Amount) {
    return this.compare(other) > 0
  }

  get number() {
    return this.exact?.toNumber()
  }

  /** The amount with two decimals, or blank text if it is missing. */
  get text() {
    return this.round().exact?.toFixed(2) ?? ''
  }
}

/** `money(price).times(count).minus(discount).round().number` */
export const money = (value: Amount) => new Money(toBig(value))
export const sum = (amounts: Amount[]) => amounts.reduce<Money>((total, amount) => total.plus(amount), money(0))

/** Puts a sign before an amount or a count of the server, and a unit after it. A missing value gives blank text. */
export const priceTag = (amount: number | string | null | undefined, sign = '¥', unit = '') => `${amount ?? ''}` && `${sign}${amount}${unit}`

/** The balance of an account, or its credit level, which may be letters. An empty account shows 0.00. */
export const balanceText = (amount: number | string | undefined) => Number(amount ?? 0) === 0 ? '0.00' : amount
