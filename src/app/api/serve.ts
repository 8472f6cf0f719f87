import type { CreatedOrder, PaymentOrder } from '@/records/checkout'
import type { Numeric, Page, Paging, Records } from '@/records/common'
import type { AppointmentOrder, AppointmentOrderDetail, Booking, CallOut, CallOutOrder, DemandOrder, DemandOrderDetail, HallDemand, NewDemand, OfferPayment, Service, ServiceCard, ServiceOrderEnd, ServiceOrderQuery, ServiceProvider, ServiceQuery } from '@/records/services'
import { get, post } from './endpoint'

/** Home services, the buyer's side. */
export const serve = {
  calloutSer: post('/app/ShopSerC/serCall', '发起呼叫')<CallOut>(),
  addSerHall: post('/app/ShopSerC/serHall', '发布服务需求')<NewDemand>(),
  serveHallList: get('/app/ShopSerC/serCHallOrders', '抢单服务大厅列表')<Paging, Page<HallDemand>>(),
  serveList: get('/app/ShopSerC/serPage', '服务列表')<Paging & ServiceQuery, Page<ServiceCard>>(),
  serveDetail: get('/app/ShopSerC/serCPreInfo', '服务详情')<{ id: Numeric }, Service>(),
  communityServeSellerList: get('/app/ShopSerC/selectSerByCommunity', '社区里的服务商')<Paging & ServiceQuery, Records<ServiceProvider>>(),
  communityServeSellerServeList: get('/app/ShopSerC/selectSerByShop', '社区里的服务商')<{ shopId: Numeric }, Page<ServiceCard>>(),
  serveDate: get('/app/ShopSerC/serCDate', '服务预约日期')<void, { time: Numeric }[]>(),
  serveCreateOrder: post('/app/ShopSerC/serPre', '服务创建订单')<Booking, CreatedOrder>(),
  payOrder: post('/app/ShopSerC/serPrePay', '服务创建订单->支付')<{ orderId: Numeric, payType: Numeric }, PaymentOrder>(),
  serCCallOrderPage: get('/app/ShopSerC/serCCallOrderPage', '语音呼叫-订单列表-分页')<Paging & ServiceOrderQuery, Page<CallOutOrder>>(),
  serCCallOrderState: post('/app/ShopSerC/serCCallOrderState', '语音呼叫-订单列表-完成/取消')<ServiceOrderEnd>(),
  serCCallOrderPay: post('/app/ShopSerC/serCCallOrderPay', '语音呼叫-订单列表-支付')<{ id: Numeric, price: Numeric, payType: Numeric }, PaymentOrder>(),
  serCHallMyOrders: get('/app/ShopSerC/serCHallMyOrders', '需求服务-订单列表-分页')<Paging & ServiceOrderQuery, Page<DemandOrder>>(),
  serCHallOrderInfo: get('/app/ShopSerC/serCHallOrderInfo', '需求服务-订单列表-订单详情')<{ id: Numeric }, DemandOrderDetail>(),
  serCHallMyOrdersState: post('/app/ShopSerC/serCHallMyOrdersState', '需求服务-订单列表-确认完成/取消呼叫')<ServiceOrderEnd>(),
  serCHallOrderPay: post('/app/ShopSerC/serCHallOrderPay', '需求服务-订单列表-支付')<OfferPayment, PaymentOrder>(),
  serCHallOrderRefund: post('/app/ShopSerC/serCHallOrderRefund', '需求服务-订单列表-退款')<{ id: Numeric }>(),
  serCPreMyOrders: get('/app/ShopSerC/serCPreMyOrders', '预约服务-订单列表-分页')<Paging & ServiceOrderQuery, Page<AppointmentOrder>>(),
  serCPreOrderInfo: get('/app/ShopSerC/serCPreOrderInfo', '预约服务-订单详情')<{ id: Numeric }, AppointmentOrderDetail>(),
  serCPreMyOrdersState: post('/app/ShopSerC/serCPreMyOrdersState', '预约服务-订单列表-确认完成/取消呼叫')<ServiceOrderEnd>(),
  serPrePay: post('/app/ShopSerC/serPrePay', '预约服务-订单列表-支付')<{ orderId: Numeric, payType: Numeric }, PaymentOrder>(),
  serCPreOrderRefund: post('/app/ShopSerC/serCPreOrderRefund', '预约服务-订单列表-退款')<{ id: Numeric }>(),
}
