import type { GoodsRow } from './goodsRow'

/** The goods of the shopping tab. */
export const MALL: GoodsRow[] = [
  // Food
  { id: 6101, name: '每日坚果混合装 七种果仁三种果干', subtitle: '一天一包，不多不少', shop: 3004, category: 5102, shopCategory: 3402, sold: 9260, specs: [['25g × 7 包', 29.9, 45], ['25g × 30 包', 99, 139]], description: ['核桃、腰果、巴旦木、榛子、夏威夷果、南瓜籽、花生，加三种果干。', '干湿分仓，果仁一直是脆的。'] },
  { id: 6102, name: '海盐黄油曲奇 铁盒装', subtitle: '掉渣的那种酥', shop: 3002, category: 5101, shopCategory: 3204, sold: 3174, specs: [['320g', 39.9, 56], ['320g × 2', 75, 112]], description: ['黄油占三成，低温慢烤。', '铁盒吃完装针线。'] },
  { id: 6103, name: '番茄牛腩自热米饭', subtitle: '十五分钟，一碗热的', shop: 3002, category: 5103, shopCategory: 3204, sold: 2260, specs: [['单盒 380g', 16.9, 22], ['6 盒箱装', 92, 132]], description: ['真牛腩，五常米。', '露营、加班、火车上。请放平加热，小心蒸汽。'] },
  { id: 6104, name: '冷萃咖啡浓缩液 七天七杯', subtitle: '兑水、兑奶、兑冰都行', shop: 3002, category: 5104, shopCategory: 3204, sold: 5428, specs: [['25ml × 7 颗', 35, 49], ['25ml × 21 颗', 95, 147]], description: ['云南豆，冷水萃取十二小时，不酸不苦。', '一颗兑 200ml。'] },
  { id: 6105, name: '桂花酒酿小圆子 手工速冻', subtitle: '水开，三分钟', shop: 3002, category: 5103, shopCategory: 3204, sold: 1406, specs: [['500g × 2 袋', 25.9, 36]], description: ['糯米现磨，小得刚好一勺五颗。', '配桂花干和酒酿各两包。'] },
  { id: 6106, name: '奶香吐司 生吐司 不用烤', subtitle: '撕着吃', shop: 3002, category: 5105, shopCategory: 3204, sold: 2981, specs: [['450g', 19.9, 26], ['450g × 3', 52, 78]], description: ['只用牛奶和面，一滴水也没有。', '当天出炉当天发，四天内吃完。'] },
  // Home
  { id: 6111, name: '铸铁珐琅炖锅 一锅四用 慢炖不糊底', subtitle: '好看，就想做饭', shop: 3002, category: 5201, shopCategory: 3211, sold: 1890, video: 7206, specs: [['22cm 象牙白', 459, 599], ['22cm 雾蓝', 459, 599], ['24cm 墨绿', 519, 679], ['24cm 番茄红', 519, 679]], description: ['锅身一体铸造，锅盖内侧有水珠点，汤汁自己回落。', '明火、电磁炉、烤箱都能用。'] },
  { id: 6112, name: '竹纤维厨房抹布 六条装', subtitle: '油渍一冲就掉', shop: 3002, category: 5204, shopCategory: 3211, sold: 8120, specs: [['素色', 19.9]], description: ['双层加厚，不掉毛。', '煮一下又是新的。'] },
  { id: 6113, name: '全棉水洗四件套 被套床单枕套 六十支长绒棉 裸睡亲肤不起球 新房宿舍单双人通用 送收纳袋', subtitle: '越洗越软', shop: 3002, category: 5202, shopCategory: 3202, sold: 3422, specs: [['1.5 米床 雾蓝', 299, 399], ['1.8 米床 雾蓝', 329, 439], ['1.8 米床 燕麦', 329, 439], ['1.8 米床 豆沙', 329, 439]], description: ['长绒棉，六十支，先水洗过一遍，不再缩水。', '被套开口在侧边，一个人也套得上。'] },
  { id: 6114, name: '乳胶枕 高低曲线 护颈', subtitle: '头放下去就不想起来', shop: 3002, category: 5202, shopCategory: 3202, sold: 2670, specs: [['单只', 129, 199], ['一对', 239, 398]], description: ['一面高一面低，侧睡仰睡都合适。', '内套外套都能拆洗，乳胶芯别晒太阳。'] },
  { id: 6115, name: '折叠收纳箱 透明侧开 可叠放', subtitle: '换季衣服一眼找到', shop: 3002, category: 5203, shopCategory: 3203, sold: 6081, specs: [['30L', 39.9, 59], ['55L', 55.9, 79], ['85L', 69.9, 99]], description: ['不用时折成一块板。', '五层叠放不变形，门从侧面开。'] },
  { id: 6116, name: '无火香薰 藤条扩香 白茶与雪松', subtitle: '开门时闻到的第一口气', shop: 3002, category: 5205, shopCategory: 3203, sold: 1533, specs: [['白茶 120ml', 69, 99], ['雪松 120ml', 69, 99], ['桂花 120ml', 69, 99]], description: ['八平米的房间用四根藤条，能香两个月。', '放在高处，别放阳光下。'] },
  { id: 6117, name: '粗陶咖啡杯 手捏感 一只也送礼盒', subtitle: '每只都有一点不一样', shop: 3002, category: 5206, shopCategory: 3212, sold: 2217, specs: [['米白 280ml', 45, 62], ['砖红 280ml', 45, 62], ['黛青 280ml', 45, 62]], description: ['一千二百八十度烧成，进微波炉也没事。', '口沿薄，喝起来顺。'] },
  { id: 6118, name: '316 不锈钢保温杯 一键弹盖', subtitle: '早上灌的水，晚上还烫', shop: 3002, category: 5206, shopCategory: 3212, sold: 11260, specs: [['350ml 薄荷绿', 79, 119], ['500ml 薄荷绿', 89, 129], ['500ml 奶油白', 89, 129], ['500ml 樱花粉', 89, 129]], description: ['十二小时六十度以上，倒过来不漏。', '杯盖的胶圈能整圈取下来洗。'] },
  { id: 6119, name: '床头小夜灯 触摸调光 充电款', subtitle: '起夜不刺眼', shop: 3007, category: 5207, shopCategory: 3703, sold: 3099, specs: [['暖光', 59, 89]], description: ['三档暖光，最暗一档刚好看清拖鞋。', '充一次电用两周。'] },
  { id: 6120, name: '天然大豆蜡香薰蜡烛', subtitle: '泡澡、看书、停电', shop: 3002, category: 5205, shopCategory: 3203, sold: 870, specs: [['无花果 200g', 49, 69], ['海盐鼠尾草 200g', 49, 69]], description: ['棉芯，没有黑烟，能点四十小时。', '第一次点要等表面全部化开。'] },
  // Appliances
  { id: 6131, name: '多功能小电锅 煮蒸煎涮 一个人的厨房', subtitle: '宿舍、租房、办公室', shop: 3007, category: 5301, shopCategory: 3701, sold: 7340, specs: [['1.6L 单锅', 89, 129], ['1.6L 带蒸笼', 109, 159]], description: ['两档火力，一档煮面，一档煲粥。', '不粘涂层，一擦就干净。'] },
  { id: 6132, name: '便携榨汁杯 无线 三十秒一杯', subtitle: '早上多睡五分钟', shop: 3007, category: 5301, shopCategory: 3701, sold: 4418, specs: [['400ml 奶油白', 99, 149], ['400ml 西柚粉', 99, 149]], description: ['六叶刀头，冻草莓也打得动。', '加水加一滴洗洁精，转三十秒，自己洗。'] },
  { id: 6133, name: '电热水壶 温控五档 泡茶冲奶', subtitle: '水温刚刚好', shop: 3007, category: 5301, shopCategory: 3701, sold: 3720, specs: [['1.5L', 129, 179]], description: ['四十五、六十、八十、九十和一百度。', '内胆整块钢拉伸，没有焊缝。'] },
  { id: 6134, name: '桌面暖风机 三秒出热风 倾倒断电', subtitle: '脚边的小太阳', shop: 3007, category: 5302, shopCategory: 3702, sold: 2056, specs: [['白色', 119, 169]], description: ['陶瓷发热，不耗氧、不发光。', '倒了自己停。'] },
  { id: 6135, name: '高速吹风机 低噪 负离子', subtitle: '两分钟吹干长发', shop: 3007, category: 5303, shopCategory: 3702, sold: 5102, specs: [['珍珠白', 199, 299], ['烟粉', 199, 299]], description: ['十一万转，风大温度不高，头发不毛。', '三百二十克，举着不累。'] },
  { id: 6136, name: '加湿器 上加水 静音 4 升', subtitle: '冬天的喉咙', shop: 3007, category: 5302, shopCategory: 3702, sold: 2840, specs: [['4L', 139, 199]], description: ['掀开盖子直接倒水，能用一整夜。', '请用凉白开，每周洗一次。'] },
  // Digital
  { id: 6141, name: '蓝牙耳机 半入耳 通话降噪', subtitle: '戴久了也不疼', shop: 3007, category: 5401, shopCategory: 3703, sold: 8855, specs: [['云白', 149, 219], ['石墨黑', 149, 219]], description: ['单只四克，连盒二十八小时。', '地铁上打电话，对方听得清。'] },
  { id: 6142, name: '头戴式耳机 主动降噪 折叠', subtitle: '世界安静下来', shop: 3007, category: 5401, shopCategory: 3703, sold: 1977, specs: [['雾蓝', 399, 599], ['燕麦', 399, 599]], description: ['四十小时续航，充十分钟听四小时。', '耳罩是蛋白皮，能换。'] },
  { id: 6143, name: '磁吸充电宝 一万毫安 轻薄', subtitle: '贴上就充', shop: 3007, category: 5402, shopCategory: 3703, sold: 6290, specs: [['白色', 129, 189], ['浅紫', 129, 189]], description: ['比一副扑克大一点，能带上飞机。', '有线二十瓦，无线十五瓦。'] },
  { id: 6144, name: '矮轴机械键盘 三模 八十四键', subtitle: '敲字像踩雪', shop: 3007, category: 5403, shopCategory: 3703, sold: 1466, specs: [['奶白 茶轴', 259, 359], ['奶白 红轴', 259, 359]], description: ['蓝牙、接收器、有线，三台设备一键切换。', '键帽不打油，背光可调。'] },
  { id: 6145, name: '手帐本礼盒 点阵内页 附钢笔', subtitle: '写下来的日子才算数', shop: 3002, category: 5404, shopCategory: 3203, sold: 2310, specs: [['青提', 58, 79], ['落日', 58, 79]], description: ['一百克纸，钢笔不洇。', '一百八十度摊平，带两条书签。'] },
  // Clothes
  { id: 6151, name: '重磅纯棉 T 恤 260 克 不透不变形', subtitle: '一件穿三年', shop: 3008, category: 5502, shopCategory: 3801, sold: 13020, specs: [['白 M', 69, 99], ['白 L', 69, 99], ['白 XL', 69, 99], ['雾蓝 M', 69, 99], ['雾蓝 L', 69, 99], ['雾蓝 XL', 69, 99, 0], ['橄榄 M', 69, 99], ['橄榄 L', 69, 99], ['橄榄 XL', 69, 99]], description: ['领口双针加固，机洗三十次还是圆的。', '按平时尺码拍，喜欢宽松的拍大一码。'] },
  { id: 6152, name: '法式碎花连衣裙 收腰显瘦', subtitle: '转一圈给你看', shop: 3008, category: 5501, shopCategory: 3801, sold: 2688, specs: [['S', 168, 239], ['M', 168, 239], ['L', 168, 239]], description: ['雪纺外层，棉质里衬，不透不粘腿。', '身高一米六，裙摆到小腿中间。'] },
  { id: 6153, name: '双排扣风衣 中长款 春秋都能穿', subtitle: '起风的日子', shop: 3008, category: 5501, shopCategory: 3801, sold: 1920, specs: [['卡其 S', 299, 429], ['卡其 M', 299, 429], ['卡其 L', 299, 429]], description: ['棉混纺斜纹，挺，不闷，小雨不湿。', '腰带可以取下来，里面能穿一件薄毛衣。'] },
  { id: 6154, name: '轻便缓震跑步鞋 透气网面', subtitle: '从买菜到十公里', shop: 3008, category: 5503, shopCategory: 3802, sold: 4510, video: 7207, specs: [['38', 219, 329], ['39', 219, 329], ['40', 219, 329], ['41', 219, 329], ['42', 219, 329], ['43', 219, 329, 0]], description: ['单只二百二十克。', '脚背高的拍大半码。'] },
  { id: 6155, name: '通勤双肩包 能放十五寸电脑 防泼水', subtitle: '装得下一天', shop: 3008, category: 5504, shopCategory: 3802, sold: 3315, specs: [['番茄红', 159, 229], ['松绿', 159, 229]], description: ['背面有暗袋，放手机和证件。', '空包七百克，肩带加宽。'] },
  { id: 6156, name: '羊绒围巾 双面双色 可作披肩', subtitle: '一条，过一个冬天', shop: 3008, category: 5505, shopCategory: 3802, sold: 1208, specs: [['驼 × 灰', 139, 199], ['酒红 × 米', 139, 199]], description: ['两米长，绕两圈还有余。', '起球用去球器轻轻推。'] },
  // Beauty
  { id: 6161, name: '氨基酸洁面慕斯 敏感肌可用', subtitle: '洗完不紧绷', shop: 3009, category: 5601, shopCategory: 3901, sold: 7720, specs: [['150ml', 49, 69], ['150ml × 2', 89, 138]], description: ['一泵出泡，没有香精。', '早晚各一次，别进眼睛。'] },
  { id: 6162, name: '玻尿酸补水面膜 十片装', subtitle: '熬夜后的补救', shop: 3009, category: 5601, shopCategory: 3901, sold: 9104, specs: [['10 片', 59, 99], ['30 片', 149, 297]], description: ['天丝膜布，贴得住，能走动。', '一周两三次，每次十五分钟。'] },
  { id: 6163, name: '生姜护发洗发水 蓬松控油', subtitle: '第三天还是蓬的', shop: 3009, category: 5602, shopCategory: 3902, sold: 4236, specs: [['500ml', 45, 65], ['洗护套装', 82, 120]], description: ['没有硅油，老姜和侧柏叶。', '打湿、揉搓、停两分钟再冲。'] },
  { id: 6164, name: '丝绒哑光口红 不沾杯', subtitle: '素颜也能涂', shop: 3009, category: 5603, shopCategory: 3901, sold: 6033, specs: [['豆沙', 69, 99], ['枫叶红', 69, 99], ['奶茶', 69, 99], ['蜜桃', 69, 99]], description: ['先涂一层润唇膏更服帖。', '四个颜色都不挑皮肤。'] },
  // Children
  { id: 6171, name: '木质积木 一百粒 桶装 圆角无漆味', subtitle: '推倒，再来一次', shop: 3009, category: 5701, shopCategory: 3903, sold: 3904, specs: [['100 粒', 59, 89], ['200 粒', 99, 148]], description: ['榉木，水性漆，边角磨圆。', '三岁以上，小心小零件。'] },
  { id: 6172, name: '安抚小熊玩偶 可机洗', subtitle: '陪睡到小学', shop: 3009, category: 5701, shopCategory: 3903, sold: 5211, video: 7203, specs: [['30cm', 45, 65], ['45cm', 69, 99]], description: ['短绒不掉毛，没有硬的眼睛。', '装网袋，轻柔洗。'] },
  { id: 6173, name: '宝宝硅胶餐具套装 吸盘碗 叉勺围兜', subtitle: '自己吃饭的第一天', shop: 3009, category: 5702, shopCategory: 3903, sold: 2460, specs: [['鹅黄', 69, 99], ['雾蓝', 69, 99]], description: ['食品级硅胶，能进消毒柜。', '吸盘先沾一点水再按。'] },
  { id: 6174, name: '儿童纯棉家居服 秋冬夹棉', subtitle: '踢被子也不怕', shop: 3009, category: 5703, shopCategory: 3903, sold: 1745, specs: [['100', 79, 119], ['110', 79, 119], ['120', 79, 119], ['130', 79, 119]], description: ['三层夹棉，领口不勒。', '尺码按身高拍。'] },
  // Outdoors
  { id: 6181, name: '加厚瑜伽垫 双面防滑 送背带', subtitle: '铺开就是健身房', shop: 3002, category: 5801, shopCategory: 3203, sold: 5670, specs: [['6mm 雾紫', 59, 89], ['8mm 雾紫', 69, 99], ['8mm 墨绿', 69, 99]], description: ['一面磨砂一面波纹，出汗也不滑。', '新垫子晾一天就没有味道。'] },
  { id: 6182, name: '全自动速开帐篷 三到四人 防雨防晒', subtitle: '抛出去就搭好了', shop: 3008, category: 5802, shopCategory: 3803, sold: 1388, specs: [['单帐', 239, 359], ['帐篷 + 防潮垫 + 营灯', 329, 499]], description: ['双门双窗，收起来直径八十厘米。', '大风天记得打地钉。'] },
  { id: 6183, name: '超轻折叠椅 露营钓鱼都坐得稳', subtitle: '九百克，承重一百二十公斤', shop: 3008, category: 5802, shopCategory: 3803, sold: 2905, specs: [['沙色', 69, 99], ['军绿', 69, 99]], description: ['铝合金骨架，坐面可拆洗。', '收进袋子像一把伞。'] },
  { id: 6184, name: '骑行头盔 一体成型 磁吸风镜', subtitle: '头只有一个', shop: 3008, category: 5803, shopCategory: 3803, sold: 976, specs: [['M', 129, 189], ['L', 129, 189]], description: ['十八个风口，后面旋钮调松紧。', '摔过一次就该换。'] },
]
