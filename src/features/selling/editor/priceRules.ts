import type { SellerSpec } from '@/records/seller'

type Prices = Partial<Pick<SellerSpec, 'purchasePrice' | 'price' | 'luckyPrice' | 'pubHirePrice'>>

/** 0 counts as filled in; "" and ".5" don't. */
export const isFilled = (value: unknown) => /^\d/.test(`${value ?? ''}`)
/** Whether other users may recommend the goods for a commission. */
export const isShared = ({ hasPub }: Pick<SellerSpec, 'hasPub'>) => `${hasPub}` === '1'

/**
 * Limits of a spec's prices. The server calculates with doubles in exactly this order: exact decimals would sometimes
 * allow a price that it refuses.
 */
export function priceLimits({ purchasePrice, price }: Prices) {
  const [purchase, sale] = [Number(purchasePrice), Number(price)]
  return {
    /** Minimum. */
    price: Math.ceil(1.05 * purchase * 100) / 100,
    /** Maximum of the traffic value. */
    luckyPrice: Math.trunc(0.1 * sale * 100) / 100,
    /** Maximum of the commission. */
    pubHirePrice: sale - purchase,
  }
}

const FIGURES = ['purchasePrice', 'price', 'linePrice', 'luckyPrice', 'stockNumber', 'pubHirePrice'] as const

/** Turns the numbers into text, so that showing them in a field doesn't change them. */
export function editableSpec(spec: SellerSpec): SellerSpec {
  return { ...spec, ...Object.fromEntries(FIGURES.map(key => [key, `${spec[key] ?? ''}`])) }
}

type Rule = keyof ReturnType<typeof priceLimits>

export interface RuleOptions {
  /** True for an error that prevents saving, false for a warning. The wording differs. */
  isFinal?: boolean
  /** Formats a limit in the message. */
  formatLimit?: (limit: number) => unknown
  /** Rounds the maximum of the commission to cents: 3.3 - 1.1 is 2.2. */
  inCents?: boolean
}

const MESSAGES: Record<Rule, (limit: unknown, isFinal?: boolean) => string> = {
  price: (limit, isFinal) => `售价必须${isFinal ? ' 大于等于 ' : '大于'}供应结算价的105%（${limit}）`,
  luckyPrice: limit => `L值必须小于等于售价的10%（${limit}）`,
  pubHirePrice: limit => `带货佣金最大值为${limit}）`,
}

/** Returns the message for the first broken rule. */
export function firstBrokenRule(spec: Prices, rules: Rule[], { isFinal, formatLimit = limit => limit, inCents }: RuleOptions = {}) {
  const limits = priceLimits(spec)
  if (inCents)
    limits.pubHirePrice = Math.round(limits.pubHirePrice * 100) / 100
  const broken = rules.find(rule => rule === 'price' ? Number(spec.price) < limits.price : Number(spec[rule] ?? 0) > limits[rule])
  return broken && MESSAGES[broken](formatLimit(limits[broken]), isFinal)
}

const NEEDED = [['purchasePrice', '请填写供应结算价'], ['price', '请填写售价'], ['linePrice', '请填写划线价'], ['stockNumber', '请填写库存']] as const

/** Returns the message for the first missing number. */
export const missingFigure = (spec: SellerSpec) => NEEDED.find(([key]) => !isFilled(spec[key]))?.[1]

/** Returns the message for the first missing number or broken rule that prevents saving. */
export function specValidationError(spec: SellerSpec, formatLimit?: RuleOptions['formatLimit']): { missing?: string, broken?: string } | undefined {
  const options = { isFinal: true, formatLimit }
  const missing = missingFigure(spec)
  if (missing)
    return { missing }
  const broken = firstBrokenRule(spec, ['luckyPrice', 'price'], options)
  if (!broken && isShared(spec) && !isFilled(spec.pubHirePrice))
    return { missing: '请填写佣金' }
  const validationError = broken ?? (isShared(spec) ? firstBrokenRule(spec, ['pubHirePrice'], options) : undefined)
  return validationError ? { broken: validationError } : undefined
}

/** Returns a warning about a complete spec. `isValid` is true even with a warning about the traffic value. */
export function specHint(spec: SellerSpec, options?: RuleOptions): { isValid: boolean, warning?: string } {
  const isComplete = !missingFigure(spec) && (!isShared(spec) || isFilled(spec.pubHirePrice))
  if (!isComplete)
    return { isValid: false }
  const brokenRule = firstBrokenRule(spec, isShared(spec) ? ['price', 'pubHirePrice'] : ['price'], options)
  return { isValid: !brokenRule, warning: brokenRule ?? firstBrokenRule(spec, ['luckyPrice'], options) }
}
