import { $navigateToPage } from './routeSkip'
import { $urlEncode } from './urlEncode'

/** The detail screens, in the order of the server's type numbers. The comments list the types and parameters. */
const DETAILS = [
  '/pages/areaSpecialty/goods/detail', // 1: goodsId
  '/pages/buyGoods/goods/detail', // 2: goodsId
  '/pages/creationImgText/detail', // 3: id
  '/pages/creationVideo/detail', // 4: id
  '/pages/supermarket/goods/detail', // 5: goodsId
  '/pages/movie/hotMovie', // 6: id
  '/pages/areaSpecialty/store/store', // 7: businessId, storeType
  '/pages/buyGoods/store/store', // 8: businessId, storeType
  '/pages/supermarket/store/store', // 9: businessId, storeType
  '/pages/project/client/goods/detail', // 10: id
  '/pages/mine/home/index', // 11: userId
  '/pages/resourceGoods/detail', // 12: shopId, shopGroupId, worksUserId, worksId, worksType (1 article, 2 video)
  '/pages/serve/goods/detail', // 13: goodsId
  '/pages/community/client/supermarket/goods/detail', // 14: goodsId
  '/pages/community/client/activity/detail', // 15: id
  '/pages/welfare/selectGoods/goods/detail', // 16: goodsId
  '/pages/welfare/welfareGoods/goods/detail', // 17: goodsId
]

export function $detailPage(type: number | string, params: Record<string, unknown> = {}) {
  const route = DETAILS[Number(type) - 1]
  if (route)
    $navigateToPage($urlEncode(params, route))
}
