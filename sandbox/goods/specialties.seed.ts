import type { GoodsRow } from './goodsRow'

/** County specialties, grouped by the landform of their origin. */
export const SPECIALTIES: Record<string, GoodsRow[]> = {
  山川: [
    { id: 6001, name: '桐庐高山云雾绿茶 明前一芽一叶', subtitle: '清明前手采，豆香清甜', shop: 3001, category: 5901, shopCategory: 3111, from: 330122, sold: 3862, video: 7202, specs: [['50g 品鉴装', 39, 59], ['125g 小罐', 88, 118], ['250g 礼罐', 168, 218]], description: ['茶园在海拔七百米的山坞里，早晚有雾，芽叶长得慢，也更鲜。', '每年三月下旬开采，当天采、当天炒，罐装后冷藏发出。', '85℃ 的水，头一泡一分钟，第二泡最甜。'] },
    { id: 6002, name: '天目山笋干 嫩尖手撕', subtitle: '老鸭煲的老搭档', shop: 3001, category: 5903, shopCategory: 3102, from: 330112, sold: 2417, specs: [['200g', 26, 35], ['500g 家庭装', 58, 79]], description: ['只取春笋最嫩的一截，柴火煮透，日晒三天。', '冷水泡四小时，煲汤、炒肉都好吃。'] },
    { id: 6003, name: '开化山茶油 物理压榨 一级', subtitle: '烟点高，炒菜不呛', shop: 3001, category: 5902, shopCategory: 3103, from: 330824, sold: 956, specs: [['500ml', 89, 119], ['1L', 168, 228], ['500ml × 2 礼盒', 188, 258]], description: ['霜降后采收的油茶籽，晒干去壳再压榨，不加任何东西。', '凉拌、月子餐、煎鱼都合适。'] },
    { id: 6004, name: '庆元段木花菇 肉厚不散', subtitle: '冬天长的菇才开花', shop: 3001, category: 5903, shopCategory: 3102, from: 331126, sold: 1630, specs: [['150g', 36, 49], ['250g', 56, 78], ['500g 送礼罐装', 118, 158]], description: ['椴木种植，三年才收完一茬。菇面开白花纹，是昼夜温差留下的。', '泡菇的水别倒，滤一滤就是高汤。'] },
    { id: 6005, name: '武夷山岩茶 肉桂 中足火', subtitle: '桂皮香，岩骨花香', shop: 3001, category: 5901, shopCategory: 3112, from: 350782, sold: 742, specs: [['8g × 6 泡', 79, 99], ['8g × 15 泡 盒装', 178, 238]], description: ['半岩茶园，炭火焙两道，放了三个月才出库。', '沸水快出，七泡还有余香。'] },
    { id: 6006, name: '青川黑木耳 小碗耳 无根', subtitle: '一朵一朵，脆嫩弹牙', shop: 3001, category: 5903, shopCategory: 3102, from: 510822, sold: 4120, specs: [['100g', 19.9, 29.9], ['250g', 39.9, 59]], description: ['青冈木上长的秋耳，泡发十倍不烂。', '凉拌、炒山药、炒蛋都是十分钟的菜。'] },
  ],
  高原: [
    { id: 6011, name: '宣威火腿切片 两年窖藏', subtitle: '盐、风和时间', shop: 3006, category: 5904, shopCategory: 3603, from: 530381, sold: 1288, specs: [['200g 切片', 49, 69], ['500g 精肉块', 99, 139]], description: ['乌金猪后腿，只用盐腌，挂在通风的窖里两个冬天。', '蒸豆腐、炒青椒、煮一锅米饭，一小片就够香。'] },
    { id: 6012, name: '洛川红富士苹果 脆甜多汁', subtitle: '黄土高原的昼夜温差', shop: 3005, category: 5905, shopCategory: 3501, from: 610629, sold: 8860, video: 7205, specs: [['净重 4.5 斤 中果', 39.9, 56], ['净重 9 斤 大果', 69.9, 98], ['12 枚礼盒', 88, 128]], description: ['海拔一千一百米，一年两千五百小时日照。', '现摘现发，坏果包赔。冷藏能放一个月。'] },
    { id: 6013, name: '昭通野生天麻 整颗干货', subtitle: '炖鸡炖鱼头的那一味', shop: 3001, category: 5906, shopCategory: 3102, from: 530602, sold: 316, specs: [['100g', 78, 108], ['250g', 178, 248]], description: ['冬麻，个头匀，断面角质透亮。', '每次切五六片，与乌鸡同炖两小时。'] },
    { id: 6014, name: '茶卡湖盐 粗粒研磨瓶', subtitle: '天空之镜下的结晶', shop: 3006, category: 5902, shopCategory: 3602, from: 632821, sold: 2033, specs: [['220g 研磨瓶', 19.9, 29.9], ['220g 研磨瓶 + 400g 补充装', 32.9, 49]], description: ['盐湖自然结晶，颗粒带一点青色，入口咸得干净。', '煎牛排、拌沙拉，起锅前转两圈。'] },
    { id: 6015, name: '红原牦牛肉干 风干原味 独立小包', subtitle: '有嚼劲，越嚼越香', shop: 3006, category: 5904, shopCategory: 3601, from: 513233, sold: 3511, specs: [['原味 250g', 69, 89], ['香辣 250g', 69, 89], ['五香 250g', 69, 89], ['混合 500g', 128, 178]], description: ['三斤鲜肉出一斤干，配料表只有牦牛肉、盐和香料。', '登山、开车、加班，放两包在口袋里。'] },
    { id: 6016, name: '香格里拉松茸干片', subtitle: '一年只有两个月的鲜', shop: 3001, category: 5903, shopCategory: 3102, from: 533401, sold: 428, specs: [['50g', 98, 138], ['100g 礼盒', 188, 268]], description: ['当天采、当天切片冻干，香气留在片里。', '煲汤最后十分钟下锅，或与米同煮。'] },
  ],
  丘陵: [
    { id: 6021, name: '信丰脐橙 树上熟 当天采', subtitle: '皮薄、渣少、汁多', shop: 3005, category: 5905, shopCategory: 3501, from: 360722, sold: 12680, specs: [['5 斤 中果', 29.9, 45], ['10 斤 大果', 52.9, 78], ['20 枚礼盒', 79, 108]], description: ['红土坡上的老树，十一月下旬才开园。', '不打蜡、不催熟，果面有一点风痕，不影响甜。'] },
    { id: 6022, name: '安溪铁观音 清香型 兰花香', subtitle: '七泡有余香', shop: 3001, category: 5901, shopCategory: 3112, from: 350524, sold: 2966, specs: [['125g', 58, 78], ['250g', 108, 148], ['500g 分享装', 198, 278]], description: ['秋茶，轻发酵，茶汤透亮。', '每包八克，正好一盖碗。'] },
    { id: 6023, name: '常山胡柚 微苦回甘', subtitle: '清火的果子', shop: 3005, category: 5905, shopCategory: 3501, from: 330822, sold: 1904, specs: [['5 斤 6 至 8 个', 25.9, 36], ['9 斤', 42.9, 58]], description: ['甜里带一点点苦，吃完嘴里是凉的。', '皮别扔，切丝煮糖就是蜜饯。'] },
    { id: 6024, name: '奉化水蜜桃 玉露 孕妇宝宝都爱的软桃', subtitle: '插根吸管就能喝', shop: 3005, category: 5905, shopCategory: 3501, from: 330213, sold: 1577, specs: [['6 枚 单果 200g 以上', 59, 79], ['12 枚礼盒', 108, 148, 0]], description: ['七月熟，八分熟采摘，到手放一天最软。', '冷链发出，磕碰包赔。'] },
    { id: 6025, name: '信阳毛尖 雨前 板栗香', subtitle: '细、圆、光、直', shop: 3001, category: 5901, shopCategory: 3111, from: 411502, sold: 1132, specs: [['100g', 68, 88], ['250g 罐装', 158, 198]], description: ['谷雨前采的一芽一叶，炒茶师傅手工理条。', '玻璃杯上投法，看茶一根根落下去。'] },
    { id: 6026, name: '仙居杨梅 东魁 冰鲜直达', subtitle: '一年等这二十天', shop: 3005, category: 5905, shopCategory: 3501, from: 331024, sold: 6240, specs: [['4 斤', 99, 138, 0], ['6 斤', 139, 188, 0]], description: ['六月中旬开采，带冰发出，次日到。', '今年的已经卖完，收藏后明年开园时通知你。'] },
  ],
  盆地: [
    { id: 6031, name: '蒲江红心猕猴桃 即食', subtitle: '一勺一口，不用等软', shop: 3005, category: 5905, shopCategory: 3501, from: 510131, sold: 5342, specs: [['12 枚 单果 80g 以上', 35.9, 49], ['24 枚', 65.9, 92]], description: ['切开是一朵太阳花，甜度十八度以上。', '已经催软，收到就能吃，吃不完放冰箱。'] },
    { id: 6032, name: '郫都豆瓣酱 三年陈 红油', subtitle: '川菜的底色', shop: 3001, category: 5902, shopCategory: 3103, from: 510117, sold: 7315, specs: [['500g', 16.9, 22], ['500g × 3', 45, 66]], description: ['蚕豆和二荆条，翻、晒、露，三个夏天。', '先把油炒红，再下别的。'] },
    { id: 6033, name: '汉源大红袍花椒 麻香足', subtitle: '颗颗开口，没有枝叶', shop: 3001, category: 5902, shopCategory: 3103, from: 511823, sold: 2890, specs: [['50g', 15.9, 22], ['150g 瓶装', 39.9, 55]], description: ['向阳坡头茬椒，晒一个整天就收。', '小火焙香再磨，抄手、水煮鱼都靠它。'] },
    { id: 6034, name: '安岳黄柠檬 皮薄多汁', subtitle: '泡水、烤鱼、做甜点', shop: 3005, category: 5905, shopCategory: 3501, from: 512021, sold: 4478, specs: [['2 斤', 13.9, 19.9], ['5 斤', 28.9, 39]], description: ['四季挂果，现摘现发。', '切片加蜂蜜，冰箱里放三天就是柠檬蜜。'] },
    { id: 6035, name: '涪陵榨菜丝 低盐 下饭小包', subtitle: '三腌三榨，脆', shop: 3001, category: 5902, shopCategory: 3103, from: 500102, sold: 9921, specs: [['15g × 20 包', 14.9, 19.9], ['80g × 10 包', 22.9, 29.9]], description: ['青菜头当年收，风脱水，比一般的少放三成盐。', '早上一碗粥，晚上一碗面。'] },
    { id: 6036, name: '吐鲁番无核葡萄干 晾房阴干', subtitle: '绿得自然，甜得干净', shop: 3005, category: 5907, shopCategory: 3502, from: 650402, sold: 6630, specs: [['绿香妃 500g', 25.9, 36], ['黑加仑 500g', 29.9, 39], ['四色拼装 1kg', 52, 72]], description: ['在土坯晾房里挂四十天，不晒太阳，颜色才留得住。', '免洗，直接吃，也能烤面包。'] },
  ],
  平原: [
    { id: 6041, name: '五常稻花香大米 当季新米', subtitle: '煮饭时满屋子都知道', shop: 3004, category: 5908, shopCategory: 3401, from: 230184, sold: 15230, specs: [['2.5kg', 45, 59], ['5kg', 86, 112], ['10kg 家庭装', 165, 218]], description: ['一年一季，生长期一百四十五天。十月收割，低温仓存谷，下单才碾。', '米和水一比一点二，焖十分钟再开盖。'] },
    { id: 6042, name: '温县铁棍山药 垆土', subtitle: '细、弯、有锈斑，粉糯', shop: 3004, category: 5908, shopCategory: 3401, from: 410825, sold: 3307, specs: [['净重 3 斤', 39.9, 55], ['净重 5 斤 礼盒', 69.9, 92]], description: ['硬土里长的山药细而弯，口感又干又面。', '洗净带皮蒸二十五分钟，蘸白糖。'] },
    { id: 6043, name: '新郑灰枣 免洗 去核可选', subtitle: '煮粥泡茶都甜', shop: 3004, category: 5907, shopCategory: 3402, from: 410184, sold: 2214, specs: [['带核 500g', 22.9, 32], ['去核 500g', 28.9, 39]], description: ['自然吊干，皮薄肉紧。', '每天三五颗，泡水、煮粥、当零食。'] },
    { id: 6044, name: '砀山酥梨 掉在地上会碎的脆', subtitle: '老树结的果', shop: 3005, category: 5905, shopCategory: 3501, from: 341321, sold: 2761, specs: [['5 斤', 22.9, 32], ['9 斤', 36.9, 52]], description: ['黄河故道的沙土，百年的梨园。', '加冰糖和川贝炖一小时，秋天嗓子舒服。'] },
    { id: 6045, name: '高邮双黄咸鸭蛋 流油沙糯', subtitle: '筷子头一扎，红油冒出来', shop: 3004, category: 5904, shopCategory: 3403, from: 321084, sold: 8140, specs: [['10 枚', 36.9, 49], ['20 枚礼盒', 69.9, 95]], description: ['湖边散养的麻鸭，黄泥草木灰腌三十天，已煮熟。', '端午、早餐、送礼。'] },
  ],
  草原: [
    { id: 6051, name: '锡林郭勒羔羊法式小切 原切', subtitle: '吃沙葱长大的羊', shop: 3006, category: 5904, shopCategory: 3601, from: 152502, sold: 1086, specs: [['羊排 500g', 79, 99], ['羊腿卷 500g', 69, 89], ['火锅组合 1.5kg', 199, 268]], description: ['天然草场放养六个月，排酸二十四小时。', '清水煮，撒一把盐就够。'] },
    { id: 6052, name: '呼伦贝尔手工奶酪条 儿童奶棒', subtitle: '一斤奶酪十斤奶', shop: 3006, category: 5909, shopCategory: 3602, from: 150725, sold: 4329, specs: [['原味 250g', 32.9, 45], ['酸奶味 250g', 32.9, 45], ['混合 500g', 59.9, 82]], description: ['牧户家的鲜奶发酵、压制、切条、风干。', '当零食，也能煮进奶茶。'] },
    { id: 6053, name: '敖汉黄小米 月子米 熬得出米油', subtitle: '旱地里的金米', shop: 3004, category: 5908, shopCategory: 3401, from: 150430, sold: 5790, specs: [['2.5kg', 35.9, 49], ['5kg', 66.9, 89]], description: ['无霜期短、日照长，一年一茬。', '水开下米，小火四十分钟，别加碱。'] },
    { id: 6054, name: '那拉提黑蜂百花蜜 成熟蜜', subtitle: '雪山脚下的花', shop: 3004, category: 5906, shopCategory: 3403, from: 654025, sold: 2048, specs: [['500g', 68, 88], ['1kg', 128, 168]], description: ['封盖后再取，含水量低，冬天会结晶。', '40℃ 以下的温水冲。'] },
    { id: 6055, name: '东乌珠穆沁奶茶粉 咸口 现煮味', subtitle: '加一把炒米，草原的早晨', shop: 3006, category: 5909, shopCategory: 3602, from: 152525, sold: 1875, specs: [['20g × 20 袋', 29.9, 39.9]], description: ['砖茶、鲜奶粉和一点湖盐。', '一袋兑 200ml 开水，喜欢甜的另有甜口。'] },
  ],
  戈壁: [
    { id: 6061, name: '若羌灰枣 吊干 特级', subtitle: '掰开能拉丝', shop: 3004, category: 5907, shopCategory: 3402, from: 652824, sold: 6912, specs: [['500g', 19.9, 29.9], ['2.5kg 箱装', 85, 118]], description: ['挂在树上自然风干，糖分走不掉。', '小而紧实，核也小。'] },
    { id: 6062, name: '中宁枸杞 头茬 免洗大粒', subtitle: '泡三遍还有味', shop: 3004, category: 5906, shopCategory: 3403, from: 640521, sold: 10450, specs: [['250g', 32.9, 45], ['500g', 59.9, 79], ['10g × 30 包', 49.9, 69]], description: ['六月头茬，一粒一粒选过。', '抱团说明糖高，摇一摇就散。'] },
    { id: 6063, name: '温宿纸皮核桃 手捏就开', subtitle: '薄得像纸', shop: 3004, category: 5907, shopCategory: 3402, from: 652922, sold: 7386, specs: [['1kg', 35.9, 49], ['2.5kg', 82, 112]], description: ['新果，当年九月收，没有漂白。', '两个一握就开，仁能整块取出来。'] },
    { id: 6064, name: '敦煌李广杏干 酸甜软糯', subtitle: '只有这里长的杏', shop: 3005, category: 5907, shopCategory: 3502, from: 620982, sold: 1433, specs: [['250g', 22.9, 32], ['500g', 39.9, 56]], description: ['沙漠边的老杏树，六月熟透，剖开晒干。', '泡水就是杏皮茶，加冰更好。'] },
    { id: 6065, name: '民勤蜜瓜 沙地 甜到粘手', subtitle: '中心糖十七度', shop: 3005, category: 5905, shopCategory: 3501, from: 620621, sold: 3820, specs: [['2 个 6 斤', 35.9, 49], ['4 个 12 斤', 64.9, 88]], description: ['两片沙漠夹着的绿洲，白天四十度，夜里十五度。', '瓜蒂按下去有一点弹，就可以开了。'] },
  ],
  海岛: [
    { id: 6071, name: '象山梭子蟹 鲜活捆扎 红膏', subtitle: '凌晨靠岸，上午发货', shop: 3003, category: 5910, shopCategory: 3301, from: 330225, sold: 2580, video: 7201, specs: [['3 只 单只 250g', 128, 168], ['4 只 单只 350g', 228, 298], ['6 只 单只 350g 礼盒', 328, 428]], description: ['开捕后每天有船，活蟹充氧装箱。', '死蟹包赔，拍照就退。', '冷水上锅，肚子朝上，蒸十五分钟。'] },
    { id: 6072, name: '嵊泗贻贝干 淡菜 煲汤提鲜', subtitle: '东海的味精', shop: 3003, category: 5910, shopCategory: 3302, from: 330922, sold: 1266, specs: [['250g', 26.9, 36], ['500g', 48.9, 66]], description: ['现捞现煮现晒，个个带着海的甜。', '和萝卜、排骨一起炖，不用再放味精。'] },
    { id: 6073, name: '霞浦头水紫菜 无沙免洗', subtitle: '一年只割一次的头茬', shop: 3003, category: 5910, shopCategory: 3302, from: 350921, sold: 8804, specs: [['100g', 19.9, 28], ['200g 圆饼', 35.9, 49]], description: ['十月第一茬，嫩，一冲就化。', '紫菜、虾皮、鸡蛋、开水，一分钟一碗汤。'] },
    { id: 6074, name: '文昌椰子 现开 易拉环', subtitle: '一拉就喝', shop: 3005, category: 5905, shopCategory: 3501, from: 469005, sold: 5102, specs: [['2 个', 25.9, 36], ['6 个', 68.9, 96]], description: ['去掉粗皮，冷藏后更甜。喝完挖肉吃。', '自带吸管和开口器。'] },
    { id: 6075, name: '乳山生蚝 鲜活 带壳', subtitle: '肥得满壳', shop: 3003, category: 5910, shopCategory: 3301, from: 371083, sold: 4675, specs: [['5 斤 约 25 只', 49.9, 69], ['10 斤 约 45 只', 92, 128]], description: ['冷水里长两年，十月到次年四月最肥。', '送蚝刀和手套。平壳朝上蒸八分钟。'] },
    { id: 6076, name: '荣成深海海带结 即食凉拌', subtitle: '脆，不粘', shop: 3003, category: 5910, shopCategory: 3302, from: 371082, sold: 2307, specs: [['200g × 5 袋', 24.9, 35]], description: ['盐渍鲜海带打结，清水泡半小时。', '也可以炖排骨、涮火锅。'] },
  ],
  湖泊: [
    { id: 6081, name: '昆山湖蟹 公母对装 青背白肚', subtitle: '九雌十雄，正当时', shop: 3003, category: 5910, shopCategory: 3301, from: 320583, sold: 3944, specs: [['公 3 两 母 2 两 共 8 只', 168, 238], ['公 4 两 母 3 两 共 8 只', 298, 398], ['公 5 两 母 4 两 共 6 只', 398, 528]], description: ['水草塘里养大的蟹，金爪黄毛。', '附姜茶、蟹醋和一套工具。'] },
    { id: 6082, name: '洪湖手剥莲子 去芯', subtitle: '白胖，煮十五分钟就糯', shop: 3001, category: 5903, shopCategory: 3102, from: 421083, sold: 2165, specs: [['250g', 29.9, 42], ['500g', 55.9, 78]], description: ['当年新莲，手工去皮去芯，没有硫磺。', '和银耳、红枣一起炖，一小时出胶。'] },
    { id: 6083, name: '淳安有机鱼头 剁椒酱随箱', subtitle: '一湖秀水养的鳙鱼', shop: 3003, category: 5910, shopCategory: 3301, from: 330127, sold: 1390, specs: [['单个 2.5 斤', 68, 92], ['2 个装', 128, 172]], description: ['活杀后急冻，没有土腥味。', '煎到两面金黄，加开水大火十分钟，汤就白了。'] },
    { id: 6084, name: '盱眙小龙虾 熟制加热即食', subtitle: '九分钟上桌', shop: 3003, category: 5910, shopCategory: 3302, from: 320830, sold: 9086, specs: [['蒜香 700g 4 至 6 钱', 39.9, 59], ['十三香 700g 4 至 6 钱', 39.9, 59], ['麻辣 700g 4 至 6 钱', 39.9, 59], ['冰醉 700g 4 至 6 钱', 45.9, 65], ['蒜香 1.5kg 6 至 8 钱', 99, 138], ['十三香 1.5kg 6 至 8 钱', 99, 138], ['麻辣 1.5kg 6 至 8 钱', 99, 138, 0], ['三味组合 2.1kg', 115, 168]], description: ['现烧急冻，连汤带虾。', '汤汁留着拌面。'] },
    { id: 6085, name: '鄱阳湖银鱼干 煎蛋蒸蛋', subtitle: '透明的小鱼', shop: 3003, category: 5910, shopCategory: 3302, from: 361128, sold: 811, specs: [['100g', 36.9, 49], ['250g', 85, 112]], description: ['无刺无骨，老人孩子都能吃。', '温水泡十分钟，打两个蛋，小火慢煎。'] },
  ],
}
