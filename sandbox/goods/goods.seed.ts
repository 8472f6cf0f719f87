import type { ProjectFacts } from '../projects/projects.seed'
import type { GoodsRow } from './goodsRow'
import { CONVENIENCE } from './convenience.seed'
import { SELECT, WELFARE } from './gifts.seed'
import { MALL } from './mall.seed'
import { SPECIALTIES } from './specialties.seed'

/** What a goods is sold as: every kind has lists, a detail and a checkout of its own. */
export type GoodsKind = 'area' | 'mall' | 'supermarket' | 'select' | 'welfare' | 'project' | 'community'

/** One thing to buy, in one size, colour or weight. Amounts in cents, of coupons for welfare goods. */
export interface SpecSeed {
  id: number
  /** Empty where there is nothing to choose. */
  specsName: string
  img: string
  price: number
  /** What the shop is paid for it. */
  purchase: number
  /** The price before, if there was another. */
  linePrice?: number
  /** "颜色:红,尺寸:大" where more than one thing can be chosen; `specsName` has the values alone. */
  properties?: string
  /** What whoever recommends it earns by a piece; missing where nobody may. */
  commission?: number
  /** Traffic value. */
  lucky?: number
  /** What the shop has set, where the goods' sales channel has another price. */
  own?: { price: number, linePrice: number }
  /** What deduction money may cover for a member of the highest level. */
  deductible: number
  stock: number
  code: string
  /** Of a project: what is paid in advance if the rest is due at the venue, and what a joint member earns by one sale. */
  deposit?: number
  income?: number
  /** Of a project: who gets which part of a sale, in per cent. */
  shares?: Record<string, number | null>
}

interface DeskFacts {
  code: string
  /** Phones that orders are sent from. */
  senders: string
  link: string
  tel: string
  labelIds: number[]
  /** Sales channels with prices of their own, by spec. */
  channelIds: number[]
  channelPrices: { channelId: number, specId: number, price: number, linePrice: number }[]
  /** Of a convenience store: made and best before, and the ways of delivery. */
  made?: string
  expires?: string
  ways?: string
}

export interface GoodsSeed {
  id: number
  kind: GoodsKind
  shopId: number
  /** The regional company's goods that a community's store has taken this one from. */
  poolId?: number
  name: string
  subtitle: string
  media: { type: 'image' | 'video', url: string }[]
  description: { type: 'text' | 'image' | 'video', text?: string, img?: string }[]
  /** The platform's categories, of the second level. */
  categoryIds: number[]
  /** The shop's own category. */
  storeCategoryId: number
  /** The landform and the county that a specialty comes from. */
  plateId: number
  districtCode?: number
  channelId: number
  saleNum: number
  /** What sending it costs, unless the shop has only one rule. */
  freightId?: number
  /** What only the shop itself sees. */
  desk?: DeskFacts
  /** Traffic value that comes with a gift. */
  luckyPrice?: number
  specs: SpecSeed[]
  /** Of a project, whose category is a type of the home tab's wheel. */
  project?: ProjectFacts
}

export const CHANNEL_IDS = { area: 1, mall: 2, supermarket: 3, select: 4, welfare: 5, community: 7 }
/** By the kind of goods, the part of a price that deduction money may cover. */
export const DEDUCTIBLE = { area: 0.2, mall: 0.15, supermarket: 0.1, select: 0.1, welfare: 0, community: 0.15 }
const cents = (yuan: number) => Math.round(yuan * 100)

/** What creators may recommend. */
export const PROMOTED: GoodsKind[] = ['area', 'mall', 'select']

/** Leaves something for the platform and for whoever recommends the goods. */
export const supplyPrice = (price: number) => Math.floor(price * 0.8)

function goods(kind: keyof typeof DEDUCTIBLE, row: GoodsRow, plateId = 0): GoodsSeed {
  const { id, name, subtitle, about, film, deductible = DEDUCTIBLE[kind] } = row
  const [img, closer] = [`/media/goods/${id}.webp`, `/media/goods/${id}-2.webp`]
  const [opening, ...rest] = about.map(text => ({ type: 'text' as const, text }))
  return {
    id,
    kind,
    shopId: row.shop,
    name,
    subtitle,
    media: [{ type: 'image', url: img }, ...film ? [{ type: 'video' as const, url: `/media/videos/${film}.mp4` }] : []],
    description: [opening, { type: 'image', img: closer }, ...rest],
    categoryIds: [row.category],
    storeCategoryId: row.shelf,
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

/** The nine landforms that specialties are sorted by. */
export const PLATES = landforms.map(({ id, name }) => ({ id, name, icon: `/media/plates/${id}.webp` }))

export const GOODS = [
  ...landforms.flatMap(({ id, rows }) => rows.map(row => goods('area', row, id))),
  ...MALL.map(row => goods('mall', row)),
  ...CONVENIENCE.map(row => goods('supermarket', row)),
  ...SELECT.map(row => goods('select', row)),
  ...WELFARE.map(row => goods('welfare', row)),
]
