/*
 * Converts goods from the server into a draft for the editor, checks that draft, and builds the
 * request body that saves it. Channel prices are kept sparsely: the loaded draft stores the
 * deviations from a spec's own prices, and a full pair is put together when it is read. Validation
 * and the saved form read the prices of the selected channels through the same helper, so what is
 * checked is what is sent. Setting a channel price changes the draft in place, while merging with
 * a newer state returns a new one.
 */
import type { ValidationError } from '@/features/selling/editor/goodsBasics'
import type { Matrix, SpecName } from '@/features/selling/editor/spec-matrix/matrix'
import type { Numeric } from '@/records/common'
import type { EditedGoods, GoodsForm, SellerSpec, SpecItem } from '@/records/seller'
import { commaList, sameId } from '@/app/api/readers'
import { money } from '@/app/money'
import { basicsForm, missingBasics, priceError, toGoodsBasics } from '@/features/selling/editor/goodsBasics'
import { mergeOffer } from '@/features/selling/editor/mergeOffer'
import { firstNamed } from '@/features/selling/editor/namedList'
import { editableSpec, firstBrokenRule, isFilled, isShared, specValidationError } from '@/features/selling/editor/priceRules'
import { mergeChanges } from '@/kit/editing/mergeChanges'

export interface Channel { id: Numeric, title: string }
interface ChannelPrice { price: Numeric, linePrice: Numeric }

export type GoodsDraft = ReturnType<typeof toDraft>

/** A new spec has no id and doesn't take over the prices of an old spec with the same name. */
const priceKey = (channelId: Numeric, { id, properties }: SellerSpec) => `${channelId}/${id ?? properties}`

/** Returns only the channel prices that differ from the spec's own prices. */
function customPrices({ shopGoods = [], shopChannelGoodsGroupGoodsList = [] }: Partial<EditedGoods>) {
  const prices: Record<string, Partial<ChannelPrice>> = {}
  for (const { goodsId, channelId, price, linePrice } of shopChannelGoodsGroupGoodsList) {
    // A channel price whose spec is no longer among the goods is skipped, because its key is built
    // from the spec.
    const spec = shopGoods.find(({ id }) => sameId(id, goodsId))
    if (!spec)
      continue
    // Prices are compared as numbers, so '99.00' equals 99 and stores nothing. With own prices of
    // 99 and 120, a channel pair of 130 and 120 becomes { price: '130' }. A false condition
    // spreads to no field.
    prices[priceKey(channelId, spec)] = {
      ...price !== undefined && Number(price) !== Number(spec.price) && { price: `${price}` },
      ...linePrice !== undefined && Number(linePrice) !== Number(spec.linePrice) && { linePrice: `${linePrice}` },
    }
  }
  return prices
}

/** `items` are the specs from the server. They are missing once the seller has changed the specs. */
type GoodsMatrix = Matrix<SellerSpec> & { items?: SpecItem[] }

/**
 * Accepts partial goods, so new goods start without specs and with channel prices switched on.
 * Selected ids that aren't in `channels` are dropped. Shipping rules without an id count as none,
 * which `validate` reports.
 */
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
    /** Holds only prices that the seller set for a channel. All others follow the spec's own prices. */
    channelPrices: customPrices(goods),
    freight: goods.shopDistributeRules?.id ? goods.shopDistributeRules : undefined,
  }
}

/**
 * The override is spread last and wins field by field: own prices of 99 and 120 with { price:
 * '130' } give 130 and 120. An empty string is an override too and doesn't fall back to the spec's
 * price.
 */
export function channelPrice({ channelPrices }: GoodsDraft, channelId: Numeric, spec: SellerSpec): ChannelPrice {
  return { price: spec.price, linePrice: spec.linePrice, ...channelPrices[priceKey(channelId, spec)] }
}
export function setChannelPrice({ channelPrices }: GoodsDraft, channelId: Numeric, spec: SellerSpec, changes: Partial<ChannelPrice>) {
  const key = priceKey(channelId, spec)
  // Keeps the other field of an earlier override, so changing the price doesn't lose a line price
  // set before.
  channelPrices[key] = { ...channelPrices[key], ...changes }
}

/** Merges the prices of each channel separately. */
export function mergeGoods(edited: GoodsDraft, base: GoodsDraft, current: GoodsDraft): GoodsDraft {
  // The merged channel prices follow the spread, so they replace whatever `mergeOffer` returns for
  // that field. A key that `mergeChanges` leaves out keeps its current value.
  return {
    ...mergeOffer(edited, base, current),
    channelPrices: { ...current.channelPrices, ...mergeChanges(edited.channelPrices, base.channelPrices, current.channelPrices) },
  }
}

/**
 * Pairs each selected channel with each row: 2 channels and 3 specs give 6 entries.
 */
function selectedChannelPrices(draft: GoodsDraft, channels: Channel[]) {
  return channels
    .filter(({ id }) => draft.channelIds.includes(`${id}`))
    .flatMap(channel => draft.matrix.rows.map(spec => ({ channel, spec, ...channelPrice(draft, channel.id, spec) })))
}

const toSpecItems = (names: SpecName[]) => names.flatMap(({ specName, child }) => child.map(({ specItem }) => ({ specName, specItem })))

/**
 * Flags are sent as 1 and 2, not as 1 and 0. The region is sent for local goods only, and the
 * price list only while channel prices are on.
 */
export function toForm(draft: GoodsDraft, channels: Channel[]): Omit<GoodsForm, 'id' | 'moveShopId'> {
  const { matrix, isLocal, isChannel } = draft
  const prices = selectedChannelPrices(draft, channels).map(({ channel, spec, price, linePrice }) => ({ channelId: channel.id, goodsSpecValue: spec.properties!, price, linePrice }))
  return {
    ...basicsForm(draft),
    distributeTep: draft.phones.join(','),
    goodsLink: draft.goodsLink,
    shopTep: draft.shopTep,
    hasLocal: isLocal ? 1 : 2,
    regionCity: isLocal ? draft.region?.id ?? '' : '',
    shopSpecItemList: matrix.items ?? toSpecItems(matrix.names),
    shopGoodsVoList: matrix.rows,
    isChannel: isChannel ? 1 : 2,
    channelIds: draft.channelIds.join(','),
    ...isChannel && { shopChannelGoodsGroupGoodsList: prices },
    distributeType: 1,
    distributeId: draft.freight?.id ?? '',
  }
}

/** Cuts off the tiny fraction that a floating-point subtraction can leave. */
export const truncateToCents = (limit: number) => money(limit).trunc().number

const CHANNELS = '销售渠道模块错误'

function specError({ matrix }: GoodsDraft): ValidationError | undefined {
  if (!matrix.rows.length)
    return '请添加规格'
  for (const spec of matrix.rows) {
    const validationError = specValidationError(spec, truncateToCents)
    if (validationError)
      return priceError(validationError.missing ? `${spec.properties}（${validationError.missing}）` : `${spec.properties}：\n${validationError.broken}`)
  }
}

function channelError(draft: GoodsDraft, channels: Channel[]): ValidationError | undefined {
  if (!draft.isChannel)
    return
  if (!draft.channelIds.length)
    return { title: CHANNELS, content: '请选择自定义渠道或者关闭自定义渠道价格按钮' }
  for (const { channel, spec, price, linePrice } of selectedChannelPrices(draft, channels)) {
    const name = spec.properties
    if (!isFilled(price) || !isFilled(linePrice))
      return priceError(`${name}（请填写${isFilled(price) ? '划线价' : '售价'}）`)
    // Puts the channel's price in place of the spec's own, so the same rules judge it. With a
    // supply price of 80 the limit is 84, so 83.99 is refused here even if the spec itself sells
    // at 99.
    const channelSpec = { ...spec, price }
    const options = { isFinal: true, formatLimit: truncateToCents }
    const priceTooLow = firstBrokenRule(channelSpec, ['price'], options)
    if (priceTooLow)
      return { title: CHANNELS, content: `${channel.title}渠道\n${name}：\n${priceTooLow}` }
    const commissionTooHigh = isShared(spec) && firstBrokenRule(channelSpec, ['pubHirePrice'], options)
    if (commissionTooHigh)
      return priceError(`${name}：\n${commissionTooHigh}`)
  }
}

/** Returns the first error that prevents saving. */
export function validate(draft: GoodsDraft, channels: Channel[], needsPhone: boolean): ValidationError | undefined {
  // `??` runs a check only while the earlier ones returned undefined, so the order here is the
  // order in which the seller is told.
  return missingBasics(draft)
    ?? (draft.isLocal && !draft.region ? '请选择所属区域' : undefined)
    ?? (needsPhone && !draft.phones.length ? '请输入发货电话' : undefined)
    ?? specError(draft)
    ?? channelError(draft, channels)
    ?? (draft.freight ? undefined : '请选择运费模板')
}
