import { get, post } from './endpoint'

/** Goods that creators attach to their works, and what they earn by it. */
export const resourceGoods = {
  sellGoodsList: get('/app/head/headContent/commerceShop', '带货商品池')(),
  goodsDetail: get('/app/head/headContent/commerceShopById', '带货商品详情')(),
  orderPrice: post('/app/region/appRegionOrder/nowCalculatePriceCommerce', '立即购买->下单计算金额')(),
  createOrder: post('/app/region/appRegionOrder/buyNowSubmitOrderCommerce', '立即购买->创建订单')(),
  orderPay: post('/app/region/appRegionOrder/payOrder', '立即购买->订单支付')(),
  incomeDetail: get('/app/commerce/commerceShop/incomeDetail', '带货运营收益')(),
  commerceShopOperate: get('/app/commerce/commerceShop/commerceShopOperate', '带货运营商品明细')(),
}
