import type { BuyNow, CreatedOrder, GroupPayment, MallBuyNow, MallPrice, Ordered, OrderGroup, OrderPrice, PaymentInfo, PaymentOrder } from '@/records/checkout'
import type { Joined, Numeric, Page, Paging, Records } from '@/records/common'
import type { Goods, GoodsCard, LayoutBlock, MallCategory, MallGoods, ShelfGoods, ShopCategory } from '@/records/goods'
import type { MallOrder, MallRefund, NewShipment, RefundAgain, RefundPreview, RefundRequest, Shipment } from '@/records/orders'
import { get, getAction, post, quote } from './endpoint'

/** Area specialties, mall goods and shop fronts, and the buyer's orders and refunds of these. */
export const eCommerce = {
  /** `position`: 1 shopping tab, 2 community card. */
  higoIndexLayoutGoods: get('/app/shop/shopPage/selectOne', '布局商品')<{ position: 1 | 2 }, LayoutBlock[]>(),
  higoIndexTopGoods: get('/app/shop/shopPage/selectGoodsListTop', '置顶商品')<void, GoodsCard[]>(),
  /** Each call returns more goods. */
  higoIndexGoodsList: get('/app/shop/shopPage/selectGoodsList', '随机商品列表')<void, Page<GoodsCard>>(),
  getCountyGoods: get('/app/region/appRegionGoods/selectGoodsByCity', '特产->某个县商品列表')<{ current: number, size: number, cityId: Numeric, name?: string }, Records<GoodsCard>>(),
  getNameGoods: get('/app/region/appRegionGoods/selectGoodsByName', '特产->名称搜索商品')(),
  getGoodsDetail: get('/app/region/appRegionGoods/selectGoodsById', '特产->商品详情')<{ id: Numeric }, Goods>(),
  findSpecialtyOrderPrice: quote('/app/region/appRegionOrder/nowCalculatePrice', '特产->立即购买->创建订单前切换地址计算金额')<BuyNow, OrderPrice>(),
  findSpecialtyCreateOrder: post('/app/region/appRegionOrder/buyNowSubmitOrder', '特产->立即购买->创建订单')<BuyNow & Ordered, OrderGroup>(),
  findSpecialtyOrderPay: post('/app/region/appRegionOrder/payOrder', '特产->立即购买->订单支付')<GroupPayment, PaymentOrder>(),
  mallCategory: get('/app/mall/mallCategory', '购物->分类列表')<{ type: 1, pid: Numeric }, MallCategory[]>(),
  mallPageGoods: get('/app/mall/mallPageGoods', '购物->商品列表')<Paging & { mallCategoryId: Numeric, name?: string }, Page<GoodsCard>>(),
  mallGoodsInfo: get('/app/mall/mallGoodsInfo', '购物->商品详情')<{ goodsId: Numeric }, MallGoods>(),
  findBuyGoodsOrderPrice: quote('/app/mall/mallPayinfo', '购物->创建订单前切换地址计算金额')<MallBuyNow, MallPrice>(),
  findBuyGoodsCreateOrder: post('/app/mall/mallPreSubmit', '购物->创建订单')<MallBuyNow & { remark: string }, CreatedOrder>(),
  findBuyGoodsOrderPay: post('/app/mall/mallPaySubmit', '购物->订单支付')<{ orderid: Numeric, payWay: Numeric }, PaymentInfo>(),
  eCommerceStoreType: get('/app/shop/shopStoreCategory/selectList', '电商店铺分类')<{ moveShopId: Numeric }, ShopCategory[]>(),
  eCommerceStoreGoods: get('/app/region/appRegionGoods/selectMoveGoodsList', '电商店铺商品')<{ current: number, size: number, moveShopId: Numeric, storeCategoryId: Numeric, name: string }, Page<ShelfGoods>>(),
  getorderBuyList: get('/app/region/appRegionOrder/orderBuyList', '我的->消费订单->商城订单->获取订单列表')<Paging & { orderStatus: Joined }, Page<MallOrder>>(),
  cancleOrder: post('/app/region/appRegionOrder/cancleOrder', '我的->消费订单->商城订单->取消订单')<{ id: Numeric }>(),
  confirmReceipt: post('/app/region/appRegionOrder/confirmReceipt', '我的->消费订单->商城订单->确认收货')<{ id: Numeric }>(),
  /** This GET deletes the order. */
  buyDeleteOrder: getAction('/app/region/appRegionOrder/buyDeleteOrder', '我的->消费订单->商城订单->买家删除订单')<{ id: Numeric }>(),
  getDispatchBill: get('/app/region/appRegionDispatchBill/getDispatchBill', '我的->消费订单->商城订单->查看物流')<{ orderSn: string }, Shipment[]>(),
  getOrderById: get('/app/region/appRegionOrder/getOrderById', '我的->消费订单->商城订单->订单详情')<{ id: Numeric }, MallOrder>(),
  updateOrderAddress: post('/app/region/appRegionOrder/updateOrderAddress', '我的->消费订单->商城订单->修改地址')<{ id: Numeric, buyerAddressId: Numeric }>(),
  refundOrderList: get('/app/refund/refundOrderList', '我的-订单列表-电商-售后列表')<Paging & { orderStatus: Joined }, Page<MallOrder>>(),
  applyRefund: post('/app/refund/applyRefund', '我的-订单列表-电商-申请退款')<RefundRequest>(),
  applyRefundInfo: get('/app/refund/applyRefundInfo', '我的-订单列表-电商-申请退款详情-整单')<{ orderId: Numeric }, RefundPreview>(),
  applyRefundGoodsInfo: get('/app/refund/applyRefundGoodsInfo', '我的-订单列表-电商-申请退款详情-单商品')<{ orderGoodsId: Numeric }, RefundPreview>(),
  refundOrderInfo: get('/app/refund/refundOrderInfo', '我的-订单列表-电商-退款详情')<{ refundOrderId: Numeric }, MallRefund>(),
  reApplyRefund: post('/app/refund/reApplyRefund', '我的-订单列表-电商-再次申请退款')<RefundAgain>(),
  addDispatchBill: post('/app/region/appRegionDispatchBill/addDispatchBill', '我的-订单列表-电商-添加发货单')<NewShipment>(),
  payOrderSign: post('/app/region/appRegionOrder/payOrderSign', '订单-电商订单-再次支付')<{ orderId: Numeric, payType: Numeric }, PaymentOrder>(),
}
