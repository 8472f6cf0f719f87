/*
 * Holds a small table of regions and answers from it in three shapes: a flat list of cities, a
 * nested tree for clients, and the names along the path to one district.
 */
import type { Numeric } from '../route'

/** A province, a city or a district: the code is the official one of six digits. */
export interface Region {
  code: string
  name: string
  children?: Region[]
}

/**
 * Each province and city here needs `children`, since the lookups below assert them without a
 * check.
 */
const PROVINCES: Region[] = [
  { code: '330000', name: '浙江省', children: [
    { code: '330100', name: '杭州市', children: [{ code: '330106', name: '西湖区' }, { code: '330108', name: '滨江区' }, { code: '330122', name: '桐庐县' }] },
    { code: '330200', name: '宁波市', children: [{ code: '330203', name: '海曙区' }] },
  ] },
  { code: '310000', name: '上海市', children: [{ code: '310100', name: '上海市', children: [{ code: '310101', name: '黄浦区' }] }] },
  { code: '110000', name: '北京市', children: [{ code: '110100', name: '北京市', children: [{ code: '110101', name: '东城区' }] }] },
]

export const cities = PROVINCES.flatMap(province => province.children!)

/**
 * Calls itself for each level and stops at districts, whose child list stays undefined. Codes
 * become numbers here, though the table holds text.
 */
function tree(regions: Region[]): unknown[] {
  return regions.map(({ code, name, children }) =>
    ({ id: Number(code), extName: name, sysCityChildList: children && tree(children) }))
}

export const regionTree = () => tree(PROVINCES)

/** The names of a district's province, city and own. */
export function regionOf(districtId: Numeric) {
  for (const province of PROVINCES) {
    for (const city of province.children!) {
      // Text on both sides lets 330106 and '330106' match alike, giving 浙江省, 杭州市, 西湖区. An unknown
      // id falls through both loops and yields undefined.
      const district = city.children!.find(({ code }) => code === `${districtId}`)
      if (district)
        return [province.name, city.name, district.name]
    }
  }
}
