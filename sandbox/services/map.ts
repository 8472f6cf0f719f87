/*
 * Imitates two endpoints of a map web service with four fixed places. Coordinates are answered
 * with the nearest place and made-up surroundings, an address with the first place whose name it
 * contains. Longitude comes before latitude throughout: in the table, the queries and the replies.
 */
import type { Hono } from 'hono'

interface Place { province: string, city: string, district: string, citycode: string, adcode: string, at: [number, number] }

const PLACES: Place[] = [
  { province: '浙江省', city: '杭州市', district: '西湖区', citycode: '0571', adcode: '330106', at: [120.13, 30.27] },
  { province: '浙江省', city: '宁波市', district: '海曙区', citycode: '0574', adcode: '330203', at: [121.55, 29.87] },
  { province: '上海市', city: '', district: '黄浦区', citycode: '021', adcode: '310101', at: [121.48, 31.23] },
  { province: '北京市', city: '', district: '东城区', citycode: '010', adcode: '110101', at: [116.4, 39.92] },
]

/**
 * Offsets are in metres, with about 96 km to a degree of longitude near 30° north and 111 km to a
 * degree of latitude. Going 120 east from 120.13,30.27 gives 120.131250,30.270000.
 */
const around = ([lon, lat]: number[], east: number, north: number) => `${(lon + east / 96_000).toFixed(6)},${(lat + north / 111_000).toFixed(6)}`

/** The map web service: places by coordinates and coordinates by address. */
export function map(app: Hono) {
  app.get('/v3/geocode/regeo', (c) => {
    const point = (c.req.query('location') ?? '').split(',').map(Number)
    // A missing location gives a single part, and text gives NaN; both are answered as invalid.
    if (point.length !== 2 || !point.every(Number.isFinite))
      return c.json({ status: '0', info: 'INVALID_PARAMS', infocode: '20000' })

    // Distance in degrees is enough to rank the places. There is no limit, so a faraway point
    // still gets the nearest one.
    const away = ({ at }: Place) => Math.hypot(at[0] - point[0], at[1] - point[1])
    const { at, ...place } = PLACES.reduce((best, place) => away(place) < away(best) ? place : best)
    const street = '文化路'
    return c.json({
      status: '1',
      info: 'OK',
      infocode: '10000',
      regeocode: {
        formatted_address: `${place.province}${place.city}${place.district}${street}138号`,
        // The service answers an empty list where a directly governed city has no name of its own.
        addressComponent: { ...place, city: place.city || [], street, country: '中国' },
        aois: [{ id: 'A1', name: `${place.district}文化广场`, distance: '40', location: around(point, 20, 30), type: '广场' }],
        pois: [
          { id: 'P1', name: '新华书店', direction: '东', distance: '120', address: `${street}96号`, type: '购物服务;书店', location: around(point, 120, 0) },
          { id: 'P2', name: '人民公园', direction: '西北', distance: '360', address: '公园路1号', type: '风景名胜;公园', location: around(point, -250, 260) },
        ],
        roads: [{ id: 'R1', name: street, direction: '南', distance: '30', location: around(point, 0, -30) }],
      },
    })
  })

  app.get('/v3/geocode/geo', (c) => {
    const address = c.req.query('address') ?? ''
    // Two characters suffice, so 杭州 matches without 市. Places with no city name are found by their
    // province, such as 上海.
    const place = PLACES.find(place => address.includes(place.city.slice(0, 2) || place.province.slice(0, 2)))
    // No match is still a success, with an empty list and a count of 0.
    const geocodes = place ? [{ formatted_address: address, province: place.province, city: place.city || [], district: place.district, adcode: place.adcode, location: place.at.join(','), level: '门牌号' }] : []
    return c.json({ status: '1', info: 'OK', infocode: '10000', count: `${geocodes.length}`, geocodes })
  })
}
