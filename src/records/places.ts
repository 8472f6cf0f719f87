import type { Named } from './common'
import type { Numeric } from './user'

/** Provinces with their cities, and these with their districts. */
export interface Region { id: Numeric, extName: string, sysCityChildList?: Region[] }

export interface Landform extends Named { icon?: string, sysCityList?: Named[] }
