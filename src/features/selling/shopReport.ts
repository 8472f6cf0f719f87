import type { ShopFigures } from '@/records/seller'

/** The month figures of a shop that sells goods. */
export const SHOP_FIGURES: [label: string, field: keyof ShopFigures][] = [
  ['营业额', 'storeTurnover'],
  ['结算收益', 'practicePrice'],
  ['客单价', 'customerUnitPrice'],
  ['实际顾客数', 'buyUserCount'],
  ['实际订单数', 'orderCount'],
  ['商品销量', 'orderGoodsNumber'],
  ['取消/退款数', 'cancelOrder'],
  ['取消/退款金额', 'cancelOrderPrice'],
]
