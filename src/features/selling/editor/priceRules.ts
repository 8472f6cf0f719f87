import type { SellerSpec } from '@/records/seller'

type Prices = Partial<Pick<SellerSpec, 'purchasePrice' | 'price' | 'luckyPrice' | 'pubHirePrice'>>

/** Whether something has been filled in: 0 has, "" and ".5" haven't. */
export const isFilled = (value: unknown) => /^\d/.test(`${value ?? ''}`)
/** Whether others may recommend it, for a commission. */
export const isShared = ({ hasPub }: Pick<SellerSpec, 'hasPub'>) => `${hasPub}` === '1'

/**
 * What prices may be, by what the shop is paid and what the buyer pays. The server reckons in doubles, in just this
 * order: exact decimals would now and then allow what it refuses.
 */
export function priceLimits({ purchasePrice, price }: Prices) {
  const [paid, sale] = [Number(purchasePrice), Number(price)]
  return {
    /** The least that a buyer pays. */
    price: Math.ceil(1.05 * paid * 100) / 100,
    /** The most traffic value. */
    luckyPrice: Math.trunc(0.1 * sale * 100) / 100,
    /** The most for whoever recommends the goods. */
    pubHirePrice: sale - paid,
  }
}

const FIGURES = ['purchasePrice', 'price', 'linePrice', 'luckyPrice', 'stockNumber', 'pubHirePrice'] as const

/** Its figures as text: so no field changes them by showing them. */
export function editableSpec(spec: SellerSpec): SellerSpec {
  return { ...spec, ...Object.fromEntries(FIGURES.map(key => [key, `${spec[key] ?? ''}`])) }
}

type Rule = keyof ReturnType<typeof priceLimits>

export interface Tone {
  /** Nothing is saved as long as the rule is broken; otherwise it is said in passing. */
  final?: boolean
  /** How a limit is written, where that isn't all of its digits. */
  write?: (limit: number) => unknown
  /** What is left for a commission counts in whole cents: 3.3 less 1.1 are 2.2. */
  inCents?: boolean
}

const WORDS: Record<Rule, (limit: unknown, final?: boolean) => string> = {
  price: (limit, final) => `售价必须${final ? ' 大于等于 ' : '大于'}供应结算价的105%（${limit}）`,
  luckyPrice: limit => `L值必须小于等于售价的10%（${limit}）`,
  pubHirePrice: limit => `带货佣金最大值为${limit}）`,
}

/** What to say of the first of these rules that is broken. */
export function firstBrokenRule(spec: Prices, rules: Rule[], { final, write = limit => limit, inCents }: Tone = {}) {
  const limits = priceLimits(spec)
  if (inCents)
    limits.pubHirePrice = Math.round(limits.pubHirePrice * 100) / 100
  const broken = rules.find(rule => rule === 'price' ? Number(spec.price) < limits.price : Number(spec[rule] ?? 0) > limits[rule])
  return broken && WORDS[broken](write(limits[broken]), final)
}

const NEEDED = [['purchasePrice', '请填写供应结算价'], ['price', '请填写售价'], ['linePrice', '请填写划线价'], ['stockNumber', '请填写库存']] as const

/** What isn't filled in, of all that every spec needs. */
export const missingFigure = (spec: SellerSpec) => NEEDED.find(([key]) => !isFilled(spec[key]))?.[1]

/** The first thing for which a spec can't be saved: something isn't filled in, or a rule is broken. */
export function specValidationError(spec: SellerSpec, write?: Tone['write']): { missing?: string, broken?: string } | undefined {
  const tone = { final: true, write }
  const missing = missingFigure(spec)
  if (missing)
    return { missing }
  const broken = firstBrokenRule(spec, ['luckyPrice', 'price'], tone)
  if (!broken && isShared(spec) && !isFilled(spec.pubHirePrice))
    return { missing: '请填写佣金' }
  const validationError = broken ?? (isShared(spec) ? firstBrokenRule(spec, ['pubHirePrice'], tone) : undefined)
  return validationError ? { broken: validationError } : undefined
}

/** What to say in passing about a spec that is filled in, and whether its prices are right. */
export function specHint(spec: SellerSpec, tone?: Tone): { isRight: boolean, remark?: string } {
  const isComplete = !missingFigure(spec) && (!isShared(spec) || isFilled(spec.pubHirePrice))
  if (!isComplete)
    return { isRight: false }
  const wrong = firstBrokenRule(spec, isShared(spec) ? ['price', 'pubHirePrice'] : ['price'], tone)
  return { isRight: !wrong, remark: wrong ?? firstBrokenRule(spec, ['luckyPrice'], tone) }
}
