import type { MapAddress } from './model/geocode'
import type { Position } from '@/records/user'
import { $CITY, $IG } from './model/geocode'

/** In GCJ-02, the coordinates of Chinese maps. */
export interface Point { lon: number, lat: number }

/** As the map service writes one: "120.131200,30.271400". */
export function parsePoint(location: string): Point {
  const [lon, lat] = location.split(',').map(Number)
  return { lon, lat }
}

/** Where an address lies. Rejects when the map service doesn't know it. */
export async function geocode(address: string) {
  const { geocodes } = (await $CITY(address)).data
  return geocodes?.[0]?.location ? parsePoint(geocodes[0].location) : Promise.reject()
}

/** What lies at a point and around it. Rejects where the map service knows nothing. */
export async function reverseGeocode({ lon, lat }: Point) {
  const { regeocode } = (await $IG(lon, lat)).data
  return regeocode?.addressComponent.province?.length ? regeocode : Promise.reject()
}

const withoutCity = (name: string) => name.replace(/市$/, '')

/** The record of a position, called by what the person chose or else by what lies nearest. */
export function toPosition({ lon, lat }: Point, { formatted_address, addressComponent, aois, pois, roads }: MapAddress, chosen?: string): Position {
  // Empty parts arrive as empty lists.
  const text = (key: keyof typeof addressComponent) => `${addressComponent[key] ?? ''}`
  const province = text('province')
  const city = text('city') || province
  return {
    log: lon,
    lat,
    province: withoutCity(province),
    cityName: withoutCity(city),
    city,
    district: text('district'),
    street: text('street'),
    address: `${formatted_address}`,
    cityCode: text('citycode'),
    districtCode: text('adcode'),
    aois: chosen || ((aois?.[0] ?? pois?.[0] ?? roads?.[0])?.name ?? text('street')),
  }
}
