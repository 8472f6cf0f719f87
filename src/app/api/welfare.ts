import type { BuyNow, Coupons, GroupPayment, Ordered, OrderGroup, OrderPrice, PaymentOrder } from '@/records/checkout'
import type { Numeric, Paging, Records } from '@/records/common'
import type { GiftCard, GiftGoods } from '@/records/goods'
import { get, post, quote } from './endpoint'

/** Gift goods. */
export const welfare = {
  selectGoods: {
    goodsList: get('/app/shop/shopGoodsGroup/selectGoodsGift', '商品列表')<Paging & { goodsSource: 4 }, Records<GiftCard>>(),
    goodsDetail: get('/app/shop/shopGoodsGroup/selectGoodsGiftById', '商品详情')<{ id: Numeric }, GiftGoods>(),
    orderPrice: quote('/app/region/appRegionOrder/nowCalculatePrice', '订单计算金额')<Omit<BuyNow, 'moveShopId'>, OrderPrice>(),
    createOrder: post('/app/region/appRegionOrder/buyNowSubmitOrderPick', '创建订单')<Omit<BuyNow, 'moveShopId'> & Ordered, OrderGroup>(),
    orderPay: post('/app/region/appRegionOrder/payOrder', '订单支付')<GroupPayment, PaymentOrder>(),
  },

  welfareGoods: {
    goodsList: get('/app/shop/shopGoodsGroup/selectGoodsGift', '商品列表')<Paging & { goodsSource: 3 }, Records<GiftCard>>(),
    goodsDetail: get('/app/shop/shopGoodsGroup/selectGoodsGiftById', '商品详情')<{ id: Numeric }, GiftGoods>(),
    /** `goodsPrice` counts coupons, `freight` is cash. */
    orderPrice: quote('/app/region/appRegionOrder/nowCalculatePriceGift', '订单计算金额')<Coupons, Pick<OrderPrice, 'goodsPrice' | 'freight'>>(),
    createOrder: post('/app/region/appRegionOrder/buyNowSubmitOrderGift', '创建订单')<Coupons & Ordered, OrderGroup>(),
    orderPay: post('/app/region/appRegionOrder/payOrder', '订单支付')<GroupPayment, PaymentOrder>(),
  },
}
