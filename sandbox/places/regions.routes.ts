/*
 * Answers region queries from the PROVINCES tree, and lists landforms with the counties of the
 * goods on sale. The city and county lists are flattened from the tree once at load, while the
 * landforms follow the goods at each request.
 */
import type { Region } from './regions'
import { PLATES } from '../goods/goods.seed'
import { get } from '../route'
import { PROVINCES, regionsOfDistrict } from './regions'

/**
 * Cities without an initial are left out, and their districts with them, but the full tree still
 * has them.
 */
const cities = PROVINCES.flatMap(({ children }) => children!).filter(({ initial }) => initial)

const row = ({ code, name }: Region) => ({ id: Number(code), name })

/**
 * Recursion ends at regions without children, whose sysCityChildList stays undefined.
 */
function tree(regions: Region[]): unknown[] {
  return regions.map(({ code, name, children }) =>
    ({ id: Number(code), extName: name, sysCityChildList: children && tree(children) }))
}

export default [
  get('/app/sys/sysCity/selectByCity', ({ input }) => cities.filter(({ name }) => name.includes(input.extName)).map(row)),

  get('/app/sys/sysCity/selectByCityInitial', () => {
    const letters = [...new Set(cities.map(({ initial }) => initial!))].sort()
    return Object.fromEntries(letters.map(letter => [letter, cities.filter(({ initial }) => initial === letter).map(row)]))
  }),

  get('/app/sys/sysCity/selectByCityList', () => cities.flatMap(({ children }) => children!).filter(({ name }) => name.endsWith('县')).map(row)),

  get('/app/sys/sysCity/getCityCache', () => tree(PROVINCES)),

  // Landforms with the counties whose specialties are on sale.
  get('/app/sys/sysPlate/selectList', ({ world }) => PLATES.map((plate) => {
    // The set lists a county once, however many goods come from it.
    const counties = new Set(world.goods.filter(({ plateId }) => plateId === plate.id).map(({ districtCode }) => districtCode!))
    return { ...plate, sysCityList: [...counties].map(code => ({ id: code, name: regionsOfDistrict(code)!.at(-1)!.name })) }
  })),
]
