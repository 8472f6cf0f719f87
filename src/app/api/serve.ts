import { get, post } from './endpoint'

/** Home services, the buyer's side. */
export const serve = {
  calloutSer: post('/app/ShopSerC/serCall', '发起呼叫')(),
  addSerHall: post('/app/ShopSerC/serHall', '发布服务需求')(),
  serveHallList: get('/app/ShopSerC/serCHallOrders', '抢单服务大厅列表')(),
  serveList: get('/app/ShopSerC/serPage', '服务列表')(),
  serveDetail: get('/app/ShopSerC/serCPreInfo', '服务详情')(),
  communityServeSellerList: get('/app/ShopSerC/selectSerByCommunity', '社区里的服务商')(),
  communityServeSellerServeList: get('/app/ShopSerC/selectSerByShop', '社区里的服务商')(),
  serveDate: get('/app/ShopSerC/serCDate', '服务预约日期')(),
  serveCreateOrder: post('/app/ShopSerC/serPre', '服务创建订单')(),
  payOrder: post('/app/ShopSerC/serPrePay', '服务创建订单->支付')(),
  serCCallOrderPage: get('/app/ShopSerC/serCCallOrderPage', '语音呼叫-订单列表-分页')(),
  serCCallOrderState: post('/app/ShopSerC/serCCallOrderState', '语音呼叫-订单列表-完成/取消')(),
  serCCallOrderPay: post('/app/ShopSerC/serCCallOrderPay', '语音呼叫-订单列表-支付')(),
  serCHallMyOrders: get('/app/ShopSerC/serCHallMyOrders', '需求服务-订单列表-分页')(),
  serCHallOrderInfo: get('/app/ShopSerC/serCHallOrderInfo', '需求服务-订单列表-订单详情')(),
  serCHallMyOrdersState: post('/app/ShopSerC/serCHallMyOrdersState', '需求服务-订单列表-确认完成/取消呼叫')(),
  serCHallOrderPay: post('/app/ShopSerC/serCHallOrderPay', '需求服务-订单列表-支付')(),
  serCHallOrderRefund: post('/app/ShopSerC/serCHallOrderRefund', '需求服务-订单列表-退款')(),
  serCPreMyOrders: get('/app/ShopSerC/serCPreMyOrders', '预约服务-订单列表-分页')(),
  serCPreOrderInfo: get('/app/ShopSerC/serCPreOrderInfo', '预约服务-订单详情')(),
  serCPreMyOrdersState: post('/app/ShopSerC/serCPreMyOrdersState', '预约服务-订单列表-确认完成/取消呼叫')(),
  serPrePay: post('/app/ShopSerC/serPrePay', '预约服务-订单列表-支付')(),
  serCPreOrderRefund: post('/app/ShopSerC/serCPreOrderRefund', '预约服务-订单列表-退款')(),
}
