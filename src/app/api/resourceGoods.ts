import type { BuyNow, GroupPayment, Ordered, OrderGroup, OrderPrice, PaymentOrder } from '@/records/checkout'
import type { IncomeQuery, Numeric, Page, Paging } from '@/records/common'
import type { PromotedCard, PromotedGoods } from '@/records/goods'
import type { Promotion, PromotionIncome } from '@/records/works'
import { get, post, quote } from './endpoint'

/** Goods that users attach to their works, and the income from them. */
export const resourceGoods = {
  sellGoodsList: get('/app/head/headContent/commerceShop', '带货商品池')<Paging & { name: string, orderBy: '' | 'pub_hire_price desc' | 'sale_num desc' }, Page<PromotedCard>>(),
  goodsDetail: get('/app/head/headContent/commerceShopById', '带货商品详情')<{ shopGroupId: Numeric, shopId: Numeric }, PromotedGoods>(),
  orderPrice: quote('/app/region/appRegionOrder/nowCalculatePriceCommerce', '立即购买->下单计算金额')<BuyNow, OrderPrice>(),
  createOrder: post('/app/region/appRegionOrder/buyNowSubmitOrderCommerce', '立即购买->创建订单')<BuyNow & Ordered & { worksUserId: Numeric, worksId: Numeric, worksType: Numeric }, OrderGroup>(),
  orderPay: post('/app/region/appRegionOrder/payOrder', '立即购买->订单支付')<GroupPayment, PaymentOrder>(),
  incomeDetail: get('/app/commerce/commerceShop/incomeDetail', '带货运营收益')<IncomeQuery, PromotionIncome[]>(),
  commerceShopOperate: get('/app/commerce/commerceShop/commerceShopOperate', '带货运营商品明细')<Paging, Promotion>(),
}
