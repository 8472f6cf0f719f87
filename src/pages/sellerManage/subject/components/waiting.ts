import type { Numeric } from '@/records/user'
import { isRefundPending } from '@/features/orders/refund/sellerRefund'

const { eCommerce, serve, supermarket } = $API.merchant

/** Refunds to be decided: the counters leave them out, so they are counted in the newest of the list. */
async function refunds(list: typeof eCommerce.sellerRefundOrderList) {
  const reply = await list.http({ page: 1, pageSize: 50, moveId: $store.sellerManage.getSellerInfo.businessId! })
  return reply?.datas?.filter(isRefundPending).length ?? 0
}

/** What waits to be done in a shop, by its type: what it is called, and how much there is of each. */
export const WAITING_IN: Record<number, { names: string[], count: (shop: { shopId: Numeric }) => Promise<(Numeric | undefined)[]> } | undefined> = {
  1: {
    names: ['订单待发货', '退款待处理'],
    async count(shop) {
      const [found, asked] = await Promise.all([eCommerce.waitDoneNum.http(shop), refunds(eCommerce.sellerRefundOrderList)])
      return [found?.treatDelivery, asked]
    },
  },
  3: {
    names: ['服务待抢单', '服务已报价', '服务进行中', '服务待付款'],
    async count(shop) {
      const found = await serve.waitDoneNum.http(shop)
      return [found?.waitNum, found?.alreadNum, found?.ingNum, found?.waitPayNum]
    },
  },
  4: {
    names: ['订单待接单', '订单待打包', '订单待核销', '退款待处理'],
    async count(shop) {
      const [found, asked] = await Promise.all([supermarket.waitDoneNum.http(shop), refunds(supermarket.sellerRefundOrderList)])
      return [found?.treatDeliveryCount, found?.partDeliveryCount, found?.orderCloseCount, asked]
    },
  },
}
