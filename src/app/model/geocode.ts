import type { Reply } from '@/platform/network'
import { $CONFIG } from '@/app/config'
import { sendRequest } from '@/platform/network'

type Text = string | []

/** Roads and areas have fewer fields than points. */
export interface MapPlace {
  id?: string
  name: string
  /** "longitude,latitude" */
  location: string
  /** The distance from the requested point, in metres. */
  distance?: Text
  /** The direction from the requested point. */
  direction?: Text
  address?: Text
  type?: Text
}

/** The map service sends an empty list for each empty field. */
export interface MapAddress {
  formatted_address: string
  addressComponent: Record<'province' | 'city' | 'district' | 'township' | 'street' | 'citycode' | 'adcode', Text>
  aois?: MapPlace[]
  pois?: MapPlace[]
  roads?: MapPlace[]
}
interface AddressReply { regeocode?: MapAddress }
interface PlaceReply { geocodes?: { location: string }[] }

/** Sends a request to the map service. It needs the map key, but no token of the user. */
function requestMap(path: string, query: object) {
  return sendRequest({ url: (import.meta.env.VITE_MAP_URL || location.origin) + path, query: { key: $CONFIG.AMAP_H5_KEY, ...query } })
}

const degrees = (value: number | string) => Number(value).toFixed(6)

/** Finds the address of coordinates. */
export function $IG(log: number | string, lat: number | string): Promise<Reply<AddressReply>> {
  return requestMap('/v3/geocode/regeo', { location: `${degrees(log)},${degrees(lat)}`, radius: 1000, extensions: 'all' })
}

/** Finds the coordinates of an address. */
export const $CITY = (address: string): Promise<Reply<PlaceReply>> => requestMap('/v3/geocode/geo', { address })
