/*
 * Turns the editor's form into a project listing and carries it through review. saveListing checks
 * the form, has readSpec convert and check each row, and only then changes the current listing, so
 * a refused form leaves it untouched. The result is marked as in review and handed to takeOffSale;
 * approveListing clears the mark, puts it on sale and notifies the party. Prices are converted to
 * cents on the way in.
 */
import type { Goods, Spec } from '../goods/goods'
import type { Numeric } from '../route'
import type { ShopSeed as Shop } from '../shops/shops.seed'
import type { World } from '../world'
import { parseList, propertiesOf, putOnSale, takeOffSale } from '../goods/editing'
import { regionsOfDistrict } from '../places/regions'
import { find, refuse } from '../route'
import { cents } from '../wallet/money'
import { notifyParty } from './party'
import { PROJECT_LABELS } from './projects.seed'
import { PROJECT_TYPES } from './projectTypes.seed'

// Saves the listings of project parties. The platform must approve a listing before it goes on sale.

/** The default shares of a sale, in percent. */
export const DEFAULT_SHARES = { sys: 20, hatch: 5, career: 10, runer: 5, careerCorp: 5, regVip: 1, welfareVip: 2, developVip: 3, jointVip: 12, channel: 5 }
/**
 * readSpec copies just these keys from a row, so a share added to DEFAULT_SHARES is read without
 * another change there.
 */
const SHARES = Object.keys(DEFAULT_SHARES) as (keyof typeof DEFAULT_SHARES)[]

interface SpecForm extends Partial<Record<keyof typeof DEFAULT_SHARES, Numeric | null>> {
  /**
   * Missing for a new spec. An id that the current listing lacks also gets a new one.
   */
  id?: Numeric
  purchasePrice: Numeric
  price: Numeric
  stock: Numeric
  depositPrice?: Numeric
  img: string
  properties: string
  /**
   * The option values joined by ",": "red,L" becomes the spec name "red L".
   */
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
  /**
   * Ways joined by ",": 1 is shipping and needs distributeId, 2 is use at a venue and needs the
   * cancel fields.
   */
  distributeType: string
  cancelStartDate?: string
  cancelEndDate?: string
  cancelCity3?: Numeric
  cancelAddr?: string
  distributeId?: Numeric
  specs: SpecForm[]
  /**
   * 2 means yes, here and in `refund`; other values mean no.
   */
  deduct: Numeric
  refund: Numeric
  details: string
}

const MAX_CENTS = 20_000_00

function checkPrices({ price, purchase, deposit = 0, stock }: Spec, isShipped: boolean) {
  // Text that is no number has become NaN by now and fails the integer test.
  if (!Number.isInteger(stock) || stock < 0 || stock > 9999)
    refuse('请填写正确的库存')
  // The negated comparison also refuses NaN, which `purchase < 0` would let through.
  if (!(purchase >= 0) || price <= purchase)
    refuse('售价必须大于供应结算价')
  // Shipped goods may not cost more than the maximum. Others may, if the deposit covers the
  // margin: a price of 25,000 yuan with a purchase price of 18,000 needs a deposit of at least
  // 7,000.
  if (isShipped ? price > MAX_CENTS : price > MAX_CENTS && deposit < price - purchase)
    refuse(isShipped ? '售价最大为20000元' : '预付定金不足')
  // A deposit of 0 means none. Otherwise it must stay below the price, and for prices above the
  // maximum it may not exceed that maximum.
  if (deposit && (deposit >= price || (price > MAX_CENTS && deposit > MAX_CENTS)))
    refuse('预付定金过高')
}

function readSpec(world: World, row: SpecForm, form: ListingForm, isShipped: boolean, current?: Goods): Spec {
  const currentSpec = current?.specs.find(({ id }) => `${id}` === `${row.id}`)
  // A blank share becomes null, not 0, because parseFloat gives NaN for empty text. An entered 0
  // is kept.
  const shares = Object.fromEntries(SHARES.map(key => [key, Number.parseFloat(`${row[key]}`) >= 0 ? Number(row[key]) : null]))
  const price = cents(row.price)
  const deposit = isShipped ? 0 : cents(row.depositPrice)
  // Amounts are rounded down to whole cents: a price of 9,999 gives a deductible of 999 and, at
  // the default jointVip share of 12, an income of 1,199. A deposit rules out the deduction. An
  // old line price survives only while it is above the new price.
  const spec: Spec = {
    id: currentSpec?.id ?? world.nextId(),
    specsName: currentSpec && propertiesOf(currentSpec) === row.properties ? currentSpec.specsName : `${row.val}`.split(',').join(' '),
    properties: row.properties,
    img: row.img,
    price,
    purchase: cents(row.purchasePrice),
    linePrice: currentSpec?.linePrice && currentSpec.linePrice > price ? currentSpec.linePrice : undefined,
    deductible: Number(form.deduct) === 2 && !deposit ? Math.floor(price * 0.1) : 0,
    stock: Number(row.stock),
    code: currentSpec?.code ?? '',
    deposit,
    income: Math.floor(price * (shares.jointVip ?? DEFAULT_SHARES.jointVip) / 100),
    shares,
  }
  checkPrices(spec, isShipped)
  return spec
}

/** Adds or changes a listing. Both take it off sale until the platform approves it. */
export function saveListing(world: World, party: Shop, form: ListingForm, current?: Goods) {
  const media = parseList<Goods['media'][number]>(form.imgs)
  const type = find(PROJECT_TYPES, form.categoryId, '项目分类')
  // Unknown ways are dropped: "1,3" leaves only 1.
  const ways = `${form.distributeType}`.split(',').map(Number).filter((way): way is 1 | 2 => way === 1 || way === 2)
  if (!media.length || !form.name || !form.info || !ways.length || !form.specs?.length)
    refuse('请填写完整的项目信息')
  const { cancelStartDate: from = '', cancelEndDate: until = '', cancelCity3: districtId = '', cancelAddr: address = '' } = form
  const hasVenue = ways.includes(2)
  // The dates are compared as text, which needs zero-padded dates with the year first. A missing
  // end is empty and fails.
  if (hasVenue && (!from || !(from <= until) || !regionsOfDistrict(districtId) || !address))
    refuse('请填写完整的核销信息')
  const isShipped = ways.includes(1)
  // Searches only the party's own templates.
  const freight = isShipped ? find(world.freights.filter(({ shopId }) => shopId === party.id), form.distributeId, '运费模板') : undefined
  const specs = form.specs.map(row => readSpec(world, row, form, isShipped, current))

  // The order of the spreads decides: defaults first, then the current listing, then the form. So
  // a change keeps the id and saleNum, while a listing no longer shipped loses its freightId.
  const goods: Goods = {
    id: world.nextId(),
    saleNum: 0,
    storeCategoryId: 0,
    plateId: 0,
    channelId: 6,
    ...current,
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
      ...current?.project,
      labels: `${form.lableIds ?? ''}`.split(',').filter(Boolean).map(id => find(PROJECT_LABELS, id, '项目标签').name),
      ways,
      code: form.code,
      period: hasVenue ? [from, until] : undefined,
      venue: hasVenue ? { districtId: Number(districtId), address } : undefined,
      isDeductible: Number(form.deduct) === 2,
      isRefundable: Number(form.refund) === 2,
      isInReview: true,
    },
  }
  // Changes the current object in place, because stateOf and the world's lists recognise a listing
  // by its identity.
  takeOffSale(world, [current ? Object.assign(current, goods) : goods])
}

/** Approves a listing on behalf of the platform. */
export function approveListing(world: World, id: Numeric) {
  // A listing already approved is no longer in this selection, so it can't be approved twice.
  const goods = find(world.offSale.filter(({ project }) => project?.isInReview), id, '待审核的项目')
  goods.project!.isInReview = false
  putOnSale(world, [goods])
  notifyParty(world, goods.shopId, '项目已上架', `您的项目「${goods.name}」已通过平台审核，现已上架。`)
}
