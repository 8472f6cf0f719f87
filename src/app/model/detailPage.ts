/*
 * Maps the kinds of detail screen to routes and opens one, chosen by its name in the app or by the
 * number that the server sends. One table serves both: the compiler derives the parameters for a
 * name from it, and the lookup takes the route from it at run time. The parameters become the
 * query of the address.
 */
import type { Numeric } from '@/records/common'
import { $navigateToPage } from './routeSkip'
import { $urlEncode } from './urlEncode'

/** The detail screens: the server's number, the route, and the parameters that the screen needs. */
const DETAILS = {
  specialtyGoods: [1, '/pages/areaSpecialty/goods/detail', 'goodsId'],
  mallGoods: [2, '/pages/buyGoods/goods/detail', 'goodsId'],
  article: [3, '/pages/creationImgText/detail', 'id'],
  video: [4, '/pages/creationVideo/detail', 'id'],
  supermarketGoods: [5, '/pages/supermarket/goods/detail', 'goodsId'],
  film: [6, '/pages/movie/hotMovie', 'id'],
  specialtyStore: [7, '/pages/areaSpecialty/store/store', 'businessId', 'storeType'],
  mallStore: [8, '/pages/buyGoods/store/store', 'businessId', 'storeType'],
  supermarketStore: [9, '/pages/supermarket/store/store', 'businessId', 'storeType'],
  project: [10, '/pages/project/client/goods/detail', 'id'],
  person: [11, '/pages/mine/home/index', 'userId'],
  /** `worksType`: 1 article, 2 video. */
  resourceGoods: [12, '/pages/resourceGoods/detail', 'shopId', 'shopGroupId', 'worksUserId', 'worksId', 'worksType'],
  service: [13, '/pages/serve/goods/detail', 'goodsId'],
  communityGoods: [14, '/pages/community/client/supermarket/goods/detail', 'goodsId'],
  activity: [15, '/pages/community/client/activity/detail', 'id'],
  selectGoods: [16, '/pages/welfare/selectGoods/goods/detail', 'goodsId'],
  welfareGoods: [17, '/pages/welfare/welfareGoods/goods/detail', 'goodsId'],
} as const

type Details = typeof DETAILS
/**
 * Drops the number and the route (the text that starts with a slash) from a row, which leaves the
 * parameter names: `businessId` and `storeType` for `mallStore`. Each key must be given, but its
 * value may be undefined. This needs the table's `as const`, which keeps the literal types.
 */
type Params<Name extends keyof Details> = Record<Exclude<Details[Name][number], number | `/${string}`>, Numeric | undefined>

/** Opens the detail screen for a number that the server sent: `$detailPage(Number(row.type), { id })`. */
export function $detailPage(type: number | `${number}`, params?: Record<string, unknown>): void
/** Opens a detail screen by name: `$detailPage('person', { userId })`. */
export function $detailPage<Name extends keyof Details>(name: Name, params: Params<Name>): void
export function $detailPage(key: number | string, params: Record<string, unknown> = {}) {
  // `Number(key)` lets '11' match the row of 11, while a name becomes NaN and equals no number. An
  // unknown key such as 99 finds no row, so `route` is undefined and nothing opens.
  const [, route] = Object.entries(DETAILS).find(([name, [type]]) => name === key || type === Number(key))?.[1] ?? []
  if (route)
    $navigateToPage($urlEncode(params, route))
}
