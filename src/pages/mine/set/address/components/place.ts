import type { MapAddress } from '@/app/model/geocode'
import type { Area } from '@/features/places/area'
import type { ReceiveAddress } from '@/records/user'
import { areaText, regionOf } from '@/features/places/area'

/**
 * The place of an address. A region chosen from the list has three ids; a place from the map has only
 * the map's district code.
 */
export interface Place extends Pick<ReceiveAddress, 'provinceId' | 'cityId' | 'address'> {
  /** The names of province, city and district. */
  region: string
  districtId: ReceiveAddress['districtId']
}

export interface Spot { name: string, hint: string, place: Place }

export function toPlace({ addressDetail = '', address = '', provinceId, cityId, districtId }: Partial<ReceiveAddress> = {}): Place {
  return { region: regionOf(addressDetail), address, provinceId, cityId, districtId }
}

/** Clears the street when the region changes, but keeps a street typed before the first region. */
export function withArea(area: Area, previous: Place): Place {
  return {
    region: areaText(area),
    address: previous.region ? '' : previous.address,
    provinceId: area.province.id,
    cityId: area.city.id,
    districtId: area.district.id,
  }
}

/** Lists the areas, places and roads near a point. */
export function toSpots({ addressComponent, aois = [], pois = [], roads = [] }: MapAddress): Spot[] {
  const text = (part: keyof typeof addressComponent) => `${addressComponent[part] ?? ''}`
  const [province, district, township, districtId] = [text('province'), text('district'), text('township'), text('adcode')]
  const region = [province.replace(/市$/, ''), text('city') || province, district].join(' ')
  return [...aois, ...pois, ...roads].map(({ name, address }) => ({
    name,
    hint: `${address ?? ''}` || province + district + township,
    place: { region, address: [township, name].filter(Boolean).join(' '), districtId },
  }))
}
