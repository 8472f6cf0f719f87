import type { MapAddress } from '@/app/model/geocode'
import type { Area } from '@/features/places/area'
import type { ReceiveAddress } from '@/records/user'
import { areaText, regionOf } from '@/features/places/area'

/**
 * Where an address is. Chosen by hand, its region has the three ids of the region tree; found on the map, it has
 * only the map's code of the district.
 */
export interface Place extends Pick<ReceiveAddress, 'provinceId' | 'cityId' | 'address'> {
  /** Province, city and district, for the reader. */
  region: string
  districtId: ReceiveAddress['districtId']
}

/** A place near the person. */
export interface Spot { name: string, hint: string, place: Place }

export function toPlace({ addressDetail = '', address = '', provinceId, cityId, districtId }: Partial<ReceiveAddress> = {}): Place {
  return { region: regionOf(addressDetail), address, provinceId, cityId, districtId }
}

/** In another region the rest of the address can't be the same. What was typed before any was chosen stays. */
export function withArea(area: Area, before: Place): Place {
  return {
    region: areaText(area),
    address: before.region ? '' : before.address,
    provinceId: area.province.id,
    cityId: area.city.id,
    districtId: area.district.id,
  }
}

/** What the map knows around a point. */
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
