import { PEOPLE } from '../people/people.seed'

const PICTURES = ['/media/background/coast.jpg', '/media/background/wheat.jpg', '/media/works/7102.webp', '/media/background/valley.jpg', '/media/works/7105.webp']
const STARS = ['白羊座', '金牛座', '双子座', '巨蟹座', '狮子座', '处女座', '天秤座', '天蝎座', '射手座', '摩羯座', '水瓶座', '双鱼座']
const ABOUT = [
  '下班以后喜欢在河边走一走，想找个能一起走的人。',
  '会做三十道菜，缺一个负责洗碗的朋友。',
  '周末不是在爬山，就是在去爬山的路上。',
  '话不多，但是认真听。',
  '养了一只猫，它先同意才行。',
]

/** Every seeded user except the first one has two profiles. */
export const PROFILES = ([1, 2] as const).flatMap(type => PEOPLE.slice(1).map(({ id: userId, icon, home, personalitySign }, index) => ({
  id: 7901 + (type - 1) * 50 + index,
  communityId: index < 16 ? 7801 : 7802,
  /** 1 looks for a partner, 2 looks for company. */
  type,
  userId,
  img: [icon, ...PICTURES.slice(index % 5, index % 5 + index % 3)].join(),
  age: 24 + index * 7 % 23,
  constellation: STARS[index % 12],
  area: home,
  info: personalitySign || ABOUT[index % 5],
  wx: `nb_${userId}`,
  /** The price of the contact details in cents; 0 is free. */
  fee: index % 4 === 3 ? 0 : 990,
})))
