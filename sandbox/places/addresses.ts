import type { Numeric } from '../route'
import { PEOPLE } from '../people/people.seed'

/** An address in the user's address book, with the field names of the app. */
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

const HOMES = ['文化路 138 弄 6 幢 301', '桂花西路 6 号 11 幢 702', '学院路 77 号 2 幢 1101', '古墩路 673 号 8 幢 404']

export function seedAddresses(): Address[] {
  const [{ id: userId, realName: name, mobile: tep }, ...others] = PEOPLE
  const westLake = { provinceId: 330000, cityId: 330100, districtId: 330106, isDefault: 1, type: '家' } as const
  return [
    { id: 2001, userId, name, tep, address: '文三路 138 号 3 幢 502 室', addressDetail: '浙江省 杭州市 西湖区 文三路 138 号 3 幢 502 室', ...westLake },
    { id: 2002, userId, name, tep, address: '江南大道 588 号 恒鑫大厦 12 楼', addressDetail: '浙江省 杭州市 滨江区 江南大道 588 号 恒鑫大厦 12 楼', provinceId: 330000, cityId: 330100, districtId: 330108, isDefault: 0, type: '公司' },
    ...others.map(({ id, realName, mobile }, index) => {
      const address = HOMES[index % HOMES.length]
      return { id: 2003 + index, userId: id, name: realName, tep: mobile, address, addressDetail: `浙江省 杭州市 西湖区 ${address}`, ...westLake }
    }),
  ]
}
