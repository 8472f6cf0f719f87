import { get, post, scanned } from './endpoint'

/** Convenience-store fronts, and the buyer's orders and refunds there. */
export const supermarket = {
  storeInfo: get('/app/store/moveShop/getMoveShopHead', '店铺信息')(),
  supermarketStore: get('/app/store/moveShop/getRecentlyShop', '最近的便利店店铺')(),
  supermarketStoreType: get('/app/shop/shopStoreCategory/selectList', '便利店店铺分类')(),
  supermarketStoreGoods: get('/app/region/appRegionGoods/selectShopGoodsListUser', '便利店店铺商品')(),
  supermarketGoodsDetail: get('/app/region/appRegionGoods/shopSelectGoodsById', '便利店商品详情')(),
  supermarketOrderPrice: post('/app/supermarket/shopSupermarketOrder/nowCalculatePrice', '立即购买->创建订单前切换地址计算金额')(),
  supermarketCreateOrder: post('/app/supermarket/shopSupermarketOrder/buyNowSubmitOrder', '立即购买->创建订单')(),
  supermarketOrderPay: post('/app/supermarket/shopSupermarketOrder/payOrder', '立即购买->订单支付')(),
  bldorderBuyList: get('/app/supermarket/shopSupermarketOrder/orderBuyList', '我的-订单列表-便利店-买家')(),
  bldcancelOrder: post('/app/supermarket/shopSupermarketOrder/cancelOrder', '我的-订单列表-便利店-取消订单')(),
  bldpayOrderSign: post('/app/supermarket/shopSupermarketOrder/payOrderSign', '我的-订单列表-便利店-再次支付')(),
  bldconfirmOrder: post('/app/supermarket/shopSupermarketOrder/confirmOrder', '我的-订单列表-便利店-确认收货')(),
  bldshopSelectGoodsById: get('/app/region/appRegionGoods/shopSelectGoodsById', '我的-订单列表-便利店-商品详情')(),
  refundOrderList: get('/app/supermarket/shopSupermarketRefundOrder/refundOrderList', '我的-订单列表-便利店-售后列表')(),
  applyRefund: post('/app/supermarket/shopSupermarketRefundOrder/applyRefund', '我的-订单列表-便利店-申请退款')(),
  applyRefundInfo: get('/app/supermarket/shopSupermarketRefundOrder/applyRefundInfo', '我的-订单列表-便利店-申请退款详情-整单')(),
  applyRefundGoodsInfo: get('/app/supermarket/shopSupermarketRefundOrder/applyRefundGoodsInfo', '我的-订单列表-便利店-申请退款详情-单商品')(),
  refundOrderInfo: get('/app/supermarket/shopSupermarketRefundOrder/refundOrderInfo', '我的-订单列表-便利店-退款详情')(),
  reApplyRefund: post('/app/supermarket/shopSupermarketRefundOrder/reApplyRefund', '我的-订单列表-便利店-再次申请退款')(),
  scanCode: scanned('/app/supermarket/shopSupermarketOrder/scanConfirm', '扫码核销'),
  scanConfirm: get('/app/supermarket/shopSupermarketOrder/scanConfirm', '扫码核销')(),
}
