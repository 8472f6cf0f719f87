import type { Reply } from '@/platform/network'
import { $CONFIG } from '@/app/config'
import { sendRequest } from '@/platform/network'

type Text = string | []

/** Of roads and areas, the service knows less than of points. */
export interface MapPlace {
  id?: string
  name: string
  /** Longitude and latitude, joined by ",". */
  location: string
  /** Metres, and where from the point that was asked about. */
  distance?: Text
  direction?: Text
  address?: Text
  type?: Text
}

/** An empty part arrives as an empty list. */
export interface MapAddress {
  formatted_address: string
  addressComponent: Record<'province' | 'city' | 'district' | 'township' | 'street' | 'citycode' | 'adcode', Text>
  aois?: MapPlace[]
  pois?: MapPlace[]
  roads?: MapPlace[]
}
interface AddressReply { regeocode?: MapAddress }
interface PlaceReply { geocodes?: { location: string }[] }

/** The map service, which answers whoever has the key: no session goes there. */
function ask(path: string, query: object) {
  return sendRequest({ url: (import.meta.env.VITE_MAP_URL || location.origin) + path, query: { key: $CONFIG.AMAP_H5_KEY, ...query } })
}

const degrees = (value: number | string) => Number(value).toFixed(6)

/** From coordinates to an address. */
export function $IG(log: number | string, lat: number | string): Promise<Reply<AddressReply>> {
  return ask('/v3/geocode/regeo', { location: `${degrees(log)},${degrees(lat)}`, radius: 1000, extensions: 'all' })
}

/** From an address to coordinates. */
export const $CITY = (address: string): Promise<Reply<PlaceReply>> => ask('/v3/geocode/geo', { address })
