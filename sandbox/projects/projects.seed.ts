/*
 * Builds the demo data for project parties and their projects from two compact tables.
 * `PARTY_ROWS` becomes `PARTIES`, shops of type 5 with a sender address, and `ROWS` becomes
 * `PROJECTS`, goods with specs, media and scenes. Ids, picture paths and derived prices are
 * computed from a row's id or position, so the order of `ROWS` matters. The tables give prices in
 * yuan, and `cents` converts them on the way out. `PROJECT_LABELS` gathers the labels in use from
 * the same rows.
 */
import type { GoodsSeed } from '../goods/goods.seed'
import type { ShopAddress, ShopSeed } from '../shops/shops.seed'
import { readAddress } from '../places/regions'
import { PROJECT_TYPES } from './projectTypes.seed'

/** The fields that only projects have. */
export interface ProjectFacts {
  /**
   * Sent to the app joined by commas.
   */
  labels: string[]
  /** 1 delivery, 2 use at the venue. */
  ways: (1 | 2)[]
  /** The membership level that sees the income. */
  vipCode: string
  /** The number of members who run the project with the party. */
  jointNum: number
  /** Media of the project in use. */
  scenes: { id: number, title: string, media: GoodsSeed['media'] }[]
  /** Waits for the platform's approval. */
  isInReview?: boolean
  code?: string
  /** The first and last day of use. Without them, a project is valid for 90 days. */
  period?: [from: string, until: string]
  /** The place of use, if it differs from the party's address. */
  venue?: { districtId: number, address: string }
  /** Both are true unless set to false. */
  isDeductible?: boolean
  isRefundable?: boolean
}

/**
 * The position holds three region names and then the address. `at` has the longitude first.
 */
type Party = [id: number, name: string, about: string, position: [province: string, city: string, district: string, address: string], at: [lon: number, lat: number]]

/**
 * The ids also name the pictures, such as `/media/projects/8501.webp`, and lead to the company, so
 * a changed id needs both to follow. Region names must not contain spaces, because the checkout
 * splits the joined address at spaces.
 */
const PARTY_ROWS: Party[] = [
  [8501, '灶头人家', '柴火、铁锅和耐心', ['浙江省', '杭州市', '桐庐县', '富春江镇芦茨村 18 号'], [119.664, 29.741]],
  [8502, '一碗面的事', '汤凌晨三点就在锅里了', ['浙江省', '杭州市', '西湖区', '文二路 212 号'], [120.129, 30.283]],
  [8503, '云上人家', '推开窗，云在脚下', ['浙江省', '丽水市', '云和县', '崇头镇梅源村 7 号'], [119.493, 28.052]],
  [8504, '草木间', '艾草、热水和一张躺椅', ['浙江省', '杭州市', '临安区', '天目山镇泉口路 66 号'], [119.437, 30.319]],
  [8505, '慢慢来工坊', '教会一双手，比什么都长久', ['浙江省', '杭州市', '拱墅区', '小河路 458 号 3 幢'], [120.136, 30.314]],
  [8506, '田埂上', '地还是那块地，今年写你的名字', ['浙江省', '衢州市', '开化县', '音坑乡下淤村 33 号'], [118.427, 29.161]],
  [8507, '近处科技', '装在小区里的聪明东西', ['浙江省', '杭州市', '滨江区', '江南大道 3688 号 9 楼'], [120.196, 30.194]],
  [8508, '街角好物', '把小店开到楼下', ['浙江省', '杭州市', '上城区', '中河中路 177 号'], [120.171, 30.252]],
  [8509, '山野运动', '出汗的地方', ['浙江省', '杭州市', '余杭区', '良睦路 1399 号'], [120.003, 30.281]],
  [8510, '剪剪', '剪短一点，轻松很多', ['浙江省', '杭州市', '拱墅区', '湖墅南路 265 号'], [120.149, 30.287]],
  [8511, '毛孩子乐园', '它开心，你就开心', ['浙江省', '杭州市', '西湖区', '转塘街道象山路 352 号'], [120.075, 30.157]],
]

/** The party's address as the sender of parcels. */
function senderOf(id: number, address: string): ShopAddress {
  // Splits the full text into regions and the remaining address. The regions are expected in the
  // order province, city, district, since they are assigned by position. Their codes are converted
  // to the numeric ids that an address holds.
  const { regions, remaining } = readAddress(address)
  const [provinceId, cityId, districtId] = regions.map(({ code }) => Number(code))
  return { id: id * 10, type: 1, provinceId, cityId, districtId, address: remaining, addressDetail: '' }
}

/**
 * Party 8501 belongs to company 9501, which `companyOf` looks up among the subjects, so one with
 * that id has to exist. `sendAddress` leaves out the city and cuts the last character from the
 * province and the district: `浙江省` and `桐庐县` become `浙江 桐庐`.
 */
export const PARTIES = PARTY_ROWS.map(([id, shopName, businessInfo, location, [lon, lat]]): ShopSeed => ({
  id,
  businessId: id + 1000,
  type: 5,
  shopName,
  logo: `/media/projects/${id}.webp`,
  cover: `/media/projects/${id}.webp`,
  businessInfo,
  tep: `05718888${id}`,
  address: location.join(' '),
  lon,
  lat,
  hours: [{ start: '09:00', end: '18:00' }],
  sendAddress: `${location[0].slice(0, -1)} ${location[2].slice(0, -1)}`,
  addresses: [senderOf(id, location.join(' '))],
  categories: [],
}))

/**
 * One project as written in the table, with prices and deposits in yuan.
 */
interface Row {
  /**
   * Must equal the Chinese name of an entry in `PROJECT_TYPES`. Otherwise the lookup in `PROJECTS`
   * finds nothing and loading the module throws.
   */
  type: string
  /**
   * The id of a party in `PARTY_ROWS`, which becomes the `shopId` of the goods.
   */
  party: number
  name: string
  info: string
  labels: string[]
  /** The default stock is 60. A deposit is paid at once, the rest at the venue. */
  specs: [name: string, price: number, linePrice: number, more?: { stock?: number, deposit?: number }][]
  /** The default is 2. */
  ways?: (1 | 2)[]
  /**
   * The sales count that the project starts with.
   */
  sold: number
  joint: number
  /** Titles of the scenes. The last scene shows the video, if there is one. */
  scenes?: string[]
  /**
   * The number in the name of the video file: 7208 stands for `/media/videos/7208.mp4`.
   */
  film?: number
  /**
   * Paragraphs of the description. At least one is needed, because the first is placed before the
   * picture without a check.
   */
  about: string[]
  /** The id of another project whose pictures are used. */
  picturesFrom?: number
}

/**
 * Positions give the ids: the first row is 8401 and the eighth 8408. Add new rows at the end,
 * since inserting one would renumber the projects after it, move them to other pictures and make
 * `picturesFrom` point to the wrong project. A spec with a stock of 0 is listed but has nothing
 * left to sell.
 */
const ROWS: Row[] = [
  { type: '餐饮', party: 8501, name: '柴火灶土鸡宴', info: '现点火，现杀鸡，锅边贴一圈玉米饼', labels: ['免预约', '周末可用', '可停车'], specs: [['四人桌', 198, 268], ['六人桌', 288, 368], ['十人院子', 568, 688, { stock: 4 }]], sold: 1286, joint: 42, scenes: ['厨房里的三口灶', '葡萄架下的院子'], about: ['一桌只烧一只鸡，从点火到上桌要一个半小时，可以先去溪边走走。', '含土鸡一只、时蔬四样、玉米饼一圈和米饭。酒水另算。'] },
  { type: '餐饮', party: 8502, name: '红烧牛肉面 双人餐', info: '牛骨汤熬八个小时，面是每天压的', labels: ['随到随吃', '一人也行'], specs: [['双人餐', 58, 76], ['三人餐', 86, 112]], sold: 5820, joint: 96, scenes: ['后厨实拍'], about: ['两碗牛肉面、一碟凉菜、两杯豆浆。', '辣油在桌上，自己放。'] },
  { type: '餐饮', party: 8502, name: '街边小面馆 联营', info: '教技术、给汤底、陪你开张三个月', labels: ['可联营', '带培训', '小投入'], specs: [['一间店', 26_800, 32_800, { stock: 6, deposit: 12_800 }], ['两间店', 48_800, 58_800, { stock: 2, deposit: 19_800 }]], sold: 23, joint: 158, scenes: ['文二路的第一家店', '配汤的中央厨房', '开张那天'], about: ['选址、装修图、汤底和第一个月的店长，都由我们来。', '付了定金先来店里干三天活，觉得自己不合适，再想想也不迟。'] },
  { type: '民宿', party: 8503, name: '梯田边的石头房子', info: '早上五点半，云会从窗前经过', labels: ['含双早', '可带宠物', '随时可改期'], specs: [['山景大床房', 498, 688], ['云海套房', 898, 1180, { stock: 8 }], ['石屋整栋', 2680, 3280, { stock: 2 }]], sold: 936, joint: 61, scenes: ['清早的梯田', '石屋里面', '从村口走进来'], about: ['老房子的墙没有动，里面换了地暖和大床。', '晚饭吃阿婆做的，提前两小时说一声。', '入住前三天可以免费改期一次。'] },
  { type: '民宿', party: 8503, name: '星空毡房营地 一夜', info: '灯关掉以后，天才亮起来', labels: ['含早餐', '有篝火'], specs: [['两人毡房', 368, 468], ['家庭毡房', 568, 728]], sold: 412, joint: 27, scenes: ['夜里的营地'], about: ['毡房里有电热毯，厕所在二十步以外。', '下雨天改成室内电影。'] },
  { type: '康养', party: 8504, name: '艾草泡脚与肩颈推拿', info: '九十分钟，不推销，不办卡', labels: ['免预约', '师傅十年以上'], specs: [['六十分钟', 98, 138], ['九十分钟', 138, 198], ['两人同行', 238, 336]], sold: 3071, joint: 74, scenes: ['泡脚的屋子', '晒艾草的院子'], about: ['艾草是自己种的，三年陈。', '饭后一小时内请先坐一坐再开始。'] },
  { type: '康养', party: 8504, name: '山泉康养三日', info: '早睡、喝汤、走路，什么都不用想', labels: ['含食宿', '有医生', '可陪同'], specs: [['单人', 1280, 1680], ['双人', 2180, 2880]], sold: 268, joint: 39, scenes: ['山里的院子', '每天的三餐'], about: ['第一天听诊，后两天照着方子过：吃什么、走多远、几点睡。', '带上平时吃的药和一双舒服的鞋。'] },
  { type: '教育', party: 8505, name: '亲子木工 做一张小凳子', info: '没有一颗钉子，坐得住爸爸', labels: ['六岁以上', '材料全包'], specs: [['一大一小', 168, 228], ['一大两小', 228, 318]], sold: 754, joint: 33, scenes: ['木工房'], about: ['三个小时，从一块木板到一张凳子，做完带回家。', '围裙和护目镜我们准备。'] },
  { type: '教育', party: 8505, name: '毛笔字小班 十二课', info: '一班六个人，从一横开始', labels: ['零基础', '可补课'], specs: [['少儿班', 960, 1280, { stock: 6, deposit: 300 }], ['成人班', 1080, 1380, { stock: 0 }]], sold: 189, joint: 18, scenes: ['上课的样子'], about: ['每周六下午，一次九十分钟。', '笔墨纸都在教室里，第一课免费换班。'] },
  { type: '农业', party: 8506, name: '认养一棵苹果树', info: '挂上你的名字，秋天整棵都是你的', labels: ['保底四十斤', '可去摘果'], specs: [['一棵 一年', 298, 398, { stock: 88 }], ['两棵 一年', 560, 760, { stock: 40 }]], ways: [2, 1], sold: 1640, joint: 85, scenes: ['四月的果园', '挂着名字的树'], about: ['春天看花，夏天疏果，秋天来摘，或者我们摘好寄给你。', '收成不够四十斤，隔壁那棵补给你。'] },
  { type: '农业', party: 8506, name: '一分稻田 一年的新米', info: '插秧的时候来踩泥，收割以后吃饭', labels: ['不打农药', '每月一寄'], specs: [['一分地', 680, 880]], ways: [1], sold: 523, joint: 51, scenes: ['插秧那天'], about: ['约六十斤新米，碾好再寄，每月五斤。', '田边装了摄像头，随时看它长高。'] },
  { type: '农业', party: 8506, name: '大棚草莓 进园随便吃', info: '洗手，提篮，蹲下来', labels: ['十二月到四月', '小孩半价'], specs: [['一大一小', 88, 118], ['两大一小', 138, 178]], sold: 2210, joint: 30, scenes: ['大棚里'], about: ['吃到饱，带走的另外称。', '上午的最甜。'] },
  { type: '科技', party: 8507, name: '小区自助洗车机 联营', info: '占一个车位，二十四小时有收入', labels: ['可联营', '包安装', '包维护'], specs: [['一台', 36_800, 42_800, { stock: 12, deposit: 16_800 }]], sold: 47, joint: 213, scenes: ['装好的一台', '后台的账本'], about: ['场地我们谈，机器我们装，坏了四小时内到。', '每一笔收入当天能查，按月结算。'] },
  { type: '科技', party: 8507, name: '家里的智能门锁 包安装', info: '指纹、密码和奶奶的钥匙都能开', labels: ['上门安装', '三年保修'], specs: [['指纹款', 899, 1199], ['人脸款', 1599, 1999]], ways: [1], sold: 861, joint: 44, scenes: ['安装过程'], about: ['旧门也能装，师傅自带工具，四十分钟。', '没电了可以用充电宝开门。'] },
  { type: '零售', party: 8508, name: '社区鲜奶站 联营', info: '一个冰柜，一条街的早晨', labels: ['可联营', '当天送到'], specs: [['一个冰柜', 6800, 8800, { stock: 20 }]], sold: 72, joint: 134, scenes: ['早上六点半', '冰柜里面'], about: ['放在便利店门口就行，扫码开门，卖不完的我们收回。', '前三个月保底收入。'] },
  { type: '零售', party: 8508, name: '一间茶铺的下午', info: '六种茶，一碟点心，坐到天黑', labels: ['两人同行', '安静'], specs: [['两人茶席', 128, 168], ['四人茶席', 228, 298]], sold: 645, joint: 22, scenes: ['靠窗的位子', '一壶茶的时间'], film: 7208, about: ['从淡的喝到浓的，最后一泡送你带走。', '手机请调成静音。'] },
  { type: '运动', party: 8509, name: '第一次攀岩 教练带着爬', info: '往上看，别往下看', labels: ['零基础', '装备全包'], specs: [['成人体验', 128, 188], ['少儿体验', 98, 138]], sold: 1932, joint: 36, scenes: ['十二米的墙'], about: ['教练一带三，先学会摔，再学会爬。', '穿运动裤，剪指甲。'] },
  { type: '运动', party: 8509, name: '溪谷骑行 半日', info: '三十公里，下坡比上坡多', labels: ['含租车', '有补给'], specs: [['公路车', 158, 218], ['电助力', 198, 268]], sold: 587, joint: 19, scenes: ['出发的地方'], about: ['早上七点半集合，中午在村里吃饭。', '下雨延期，不收钱。'] },
  { type: '美业', party: 8510, name: '剪个头发 洗剪吹', info: '先坐下来聊五分钟，再动剪刀', labels: ['明码标价', '不办卡'], specs: [['发型师', 68, 98], ['总监', 128, 188]], sold: 4416, joint: 58, scenes: ['店里'], about: ['不满意，七天内回来修。'] },
  { type: '美业', party: 8510, name: '汉方草本头疗', info: '躺下十分钟就会睡着', labels: ['九十分钟', '可选水温'], specs: [['单次', 168, 258], ['三次', 458, 698]], sold: 1320, joint: 40, scenes: ['熬草药的锅'], about: ['侧柏叶、生姜、何首乌，现熬现用。', '孕期请先告诉我们。'] },
  { type: '宠物', party: 8511, name: '狗狗洗澡 加一场散步', info: '洗完先去草地上打滚，再洗一次', labels: ['不关笼', '全程录像'], specs: [['小型犬', 78, 108], ['中型犬', 118, 158], ['大型犬', 168, 218]], sold: 2688, joint: 47, scenes: ['洗澡间', '后院的草地'], about: ['怕吹风机的，用毛巾慢慢擦。', '请带上疫苗本。'] },
  { type: '宠物', party: 8511, name: '猫咪寄养 一晚', info: '每只有自己的房间和窗户', labels: ['每天两段视频', '不接生病的'], specs: [['单间', 68, 88], ['两只同住', 98, 138]], sold: 933, joint: 25, scenes: ['有窗的单间'], about: ['带一件有你味道的衣服来。', '晚上十点以后不打扰它们。'] },
  { type: '教育', party: 8505, name: '小凳子材料包 在家做', info: '木板裁好、孔打好，说明书画给孩子看', labels: ['材料全包', '可补寄'], specs: [['材料包', 128, 168], ['材料包和工具', 198, 258]], ways: [1], sold: 316, joint: 12, picturesFrom: 8408, about: ['一家人一个周末的下午。', '少了零件，拍张照片就补寄。'] },
]

/**
 * `as const` keeps the literal type 'video', which would otherwise widen to `string` and no longer
 * tell videos from images.
 */
const videoFile = (id: number) => ({ type: 'video' as const, url: `/media/videos/${id}.mp4` })
const imageFile = (url: string) => ({ type: 'image' as const, url })
/**
 * Rounds because decimal fractions aren't exact in floating point: 1.1 * 100 gives
 * 110.00000000000001, but 110 is needed as whole cents.
 */
const cents = (yuan: number) => Math.round(yuan * 100)

/**
 * The set drops repeated labels and keeps the order of first appearance. `免预约` is used by several
 * projects but gets the single id 95_001. A new label in an early row shifts the ids of the later
 * ones.
 */
export const PROJECT_LABELS = [...new Set(ROWS.flatMap(({ labels }) => labels))].map((name, index) => ({ id: 95_001 + index, name }))

export const PROJECTS = ROWS.map((row, index): GoodsSeed => {
  const id = 8401 + index
  // Affects the pictures only. Project 8423 shows the files of 8408 but keeps its own id, specs
  // and texts.
  const pictureId = row.picturesFrom ?? id
  const [img, closer] = [`/media/projects/${pictureId}.webp`, `/media/projects/${pictureId}-2.webp`]
  // The first paragraph is set apart so that the close-up can stand between it and the others in
  // the description.
  const [opening, ...rest] = row.about.map(text => ({ type: 'text' as const, text }))
  // A spec at 198 yuan gets a price of 19800 cents, a purchase price of 14850, a deduction of up
  // to 1980 and an income of 2376. With a deposit the deduction is 0. Spec ids append the position
  // to the project's id, as in 84010 and 84011, so an eleventh spec would take the next project's
  // first id. The last scene gets the video and the close-up if there is a film. Otherwise scenes
  // at odd positions show the close-up alone, the rest both pictures. Without scenes the list is
  // empty.
  return {
    id,
    kind: 'project',
    shopId: row.party,
    name: row.name,
    subtitle: row.info,
    media: [imageFile(img), ...row.film ? [videoFile(row.film)] : []],
    description: [opening, { type: 'image', img: closer }, ...rest],
    categoryIds: [PROJECT_TYPES.find(({ name }) => name === row.type)!.id],
    storeCategoryId: 0,
    plateId: 0,
    channelId: 6,
    saleNum: row.sold,
    specs: row.specs.map(([specsName, price, linePrice, { stock = 60, deposit = 0 } = {}], index) => ({
      id: id * 10 + index,
      specsName,
      img,
      price: cents(price),
      purchase: cents(price * 0.75),
      linePrice: cents(linePrice),
      deductible: deposit ? 0 : cents(price * 0.1),
      stock,
      code: `${id}${String(index + 1).padStart(2, '0')}`,
      deposit: cents(deposit),
      income: cents(price * 0.12),
    })),
    project: {
      labels: row.labels,
      ways: row.ways ?? [2],
      vipCode: 'vip4',
      jointNum: row.joint,
      scenes: (row.scenes ?? []).map((title, position) => ({
        id: id * 100 + position,
        title,
        media: row.film && position === row.scenes!.length - 1 ? [videoFile(row.film), imageFile(closer)] : position % 2 ? [imageFile(closer)] : [imageFile(img), imageFile(closer)],
      })),
    },
  }
})
