import type { Numeric } from '../route'
import type { ShopSeed as Shop } from '../shops/shops.seed'
import type { World } from '../world'
import type { Goods, Spec } from './goods'
import { regionsOfDistrict } from '../places/regions'
import { refuse } from '../route'
import { cents } from '../wallet/money'
import { shopCategoriesOf } from './goods'
import { CHANNEL_IDS, DEDUCTIBLE, PLATES } from './goods.seed'

// Changes to a shop's goods. Goods off sale move from `world.goods` to `world.offSale`, so buyers can't find them.

/** Goods on sale and off sale. */
export const allGoods = ({ goods, offSale }: World) => [...goods, ...offSale]

export const isSoldOut = ({ specs }: Goods) => specs.every(({ stock }) => !stock)

export function takeOffSale(world: World, goods: Goods[]) {
  world.goods = world.goods.filter(other => !goods.includes(other))
  world.offSale = [...goods.filter(other => !world.offSale.includes(other)), ...world.offSale]
}

export function putOnSale(world: World, goods: Goods[]) {
  world.offSale = world.offSale.filter(other => !goods.includes(other))
  world.goods = [...goods.filter(other => !world.goods.includes(other)), ...world.goods]
}

export function deleteGoods(world: World, goods: Goods[]) {
  if (goods.some(other => world.goods.includes(other)))
    refuse('在售商品不能删除，请先下架')
  world.offSale = world.offSale.filter(other => !goods.includes(other))
}

/** Adds to the stock of all specs, or of none if a number is invalid. */
export function addStock(rows: { spec: Spec, stockNumber: Numeric }[]) {
  if (!rows.every(({ stockNumber }) => /^[1-9]\d{0,3}$/.test(`${stockNumber}`)))
    refuse('请输入正确的库存数量')
  rows.forEach(({ spec, stockNumber }) => spec.stock += Number(stockNumber))
}

/** Copies a regional company's goods for a community store, which has its own stock and number of sales. */
export function copyForStore(source: Goods, store: Pick<Goods, 'id' | 'shopId' | 'saleNum'> & { specId: number, stock: number }): Goods {
  const { specId, stock, ...own } = store
  return { ...structuredClone(source), ...own, poolId: source.id, specs: [{ ...source.specs[0], id: specId, stock }] }
}

/** Sorts the rows with these ids among themselves. All other rows keep their places. */
export function reorder<Row extends { id: Numeric }>(rows: Row[], ids: Numeric[]) {
  const sorted = ids.flatMap(id => rows.find(row => `${row.id}` === `${id}`) ?? [])
  const places = rows.flatMap((row, place) => sorted.includes(row) ? [place] : [])
  places.forEach((place, index) => rows[place] = sorted[index])
}

/** A row of the spec matrix from the goods editor. Amounts are in yuan. */
export interface SpecForm {
  id?: Numeric
  goodsCode?: string
  purchasePrice: Numeric
  price: Numeric
  linePrice: Numeric
  luckyPrice?: Numeric
  stockNumber: Numeric
  /** 1 if creators can recommend the goods, 2 if not. */
  hasPub?: Numeric
  pubHirePrice?: Numeric
  img: string
  properties?: string
}

export interface GoodsForm {
  id?: Numeric
  loopImg: string
  goodsGroupCode?: string
  name: string
  shopCategoryId?: string
  shopStoreCategoryId?: Numeric
  /** The shop's category, as regional companies send it. */
  coreCategoryId?: Numeric
  labelId?: string
  goodsInfo: string
  shopGoodsVoList: SpecForm[]
  distributeId?: Numeric
  distributeTep?: string
  goodsLink?: string
  shopTep?: string
  hasLocal?: Numeric
  regionCity?: Numeric
  isChannel?: Numeric
  channelIds?: string
  shopChannelGoodsGroupGoodsList?: { channelId: Numeric, goodsSpecValue: string, price: Numeric, linePrice: Numeric }[]
  goodsCreateTime?: string
  goodsExpireTime?: string
  distributeType?: Numeric
}

/** The option value of goods with a single spec. */
const ONLY_SPEC = '默认'
export const propertiesOf = ({ properties, specsName }: Spec) => properties ?? `规格:${specsName || ONLY_SPEC}`
/** Splits "颜色:红,尺寸:大" into pairs of name and value. */
export const parseProperties = (properties: string) => properties.split(',').map(pair => [pair.slice(0, pair.indexOf(':')), pair.slice(pair.indexOf(':') + 1)])
/** Collects the option names and values of all specs. */
export function specOptions({ specs }: Goods) {
  const values = new Map<string, Set<string>>()
  for (const [name, value] of specs.flatMap(spec => parseProperties(propertiesOf(spec))))
    values.set(name, (values.get(name) ?? new Set()).add(value))
  return [...values].map(([specName, values]) => ({ specName, child: [...values].map(specItem => ({ specItem })) }))
}

const specNameOf = (properties = '') => parseProperties(properties).map(([, value]) => value).filter(value => value !== ONLY_SPEC).join(' ')

/** The price must cover the supply price plus 5 %, and the commission must fit in the difference. */
function checkPrice(price: number, { purchase, commission = 0, lucky = 0 }: Pick<Spec, 'purchase' | 'commission' | 'lucky'>) {
  if (price * 100 < purchase * 105)
    refuse('售价必须大于等于供应结算价的105%')
  if (commission > price - purchase)
    refuse('带货佣金超过了售价与供应结算价之差')
  if (lucky * 10 > price)
    refuse('L值必须小于等于售价的10%')
}

export function parseList<Row>(text: string): Row[] {
  try {
    const list = JSON.parse(text || '[]')
    return Array.isArray(list) ? list : []
  }
  catch {
    return refuse('商品内容格式错误')
  }
}

/** Takes the landform from other specialties of the same county, city or province. */
function plateOf(world: World, districtCode: number) {
  const findNearby = (digits: number) => allGoods(world).find(({ districtCode: other }) => `${other}`.slice(0, digits) === `${districtCode}`.slice(0, digits))
  return (findNearby(6) ?? findNearby(4) ?? findNearby(2))?.plateId ?? PLATES[0].id
}

/** Shop types that sell only one kind of goods. */
const OWN_KINDS: Partial<Record<number, Goods['kind']>> = { 4: 'supermarket', 7: 'community' }

const parseIds = (text: Numeric = '') => `${text}`.split(',').filter(Boolean).map(Number)

/** Creates goods, or changes `current`. Specs keep their ids, because carts and articles refer to them. */
export function saveGoods(world: World, shop: Shop, form: GoodsForm, current?: Goods) {
  const media = parseList<Goods['media'][number]>(form.loopImg)
  const { name, shopGoodsVoList: rows = [] } = form
  if (!media.length || !name || !rows.length)
    refuse('请填写完整的商品信息')
  const storeCategoryId = Number(form.shopStoreCategoryId ?? form.coreCategoryId)
  if (!shopCategoriesOf(shop).some(({ id }) => id === storeCategoryId))
    refuse('请选择本店分类')
  const ownKind = OWN_KINDS[shop.type]
  const freight = world.freights.find(({ id, shopId }) => shopId === shop.id && `${id}` === `${form.distributeId}`)
  if (!ownKind && !freight)
    refuse('请选择运费模板')
  const isLocal = Number(form.hasLocal) === 1
  const districtCode = isLocal ? Number(form.regionCity) : undefined
  if (districtCode !== undefined && !regionsOfDistrict(districtCode))
    refuse('请选择所属区域')

  const kind = current && !['area', 'mall'].includes(current.kind) ? current.kind : ownKind ?? (isLocal ? 'area' : 'mall')
  const channelIds = Number(form.isChannel) === 1 ? parseIds(form.channelIds) : []
  const channelRows = (form.shopChannelGoodsGroupGoodsList ?? []).filter(({ channelId }) => channelIds.includes(Number(channelId)))
  const specs = rows.map((row): Spec => {
    const stock = Number(row.stockNumber)
    if (!Number.isInteger(stock) || stock < 0)
      refuse('请填写正确的库存')
    const normalPrices = { price: cents(row.price), linePrice: cents(row.linePrice) }
    const otherAmounts = { purchase: cents(row.purchasePrice), commission: Number(row.hasPub ?? 1) === 1 ? cents(row.pubHirePrice) : undefined, lucky: cents(row.luckyPrice) }
    if (!(normalPrices.price > 0) || Object.values(otherAmounts).some(amount => amount !== undefined && amount < 0))
      refuse('请填写正确的价格')
    const channelPrices = channelRows.filter(({ goodsSpecValue }) => goodsSpecValue === row.properties)
    ;[normalPrices.price, ...channelPrices.map(({ price }) => cents(price))].forEach(price => checkPrice(price, otherAmounts))
    const ownChannelPrices = channelPrices.find(({ channelId }) => Number(channelId) === CHANNEL_IDS[kind as keyof typeof CHANNEL_IDS])
    const currentPrices = ownChannelPrices ? { price: cents(ownChannelPrices.price), linePrice: cents(ownChannelPrices.linePrice), own: normalPrices } : { ...normalPrices, own: undefined }
    const currentSpec = current?.specs.find(({ id }) => `${id}` === `${row.id}`)
    return {
      id: currentSpec?.id ?? world.nextId(),
      specsName: currentSpec && [undefined, propertiesOf(currentSpec)].includes(row.properties) ? currentSpec.specsName : specNameOf(row.properties),
      properties: row.properties,
      img: row.img || media[0].url,
      code: row.goodsCode ?? '',
      stock,
      ...otherAmounts,
      ...currentPrices,
      deductible: Math.floor(currentPrices.price * (DEDUCTIBLE[kind as keyof typeof DEDUCTIBLE] ?? 0)),
    }
  })

  const goods: Goods = {
    id: world.nextId(),
    subtitle: '',
    saleNum: 0,
    ...current,
    kind,
    shopId: shop.id,
    name,
    media,
    description: parseList(form.goodsInfo),
    // The form of regional companies has no platform category.
    categoryIds: form.shopCategoryId === undefined ? current?.categoryIds ?? [] : parseIds(form.shopCategoryId),
    storeCategoryId,
    plateId: districtCode ? plateOf(world, districtCode) : 0,
    districtCode,
    channelId: CHANNEL_IDS[kind as keyof typeof CHANNEL_IDS],
    freightId: freight?.id,
    specs,
    desk: {
      code: form.goodsGroupCode ?? '',
      senders: form.distributeTep ?? '',
      link: form.goodsLink ?? '',
      tel: form.shopTep ?? '',
      labelIds: parseIds(form.labelId),
      channelIds,
      channelPrices: channelRows.flatMap(({ channelId, goodsSpecValue, price, linePrice }) => {
        const spec = specs.find(({ properties }) => properties === goodsSpecValue)
        return spec ? [{ channelId: Number(channelId), specId: spec.id, price: cents(price), linePrice: cents(linePrice) }] : []
      }),
      manufacturedAt: form.goodsCreateTime,
      expires: form.goodsExpireTime,
      ways: `${form.distributeType ?? ''}`,
    },
  }
  if (!current)
    return putOnSale(world, [goods])
  Object.assign(current, goods)
  // Update the copies in community stores. Group purchases (without a shop) keep their own prices.
  for (const copy of allGoods(world).filter(({ poolId, shopId }) => shopId && poolId === current.id)) {
    const { id: specId, stock } = copy.specs[0]
    Object.assign(copy, copyForStore(current, { id: copy.id, shopId: copy.shopId, saleNum: copy.saleNum, specId, stock }))
  }
}
