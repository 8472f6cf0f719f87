/*
 * Tests the listing editor's rules without a page: first the price rules of one spec, then the
 * conversion of a stored listing to a draft and back, and finally the order of the validation
 * errors. The later tests start from one complete, valid listing and change only what they
 * examine.
 */
import type { Listing, ListingSpec } from '@/records/projects'
import { expect, it } from 'vitest'
import { toDraft, toForm, validate } from './listingDraft'
import { firstBrokenRule } from './listingPrices'

// An expected value left out or undefined means that no rule is broken. Above a price of 20000,
// the smallest deposit in these rows is the price minus the purchase price: 20000.01 - 15000 =
// 5000.01, and 30000 - 10000 = 20000.
it.each<[paid: number, price: number, deposit: string, atVenue?: string, sent?: string]>([
  [100, 100, '', '售价必须 大于 供应结算价100', '售价必须 大于 供应结算价100'],
  [100, 150, ''],
  [100, 150, '149.99'],
  [100, 150, '150', '预付定金必须小于售价'],
  [15_000, 20_000, ''],
  [15_000, 20_000.01, '5000', '预付定金最小为5000.01元', '售价最大为20000元'],
  [10_000, 30_000, '19999.99', '预付定金最小为20000.00元', '售价最大为20000元'],
  [10_000, 30_000, '20000', undefined, '售价最大为20000元'],
  [10_000, 30_000, '20000.01', '预付定金最大为20000元', '售价最大为20000元'],
])('checks a purchase price of %s, a price of %s and a deposit of "%s"', (purchasePrice, price, depositPrice, atVenue, sent) => {
  expect(firstBrokenRule({ purchasePrice, price, depositPrice }, false, true)).toBe(atVenue)
  expect(firstBrokenRule({ purchasePrice, price, depositPrice }, true, true)).toBe(sent)
})

const spec = { id: 7, purchasePrice: 15, price: 20, stock: 0, depositPrice: 5, img: '/a.jpg', name: '重', val: '50g', properties: '重:50g', sys: 12, hatch: null } as ListingSpec
const stored = {
  id: 1,
  imgs: '[{"type":"image","url":"/a.jpg"}]',
  name: '茶园',
  categoryId: 3,
  category: '农业',
  info: '喝茶',
  distributeType: '2',
  cancelStartDate: '2026-03-01',
  cancelEndDate: '2026-03-31',
  cancelCity1: 330000,
  cancelCity2: 330100,
  cancelCity3: 330122,
  cancelAddr: '1 号',
  distributeId: 9,
  distribute: '包邮',
  specs: [spec],
  deduct: 2,
  refund: 1,
} as Listing

it('saves only the fields of the selected delivery way, and keeps the others in the draft', () => {
  const draft = toDraft(stored)
  expect(validate(draft)).toBeUndefined()
  const used = toForm(draft)
  // Figures come back as text because the draft holds them that way, while a blank share returns
  // to null.
  expect(used).toMatchObject({ distributeType: '2', cancelStartDate: '2026-03-01', cancelCity3: 330122, deduct: 2, refund: 1, specs: [{ id: 7, depositPrice: '5', sys: '12', hatch: null }] })
  expect(used).not.toHaveProperty('distributeId')

  // Changes the same draft instead of making a new one, to show that the venue's data is left out
  // of the form but not lost.
  draft.ways = ['1']
  const sent = toForm(draft)
  expect(sent).toMatchObject({ distributeType: '1', distributeId: 9 })
  expect(sent).not.toHaveProperty('cancelAddr')
  expect(sent.specs[0]).not.toHaveProperty('depositPrice')
  // Switching back to the venue would bring the old deposit back.
  expect(draft.matrix.rows[0].depositPrice).toBe('5')
})

it('returns the first validation error', () => {
  const validationError = (change: Partial<Listing>) => validate(toDraft({ ...stored, ...change }))
  // An empty listing breaks many rules at once, and the picture is checked first.
  expect(validate(toDraft({}))).toBe('请选择项目图视')
  // Empty text is not replaced by the default way, which stands in only for a missing value.
  expect(validationError({ distributeType: '' })).toBe('请选择交付方式')
  expect(validationError({ cancelEndDate: '' })).toBe('请输入选择核销期限')
  expect(validationError({ distributeType: '2,1', distributeId: undefined })).toBe('请输入选择运费模板')
  expect(validationError({ specs: [] })).toBe('请添加规格')
  // The first spec is valid, so the error must name the second one by its properties.
  expect(validationError({ specs: [spec, { ...spec, properties: '重:1kg', stock: null }] })).toEqual({ title: '规格价格模块错误', content: '重:1kg（请填写库存）' })
})
