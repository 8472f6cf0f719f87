import type { World } from '../world'
import { find, refuse } from '../route'

/** The channel through which a kind of goods is sold, as badges and carts name it. */
export const CHANNELS: Record<GoodsKind, { id: number, name: string }> = {
  area: { id: 1, name: '特产' },
  mall: { id: 2, name: '购物' },
  welfare: { id: 3, name: '福利' },
  select: { id: 4, name: '甄选' },
  supermarket: { id: 5, name: '便利' },
}

/** One thing to buy, in one size, colour or weight. Amounts in cents. */
export interface Spec {
  id: number
  specsName: string
  img: string
  price: number
  linePrice: number
  /** What deduction money may cover for a member of the highest level. */
  deductible: number
  stock: number
  code: string
}

/** What a goods is sold as: every kind has lists, a detail and a checkout of its own. */
export type GoodsKind = 'area' | 'mall' | 'select' | 'welfare' | 'supermarket'

export interface Goods {
  id: number
  kind: GoodsKind
  shopId: number
  name: string
  media: { type: 'image' | 'video', url: string }[]
  description: { type: 'text' | 'image' | 'video', text?: string, img?: string }[]
  /** The platform's category of the second level. */
  categoryId: number
  /** The shop's own category. */
  storeCategoryId: number
  /** The landform that a specialty comes from. */
  plateId: number
  saleNum: number
  specs: Spec[]
}

export const CATEGORIES = [
  { id: 5100, name: '食品生鲜', sub: [{ id: 5101, name: '茶叶' }, { id: 5102, name: '干货' }, { id: 5103, name: '蜂蜜' }] },
  { id: 5200, name: '家居日用', sub: [{ id: 5201, name: '厨房' }, { id: 5202, name: '床品' }] },
]

const INTERIM: [GoodsKind, number, string, number, number, number, [string, number][]][] = [
  ['area', 3001, '雪水云绿 明前高山绿茶', 5101, 3104, 1, [['50g 品鉴装', 3900], ['250g 罐装', 16800]]],
  ['area', 3001, '桐庐野生土蜂蜜', 5103, 3103, 5, [['500g', 8800], ['1000g', 16600]]],
  ['area', 3001, '天目山笋干', 5102, 3102, 3, [['200g', 2600]]],
  ['mall', 3002, '全棉四件套', 5202, 3202, 0, [['1.5 米床 雾蓝', 29900], ['1.8 米床 雾蓝', 32900]]],
  ['mall', 3002, '铸铁珐琅炖锅', 5201, 3201, 0, [['22cm 象牙白', 45900], ['24cm 墨绿', 51900]]],
  ['mall', 3002, '竹纤维厨房毛巾 六条装', 5201, 3201, 0, [['素色', 1990]]],
]

export function seedGoods(): Goods[] {
  return INTERIM.map(([kind, shopId, name, categoryId, storeCategoryId, plateId, specs], index) => {
    const img = `/media/goods/${name}.jpg`
    return {
      id: 6001 + index,
      kind,
      shopId,
      name,
      media: [{ type: 'image', url: img }],
      description: [{ type: 'text', text: `${name}，产地直发。` }, { type: 'image', img }],
      categoryId,
      storeCategoryId,
      plateId,
      saleNum: 120 + index * 37,
      specs: specs.map(([specsName, price], place) => ({
        id: 7001 + index * 10 + place,
        specsName,
        img,
        price,
        linePrice: Math.round(price * 1.3),
        deductible: Math.round(price * 0.2),
        stock: 50,
        code: `SKU${7001 + index * 10 + place}`,
      })),
    }
  })
}

export function findSpec(world: World, specId: number | string) {
  const goods = world.goods.find(({ specs }) => specs.some(spec => `${spec.id}` === `${specId}`)) ?? refuse('商品不存在或已下架')
  return { goods, spec: find(goods.specs, specId), shop: find(world.shops, goods.shopId, '店铺') }
}

/** Members of a higher level may cover more of a price with deduction money. */
export const deductible = (spec: Spec, vipLevel: number) => Math.floor(spec.deductible * Math.min(Math.max(vipLevel, 1), 4) / 4)

export const cheapest = ({ specs }: Goods) => specs.reduce((best, spec) => spec.price < best.price ? spec : best)
