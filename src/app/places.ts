import type { MapAddress } from './model/geocode'
import type { Position } from '@/records/user'
import { $CITY, $IG } from './model/geocode'

/** Coordinates in GCJ-02, the system of Chinese maps. */
export interface Point { lon: number, lat: number }

/** Parses coordinates of the map service, such as "120.131200,30.271400". */
export function parsePoint(location: string): Point {
  const [lon, lat] = location.split(',').map(Number)
  return { lon, lat }
}

/** Returns the coordinates of an address. Rejects if the map service doesn't find it. */
export async function geocode(address: string) {
  const { geocodes } = (await $CITY(address)).data
  return geocodes?.[0]?.location ? parsePoint(geocodes[0].location) : Promise.reject()
}

/** Returns the address at a point and the places around it. Rejects if the map service finds none. */
export async function reverseGeocode({ lon, lat }: Point) {
  const { regeocode } = (await $IG(lon, lat)).data
  return regeocode?.addressComponent.province?.length ? regeocode : Promise.reject()
}

const withoutCity = (name: string) => name.replace(/市$/, '')

/** Creates the record of a position. Its name is `chosen`, or else the nearest place. */
export function toPosition({ lon, lat }: Point, { formatted_address, addressComponent, aois, pois, roads }: MapAddress, chosen?: string): Position {
  // The map service sends an empty list for each empty part.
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
