import { del, get, post } from './endpoint'

/** The shopping cart and the two cart checkouts. */
export const cart = {
  addCart: post('/app/region/appRegionGoodsCart/addCart', '加入购物车')(),
  delCartGoods: del('/app/region/appRegionGoodsCart/deleteById', '删除购物车商品')(),
  deleteCart: del('/app/region/appRegionGoodsCart/deleteCart', '删除购物车')(),
  getCart: get('/app/region/appRegionGoodsCart/getCart', '查询购物车商品')(),
  updateCartNum: post('/app/region/appRegionGoodsCart/updateCartNum', '更改购物车商品数量')(),
  addCartList: post('/app/region/appRegionGoodsCart/addCartList', '加入购物车plus')(),
  getCartNumber: get('/app/region/appRegionGoodsCart/getCartNumber', '查询购物车数量')(),
  mineCartOrderPrice: post('/app/region/appRegionOrder/cartCalculatePrice', '我的->购物车->电商->创建订单前切换地址计算金额')(),
  submitOrder: post('/app/region/appRegionOrder/submitOrder', '我的->购物车->电商->提交订单')(),
  cartpayOrder: post('/app/region/appRegionOrder/payOrder', '我的->购物车->电商->支付')(),
  cartCalculatePrice: post('/app/supermarket/shopSupermarketOrder/cartCalculatePrice', '我的->购物车-结算-便利店-计算金额')(),
  bldsubmitOrder: post('/app/supermarket/shopSupermarketOrder/submitOrder', '我的->购物车-结算-便利店-提交订单')(),
  bldpayOrder: post('/app/supermarket/shopSupermarketOrder/payOrder', '我的->购物车-结算-便利店-下单')(),
}
