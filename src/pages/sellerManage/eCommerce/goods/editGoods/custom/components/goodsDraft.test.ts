/*
 * Checks how stored goods become an editable draft, how two sellers' drafts are merged, and how a
 * draft is validated and turned back into the form to save. Most tests start from the same stored
 * goods through `open`, change the draft and look at the form or the first error. Channel prices
 * get the most attention, since they may follow the spec's price or be set on their own.
 */
import type { EditedGoods } from '@/records/seller'
import { expect, it } from 'vitest'
import { mergeGoods, setChannelPrice, toDraft, toForm, validate } from './goodsDraft'

const channels = [{ id: 1, title: '特产' }, { id: 2, title: '购物' }]
/**
 * In channel 2 the first spec has its own price, 30 instead of 20, while the second has the same
 * prices as the spec. Channel 9 is missing from `channels`, so saving drops it.
 */
const stored = {
  loopImg: '[{"type":"image","url":"/a.jpg"}]',
  name: '绿茶',
  shopCategoryId: '5901,5902',
  shopCategoryName: '茶叶,饮品',
  shopStoreCategoryId: 3111,
  shopStoreCategoryName: '绿茶',
  hasLocal: 2,
  regionCity: 330122,
  regionCityName: '桐庐县',
  shopSpecItemVoList: [{ specName: '重', child: [{ specItem: '50g' }, { specItem: '100g' }] }],
  shopSpecItemList: [{ id: 7, specName: '重', specItem: '50g' }],
  shopGoods: [
    { id: 71, purchasePrice: 15, price: 20, linePrice: 30, stockNumber: 0, hasPub: 1, pubHirePrice: 5, img: '', properties: '重:50g' },
    { id: 72, purchasePrice: 30, price: 40, linePrice: 50, stockNumber: 5, hasPub: 2, img: '', properties: '重:100g' },
  ],
  isChannel: 1,
  channelIds: '2,9',
  shopChannelGoodsGroupGoodsList: [{ goodsId: 71, channelId: 2, price: 30, linePrice: 30 }, { goodsId: 72, channelId: 2, price: 40, linePrice: 50 }],
  shopDistributeRules: { id: 3, name: '包邮' },
} as unknown as EditedGoods

/**
 * Each call builds a new draft, and a field in `change` replaces the stored one as a whole.
 */
const open = (change: Partial<EditedGoods> = {}) => toDraft({ ...stored, ...change }, channels)
const validationError = (draft: ReturnType<typeof toDraft>, needsPhone = false) => validate(draft, channels, needsPhone)

it('saves unchanged goods as they were loaded', () => {
  const form = toForm(open(), channels)
  expect(form).toMatchObject({ loopImg: stored.loopImg, shopCategoryId: '5901,5902', regionCity: '', shopSpecItemList: stored.shopSpecItemList, channelIds: '2', distributeId: 3, goodsInfo: '' })
  expect(form.shopGoodsVoList.map(({ id }) => id)).toEqual([71, 72])
  expect(form.shopChannelGoodsGroupGoodsList).toEqual([
    { channelId: 2, goodsSpecValue: '重:50g', price: '30', linePrice: '30' },
    { channelId: 2, goodsSpecValue: '重:100g', price: '40', linePrice: '50' },
  ])
  expect(toForm(open({ isChannel: 2 }), channels)).not.toHaveProperty('shopChannelGoodsGroupGoodsList')
})

it('uses the spec\'s price until a channel gets its own', () => {
  const draft = open()
  const [first, second] = draft.matrix.rows
  Object.assign(first, { price: '21', stockNumber: '9' })
  second.price = '44'
  // The first channel price differs from its spec's and stays at 30. The second was equal, so it
  // follows from 40 to 44.
  expect(toForm(draft, channels).shopChannelGoodsGroupGoodsList!.map(({ price }) => price)).toEqual(['30', '44'])
  setChannelPrice(draft, 2, second, { price: '45' })
  // Price and line price are separate: the channel keeps its own 45 but follows the line price to
  // 60.
  Object.assign(second, { price: '50', linePrice: '60' })
  expect(toForm(draft, channels).shopChannelGoodsGroupGoodsList![1]).toMatchObject({ price: '45', linePrice: '60' })
})

it('merges the prices that two sellers set for different channels', () => {
  const priced = (channelId: number, goodsId: number, price: number) => ({ goodsId, channelId, price, linePrice: 50 })
  const base = { channelIds: '2', shopChannelGoodsGroupGoodsList: [priced(2, 71, 31), priced(2, 72, 41)] } as Partial<EditedGoods>
  const edited = open(base)
  setChannelPrice(edited, 2, edited.matrix.rows[0], { price: '33' })
  const current = open({ channelIds: '2,1', shopChannelGoodsGroupGoodsList: [priced(2, 71, 32), priced(2, 72, 42), priced(1, 71, 35), priced(1, 72, 45)] } as Partial<EditedGoods>)
  // Each price is compared with the base. The first went from 31 to 33 here and to 32 elsewhere,
  // and the edit wins. The second is unchanged here, so the other seller's 42 stays, as do the
  // prices of the added channel 1.
  const { channelIds, shopChannelGoodsGroupGoodsList } = toForm(mergeGoods(edited, open(base), current), channels)
  expect(channelIds).toBe('2,1')
  expect(shopChannelGoodsGroupGoodsList!.map(({ channelId, price }) => [channelId, price])).toEqual([[1, '35'], [1, '45'], [2, '33'], [2, '42']])
})

it('drops old channel prices even if a new spec has the same name', () => {
  const base = open()
  const edited = open()
  // Without their ids the rows count as new specs, though their names match the stored ones. The
  // old channel price of 30 must not return through the name 重:50g.
  edited.matrix = { names: edited.matrix.names, rows: edited.matrix.rows.map(({ id, ...spec }) => ({ ...spec, price: '25' })), isNew: false }
  edited.channelPrices = {}
  expect(toForm(mergeGoods(edited, base, open()), channels).shopChannelGoodsGroupGoodsList!.map(({ price }) => price)).toEqual(['25', '25'])
})

it('returns the first validation error', () => {
  expect(validationError(open())).toBeUndefined()
  expect(validationError(toDraft({}, channels))).toBe('请选择商品图视')
  expect(validationError(open({ hasLocal: 1, regionCity: '' }))).toBe('请选择所属区域')
  expect(validationError(open(), true)).toBe('请输入发货电话')
  // Specs and channels are both missing here, and the specs are reported first.
  expect(validationError(open({ shopGoods: [], channelIds: '' }))).toBe('请添加规格')
  expect(validationError(open({ channelIds: '' }))).toMatchObject({ title: '销售渠道模块错误' })
  expect(validationError(open({ shopDistributeRules: undefined }))).toBe('请选择运费模板')

  const draft = open()
  const [first, second] = draft.matrix.rows
  // The channel's price minus the purchase price is below the commission.
  setChannelPrice(draft, 2, first, { price: '18' })
  // The spec itself leaves 20 - 15 = 5, just enough for the commission of 5, but the channel
  // leaves only 18 - 15 = 3. The lowest price decides.
  expect(validationError(draft)).toEqual({ title: '规格价格模块错误', content: '重:50g：\n带货佣金最大值为3）' })
  setChannelPrice(draft, 2, first, { price: '15.7' })
  // The channel needs at least 15 × 1.05 = 15.75. This error comes before the one about the
  // commission, which 15.7 would break as well.
  expect(validationError(draft)).toEqual({ title: '销售渠道模块错误', content: '购物渠道\n重:50g：\n售价必须 大于等于 供应结算价的105%（15.75）' })
  second.linePrice = ''
  expect(validationError(draft)).toEqual({ title: '规格价格模块错误', content: '重:100g（请填写划线价）' })
  // 10.41 is just above the minimum of 9.9 × 1.05 = 10.395. It leaves 0.51, less than the
  // commission of 0.52, and the message gives the limit with one decimal. The second spec still
  // lacks its line price, but the first spec's error comes first.
  Object.assign(first, { purchasePrice: '9.9', price: '10.41', pubHirePrice: '0.52' })
  expect(validationError(draft)).toEqual({ title: '规格价格模块错误', content: '重:50g：\n带货佣金最大值为0.5）' })
})
