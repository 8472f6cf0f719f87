import type { GoodsRow } from './goodsRow'

/** Goods selected by the platform, paid in yuan. */
export const SELECT: GoodsRow[] = [
  { id: 6301, name: '四季花茶礼盒 四罐四味', subtitle: '送谁都不出错', shop: 3012, category: 5104, shopCategory: 3091, sold: 860, lucky: 20, specs: [['礼盒', 168]], description: ['玫瑰、茉莉、金丝菊、洛神花，各一罐。', '附手写卡片，下单时备注祝福语。'] },
  { id: 6302, name: '桑蚕丝眼罩与香囊套装', subtitle: '睡个好觉', shop: 3012, category: 5202, shopCategory: 3091, sold: 512, lucky: 15, specs: [['月白', 129], ['藕粉', 129]], description: ['六 A 级桑蚕丝，不压眼。', '香囊里是薰衣草和艾草。'] },
  { id: 6303, name: '手工银杏叶书签 黄铜镀金', subtitle: '夹在读到的那一页', shop: 3012, category: 5404, shopCategory: 3091, sold: 1304, lucky: 5, specs: [['单枚', 39], ['三枚盒装', 99]], description: ['真叶翻模，每一枚的叶脉都不同。'] },
  { id: 6304, name: '青瓷盖碗茶具 一壶四杯 旅行包', subtitle: '哪里都能坐下来', shop: 3012, category: 5206, shopCategory: 3091, sold: 743, lucky: 35, video: 7208, specs: [['梅子青', 269], ['粉青', 269]], description: ['龙泉窑口，釉里有玉的光。', '硬壳包，飞机火车都不怕。'] },
  { id: 6305, name: '中秋流心月饼 八枚 两口味', subtitle: '咸蛋黄会流出来', shop: 3012, category: 5101, shopCategory: 3091, sold: 2216, lucky: 18, video: 7209, specs: [['八枚礼盒', 138]], description: ['奶黄流心和陈皮豆沙各四枚。', '微波炉叮八秒。'] },
  { id: 6306, name: '全家福野餐篮 四人餐具 保温层', subtitle: '周末去草地上', shop: 3012, category: 5802, shopCategory: 3091, sold: 322, lucky: 50, specs: [['藤编', 359]], description: ['盘、杯、刀叉和一块防水野餐布。', '里层保温，冰袋另带。'] },
  { id: 6307, name: '鲜花月度订阅 每周一束', subtitle: '星期一也有花', shop: 3012, category: 5205, shopCategory: 3091, sold: 1088, lucky: 22, video: 7210, specs: [['四束 混合', 159], ['四束 单品', 129]], description: ['周六上午送到，附保鲜剂和养护卡。', '剪掉两厘米，斜口，深水醒花。'] },
]

/** Goods paid with welfare coupons. */
export const WELFARE: GoodsRow[] = [
  { id: 6321, name: '大米油盐关怀礼包', subtitle: '家里常备', shop: 3012, category: 5103, shopCategory: 3092, sold: 5210, lucky: 10, specs: [['一份', 99]], description: ['五公斤米、一升茶油、一瓶湖盐。'] },
  { id: 6322, name: '纯棉毛巾浴巾三件套', subtitle: '吸水，不掉毛', shop: 3012, category: 5204, shopCategory: 3092, sold: 3688, lucky: 6, specs: [['燕麦', 59], ['雾蓝', 59]], description: ['两条毛巾、一条浴巾，新疆长绒棉。'] },
  { id: 6323, name: '家用急救包 一百二十件', subtitle: '希望用不上', shop: 3012, category: 5204, shopCategory: 3092, sold: 1470, lucky: 8, specs: [['标准', 79]], description: ['创可贴、绷带、碘伏棒、体温计、三角巾。', '每年检查一次有效期。'] },
  { id: 6324, name: '暖手充电宝 二合一', subtitle: '口袋里的暖气', shop: 3012, category: 5402, shopCategory: 3092, sold: 2904, lucky: 8, specs: [['奶油白', 89], ['樱花粉', 89, undefined, 0]], description: ['双面发热，五千毫安。'] },
  { id: 6325, name: '儿童绘本十册 睡前故事', subtitle: '每晚一本', shop: 3012, category: 5701, shopCategory: 3092, sold: 2137, specs: [['十册', 69]], description: ['三到六岁，带拼音和伴读音频。'] },
  { id: 6326, name: '阳台种菜套装 种子花盆营养土', subtitle: '自己种的更甜', shop: 3012, category: 5203, shopCategory: 3092, sold: 980, lucky: 4, specs: [['小番茄', 39], ['生菜', 39], ['草莓', 49]], description: ['两周发芽，六周见果。', '每天晒四小时太阳。'] },
  { id: 6327, name: '足球 五号 耐磨 送气筒', subtitle: '楼下见', shop: 3012, category: 5801, shopCategory: 3092, sold: 1655, lucky: 6, specs: [['五号', 59]], description: ['机缝，水泥地也能踢。'] },
]
