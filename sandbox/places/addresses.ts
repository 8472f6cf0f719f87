import type { Numeric } from '../route'

/** An entry of a person's address book, with the names that the app reads. */
export interface Address {
  id: number
  userId: number
  name: string
  tep: string
  address: string
  /** Province, city, district and `address`, joined by single blanks. */
  addressDetail: string
  provinceId?: Numeric
  cityId?: Numeric
  districtId?: Numeric
  isDefault: 0 | 1
  /** The tag: 家, 公司 … */
  type: string
}

export function seedAddresses(): Address[] {
  return [
    { id: 2001, userId: 1001, name: '林小满', tep: '13800000001', address: '文三路 138 号 3 幢 502 室', addressDetail: '浙江省 杭州市 西湖区 文三路 138 号 3 幢 502 室', provinceId: 330000, cityId: 330100, districtId: 330106, isDefault: 1, type: '家' },
    { id: 2002, userId: 1001, name: '林小满', tep: '13800000001', address: '江南大道 588 号 恒鑫大厦 12 楼', addressDetail: '浙江省 杭州市 滨江区 江南大道 588 号 恒鑫大厦 12 楼', provinceId: 330000, cityId: 330100, districtId: 330108, isDefault: 0, type: '公司' },
  ]
}
