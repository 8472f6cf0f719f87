/*
 * Pins down the price limits to the exact double, then the messages built on them. The same table
 * of changed specs goes through the check on saving and the hint, because the two differ in
 * wording and in which rule they report first. The last test covers the commission limit rounded
 * to cents.
 */
import type { SellerSpec } from '@/records/seller'
import { expect, it } from 'vitest'
import { firstBrokenRule, priceLimits, specHint, specValidationError } from './priceRules'

/** The server calculates with doubles. Exact decimals would differ by a cent in some cases. */
it.each([
  { purchasePrice: 100, price: 120, least: 105, lucky: 12, hire: 20 },
  { purchasePrice: 9.5, price: 0.7, least: 9.98, lucky: 0.06 },
  { purchasePrice: 3, price: 1.4, least: 3.16, lucky: 0.13 },
  { purchasePrice: 3.33, price: 9.99, least: 3.5, lucky: 0.99 },
  { purchasePrice: '10', price: '10.3', least: 10.5, lucky: 1.03, hire: 0.3000000000000007 },
  { purchasePrice: '10.00', price: '0.29', least: 10.5, lucky: 0.02 },
])('limits prices by a purchase price of $purchasePrice and a price of $price', ({ purchasePrice, price, least, lucky, hire }) => {
  const limits = priceLimits({ purchasePrice, price })
  // A price of 1.4 shows the effect of doubles: 0.1 * 1.4 * 100 is slightly below 14, so
  // truncating gives 0.13, not 0.14. Likewise, 1.05 * 3 * 100 is slightly above 315 and is rounded
  // up to 3.16.
  expect(limits).toMatchObject({ price: least, luckyPrice: lucky })
  // Compared exactly and only where the table gives a value: 10.3 - 10 stays 0.3000000000000007,
  // since `priceLimits` itself doesn't round the commission.
  if (hire)
    expect(limits.pubHirePrice).toBe(hire)
})

/**
 * Valid as it stands: 12 is above the minimum of 10.5, a stock of "0" counts as filled in, an
 * empty traffic value counts as 0, and `hasPub` 2 needs no commission.
 */
const spec: SellerSpec = { purchasePrice: '10', price: '12', linePrice: '15', luckyPrice: '', stockNumber: '0', hasPub: 2, pubHirePrice: '', img: '' }

// A missing number has no remark, because the hint stays silent until the spec is complete. In the
// last row, a commission of 9 passes although the margin is 2, because the spec isn't shared.
it.each<[change: Partial<SellerSpec>, validationError?: object, remark?: string]>([
  [{}],
  [{ purchasePrice: '' }, { missing: '请填写供应结算价' }],
  [{ price: '.5' }, { missing: '请填写售价' }],
  [{ stockNumber: '', linePrice: '' }, { missing: '请填写划线价' }],
  [{ luckyPrice: '1.2' }],
  // On saving, the traffic value is checked before the price.
  [{ price: '10.49', luckyPrice: '2' }, { broken: 'L值必须小于等于售价的10%（1.04）' }, '售价必须大于供应结算价的105%（10.5）'],
  [{ price: '10.49' }, { broken: '售价必须 大于等于 供应结算价的105%（10.5）' }, '售价必须大于供应结算价的105%（10.5）'],
  [{ hasPub: '1' }, { missing: '请填写佣金' }],
  [{ hasPub: '1', pubHirePrice: '2' }],
  [{ hasPub: '1', pubHirePrice: '2.5' }, { broken: '带货佣金最大值为2）' }, '带货佣金最大值为2）'],
  [{ hasPub: 2, pubHirePrice: '9' }],
])('checks a spec with %o', (change, validationError, remark) => {
  expect(specValidationError({ ...spec, ...change })).toEqual(validationError)
  expect(specHint({ ...spec, ...change }).warning).toBe(remark)
})

it('lets a regional company give its whole margin as commission', () => {
  const prices = { purchasePrice: '1.1', price: '3.3', pubHirePrice: '2.2' }
  // In doubles, 3.3 - 1.1 is 2.1999999999999997, so without `inCents` a commission of 2.2 would be
  // refused.
  expect(firstBrokenRule(prices, ['pubHirePrice'], { inCents: true })).toBeUndefined()
  expect(firstBrokenRule({ ...prices, pubHirePrice: '2.21' }, ['pubHirePrice'], { inCents: true })).toBe('带货佣金最大值为2.2）')
})
