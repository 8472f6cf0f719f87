import type { VipOffer } from '@/records/person'
import type { Numeric, UserInfo } from '@/records/user'
import { isJointMember } from '@/app/person'

/** The titles that a joint member earns, by step. */
export const vip4LevelLimit: Record<string, string | undefined> = { 2: '社区服务商', 5: '运营总监', 15: '区域董事长' }
const TITLES = Object.keys(vip4LevelLimit).map(Number)
const STEPS = 15
const PICTURES = '/static/mine/vip'

interface Look { color: string, btnBgColor?: string, headerBgColor?: string, userInfoBg: [string, string], pageBg?: string }

function level(vipId: number, vipName: string, vipPrice: number, { color, btnBgColor = color, headerBgColor = btnBgColor, userInfoBg, pageBg = '' }: Look) {
  const vipCode = `vip${vipId}`
  return {
    /** Ids, names and prices are the server's where it has answered. */
    vipId: vipId as Numeric,
    vipName,
    vipPrice: vipPrice as Numeric,
    vipPriceNuit: '元/3年',
    vipCode,
    /** 1 opens a level, 2 buys a joint member's next step. */
    vipType: 1,
    /** The step, for joint members only. */
    vipLv: '' as Numeric,
    vipBg: `${PICTURES}/bg/${vipCode}.png`,
    vipIcon: `${PICTURES}/card/${vipCode}.png`,
    vipLimit: `${PICTURES}/limit/${vipCode}.png`,
    userInfoBg: `linear-gradient(144deg, ${userInfoBg[0]} 20%, ${userInfoBg[1]} 100%)`,
    color,
    btnBgColor,
    headerBgColor,
    pageBg,
    orderTitle: '开通会员',
    isJointProject: isJointMember({ vipCode }),
    /** How far the next title is, what a step adds, and the title held. */
    nextLimit: '',
    nextWelfare: '',
    limitSign: '',
  }
}

export type Level = ReturnType<typeof level>
type VipLevel = Level & { /** The levels above this one. */ vipSwiperList: Level[] }

const LEVELS = [
  level(1, '注册会员', 0, { color: '#3048F9', userInfoBg: ['#AEC6FF', '#FFFFFF'] }),
  level(2, '福利会员', 300, { color: '#FC7F27', btnBgColor: '#FC7C25', userInfoBg: ['#FFEBAE', '#FFFFFF'] }),
  level(3, '发展会员', 3000, { color: '#B341CE', userInfoBg: ['#F3B4FF', '#FFFFFF'] }),
  level(4, '联营会员', 10000, { color: '#7C5830', btnBgColor: '#000000', userInfoBg: ['#FFDC85', '#FFEFC5'], pageBg: '#000000' }),
]

function step(number: number): VipLevel {
  const held = TITLES.findLast(title => title <= number)
  const next = TITLES.find(title => title > number)
  return {
    ...LEVELS[3],
    vipType: 2,
    vipPriceNuit: '',
    orderTitle: '升级权益',
    nextLimit: next ? `升级${next - number}次可成为${vip4LevelLimit[next]}` : '',
    nextWelfare: '升级：联营项目+3/项目贡献值+1',
    limitSign: held ? vip4LevelLimit[held]! : '',
    vipLimit: `${PICTURES}/limit/vip4${held ? `_${held}` : ''}.png`,
    vipSwiperList: [],
  }
}

/** The levels "vip1" to "vip4" as they are opened, and a joint member's steps "vip4_1" to "vip4_15". */
export const vipLevelConfig: Record<string, VipLevel | undefined> = Object.fromEntries([
  ...LEVELS.map((level, index) => [level.vipCode, { ...level, vipSwiperList: LEVELS.slice(index + 1) }]),
  ...Array.from({ length: STEPS }, (_, index) => [`vip4_${index + 1}`, step(index + 1)]),
])

/** The key of a joint member's step; beyond the last one, everything stays as it is there. */
export const stepKey = (number: number) => `vip4_${Math.min(number, STEPS)}`

/** The person's own level. Strangers see the one that everybody begins with. */
export function vipLevelOf({ vipCode = '', vipLevel, vipName }: Partial<UserInfo>): VipLevel {
  const isJoint = isJointMember({ vipCode })
  const entry = vipLevelConfig[isJoint ? stepKey(Number(vipLevel) || 1) : vipCode] ?? vipLevelConfig.vip1!
  return { ...entry, vipName: vipName || entry.vipName, vipLv: isJoint ? vipLevel ?? '' : '' }
}

/** A level as the server sells it; undefined when it doesn't. */
export function offered<Entry extends Level>(entry: Entry, offers: VipOffer[] = []): Entry | undefined {
  const offer = offers.find(({ code }) => code === entry.vipCode)
  return offer && { ...entry, vipId: offer.id, vipName: offer.name, vipPrice: offer.price }
}
