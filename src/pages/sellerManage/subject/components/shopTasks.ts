import type { Numeric } from '@/records/common'
import { isRefundPending } from '@/features/orders/refund/sellerRefund'

const { eCommerce, serve, supermarket } = $API.merchant

/** The server's counters leave out refunds, so this counts the pending ones among the newest 50. */
async function countPendingRefunds(list: typeof eCommerce.sellerRefundOrderList) {
  const reply = await list.http({ page: 1, pageSize: 50, moveId: $store.sellerManage.getSellerInfo.businessId! })
  return reply?.datas?.filter(isRefundPending).length ?? 0
}

/** The open tasks of a shop by its type. `count` returns one number for each name. */
export const SHOP_TASKS: Record<number, { names: string[], count: (shop: { shopId: Numeric }) => Promise<(Numeric | undefined)[]> } | undefined> = {
  1: {
    names: ['订单待发货', '退款待处理'],
    async count(shop) {
      const [counts, pendingRefunds] = await Promise.all([eCommerce.waitDoneNum.http(shop), countPendingRefunds(eCommerce.sellerRefundOrderList)])
      return [counts?.treatDelivery, pendingRefunds]
    },
  },
  3: {
    names: ['服务待抢单', '服务已报价', '服务进行中', '服务待付款'],
    async count(shop) {
      const counts = await serve.waitDoneNum.http(shop)
      return [counts?.waitNum, counts?.alreadNum, counts?.ingNum, counts?.waitPayNum]
    },
  },
  4: {
    names: ['订单待接单', '订单待打包', '订单待核销', '退款待处理'],
    async count(shop) {
      const [counts, pendingRefunds] = await Promise.all([supermarket.waitDoneNum.http(shop), countPendingRefunds(supermarket.sellerRefundOrderList)])
      return [counts?.treatDeliveryCount, counts?.partDeliveryCount, counts?.orderCloseCount, pendingRefunds]
    },
  },
}
