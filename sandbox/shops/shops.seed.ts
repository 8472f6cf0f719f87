/**
 * Turns compact rows into the shops that the sandbox starts with. Each row goes through `shop`,
 * which sets the type by table, expands the nested category rows and fills in the company and the
 * addresses by shop id. The exported interfaces describe the resulting objects, whose profile,
 * addresses and categories the endpoints later change in place.
 */
type CategoryRow = [id: number, name: string, child?: CategoryRow[]]

export interface ShopSeed {
  id: number
  /** The company that owns the shop. */
  businessId: number
  /** 1 e-commerce, 2 catering, 3 home services, 4 convenience store, 5 project party, 6 store of a community, 7 regional company. */
  type: number
  shopName: string
  logo: string
  /** A photo of the shop. */
  cover: string
  /** A short description. */
  businessInfo: string
  tep: string
  /** The opening hours of a community store. */
  runTime?: string
  address: string
  lon: number
  lat: number
  /** The province and city from which parcels are sent. */
  sendAddress: string
  /**
   * The order of the array is the order in which the categories are listed.
   */
  categories: ShopCategory[]
  /** The sender address (type 1) and the return address (type 2). */
  addresses?: ShopAddress[]
  /** The opening hours of a project party's venue. */
  hours?: { start: string, end: string }[]
}

/**
 * `address` is the street part alone, while `addressDetail` repeats it after the names of
 * province, city and district. Saving matches addresses by type, so a shop should have one of
 * each.
 */
export interface ShopAddress { id: number, type: number, provinceId: number, cityId: number, districtId: number, address: string, addressDetail: string }
/**
 * Has no `child` key, not even an empty one, since deletion recognises a category by that key.
 */
interface ShopSubcategory { id: number, name: string, contentDescribe?: string }
/** Goods belong to a subcategory, or to a category without subcategories. */
export interface ShopCategory extends ShopSubcategory { child: ShopSubcategory[] }

/** Company 4002 owns several shops of different types. */
const COMPANIES: Record<number, number> = { 3011: 4002, 8601: 4002 }
/**
 * Other shops get a company of their own, with the shop's id plus 1000: 3010 belongs to 4010. Shop
 * 3002 gives 4002 by this rule and 3011 by the table, so the two share a company.
 */
export const companyOf = (shopId: number) => COMPANIES[shopId] ?? shopId + 1000

/**
 * Coordinates are written longitude first.
 */
type ShopRow = [id: number, name: string, about: string, address: string, at: [lon: number, lat: number], sendAddress: string, shelves: CategoryRow[]]

/**
 * Category ids must not repeat in any shop here or below, because endpoints find the shop by the
 * category id alone.
 */
const E_COMMERCE: ShopRow[] = [
  [3001, '山里人家土特产', '高山老农，自种自收', '浙江省杭州市桐庐县迎春南路 86 号', [119.691, 29.797], '浙江 桐庐', [[3101, '茶叶', [[3111, '绿茶'], [3112, '乌龙茶']]], [3102, '山珍干货'], [3103, '粮油调味']]],
  [3002, '慢生活家居馆', '好用，才是好看', '浙江省宁波市海曙区中山西路 138 号', [121.548, 29.871], '浙江 宁波', [[3201, '厨房', [[3211, '锅具清洁'], [3212, '水杯茶具']]], [3202, '床品'], [3203, '收纳香氛'], [3204, '一人食']]],
  [3003, '海角渔家', '船几点靠岸，我们几点发货', '浙江省宁波市象山县石浦镇渔港中路 22 号', [121.946, 29.209], '浙江 象山', [[3301, '鲜活海鲜'], [3302, '干货即食']]],
  [3004, '北纬粮仓', '一碗好米，一把坚果', '浙江省杭州市余杭区古墩路 701 号', [120.095, 30.336], '浙江 杭州', [[3401, '大米杂粮'], [3402, '坚果红枣'], [3403, '蜂蜜滋补']]],
  [3005, '果然新鲜果园', '树上熟，当天摘', '浙江省衢州市常山县天马街道文峰西路 9 号', [118.511, 28.901], '浙江 常山', [[3501, '当季鲜果'], [3502, '果干']]],
  [3006, '高原牧歌', '牛羊吃草，我们吃苦', '浙江省杭州市拱墅区莫干山路 1418 号', [120.118, 30.336], '浙江 杭州', [[3601, '牛羊肉'], [3602, '奶与盐'], [3603, '腊味']]],
  [3007, '小象数码生活', '电器要小，耐心要大', '浙江省杭州市西湖区文三路 398 号', [120.127, 30.276], '浙江 杭州', [[3701, '厨房小电'], [3702, '生活电器'], [3703, '数码配件']]],
  [3008, '知初衣橱', '一件衣服，穿很多年', '浙江省杭州市上城区延安路 258 号', [120.164, 30.249], '浙江 杭州', [[3801, '衣服'], [3802, '鞋包配饰'], [3803, '户外']]],
  [3009, '桃桃与小熊', '妈妈和宝宝都喜欢', '浙江省绍兴市越城区解放北路 300 号', [120.583, 30.002], '浙江 绍兴', [[3901, '护肤彩妆'], [3902, '洗护'], [3903, '宝宝用品']]],
  [3012, '平台甄选', '每一件都有人用过', '浙江省杭州市滨江区江南大道 588 号', [120.209, 30.208], '浙江 杭州', [[3091, '甄选'], [3092, '福利']]],
]

/**
 * The category ids 3011 and 3012 are also shop ids. This does no harm, as categories and shops are
 * looked up separately. 3015 has no subcategories and so can hold goods itself.
 */
const CONVENIENCE: ShopRow[] = [
  [3010, '邻里鲜便利店 文化路店', '二十四小时亮着灯，楼下三分钟', '浙江省杭州市西湖区文化路 136 号', [120.1312, 30.2714], '浙江 杭州', [
    [3061, '饮料冰饮', [[3011, '水和饮料'], [3012, '啤酒']]],
    [3062, '早餐鲜食', [[3013, '牛奶饭团'], [3014, '泡面']]],
    [3063, '零食', [[3021, '膨化海苔'], [3022, '糖果雪糕']]],
    [3015, '蛋和水果'],
    [3064, '日用', [[3031, '纸品洗护'], [3032, '应急百货']]],
  ]],
  [3011, '小满早餐铺 翠苑店', '六点开门，热的', '浙江省杭州市西湖区翠苑一区 12 幢底商', [120.1187, 30.2846], '浙江 杭州', [[3041, '中式早餐'], [3042, '咖啡烘焙'], [3043, '水果杂货']]],
]

/**
 * Keyed by shop id. Other shops have no addresses until they save some, and until then
 * `sendAddress` keeps the text from the row.
 */
const ADDRESSES: Record<number, ShopAddress[]> = {
  3002: [
    { id: 95_001, type: 1, provinceId: 330000, cityId: 330200, districtId: 330203, address: '中山西路 138 号 仓库 2 门', addressDetail: '浙江省 宁波市 海曙区 中山西路 138 号 仓库 2 门' },
    { id: 95_002, type: 2, provinceId: 330000, cityId: 330200, districtId: 330203, address: '中山西路 138 号 售后', addressDetail: '浙江省 宁波市 海曙区 中山西路 138 号 售后' },
  ],
}

/**
 * Takes the type first and returns the function for a row, so that `shop(1)` can be passed
 * straight to `map`.
 */
function shop(type: number) {
  // Row 3001 gets company 4001 and the logo `/media/shops/3001.webp`. A category without
  // subcategories gets an empty `child`, which the endpoints read without checking that it exists.
  return ([id, shopName, businessInfo, address, [lon, lat], sendAddress, categories]: ShopRow): ShopSeed => ({
    id,
    businessId: companyOf(id),
    type,
    shopName,
    logo: `/media/shops/${id}.webp`,
    cover: `/media/shops/${id}-front.webp`,
    businessInfo,
    tep: `05718888${id}`,
    address,
    lon,
    lat,
    sendAddress,
    addresses: ADDRESSES[id],
    categories: categories.map(([id, name, child = []]) => ({ id, name, child: child.map(([id, name]) => ({ id, name })) })),
  })
}

export const SHOPS = [...E_COMMERCE.map(shop(1)), ...CONVENIENCE.map(shop(4))]
