import type { ValidationError } from '@/features/selling/editor/goodsBasics'
import type { Matrix, SpecName } from '@/features/selling/editor/spec-matrix/matrix'
import type { EditedGoods, GoodsForm, SellerSpec, SpecItem } from '@/records/seller'
import type { Numeric } from '@/records/user'
import { commaList, sameId } from '@/app/api/readers'
import { money } from '@/app/money'
import { basicsForm, missingBasics, priceError, toGoodsBasics } from '@/features/selling/editor/goodsBasics'
import { mergeOffer } from '@/features/selling/editor/mergeOffer'
import { firstNamed } from '@/features/selling/editor/namedList'
import { editableSpec, firstBrokenRule, isFilled, isShared, specValidationError } from '@/features/selling/editor/priceRules'
import { mergeChanges } from '@/kit/editing/mergeChanges'

export interface Channel { id: Numeric, title: string }
interface ChannelPrice { price: Numeric, linePrice: Numeric }

/** A goods of an e-commerce shop as it is edited, tab by tab. */
export type GoodsDraft = ReturnType<typeof toDraft>

/** A new spec has nothing to do with an earlier one that was called the same. */
const keyOf = (channelId: Numeric, { id, properties }: SellerSpec) => `${channelId}/${id ?? properties}`

/** Prices that differ from those of the spec: somebody has typed them. */
function typedPrices({ shopGoods = [], shopChannelGoodsGroupGoodsList = [] }: Partial<EditedGoods>) {
  const typed: Record<string, Partial<ChannelPrice>> = {}
  for (const { goodsId, channelId, price, linePrice } of shopChannelGoodsGroupGoodsList) {
    const spec = shopGoods.find(({ id }) => sameId(id, goodsId))
    if (!spec)
      continue
    typed[keyOf(channelId, spec)] = {
      ...Number(price) !== Number(spec.price) && { price: `${price}` },
      ...Number(linePrice) !== Number(spec.linePrice) && { linePrice: `${linePrice}` },
    }
  }
  return typed
}

/** `items` are the specs as the server has them, until others take their place. */
type GoodsMatrix = Matrix<SellerSpec> & { items?: SpecItem[] }

/** Of a goods as the server has it, or of a new one. */
export function toDraft(goods: Partial<EditedGoods>, channels: Channel[]) {
  const matrix: GoodsMatrix = { names: goods.shopSpecItemVoList ?? [], rows: (goods.shopGoods ?? []).map(editableSpec), isNew: false, items: goods.shopSpecItemList }
  return {
    ...toGoodsBasics(goods),
    phones: commaList(goods.distributeTep),
    goodsLink: goods.goodsLink ?? '',
    shopTep: goods.shopTep ?? '',
    isLocal: `${goods.hasLocal}` === '1',
    region: firstNamed(goods.regionCity, goods.regionCityName),
    matrix,
    isChannel: `${goods.isChannel ?? 1}` === '1',
    channelIds: commaList(goods.channelIds).filter(id => channels.some(channel => sameId(channel.id, id))),
    /** Only what was typed for a channel: everywhere else the spec's own prices hold. */
    channelPrices: typedPrices(goods),
    freight: goods.shopDistributeRules?.id ? goods.shopDistributeRules : undefined,
  }
}

export function channelPrice({ channelPrices }: GoodsDraft, channelId: Numeric, spec: SellerSpec): ChannelPrice {
  return { price: spec.price, linePrice: spec.linePrice, ...channelPrices[keyOf(channelId, spec)] }
}
export function setChannelPrice({ channelPrices }: GoodsDraft, channelId: Numeric, spec: SellerSpec, typed: Partial<ChannelPrice>) {
  const key = keyOf(channelId, spec)
  channelPrices[key] = { ...channelPrices[key], ...typed }
}

/** Each channel's prices are merged on their own. */
export function mergeGoods(edited: GoodsDraft, base: GoodsDraft, current: GoodsDraft): GoodsDraft {
  return {
    ...mergeOffer(edited, base, current),
    channelPrices: { ...current.channelPrices, ...mergeChanges(edited.channelPrices, base.channelPrices, current.channelPrices) },
  }
}

/** Of the selected channels, one after another. */
function channelRows(draft: GoodsDraft, channels: Channel[]) {
  return channels
    .filter(({ id }) => draft.channelIds.includes(`${id}`))
    .flatMap(channel => draft.matrix.rows.map(spec => ({ channel, spec, ...channelPrice(draft, channel.id, spec) })))
}

const itemsOf = (names: SpecName[]) => names.flatMap(({ specName, child }) => child.map(({ specItem }) => ({ specName, specItem })))

export function toForm(draft: GoodsDraft, channels: Channel[]): Omit<GoodsForm, 'id' | 'moveShopId'> {
  const { matrix, isLocal, isChannel } = draft
  const prices = channelRows(draft, channels).map(({ channel, spec, price, linePrice }) => ({ channelId: channel.id, goodsSpecValue: spec.properties!, price, linePrice }))
  return {
    ...basicsForm(draft),
    distributeTep: draft.phones.join(','),
    goodsLink: draft.goodsLink,
    shopTep: draft.shopTep,
    hasLocal: isLocal ? 1 : 2,
    regionCity: isLocal ? draft.region?.id ?? '' : '',
    shopSpecItemList: matrix.items ?? itemsOf(matrix.names),
    shopGoodsVoList: matrix.rows,
    isChannel: isChannel ? 1 : 2,
    channelIds: draft.channelIds.join(','),
    ...isChannel && { shopChannelGoodsGroupGoodsList: prices },
    distributeType: 1,
    distributeId: draft.freight?.id ?? '',
  }
}

/** What the difference of two doubles adds to whole cents isn't shown. */
export const cut = (limit: number) => money(limit).trunc().number

const CHANNELS = '销售渠道模块错误'

function wrongSpec({ matrix }: GoodsDraft): ValidationError | undefined {
  if (!matrix.rows.length)
    return '请添加规格'
  for (const spec of matrix.rows) {
    const validationError = specValidationError(spec, cut)
    if (validationError)
      return priceError(validationError.missing ? `${spec.properties}（${validationError.missing}）` : `${spec.properties}：\n${validationError.broken}`)
  }
}

function wrongChannel(draft: GoodsDraft, channels: Channel[]): ValidationError | undefined {
  if (!draft.isChannel)
    return
  if (!draft.channelIds.length)
    return { title: CHANNELS, content: '请选择自定义渠道或者关闭自定义渠道价格按钮' }
  for (const { channel, spec, price, linePrice } of channelRows(draft, channels)) {
    const name = spec.properties
    if (!isFilled(price) || !isFilled(linePrice))
      return priceError(`${name}（请填写${isFilled(price) ? '划线价' : '售价'}）`)
    const sold = { ...spec, price }
    const tone = { final: true, write: cut }
    const tooLow = firstBrokenRule(sold, ['price'], tone)
    if (tooLow)
      return { title: CHANNELS, content: `${channel.title}渠道\n${name}：\n${tooLow}` }
    const tooMuch = isShared(spec) && firstBrokenRule(sold, ['pubHirePrice'], tone)
    if (tooMuch)
      return priceError(`${name}：\n${tooMuch}`)
  }
}

/** The first thing for which it can't be saved. */
export function validate(draft: GoodsDraft, channels: Channel[], needsPhone: boolean): ValidationError | undefined {
  return missingBasics(draft)
    ?? (draft.isLocal && !draft.region ? '请选择所属区域' : undefined)
    ?? (needsPhone && !draft.phones.length ? '请输入发货电话' : undefined)
    ?? wrongSpec(draft)
    ?? wrongChannel(draft, channels)
    ?? (draft.freight ? undefined : '请选择运费模板')
}
