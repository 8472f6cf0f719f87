import { get, post } from './endpoint'

/** Gift goods. */
export const welfare = {
  selectGoods: {
    goodsList: get('/app/shop/shopGoodsGroup/selectGoodsGift', '商品列表')(),
    goodsDetail: get('/app/shop/shopGoodsGroup/selectGoodsGiftById', '商品详情')(),
    orderPrice: post('/app/region/appRegionOrder/nowCalculatePrice', '订单计算金额')(),
    createOrder: post('/app/region/appRegionOrder/buyNowSubmitOrderPick', '创建订单')(),
    orderPay: post('/app/region/appRegionOrder/payOrder', '订单支付')(),
  },
  welfareGoods: {
    goodsList: get('/app/shop/shopGoodsGroup/selectGoodsGift', '商品列表')(),
    goodsDetail: get('/app/shop/shopGoodsGroup/selectGoodsGiftById', '商品详情')(),
    orderPrice: post('/app/region/appRegionOrder/nowCalculatePriceGift', '订单计算金额')(),
    createOrder: post('/app/region/appRegionOrder/buyNowSubmitOrderGift', '创建订单')(),
    orderPay: post('/app/region/appRegionOrder/payOrder', '订单支付')(),
  },
}
