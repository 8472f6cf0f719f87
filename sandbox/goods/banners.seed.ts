/** Each banner opens the detail screen of its goods. */
const TABLE: [goodsId: number, title: string, subTitle: string][] = [
  [6021, '脐橙开园', '树上熟，当天采，五斤装尝鲜'],
  [6071, '开渔了', '凌晨靠岸，上午发货'],
  [6111, '冬天，炖一锅', '铸铁珐琅锅，四种颜色'],
  [6305, '月圆人团圆', '流心月饼礼盒，两种口味'],
  [6161, '温柔洗脸', '氨基酸慕斯，敏感肌可用'],
  [6182, '去草地上', '三秒搭好的帐篷'],
]

/**
 * Ids and pictures follow the row's position: the first banner is 7501 with 7501.webp. Reordering
 * rows therefore gives banners other pictures.
 */
export const BANNERS = TABLE.map(([goodsId, title, subTitle], index) => ({
  id: 7501 + index,
  goodsId,
  title,
  subTitle,
  img: `/media/banners/${7501 + index}.webp`,
}))
