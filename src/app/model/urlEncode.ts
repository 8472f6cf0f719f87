import { buildQuery } from '@/shell/query'

/** Appends a query to the prefix: `$urlEncode({ id: 5 }, '/pages/…')`. */
export const $urlEncode = (params: unknown, prefix = '') => prefix + buildQuery(params)
