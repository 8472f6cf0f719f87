/*
 * Imitates a map web service without real map data. A coordinate is assigned to the nearest known
 * district, and an address to the district whose names it matches best. Streets, house numbers and
 * small offsets come from `hashOf`, so the same request gets the same answer each time. The places
 * nearby are fixed lists, laid out around whatever point is asked for.
 */
import type { Hono } from 'hono'
import { points } from '../places/points'
import { regionsOfDistrict } from '../places/regions'
import { drawTile, STREETS } from './tiles'

type Point = [lon: number, lat: number]

/** Places around any point, with their distance east and north in metres. */
const AREAS: [name: string, type: string, east: number, north: number][] = [
  ['锦绣花园', '商务住宅;住宅区;住宅小区', 30, 40],
  ['阳光家园', '商务住宅;住宅区;住宅小区', -180, 90],
]
const POIS: typeof AREAS = [
  ['新华书店', '购物服务;专营店;书店', 120, 15],
  ['人民公园', '风景名胜;公园广场;公园', -250, 260],
  ['第一实验小学', '科教文化服务;学校;小学', 310, -140],
  ['社区卫生服务中心', '医疗保健服务;综合医院', -90, -330],
  ['农贸市场', '购物服务;综合市场;农副产品市场', 420, 210],
  ['市民广场地铁站', '交通设施服务;地铁站', -480, -60],
  ['体育中心', '体育休闲服务;运动场馆', 560, -520],
]

/**
 * Runs anticlockwise from east in steps of 45 degrees, like the angles of `Math.atan2`.
 */
const DIRECTIONS = ['东', '东北', '北', '西北', '西', '西南', '南', '东南']

/** Hashes a text, so that an address always gets the same house number. */
const hashOf = (text: string) => [...text].reduce((sum, letter) => (sum * 31 + letter.codePointAt(0)!) % 9973, 7)

function districtAt([lon, lat]: Point) {
  // A degree of longitude gets shorter away from the equator, so the cosine of the latitude scales
  // it to match a degree of latitude.
  const distance = ([otherLon, otherLat]: Point) => Math.hypot((otherLon - lon) * Math.cos(lat * Math.PI / 180), otherLat - lat)
  return [...points].reduce((best, next) => distance(next[1]) < distance(best[1]) ? next : best)[0]
}

function placeRecord([lon, lat]: Point, [name, type, east, north]: typeof AREAS[0], street: string) {
  // The index runs from -4 to 4, and adding 8 before the remainder makes it a valid position. For
  // 480 m west and 60 m south it is -4, which becomes 4, west.
  const directionIndex = Math.round(Math.atan2(north, east) / (Math.PI / 4))
  // Metres become degrees at 111,000 per degree, with longitude corrected by the cosine. 30 m east
  // and 40 m north give the distance "50.000".
  return {
    id: `B${hashOf(name + lon + lat)}`,
    name,
    type,
    distance: Math.hypot(east, north).toFixed(3),
    direction: DIRECTIONS[(directionIndex + 8) % 8],
    address: `${street}${hashOf(name) % 300 + 1}号`,
    location: `${(lon + east / (111_000 * Math.cos(lat * Math.PI / 180))).toFixed(6)},${(lat + north / 111_000).toFixed(6)}`,
  }
}

const INVALID_REPLY = { status: '0', info: 'INVALID_PARAMS', infocode: '20000' }
const OK_REPLY = { status: '1', info: 'OK', infocode: '10000' }

/** For cities that are provinces, the real service returns an empty list as the city. */
const cityName = (province: string, city: string) => province === city ? [] : city

function regeocode(point: Point) {
  const code = districtAt(point)
  const [province, city, district] = regionsOfDistrict(code)!
  const place = province.name === city.name ? province.name : province.name + city.name
  // Rounding to three decimals gives points that round to the same values one street and house
  // number.
  const number = hashOf(point.map(degree => degree.toFixed(3)).join())
  const street = STREETS[number % STREETS.length]
  const nearby = (place: typeof AREAS[0]) => placeRecord(point, place, street)
  return {
    formatted_address: `${place}${district.name}${street}${number % 400 + 1}号`,
    addressComponent: { country: '中国', province: province.name, city: cityName(province.name, city.name), district: district.name, township: `${street.slice(0, 2)}街道`, street, citycode: city.code, adcode: code },
    aois: AREAS.map(nearby),
    pois: POIS.map(nearby),
    roads: [street, STREETS[(number + 3) % STREETS.length]].map((name, index) => nearby([name, '道路', index * 150, 25])),
  }
}

/** Scores how well an address matches a district: full names count more than short ones. */
function matchScore(address: string, code: string) {
  // The weight grows from province (1) to city (2) to district (3). A full district name adds 2 ×
  // 3 = 6, its short form 3 and a full province name 2. Names of two characters aren't shortened,
  // as a single character would match too easily.
  return regionsOfDistrict(code)!.reduce((weight, { name }, index) => {
    const short = name.length > 2 ? name.replace(/[省市区县]$/, '') : name
    return weight + (address.includes(name) ? 2 : address.includes(short) ? 1 : 0) * (index + 1)
  }, 0)
}

function geocode(address: string) {
  // Only a higher score replaces the best so far, so the earlier district wins a tie.
  const [code, [lon, lat]] = [...points].reduce((best, next) => matchScore(address, next[0]) > matchScore(address, best[0]) ? next : best)
  // Without any matching name, the first district would win with a score of 0, so no result is
  // returned instead.
  if (!matchScore(address, code))
    return []
  const [province, city, district] = regionsOfDistrict(code)!
  const number = hashOf(address)
  // The hash moves the result by -0.0025 to 0.002 degrees of longitude and up to 0.0015 of
  // latitude, so that addresses in one district don't all share its centre point.
  return [{
    formatted_address: address,
    province: province.name,
    city: cityName(province.name, city.name),
    district: district.name,
    adcode: code,
    location: `${(lon + (number % 10 - 5) / 2000).toFixed(6)},${(lat + (number % 7 - 3) / 2000).toFixed(6)}`,
    level: '门牌号',
  }]
}

/** Simulates the map web service: address search, coordinate search and tiles. */
export function addMapRoutes(app: Hono) {
  app.get('/tiles/:zoom/:column/:row', (c) => {
    const { zoom, column, row } = c.req.param()
    return c.body(drawTile(Number(zoom), Number(column), Number(row)), 200, { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=86400' })
  })
  app.get('/v3/geocode/regeo', (c) => {
    // A missing location splits into a single entry and fails the length check. Text that isn't a
    // number becomes NaN and fails `Number.isFinite`.
    const point = (c.req.query('location') ?? '').split(',').map(Number)
    return c.json(point.length === 2 && point.every(Number.isFinite) ? { ...OK_REPLY, regeocode: regeocode(point as Point) } : INVALID_REPLY)
  })
  app.get('/v3/geocode/geo', (c) => {
    // An address that matches nothing still gets the OK reply, with a count of "0" and an empty
    // list.
    const geocodes = geocode(c.req.query('address') ?? '')
    return c.json({ ...OK_REPLY, count: `${geocodes.length}`, geocodes })
  })
}
