import type { RoundingMode } from 'big.js'
import Big from 'big.js'

/** An amount as records and fields hold it: yuan as a number or numeric text. */
export type Amount = number | string | null | undefined | Money

const [DOWN, HALF_UP, UP] = [0, 1, 3] as const

function exactly(value: Amount) {
  if (value instanceof Money)
    return value.exact
  try {
    return new Big(value!)
  }
  catch {
    // Missing, or not a number.
  }
}

/**
 * Exact decimals. An amount that is missing stays missing, whatever is done with it, and is neither less
 * nor more than another one.
 */
class Money {
  constructor(readonly exact?: Big) {}

  private with(other: Amount, run: (exact: Big, other: Big) => Big) {
    const second = exactly(other)
    return new Money(this.exact && second && run(this.exact, second))
  }

  plus(other: Amount) {
    return this.with(other, (exact, other) => exact.plus(other))
  }

  minus(other: Amount) {
    return this.with(other, (exact, other) => exact.minus(other))
  }

  times(factor: Amount) {
    return this.with(factor, (exact, factor) => exact.times(factor))
  }

  /** The smaller one; both must be there. */
  min(other: Amount) {
    return this.with(other, (exact, other) => exact.lt(other) ? exact : other)
  }

  max(other: Amount) {
    return this.with(other, (exact, other) => exact.gt(other) ? exact : other)
  }

  private cents(mode: RoundingMode) {
    return new Money(this.exact?.round(2, mode))
  }

  /** To whole cents: once, at the end. */
  round() {
    return this.cents(HALF_UP)
  }

  /** Toward zero. */
  trunc() {
    return this.cents(DOWN)
  }

  floor() {
    return this.cents(this.exact?.lt(0) ? UP : DOWN)
  }

  ceil() {
    return this.cents(this.exact?.lt(0) ? DOWN : UP)
  }

  /** Below 0, 0 or above it, as sorting wants it; not a number when one of the two is missing. */
  compare(other: Amount) {
    const second = exactly(other)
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

  /** With two decimals, or blank. */
  get text() {
    return this.round().exact?.toFixed(2) ?? ''
  }
}

/** `money(price).times(count).minus(discount).round().number` */
export const money = (value: Amount) => new Money(exactly(value))
export const sum = (amounts: Amount[]) => amounts.reduce<Money>((total, amount) => total.plus(amount), money(0))

/** An amount as the server gave it, after its sign; blank where it gave none. */
export const priceTag = (amount: number | string | null | undefined, sign = '¥') => `${amount ?? ''}` && `${sign}${amount}`

/** What an account holds, as the server gave it; nothing in it reads 0.00. */
export const balanceText = (amount: number | string | undefined) => Number(amount) ? amount : '0.00'
