import type { Goods, Spec } from '../goods/goods'
import type { Numeric } from '../route'
import type { ShopSeed as Shop } from '../shops/shops.seed'
import type { World } from '../world'
import { parseList, propertiesOf, putOnSale, takeOffSale } from '../goods/editing'
import { placeOf } from '../places/regions'
import { find, refuse } from '../route'
import { cents } from '../wallet/money'
import { notifyParty } from './party'
import { PROJECT_LABELS } from './projects.seed'
import { PROJECT_TYPES } from './projectTypes.seed'

// What a project party does with its listings. Only what the platform has approved is for sale.

/** Who gets which part of a sale where a listing doesn't say, in per cent. */
export const DEFAULT_SHARES = { sys: 20, hatch: 5, career: 10, runer: 5, careerCorp: 5, regVip: 1, welfareVip: 2, developVip: 3, jointVip: 12, channel: 5 }
const SHARES = Object.keys(DEFAULT_SHARES) as (keyof typeof DEFAULT_SHARES)[]

interface SpecForm extends Partial<Record<keyof typeof DEFAULT_SHARES, Numeric | null>> {
  id?: Numeric
  purchasePrice: Numeric
  price: Numeric
  stock: Numeric
  depositPrice?: Numeric
  img: string
  properties: string
  val: string
}

export interface ListingForm {
  id?: Numeric
  imgs: string
  code?: string
  name: string
  categoryId: Numeric
  lableIds?: string
  info: string
  distributeType: string
  cancelStartDate?: string
  cancelEndDate?: string
  cancelCity3?: Numeric
  cancelAddr?: string
  distributeId?: Numeric
  specs: SpecForm[]
  deduct: Numeric
  refund: Numeric
  details: string
}

const LIMIT = 20_000_00

function checkPrices({ price, purchase, deposit = 0, stock }: Spec, isSent: boolean) {
  if (!Number.isInteger(stock) || stock < 0 || stock > 9999)
    refuse('请填写正确的库存')
  if (!(purchase >= 0) || price <= purchase)
    refuse('售价必须大于供应结算价')
  if (isSent ? price > LIMIT : price > LIMIT && deposit < price - purchase)
    refuse(isSent ? '售价最大为20000元' : '预付定金不足')
  if (deposit && (deposit >= price || (price > LIMIT && deposit > LIMIT)))
    refuse('预付定金过高')
}

function readSpec(world: World, row: SpecForm, form: ListingForm, isSent: boolean, before?: Goods): Spec {
  const held = before?.specs.find(({ id }) => `${id}` === `${row.id}`)
  const shares = Object.fromEntries(SHARES.map(key => [key, Number.parseFloat(`${row[key]}`) >= 0 ? Number(row[key]) : null]))
  const price = cents(row.price)
  const deposit = isSent ? 0 : cents(row.depositPrice)
  const spec: Spec = {
    id: held?.id ?? world.nextId(),
    specsName: held && propertiesOf(held) === row.properties ? held.specsName : `${row.val}`.split(',').join(' '),
    properties: row.properties,
    img: row.img,
    price,
    purchase: cents(row.purchasePrice),
    linePrice: held?.linePrice && held.linePrice > price ? held.linePrice : undefined,
    deductible: Number(form.deduct) === 2 && !deposit ? Math.floor(price * 0.1) : 0,
    stock: Number(row.stock),
    code: held?.code ?? '',
    deposit,
    income: Math.floor(price * (shares.jointVip ?? DEFAULT_SHARES.jointVip) / 100),
    shares,
  }
  checkPrices(spec, isSent)
  return spec
}

/** A new listing, or a change. Either way the platform looks at it before it is sold. */
export function saveListing(world: World, party: Shop, form: ListingForm, before?: Goods) {
  const media = parseList<Goods['media'][number]>(form.imgs)
  const type = find(PROJECT_TYPES, form.categoryId, '项目分类')
  const ways = `${form.distributeType}`.split(',').map(Number).filter((way): way is 1 | 2 => way === 1 || way === 2)
  if (!media.length || !form.name || !form.info || !ways.length || !form.specs?.length)
    refuse('请填写完整的项目信息')
  const { cancelStartDate: from = '', cancelEndDate: until = '', cancelCity3: districtId = '', cancelAddr: address = '' } = form
  const isUsed = ways.includes(2)
  if (isUsed && (!from || !(from <= until) || !placeOf(districtId) || !address))
    refuse('请填写完整的核销信息')
  const isSent = ways.includes(1)
  const freight = isSent ? find(world.freights.filter(({ shopId }) => shopId === party.id), form.distributeId, '运费模板') : undefined
  const specs = form.specs.map(row => readSpec(world, row, form, isSent, before))

  const goods: Goods = {
    id: world.nextId(),
    saleNum: 0,
    storeCategoryId: 0,
    plateId: 0,
    channelId: 6,
    ...before,
    kind: 'project',
    shopId: party.id,
    name: form.name,
    subtitle: form.info,
    media,
    description: parseList(form.details),
    categoryIds: [type.id],
    freightId: freight?.id,
    specs,
    project: {
      vipCode: 'vip4',
      jointNum: 0,
      scenes: [],
      ...before?.project,
      labels: `${form.lableIds ?? ''}`.split(',').filter(Boolean).map(id => find(PROJECT_LABELS, id, '项目标签').name),
      ways,
      code: form.code,
      period: isUsed ? [from, until] : undefined,
      venue: isUsed ? { districtId: Number(districtId), address } : undefined,
      isDeductible: Number(form.deduct) === 2,
      isRefundable: Number(form.refund) === 2,
      isInReview: true,
    },
  }
  takeOffSale(world, [before ? Object.assign(before, goods) : goods])
}

/** What a manager of the platform decides. */
export function approveListing(world: World, id: Numeric) {
  const goods = find(world.offSale.filter(({ project }) => project?.isInReview), id, '待审核的项目')
  goods.project!.isInReview = false
  putOnSale(world, [goods])
  notifyParty(world, goods.shopId, '项目已上架', `您的项目「${goods.name}」已通过平台审核，现已上架。`)
}
