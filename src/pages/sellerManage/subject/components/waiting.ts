import type { Numeric } from '@/records/user'

const count = (value?: Numeric) => Number(value) || 0

const WAITING = 90

/** Refunds to be decided: the counters leave them out, so they are counted in the newest of the list. */
async function refunds(list: typeof $API.merchant.eCommerce.sellerRefundOrderList) {
  const reply = await list.http({ page: 1, pageSize: 50, moveId: $store.sellerManage.getSellerInfo.businessId! })
  return reply?.datas?.filter(({ state }) => Number(state) === WAITING).length ?? 0
}

/** What waits to be done in a shop, by its type. */
export async function waitingIn(type: Numeric, shopId: Numeric): Promise<[name: string, count: number][]> {
  const { eCommerce, serve, supermarket } = $API.merchant
  if (Number(type) === 1) {
    const [found, asked] = await Promise.all([eCommerce.waitDoneNum.http({ shopId }), refunds(eCommerce.sellerRefundOrderList)])
    return [['订单待发货', count(found?.treatDelivery)], ['退款待处理', asked]]
  }
  if (Number(type) === 3) {
    const found = await serve.waitDoneNum.http({ shopId })
    return [['服务待抢单', count(found?.waitNum)], ['服务已报价', count(found?.alreadNum)], ['服务进行中', count(found?.ingNum)], ['服务待付款', count(found?.waitPayNum)]]
  }
  if (Number(type) === 4) {
    const [found, asked] = await Promise.all([supermarket.waitDoneNum.http({ shopId }), refunds(supermarket.sellerRefundOrderList)])
    return [['订单待接单', count(found?.treatDeliveryCount)], ['订单待打包', count(found?.partDeliveryCount)], ['订单待核销', count(found?.orderCloseCount)], ['退款待处理', asked]]
  }
  return []
}
