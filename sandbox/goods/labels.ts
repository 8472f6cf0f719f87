export const LABELS = ['新品', '热卖', '包邮', '次日达', '产地直发', '有机', '手工', '低糖', '无添加', '限量', '送礼', '宝宝可用', '敏感肌可用', '可机洗', '易碎', '冷链', '预售', '耐用', '省电', '静音', '可定制', '老字号', '非遗', '助农']
  .map((name, index) => ({ id: 94_001 + index, name }))

/** A shop can set different prices for each sales channel. */
export const SALES_CHANNELS = [{ id: 1, title: '县域特产' }, { id: 2, title: '购物商城' }]
