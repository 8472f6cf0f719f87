import type { Cart, CartPrice, Deduction, GroupPayment, NewCartLine, OrderGroup, PaymentOrder, StoreCartOrder } from '@/records/checkout'
import type { Numeric } from '@/records/common'
import { del, endpointWithSuffix, get, post, quote } from './endpoint'

/** The shopping cart and the two cart checkouts. */
export const cart = {
  addCart: post('/app/region/appRegionGoodsCart/addCart', '加入购物车')<NewCartLine>(),
  delCartGoods: del('/app/region/appRegionGoodsCart/deleteById', '删除购物车商品')<Numeric[]>(),
  deleteCart: del('/app/region/appRegionGoodsCart/deleteCart', '删除购物车')(),
  getCart: get('/app/region/appRegionGoodsCart/getCart', '查询购物车商品')<void | { shopId: Numeric }, Cart>(),
  updateCartNum: post('/app/region/appRegionGoodsCart/updateCartNum', '更改购物车商品数量')<{ id: Numeric, number: Numeric }>(),
  addCartList: post('/app/region/appRegionGoodsCart/addCartList', '加入购物车plus')<(NewCartLine & { sellBusinessUserId: Numeric })[]>(),
  getCartNumber: get('/app/region/appRegionGoodsCart/getCartNumber', '查询购物车数量')<void, Numeric | null>(),
  mineCartOrderPrice: endpointWithSuffix('POST', '/app/region/appRegionOrder/cartCalculatePrice', '我的->购物车->电商->创建订单前切换地址计算金额', true)<{ cartId: Numeric[], dePrices: Deduction[], addressId: Numeric }, CartPrice>(),
  submitOrder: post('/app/region/appRegionOrder/submitOrder', '我的->购物车->电商->提交订单')<{ cartId: Numeric[], addressId: Numeric, cityId?: Numeric, dePrices: Deduction[], remark?: unknown }, OrderGroup>(),
  cartpayOrder: post('/app/region/appRegionOrder/payOrder', '我的->购物车->电商->支付')<GroupPayment, PaymentOrder>(),
  cartCalculatePrice: quote('/app/supermarket/shopSupermarketOrder/cartCalculatePrice', '我的->购物车-结算-便利店-计算金额')<StoreCartOrder, CartPrice>(),
  bldsubmitOrder: post('/app/supermarket/shopSupermarketOrder/submitOrder', '我的->购物车-结算-便利店-提交订单')<StoreCartOrder, OrderGroup>(),
  bldpayOrder: post('/app/supermarket/shopSupermarketOrder/payOrder', '我的->购物车-结算-便利店-下单')<GroupPayment, PaymentOrder>(),
}
