import type { GroupPayment, Ordered, OrderGroup, OrderPrice, PaymentOrder, StoreBuyNow } from '@/records/checkout'
import type { Joined, Numeric, Page, Paging } from '@/records/common'
import type { Goods, NearbyStore, ShelfGoods, Shop, ShopCategory } from '@/records/goods'
import type { RefundAgain, RefundPreview, RefundRequest, StoreOrder, StoreRefund } from '@/records/orders'
import type { Redeemed } from '@/records/projects'
import { get, getAction, post, quote, scannedEndpoint } from './endpoint'

/** Convenience-store fronts, and the buyer's orders and refunds there. */
export const supermarket = {
  storeInfo: get('/app/store/moveShop/getMoveShopHead', '店铺信息')<{ businessId: Numeric, type: Numeric }, Shop | null>(),
  supermarketStore: get('/app/store/moveShop/getRecentlyShop', '最近的便利店店铺')<{ latitude: Numeric, longitude: Numeric }, NearbyStore | null>(),
  supermarketStoreType: get('/app/shop/shopStoreCategory/selectList', '便利店店铺分类')<{ moveShopId: Numeric }, ShopCategory[]>(),
  supermarketStoreGoods: get('/app/region/appRegionGoods/selectShopGoodsListUser', '便利店店铺商品')<Paging & { moveShopId: Numeric, storeCategoryId: Numeric }, Page<ShelfGoods>>(),
  supermarketGoodsDetail: get('/app/region/appRegionGoods/shopSelectGoodsById', '便利店商品详情')<{ id: Numeric }, Goods>(),
  supermarketOrderPrice: quote('/app/supermarket/shopSupermarketOrder/nowCalculatePrice', '立即购买->创建订单前切换地址计算金额')<StoreBuyNow, OrderPrice>(),
  supermarketCreateOrder: post('/app/supermarket/shopSupermarketOrder/buyNowSubmitOrder', '立即购买->创建订单')<StoreBuyNow & Ordered, OrderGroup>(),
  supermarketOrderPay: post('/app/supermarket/shopSupermarketOrder/payOrder', '立即购买->订单支付')<GroupPayment, PaymentOrder>(),
  bldorderBuyList: get('/app/supermarket/shopSupermarketOrder/orderBuyList', '我的-订单列表-便利店-买家')<Paging & { orderStatus: Joined }, Page<StoreOrder>>(),
  bldcancelOrder: post('/app/supermarket/shopSupermarketOrder/cancelOrder', '我的-订单列表-便利店-取消订单')<{ id: Numeric }>(),
  bldpayOrderSign: post('/app/supermarket/shopSupermarketOrder/payOrderSign', '我的-订单列表-便利店-再次支付')<{ orderId: Numeric, payType: Numeric }, PaymentOrder>(),
  bldconfirmOrder: post('/app/supermarket/shopSupermarketOrder/confirmOrder', '我的-订单列表-便利店-确认收货')<{ id: Numeric }>(),
  bldshopSelectGoodsById: get('/app/region/appRegionGoods/shopSelectGoodsById', '我的-订单列表-便利店-商品详情')<{ id: Numeric }, Goods>(),
  refundOrderList: get('/app/supermarket/shopSupermarketRefundOrder/refundOrderList', '我的-订单列表-便利店-售后列表')<Paging & { orderStatus: Joined }, Page<StoreOrder>>(),
  applyRefund: post('/app/supermarket/shopSupermarketRefundOrder/applyRefund', '我的-订单列表-便利店-申请退款')<RefundRequest>(),
  applyRefundInfo: get('/app/supermarket/shopSupermarketRefundOrder/applyRefundInfo', '我的-订单列表-便利店-申请退款详情-整单')<{ orderId: Numeric }, RefundPreview>(),
  applyRefundGoodsInfo: get('/app/supermarket/shopSupermarketRefundOrder/applyRefundGoodsInfo', '我的-订单列表-便利店-申请退款详情-单商品')<{ orderGoodsId: Numeric }, RefundPreview>(),
  refundOrderInfo: get('/app/supermarket/shopSupermarketRefundOrder/refundOrderInfo', '我的-订单列表-便利店-退款详情')<{ refundOrderId: Numeric }, StoreRefund>(),
  reApplyRefund: post('/app/supermarket/shopSupermarketRefundOrder/reApplyRefund', '我的-订单列表-便利店-再次申请退款')<RefundAgain>(),
  scanCode: scannedEndpoint('/app/supermarket/shopSupermarketOrder/scanConfirm', '扫码核销')<Redeemed>(),
  scanConfirm: getAction('/app/supermarket/shopSupermarketOrder/scanConfirm', '扫码核销')<{ qrCode: string }>(),
}
