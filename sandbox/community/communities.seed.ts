/**
 * Builds the seed communities from a compact table, whose rows are expanded into full records.
 * Ids, cover paths and shop ids follow from a row's position: the first row gets id 7801 and shop
 * 7811, and the fourth gets 7804 and no shop. Reordering rows would therefore break the references
 * in other seeds, so new rows belong at the end.
 */
export interface CommunitySeed {
  id: number
  cityId: number
  shopId?: number
  communityName: string
  fullName: string
  address: string
  lon: number
  lat: number
  cover: string
  households: number
  about: string
}

const TABLE: [name: string, quarter: string, address: string, at: [lon: number, lat: number], households: number, about: string][] = [
  ['文化路社区', '西湖区翠苑街道', '文化路 138 弄', [120.1308, 30.2711], 1260, '梧桐树下的老小区，楼下就是菜场和书店。'],
  ['桂花苑', '西湖区古荡街道', '桂花西路 6 号', [120.1242, 30.2758], 820, '九月一到，整个院子都是香的。'],
  ['运河新村', '拱墅区湖墅街道', '湖墅南路 310 号', [120.1486, 30.2892], 1540, '推开窗就是运河，早上有人打太极。'],
  ['江畔花园', '滨江区长河街道', '江南大道 66 号', [120.2051, 30.2117], 2100, '年轻人多，篮球场天天满员。'],
]

export const COMMUNITIES = TABLE.map(([communityName, quarter, address, [lon, lat], households, about], index): CommunitySeed => ({
  id: 7801 + index,
  cityId: 330100,
  shopId: index < 3 ? 7811 + index : undefined,
  communityName,
  fullName: `浙江省杭州市${quarter}${communityName}`,
  address,
  lon,
  lat,
  cover: `/media/communities/${7801 + index}.webp`,
  households,
  about,
}))
