/*
 * Holds the starting catalogue of home services as compact rows and expands them into the
 * category, shop and service objects. The rows refer to each other by id: a service names its shop
 * and its category. Category ids come from the position in the list, starting at 1, so inserting
 * or moving a category changes what the service rows point to.
 */
import type { ShopSeed } from '../shops/shops.seed'
import { companyOf } from '../shops/shops.seed'

/** `type`: 1 opens the step-by-step booking, 2 opens a list of services. */
export const SERVICE_CATEGORIES = ([
  ['保洁清洗', 2],
  ['维修服务', 2],
  ['老人护理', 1],
  ['就医陪诊', 1],
  ['陪同照顾', 1],
  ['保姆月嫂', 1],
  ['搬家服务', 2],
  ['正骨服务', 2],
  ['出行服务', 1],
  ['验车服务', 1],
] as const).map(([name, type], index) => ({ id: index + 1, name, type, icon: `/media/services/category-${index + 1}.webp` }))

/**
 * The point is written with the longitude first, the order in which `SERVICE_SHOPS` takes it
 * apart.
 */
type ShopRow = [id: number, name: string, about: string, address: string, at: [lon: number, lat: number]]

const SHOP_ROWS: ShopRow[] = [
  [8601, '小满家政', '擦得亮，也守时间', '浙江省杭州市西湖区文三路 199 号', [120.1341, 30.2768]],
  [8602, '老丁修理铺', '先看，后报价，修不好不收钱', '浙江省杭州市西湖区翠苑街道学院路 77 号', [120.1229, 30.2839]],
  [8603, '陪你走一程', '挂号、排队、取药，有人在旁边', '浙江省杭州市拱墅区湖墅南路 186 号', [120.1493, 30.2851]],
  [8604, '稳当搬家', '钢琴也搬，鱼缸也搬', '浙江省杭州市拱墅区石祥路 59 号', [120.1562, 30.3247]],
  [8605, '松一松推拿正骨', '师傅的手比话多', '浙江省杭州市上城区中河中路 222 号', [120.1713, 30.2506]],
]

/**
 * Type 3 marks a provider of home services, and offers, call matching and demand notices select
 * shops by it. The id also forms the picture path and the end of the phone number, so it needs
 * four digits to keep the number's length.
 */
export const SERVICE_SHOPS = SHOP_ROWS.map(([id, shopName, businessInfo, address, [lon, lat]]): ShopSeed => ({
  id,
  businessId: companyOf(id),
  type: 3,
  shopName,
  logo: `/media/services/${id}.webp`,
  cover: `/media/services/${id}.webp`,
  businessInfo,
  tep: `1380571${id}`,
  address,
  lon,
  lat,
  sendAddress: '浙江 杭州',
  categories: [],
}))

/**
 * Prices in a row are whole yuan per hour, unlike those in `ServiceSeed`.
 */
type Row = [id: number, shopId: number, categoryId: number, name: string, tags: string[], types: [name: string, price: number][], turnover: number, about: string[]]

/**
 * New kinds of work belong at the end of their list. Their ids come from their position, and the
 * sample bookings refer to them by number.
 */
const ROWS: Row[] = [
  [8701, 8601, 1, '日常保洁', ['自带工具', '迟到免单'], [['普通清洁', 50], ['带擦玻璃', 65], ['两人同来', 96]], 3265, ['从厨房开始，到门口结束。地面、台面、卫生间，每一处都有单子可以对。', '清洁剂用食品级的，家里有孩子和猫也不用搬走。']],
  [8702, 8601, 1, '油烟机拆洗', ['拆到底', '当面试机'], [['侧吸式', 128], ['顶吸式', 158]], 918, ['叶轮、油网、外壳都拆下来泡。', '装回去以后点一次火给您看。']],
  [8703, 8601, 6, '住家月嫂', ['持证', '可试一天'], [['白天', 68], ['全天', 88]], 146, ['会做月子餐，也会教爸爸换尿布。', '第一天觉得不合适，可以换人。']],
  [8704, 8602, 2, '水管与龙头', ['一小时上门', '保修半年'], [['换龙头', 60], ['通下水', 80], ['找漏水', 120]], 2087, ['常用的配件车上都有。', '换下来的旧件会留给您看。']],
  [8705, 8602, 2, '灯具与电路', ['持电工证'], [['装灯', 70], ['查线路', 110]], 1120, ['先断电，再动手。']],
  [8706, 8602, 10, '年检代办', ['上门取车'], [['小轿车', 98], ['七座以上', 138]], 402, ['早上取车，下午送回。路上的停车费我们付。']],
  [8707, 8603, 4, '医院陪诊', ['熟悉杭州各大医院', '有护理背景'], [['半天陪诊', 58], ['检查代排队', 45], ['代取报告', 30]], 1533, ['前一天电话问清楚要看哪一科、带哪些片子。', '医生说的话会记下来，回家念给家里人听。']],
  [8708, 8603, 3, '上门照护老人', ['健康证', '同一个人来'], [['助浴', 88], ['做饭陪聊', 48], ['夜间看护', 68]], 764, ['每次来的都是同一位阿姨。', '走之前把药盒分好。']],
  [8709, 8603, 5, '接放学、陪作业', ['师范生'], [['接送', 40], ['接送加作业', 60]], 357, ['校门口拍一张照片发给您。']],
  [8710, 8603, 9, '代驾与包车', ['五年以上驾龄'], [['代驾', 66], ['商务车', 158]], 689, ['后备箱里有两把伞和一箱水。']],
  [8711, 8604, 7, '同城搬家', ['先装箱后搬', '损坏包赔'], [['小面包', 128], ['厢式货车', 238], ['钢琴专车', 398]], 1876, ['纸箱、胶带、气泡膜都带来。', '大件拆装不另收钱。']],
  [8712, 8605, 8, '肩颈正骨', ['十年以上师傅', '不办卡'], [['肩颈', 118], ['腰背', 138]], 2410, ['先看片子，再上手。有骨质疏松请提前说。']],
]

/** A service with its kinds of work. Prices are per hour, in cents. */
export interface ServiceSeed {
  id: number
  shopId: number
  categoryId: number
  name: string
  /**
   * The tags travel as one text joined by commas, so a tag can't contain a comma itself.
   */
  tags: string[]
  /** `buckleProfit` is the percentage that the provider gives up. */
  types: { id: number, name: string, price: number, buckleProfit?: number }[]
  /**
   * The number of bookings, not an amount of money. `bookService` adds one for each.
   */
  turnover: number
  media: { type: 'image' | 'video', url: string }[]
  /**
   * Paragraphs of the description, shown only as long as `info` is unset.
   */
  about: string[]
  /** The fields below are set when the provider edits the service. Without `communityIds`, it is offered everywhere. */
  code?: string
  /**
   * Once set, it takes the place of `about` in the details.
   */
  info?: string
  communityIds?: number[]
  /**
   * A missing value means that the service is on sale.
   */
  isOff?: boolean
}

/**
 * The id of a kind of work is ten times the service's id plus its index, so the second kind of
 * 8701 is 87011. That allows ten kinds per service: an eleventh would get 87020, the first id of
 * service 8702. Prices become cents here, so 65 turns into 6500.
 */
export const SERVICES = ROWS.map(([id, shopId, categoryId, name, tags, types, turnover, about]): ServiceSeed => ({
  id,
  shopId,
  categoryId,
  name,
  tags,
  types: types.map(([name, yuan], index) => ({ id: id * 10 + index, name, price: yuan * 100 })),
  turnover,
  media: [{ type: 'image', url: `/media/services/${id}.webp` }],
  about,
}))
