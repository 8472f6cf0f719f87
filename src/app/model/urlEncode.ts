import { buildQuery } from '@/shell/query'

/** The prefix, followed by the query built from a plain record. */
export const $urlEncode = (params: unknown, prefix = '') => prefix + buildQuery(params)
