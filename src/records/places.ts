import type { Named } from './common'
import type { Numeric } from './user'

/** A province, city or district with its subregions. */
export interface Region { id: Numeric, extName: string, sysCityChildList?: Region[] }

export interface Landform extends Named { icon?: string, sysCityList?: Named[] }
