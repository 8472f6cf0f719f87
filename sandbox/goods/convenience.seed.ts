import type { GoodsRow } from './goodsRow'

/** What the convenience stores round the corner have on their shelves. */
export const CONVENIENCE: GoodsRow[] = [
  { id: 6201, name: '山泉饮用水 550ml', subtitle: '冰的在左手边', shop: 3010, category: 5951, shelf: 3011, sold: 20480, specs: [['', 2, 2.5, 480]], about: ['水源在天目山脚。'] },
  { id: 6202, name: '茉莉花茶 无糖 500ml', subtitle: '解腻', shop: 3010, category: 5951, shelf: 3011, sold: 8630, specs: [['', 4.5, 5.5, 160]], about: ['三窨茉莉，零糖零脂。'] },
  { id: 6203, name: '鲜牛奶 950ml 屋顶盒', subtitle: '今天早上到的', shop: 3010, category: 5951, shelf: 3013, sold: 5312, specs: [['', 15.9, 18.9, 36]], about: ['巴氏杀菌，冷藏保存七天。'] },
  { id: 6204, name: '橙汁 非浓缩还原 300ml', subtitle: '四个橙子一瓶', shop: 3010, category: 5951, shelf: 3011, sold: 2977, specs: [['', 8.9, 10.9, 48]], about: ['开封后当天喝完。'] },
  { id: 6205, name: '精酿啤酒 小麦白 500ml', subtitle: '未满十八岁请勿购买', shop: 3010, category: 5951, shelf: 3012, sold: 3391, specs: [['', 9.9, 12.9, 72]], about: ['有橘皮和芫荽籽的香。过量饮酒有害健康。'] },
  { id: 6206, name: '苏打气泡水 白桃味 330ml', subtitle: '打嗝也是桃子味', shop: 3010, category: 5951, shelf: 3011, sold: 6120, specs: [['', 4, 5, 96]], about: ['零糖。'] },
  { id: 6207, name: '原切薯片 海盐味 75g', subtitle: '先吃完，再后悔', shop: 3010, category: 5952, shelf: 3021, sold: 7045, specs: [['', 6.9, 8.5, 60]], about: ['整颗土豆切片。'] },
  { id: 6208, name: '海苔脆片 夹心芝麻 40g', subtitle: '小朋友最爱', shop: 3010, category: 5952, shelf: 3021, sold: 2214, specs: [['', 9.9, 12.9, 40]], about: ['烤过两遍。'] },
  { id: 6209, name: '黑巧克力 72% 80g', subtitle: '下午四点', shop: 3010, category: 5952, shelf: 3022, sold: 1908, specs: [['', 15.9, 19.9, 32]], about: ['不太甜。'] },
  { id: 6210, name: '水果软糖 混合口味 120g', subtitle: '五种果汁', shop: 3010, category: 5952, shelf: 3022, sold: 2650, specs: [['', 8.5, 10, 50]], about: ['真果汁，嚼着有劲。'] },
  { id: 6211, name: '红烧牛肉面 桶装', subtitle: '店里有开水', shop: 3010, category: 5953, shelf: 3014, sold: 9800, specs: [['', 5.5, 6.5, 120]], about: ['加一根火腿肠更好。'] },
  { id: 6212, name: '金枪鱼饭团', subtitle: '早上六点半开始做', shop: 3010, category: 5953, shelf: 3013, sold: 11250, specs: [['', 6.8, undefined, 24]], about: ['当天做，当天卖完。'] },
  { id: 6213, name: '火腿鸡蛋三明治', subtitle: '切边，双层', shop: 3010, category: 5953, shelf: 3013, sold: 8420, specs: [['', 9.8, 12, 18]], about: ['请冷藏，当天吃。'] },
  { id: 6214, name: '现煮关东煮 任选五串', subtitle: '汤可以续', shop: 3010, category: 5953, shelf: 3013, sold: 6675, specs: [['', 12.8, 15, 30]], about: ['萝卜、鱼丸、豆腐、海带结、竹轮，收银台旁自选。'] },
  { id: 6215, name: '肉松面包', subtitle: '刚出炉的在上层', shop: 3010, category: 5953, shelf: 3013, sold: 5230, specs: [['', 6.5, 8, 0]], about: ['每天十点、十六点各出一炉。'] },
  { id: 6216, name: '鲜鸡蛋 十枚', subtitle: '冰箱空了', shop: 3010, category: 5954, shelf: 3015, sold: 4102, specs: [['', 13.9, 16.9, 25]], about: ['散养鸡，产后三天内上架。'] },
  { id: 6217, name: '香蕉 约 500g', subtitle: '明天吃正好', shop: 3010, category: 5954, shelf: 3015, sold: 3880, specs: [['', 5.9, 7.9, 30]], about: ['黄里带一点绿，放得住。'] },
  { id: 6218, name: '三层抽纸 三包装', subtitle: '不掉屑', shop: 3010, category: 5955, shelf: 3031, sold: 5144, specs: [['', 12.9, 16.9, 64]], about: ['原生木浆，每包一百二十抽。'] },
  { id: 6219, name: '薄荷牙膏 120g', subtitle: '出差忘带的那支', shop: 3010, category: 5955, shelf: 3031, sold: 1260, specs: [['', 12.9, 15.9, 22]], about: ['含氟，清凉。'] },
  { id: 6220, name: '五号碱性电池 四粒', subtitle: '遥控器又没电了', shop: 3010, category: 5955, shelf: 3032, sold: 2031, specs: [['', 9.9, 12.9, 45]], about: ['用完请投进门口的回收盒。'] },
  { id: 6221, name: '折叠晴雨伞 黑胶防晒', subtitle: '下雨才想起来', shop: 3010, category: 5955, shelf: 3032, sold: 1498, specs: [['', 29.9, 39.9, 15]], about: ['八骨，能顶六级风。'] },
  { id: 6222, name: '香草冰淇淋 甜筒', subtitle: '走两步就化', shop: 3010, category: 5952, shelf: 3022, sold: 7712, specs: [['', 6, 7, 80]], about: ['脆筒底有巧克力。'] },

  { id: 6231, name: '豆浆 现磨 400ml', subtitle: '六点就有', shop: 3011, category: 5951, shelf: 3041, sold: 3320, specs: [['', 4, 5, 40]], about: ['东北黄豆，可以要无糖。'] },
  { id: 6232, name: '鲜肉小笼 一笼八只', subtitle: '当心烫', shop: 3011, category: 5953, shelf: 3041, sold: 5110, specs: [['', 12, 15, 30]], about: ['附姜丝和醋。'] },
  { id: 6233, name: '手冲咖啡 热', subtitle: '三分钟', shop: 3011, category: 5951, shelf: 3042, sold: 2870, specs: [['', 12, 16, 99]], about: ['豆子每周换，今天是云南。'] },
  { id: 6234, name: '甜甜圈 糖霜', subtitle: '只有今天', shop: 3011, category: 5953, shelf: 3042, sold: 1622, film: 7204, specs: [['', 7.5, 9, 20]], about: ['早上炸的，晚上七点后半价。'] },
  { id: 6235, name: '西瓜 切半 约 2kg', subtitle: '配一把勺子', shop: 3011, category: 5954, shelf: 3043, sold: 2045, specs: [['', 16.8, 22, 12]], about: ['冰镇。'] },
  { id: 6236, name: '垃圾袋 抽绳 三卷', subtitle: '不漏', shop: 3011, category: 5955, shelf: 3043, sold: 1730, specs: [['', 9.9, 13.9, 50]], about: ['45 × 50 厘米，六十只。'] },
]
