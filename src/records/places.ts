import type { Named, Numeric } from './common'

/** A province, city or district with its subregions. */
export interface Region { id: Numeric, extName: string, sysCityChildList?: Region[] }

export interface Landform extends Named { icon?: string, sysCityList?: Named[] }
