export interface Shop {
  id: number
  /** The merchant behind the shop. */
  businessId: number
  /** 1 e-commerce, 2 catering, 3 home services, 4 convenience store. */
  type: number
  shopName: string
  logo: string
  /** One line about it. */
  businessInfo: string
  tep: string
  /** Where parcels leave from. */
  sendAddress: string
  /** In cents; free from `freeFrom` on. */
  freight: { fee: number, freeFrom: number }
  /** Provinces that it doesn't deliver to. */
  notTo: string[]
  /** Where a convenience store hands out what was ordered. */
  pickup?: { id: number, address: string, lat: number, lon: number }
  categories: { id: number, name: string, child: { id: number, name: string }[] }[]
}

export function seedShops(): Shop[] {
  const shop = { type: 1, logo: '', notTo: ['西藏自治区', '新疆维吾尔自治区'], freight: { fee: 800, freeFrom: 9900 } }
  return [
    { ...shop, id: 3001, businessId: 4001, shopName: '山里人家土特产', businessInfo: '高山老农，自种自收', tep: '057188880001', sendAddress: '浙江 桐庐', categories: [{ id: 3101, name: '山货', child: [{ id: 3102, name: '干货' }, { id: 3103, name: '蜂蜜' }] }, { id: 3104, name: '茶叶', child: [] }] },
    { ...shop, id: 3002, businessId: 4002, shopName: '慢生活家居馆', businessInfo: '好用，才是好看', tep: '057188880002', sendAddress: '浙江 宁波', categories: [{ id: 3201, name: '厨房', child: [] }, { id: 3202, name: '床品', child: [] }] },
  ]
}
