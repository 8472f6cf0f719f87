import type { Goods } from '../goods/goods'
import type { Numeric } from '../route'
import type { World } from '../world'
import type { ShopSeed as Shop } from './shops.seed'
import { allGoods } from '../goods/editing'
import { PROVINCES, regionsOfDistrict } from '../places/regions'
import { refuse } from '../route'
import { sum } from '../wallet/money'

/** The fee rules by the app's codes. The shop enters the numbers, which are pieces or yuan. */
const RULES = {
  /** Free from a number of pieces. */
  '1-0': {
    text: ([pieces, fee, free]: number[]) => `${pieces}件为${fee}元，满${free}件包邮`,
    fee: ([, fee, free]: number[], pieces: number) => pieces >= free ? 0 : fee,
  },
  /** Free from an order amount. */
  '1-2': {
    text: ([amount, fee, free]: number[]) => `${amount}元内${fee}元，满${free}元包邮`,
    fee: ([, fee, free]: number[], _: number, worth: number) => worth >= free ? 0 : fee,
  },
  /** Never free: a fee for the first pieces, and another for each further step. */
  '0-0': {
    text: ([pieces, fee, step, more]: number[]) => `${pieces}件内${fee}元，每增加${step}件增加运费${more}元`,
    fee: ([first, fee, step, more]: number[], pieces: number) => fee + (step > 0 ? Math.ceil(Math.max(0, pieces - first) / step) * more : 0),
  },
}

export type FreightRule = keyof typeof RULES
const isFreightRule = (rule: string): rule is FreightRule => Object.hasOwn(RULES, rule)

/** A freight template. A shop can have several and chooses one for each of its goods. */
export interface Freight {
  id: number
  shopId: number
  name: string
  rule: FreightRule
  numbers: number[]
  /** Cities without delivery. */
  cityIds: number[]
}

export function freightText({ rule, numbers }: Freight) {
  const [, fee, third, more] = numbers
  // The third number is the limit for free shipping, or under the rule '0-0' the step in pieces.
  const isFree = rule === '0-0' ? !fee && !(third && more) : !fee || !third
  return isFree ? '包邮' : `运费${RULES[rule].text(numbers)}`
}

/** Joins the names of the cities. A complete province appears by its own name. */
export function areaText(cityIds: number[]) {
  return PROVINCES.flatMap(({ name, children = [] }) => {
    const chosen = children.filter(({ code }) => cityIds.includes(Number(code)))
    return chosen.length === children.length ? name : chosen.map(({ name }) => name)
  }).join()
}

/** Goods without a template use the shop's first one. */
export function freightOf({ freights }: World, { shopId, freightId }: Pick<Goods, 'shopId' | 'freightId'>) {
  return freights.find(({ id }) => id === freightId) ?? freights.find(freight => freight.shopId === shopId)
}

interface FreightItem { goods: Goods, count: number, spec: { price: number } }

/** The fee in cents. Goods with the same template are counted together. */
export function freightFee(world: World, items: FreightItem[]) {
  const rules = new Set(items.map(({ goods }) => freightOf(world, goods)))
  return sum([...rules].map((freight) => {
    const sameTemplate = items.filter(({ goods }) => freightOf(world, goods) === freight)
    const totalPrice = sum(sameTemplate.map(({ spec, count }) => spec.price * count)) / 100
    return freight ? Math.round(RULES[freight.rule].fee(freight.numbers, sum(sameTemplate.map(({ count }) => count)), totalPrice) * 100) : 0
  }))
}

const FAR_AWAY = PROVINCES.filter(({ name }) => ['西藏自治区', '新疆维吾尔自治区'].includes(name)).flatMap(({ children }) => children!).map(({ code }) => Number(code))

/** Default fee by shop type, and the order amount for free shipping, in yuan. */
const DEFAULT_FEES: Record<number, [fee: number, free: number] | undefined> = { 1: [8, 99], 4: [3, 39], 5: [10, 199] }

export function seedFreights(shops: Shop[]): Freight[] {
  const usual = shops.flatMap(({ id: shopId, type }, index) => {
    const [fee, free] = DEFAULT_FEES[type] ?? []
    return fee && free ? [{ id: 93_001 + index, shopId, name: `满${free}元包邮`, rule: '1-2' as const, numbers: [free, fee, free], cityIds: type === 1 ? FAR_AWAY : [] }] : []
  })
  return [
    ...usual,
    { id: 93_101, shopId: 3002, name: '两件包邮', rule: '1-0', numbers: [1, 10, 2], cityIds: FAR_AWAY },
    { id: 93_102, shopId: 3002, name: '大件', rule: '0-0', numbers: [1, 18, 1, 6], cityIds: [] },
  ]
}

export interface FreightForm { id?: Numeric, name: string, isFreeShipp: Numeric, calculateWay: Numeric, defaultFreight: string, rationSalesArea: string }

export function parseFreight({ name, isFreeShipp, calculateWay, defaultFreight, rationSalesArea }: FreightForm) {
  const rule = `${isFreeShipp}-${calculateWay}`
  const numbers = `${defaultFreight}`.split('-').map(Number)
  if (!name || !isFreightRule(rule) || numbers.length !== (rule === '0-0' ? 4 : 3) || numbers.some(number => !(number >= 0)))
    refuse('请填写完整的运费模板')
  return { name, rule: rule as FreightRule, numbers, cityIds: `${rationSalesArea ?? ''}`.split(',').filter(Boolean).map(Number) }
}

/** Callers rename `area` and `text`, because the app expects different field names. */
export function freightRecord(freight: Freight) {
  const { id, name, rule, numbers, cityIds } = freight
  const [isFreeShipp, calculateWay] = rule.split('-').map(Number)
  return { id, name, type: 1, isFreeShipp, calculateWay, defaultFreight: numbers.join('-'), rationSalesArea: cityIds.join(), area: areaText(cityIds), text: freightText(freight) }
}

export function deleteFreight(world: World, freight: Freight) {
  if (allGoods(world).some(({ freightId }) => freightId === freight.id))
    refuse('该模板已被商品使用，不能删除')
  world.freights.splice(world.freights.indexOf(freight), 1)
}

/** Derives the city that buyers see from the shop's sender address. */
export function updateSenderCity(shop: Shop) {
  const sendsFrom = shop.addresses?.find(({ type }) => type === 1)
  if (sendsFrom)
    shop.sendAddress = regionsOfDistrict(sendsFrom.districtId)!.slice(0, 2).map(({ name }) => name.replace(/[省市]$/, '')).join(' ')
}
