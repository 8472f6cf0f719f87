/** A person who can sign in. The later somebody joined, the higher the id. */
interface PersonSeed {
  /**
   * Set from the row's position in TABLE, which also fixes the mobile and the icon.
   */
  id: number
  /**
   * Eleven digits starting with 1, the form that /app/code/send accepts.
   */
  mobile: string
  nickName: string
  realName: string
  icon: string
  /** 1 male, 2 female. */
  sex: 1 | 2
  home: string
  personalitySign: string
  /** The membership level, 1 to 4. */
  vip: 1 | 2 | 3 | 4
}

/**
 * The order matters. The position gives the id, the mobile and the icon, and seedUsers treats the
 * first person as the referrer of the next eight. Append new people at the end, because a row
 * inserted earlier shifts the ids of those behind it.
 */
const TABLE: [nickName: string, realName: string, sex: 1 | 2, home: string, vip: 1 | 2 | 3 | 4, sign: string][] = [
  ['林小满', '林小满', 2, '浙江 杭州', 3, '认真吃饭，慢慢生活'],
  ['老周', '周建国', 1, '浙江 桐庐', 1, '种茶四十年，只会这一件事'],
  ['海边的阿珍', '陈珍', 2, '浙江 象山', 2, '船靠岸的时候最开心'],
  ['木木木匠', '杨森', 1, '安徽 黄山', 2, '什么都想自己做一个'],
  ['一只咖啡豆', '何可', 2, '云南 普洱', 4, '早上第一杯不说话'],
  ['跑步的大熊', '熊大伟', 1, '四川 成都', 3, '十公里以后才开始想事情'],
  ['奶奶的菜园', '王桂芳', 2, '山东 章丘', 1, '今天的番茄红了'],
  ['山野拾光', '黎远', 1, '贵州 贵阳', 2, '每个周末都在山上'],
  ['糖不甩', '梁晓彤', 2, '广东 佛山', 1, ''],
  ['阿古拉', '阿古拉', 1, '内蒙古 锡林浩特', 2, '草原很大，慢慢走'],
  ['小鹿妈妈', '陆敏', 2, '江苏 苏州', 3, '两个娃，一只猫'],
  ['修车的诗人', '郑一鸣', 1, '河南 洛阳', 1, '扳手也是笔'],
  ['迪娜', '迪丽娜尔', 2, '新疆 伊宁', 2, '有葡萄的地方就有歌'],
  ['夜班护士小夏', '夏雨', 2, '湖北 武汉', 1, '天亮了去吃热干面'],
  ['老顾的相机', '顾长青', 1, '上海', 4, '胶片还剩三张'],
  ['豆豆爸', '宋海', 1, '辽宁 大连', 2, '周末大厨'],
  ['青禾', '叶青禾', 2, '福建 武夷山', 3, '喝茶，写字，种花'],
  ['骑行去拉萨', '多吉', 1, '青海 西宁', 2, '还有 1900 公里'],
  ['面包与玫瑰', '徐曼', 2, '浙江 宁波', 1, '先吃面包，再看玫瑰'],
  ['退休张老师', '张德明', 1, '浙江 杭州', 2, '教了三十年地理，现在自己去看'],
  ['番茄炒蛋要放糖', '许多多', 2, '江苏 无锡', 1, '要放！'],
  ['小北', '北方', 1, '黑龙江 哈尔滨', 1, ''],
]

/**
 * Row 0 gets id 1001 and the icon 1001.webp, row 1 gets 1002 and 1002.webp.
 */
export const PEOPLE = TABLE.map(([nickName, realName, sex, home, vip, personalitySign], index): PersonSeed => ({
  id: 1001 + index,
  mobile: String(13_800_000_001 + index),
  nickName,
  realName,
  icon: `/media/people/${1001 + index}.webp`,
  sex,
  home,
  personalitySign,
  vip,
}))
