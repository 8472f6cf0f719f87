import type { Region } from '@/records/places'

/** A province, one of its cities, and a district of that. */
export type Area = Record<'province' | 'city' | 'district', Pick<Region, 'id' | 'extName'>>

export const areaText = ({ province, city, district }: Area) => [province, city, district].map(({ extName }) => extName).join(' ')

/** Province, city and district of an address: its first three words. */
export const regionOf = (addressDetail?: string | null) => (addressDetail ?? '').split(' ').slice(0, 3).join(' ')
