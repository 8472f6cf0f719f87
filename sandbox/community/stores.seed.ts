import type { GoodsSeed } from '../goods/goods.seed'
import type { ShopSeed } from '../shops/shops.seed'
import { CHANNEL_IDS, DEDUCTIBLE, GOODS, supplyPrice } from '../goods/goods.seed'
import { PEOPLE } from '../people/people.seed'
import { COMMUNITIES } from './communities.seed'

/** The goods categories of a regional company and its community stores. */
export const COMMUNITY_CATEGORIES = [
  { id: 7821, name: '生鲜', child: [{ id: 7822, name: '蛋奶' }, { id: 7823, name: '水果' }] },
  { id: 7824, name: '吃喝', child: [{ id: 7825, name: '饮料' }, { id: 7826, name: '熟食面包' }, { id: 7827, name: '零食' }] },
  { id: 7828, name: '日用', child: [] },
]

/** The ids of convenience goods by category id. */
const SHELVES: Record<number, number[]> = {
  7822: [6203, 6216],
  7823: [6217],
  7825: [6201, 6202, 6204, 6205, 6206],
  7826: [6211, 6212, 6213, 6214, 6215],
  7827: [6207, 6208, 6209, 6210, 6222],
  7828: [6218, 6219, 6220, 6221],
}

export const COMMUNITY_SHOPS = COMMUNITIES.filter(({ shopId }) => shopId).map(({ shopId, communityName, address, lon, lat }, index): ShopSeed => ({
  id: shopId!,
  businessId: shopId! + 1000,
  type: 6,
  shopName: `${communityName}便利店`,
  logo: `/media/shops/${3010 + index % 2}.webp`,
  cover: `/media/shops/${3010 + index % 2}-front.webp`,
  businessInfo: '下单以后来店里拿，邻居看店',
  tep: `05718888${shopId}`,
  address: `${address} 1 号楼底商`,
  lon,
  lat,
  sendAddress: '浙江 杭州',
  categories: COMMUNITY_CATEGORIES,
}))

/** The wholesaler of a city's community stores. Its shop id is the city code. */
export const REGIONAL_COMPANY: ShopSeed = {
  id: COMMUNITIES[0].cityId,
  businessId: COMMUNITIES[0].cityId + 1000,
  type: 7,
  shopName: '杭州邻里供应链',
  logo: '/media/shops/3012.webp',
  cover: '/media/shops/3012-front.webp',
  businessInfo: '一座城市的社区便利店，从这里进货',
  tep: '057188883301',
  address: '浙江省杭州市拱墅区石祥路 202 号',
  lon: 120.1571,
  lat: 30.3262,
  sendAddress: '浙江 杭州',
  categories: COMMUNITY_CATEGORIES,
}

const goodsOf = (id: number) => GOODS.find(goods => goods.id === id)!

/** The store's commission and the amount that deduction money can cover, both in cents. */
export const sharesOf = (price: number) => ({ commission: Math.round(price * 0.08), deductible: Math.floor(price * DEDUCTIBLE.community) })

/** Copies convenience goods as community goods with their own id and a lower price. */
function toCommunityGoods(id: number, source: GoodsSeed, fields: Pick<GoodsSeed, 'shopId' | 'storeCategoryId' | 'saleNum' | 'poolId'>, discount: number): GoodsSeed {
  const [spec] = source.specs
  const price = Math.round(spec.price * discount / 10) * 10
  return {
    ...source,
    ...fields,
    id,
    kind: 'community',
    channelId: CHANNEL_IDS.community,
    specs: [{ ...spec, id: id * 10, price, purchase: supplyPrice(price), ...sharesOf(price), linePrice: spec.price, code: `${id}` }],
  }
}

/** Goods in the regional company's pool that no store sells yet, by category id. */
const POOL_ONLY: Record<number, number[]> = { 7823: [6024, 6012], 7827: [6063] }
const poolId = (source: number) => REGIONAL_COMPANY.id * 10_000 + source

const POOL = [SHELVES, POOL_ONLY].flatMap(shelves => Object.entries(shelves).flatMap(([shelf, ids]) => ids.map((source) => {
  const goods = goodsOf(source)
  return toCommunityGoods(poolId(source), goods, { shopId: REGIONAL_COMPANY.id, storeCategoryId: Number(shelf), saleNum: Math.round(goods.saleNum / 10) }, 0.9)
})))

const STOCKED = COMMUNITY_SHOPS.flatMap((shop, position) => Object.entries(SHELVES).flatMap(([shelf, ids]) => ids.map((source) => {
  const goods = goodsOf(source)
  return toCommunityGoods(shop.id * 100 + source - 6200, goods, { shopId: shop.id, poolId: poolId(source), storeCategoryId: Number(shelf), saleNum: Math.round(goods.saleNum / (20 + position * 7)) }, 0.9)
})))

/** A group purchase: residents order the same goods and collect them at their store. */
export interface ChainSeed {
  id: number
  cityId: number
  /** The publisher. */
  userId: number
  name: string
  info: string
  media: { type: 'image' | 'video', url: string }[]
  /** The target number of participants. */
  num: number
  /** The ids of users who took part before the sandbox started. */
  participantIds?: number[]
  /** The first and last day, counted from today. */
  from: number
  to: number
  /** The ids of its goods. They are sold only in this group purchase. */
  goodsIds: number[]
}

type ChainRow = [name: string, info: string, from: number, to: number, goods: number[]]

const CHAIN_ROWS: ChainRow[] = [
  ['奉化水蜜桃 周六早上到小区', '从果园直接开到小区门口。软的硬的都有，拿的时候说一声。', -1, 3, [6024, 6217, 6216]],
  ['这周的早餐 一次订好', '牛奶、鸡蛋和饭团，晚上八点以前都能来拿。', -2, 1, [6203, 6216, 6212]],
  ['红富士苹果 整箱更便宜', '下周开始接龙，先看看。', 4, 9, [6012]],
  ['纸皮核桃 第三期', '已经全部送到各个小区了，谢谢大家。', -40, -30, [6063]],
]

export const CHAINS = CHAIN_ROWS.map(([name, info, from, to, sources], index): ChainSeed => {
  const id = 7831 + index
  return {
    id,
    cityId: REGIONAL_COMPANY.id,
    userId: 1001,
    name,
    info,
    num: 40 + index * 20,
    participantIds: from < 0 ? PEOPLE.slice(2, 8).map(({ id }) => id) : undefined,
    media: sources.slice(0, 2).map(source => ({ type: 'image', url: `/media/goods/${source}.webp` })),
    from,
    to,
    goodsIds: sources.map((_, position) => id * 100 + position),
  }
})

const CHAINED = CHAINS.flatMap(({ goodsIds, from }, index) => CHAIN_ROWS[index][4].map((source, position) =>
  toCommunityGoods(goodsIds[position], goodsOf(source), { shopId: 0, storeCategoryId: 0, poolId: poolId(source), saleNum: from < 0 ? 38 - position * 9 : 0 }, 0.75)))

export const COMMUNITY_GOODS = [...POOL, ...STOCKED, ...CHAINED]
