import type { Region } from '@/records/places'

export type Area = Record<'province' | 'city' | 'district', Pick<Region, 'id' | 'extName'>>

export const areaText = ({ province, city, district }: Area) => [province, city, district].map(({ extName }) => extName).join(' ')

/** The first three words of an address are its province, city and district. */
export const regionOf = (addressDetail?: string | null) => (addressDetail ?? '').split(' ').slice(0, 3).join(' ')
