import type { ProjectFacts } from '../projects/projects.seed'
import type { GoodsRow } from './goodsRow'
import { CONVENIENCE } from './convenience.seed'
import { SELECT, WELFARE } from './gifts.seed'
import { MALL } from './mall.seed'
import { SPECIALTIES } from './specialties.seed'

/** Each kind of goods has its own lists, detail screen and checkout. */
export type GoodsKind = 'area' | 'mall' | 'supermarket' | 'select' | 'welfare' | 'project' | 'community'

/** One variant of goods, such as a size or colour. Amounts are in cents. Welfare goods are paid with coupons. */
export interface SpecSeed {
  id: number
  /** Empty if the goods have only one spec. */
  specsName: string
  img: string
  price: number
  /** What the shop earns per piece. */
  purchase: number
  /** The former price, shown struck through. */
  linePrice?: number
  /** The options with their names, such as "颜色:红,尺寸:大". `specsName` contains only the values. */
  properties?: string
  /** What a recommending creator earns per piece. Missing if the goods can't be recommended. */
  commission?: number
  /** The traffic value that members get back. */
  lucky?: number
  /** The shop's normal prices, if the sales channel has different ones. */
  own?: { price: number, linePrice: number }
  /** The maximum deduction for members of the highest level. */
  deductible: number
  stock: number
  code: string
  /** Projects only: the deposit if the buyer pays the rest at the venue, and a joint member's income per sale. */
  deposit?: number
  income?: number
  /** Projects only: the percentage of a sale that each party gets. */
  shares?: Record<string, number | null>
}

interface DeskFacts {
  code: string
  /** Phone numbers of the staff who ship the orders. */
  senders: string
  link: string
  tel: string
  labelIds: number[]
  /** Sales channels for which the shop has set different prices. */
  channelIds: number[]
  channelPrices: { channelId: number, specId: number, price: number, linePrice: number }[]
  /** Convenience stores only: production date, expiry date and allowed ways of delivery. */
  manufacturedAt?: string
  expires?: string
  ways?: string
}

export interface GoodsSeed {
  id: number
  kind: GoodsKind
  shopId: number
  /** The id of the regional company's goods that a community store has copied. */
  poolId?: number
  name: string
  subtitle: string
  media: { type: 'image' | 'video', url: string }[]
  description: { type: 'text' | 'image' | 'video', text?: string, img?: string }[]
  /** The platform's second-level categories. */
  categoryIds: number[]
  /** The shop's own category. */
  storeCategoryId: number
  /** The landform that a specialty comes from, see `PLATES`. */
  plateId: number
  /** The county that a specialty comes from. */
  districtCode?: number
  channelId: number
  saleNum: number
  /** The freight template. Without it, the shop's first one applies. */
  freightId?: number
  /** Fields that only the shop sees. */
  desk?: DeskFacts
  /** Traffic value that comes with a gift. */
  luckyPrice?: number
  specs: SpecSeed[]
  /** Projects only. Their categories are the project types on the home tab. */
  project?: ProjectFacts
}

export const CHANNEL_IDS = { area: 1, mall: 2, supermarket: 3, select: 4, welfare: 5, community: 7 }
/** The share of the price that deduction money may cover. */
export const DEDUCTIBLE = { area: 0.2, mall: 0.15, supermarket: 0.1, select: 0.1, welfare: 0, community: 0.15 }
const cents = (yuan: number) => Math.round(yuan * 100)

/** The kinds of goods that creators can recommend. */
export const PROMOTED: GoodsKind[] = ['area', 'mall', 'select']

/** The shop gets 80 % of the price. The rest is for the platform and the recommending creator. */
export const supplyPrice = (price: number) => Math.floor(price * 0.8)

function goods(kind: keyof typeof DEDUCTIBLE, row: GoodsRow, plateId = 0): GoodsSeed {
  const { id, name, subtitle, description, video, deductible = DEDUCTIBLE[kind] } = row
  const [img, closer] = [`/media/goods/${id}.webp`, `/media/goods/${id}-2.webp`]
  const [opening, ...rest] = description.map(text => ({ type: 'text' as const, text }))
  return {
    id,
    kind,
    shopId: row.shop,
    name,
    subtitle,
    media: [{ type: 'image', url: img }, ...video ? [{ type: 'video' as const, url: `/media/videos/${video}.mp4` }] : []],
    description: [opening, { type: 'image', img: closer }, ...rest],
    categoryIds: [row.category],
    storeCategoryId: row.shopCategory,
    plateId,
    districtCode: row.from,
    channelId: CHANNEL_IDS[kind],
    saleNum: row.sold,
    luckyPrice: row.lucky,
    specs: row.specs.map(([specsName, price, linePrice, stock = 200], index) => ({
      id: id * 10 + index,
      specsName,
      img: index % 2 ? img : closer,
      price: cents(price),
      purchase: supplyPrice(cents(price)),
      commission: PROMOTED.includes(kind) ? Math.round(cents(price) * 0.08) : undefined,
      linePrice: linePrice && cents(linePrice),
      deductible: Math.floor(cents(price) * deductible),
      stock,
      code: `${id}${String(index + 1).padStart(2, '0')}`,
    })),
  }
}

const landforms = Object.entries(SPECIALTIES).map(([name, rows], index) => ({ id: 201 + index, name, rows }))

/** The landforms that group the specialties. */
export const PLATES = landforms.map(({ id, name }) => ({ id, name, icon: `/media/plates/${id}.webp` }))

export const GOODS = [
  ...landforms.flatMap(({ id, rows }) => rows.map(row => goods('area', row, id))),
  ...MALL.map(row => goods('mall', row)),
  ...CONVENIENCE.map(row => goods('supermarket', row)),
  ...SELECT.map(row => goods('select', row)),
  ...WELFARE.map(row => goods('welfare', row)),
]
