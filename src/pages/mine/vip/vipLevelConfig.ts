import type { Numeric } from '@/records/common'
import type { VipOffer } from '@/records/person'
import type { UserInfo } from '@/records/user'
import { isJointMember } from '@/app/person'

/** The titles of joint members, by the step that earns them. */
export const vip4LevelLimit: Record<string, string | undefined> = { 2: '社区服务商', 5: '运营总监', 15: '区域董事长' }
const TITLES = Object.keys(vip4LevelLimit).map(Number)
const STEPS = 15
const PICTURES = '/static/mine/vip'

interface Look { color: string, btnBgColor?: string, headerBgColor?: string, userInfoBg: [string, string], pageBg?: string }

function level(vipId: number, vipName: string, vipPrice: number, { color, btnBgColor = color, headerBgColor = btnBgColor, userInfoBg, pageBg = '' }: Look) {
  const vipCode = `vip${vipId}`
  return {
    /** Defaults. The server's id, name and price replace them, see `withOffer`. */
    vipId: vipId as Numeric,
    vipName,
    vipPrice: vipPrice as Numeric,
    vipPriceNuit: '元/3年',
    vipCode,
    /** 1: buys a level. 2: buys a joint member's next step. */
    vipType: 1,
    /** The joint member's step, otherwise empty. */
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
    /** Texts for joint members: steps to the next title, benefits of a step, current title. */
    nextLimit: '',
    nextWelfare: '',
    limitSign: '',
  }
}

export type Level = ReturnType<typeof level>
type VipLevel = Level & { /** The higher levels. */ vipSwiperList: Level[] }

const LEVELS = [
  level(1, '注册会员', 0, { color: '#3048F9', userInfoBg: ['#AEC6FF', '#FFFFFF'] }),
  level(2, '福利会员', 300, { color: '#FC7F27', btnBgColor: '#FC7C25', userInfoBg: ['#FFEBAE', '#FFFFFF'] }),
  level(3, '发展会员', 3000, { color: '#B341CE', userInfoBg: ['#F3B4FF', '#FFFFFF'] }),
  level(4, '联营会员', 10000, { color: '#7C5830', btnBgColor: '#000000', userInfoBg: ['#FFDC85', '#FFEFC5'], pageBg: '#000000' }),
]

function step(number: number): VipLevel {
  const currentTitle = TITLES.findLast(title => title <= number)
  const nextTitle = TITLES.find(title => title > number)
  return {
    ...LEVELS[3],
    vipType: 2,
    vipPriceNuit: '',
    orderTitle: '升级权益',
    nextLimit: nextTitle ? `升级${nextTitle - number}次可成为${vip4LevelLimit[nextTitle]}` : '',
    nextWelfare: '升级：联营项目+3/项目贡献值+1',
    limitSign: currentTitle ? vip4LevelLimit[currentTitle]! : '',
    vipLimit: `${PICTURES}/limit/vip4${currentTitle ? `_${currentTitle}` : ''}.png`,
    vipSwiperList: [],
  }
}

/** Keys: "vip1" to "vip4" for levels, "vip4_1" to "vip4_15" for a joint member's steps. */
export const vipLevelConfig: Record<string, VipLevel | undefined> = Object.fromEntries([
  ...LEVELS.map((level, index) => [level.vipCode, { ...level, vipSwiperList: LEVELS.slice(index + 1) }]),
  ...Array.from({ length: STEPS }, (_, index) => [`vip4_${index + 1}`, step(index + 1)]),
])

/** The key of a joint member's step. Steps after the last one share its entry. */
export const stepKey = (number: number) => `vip4_${Math.min(number, STEPS)}`

/** The user's level. Visitors get the first one. */
export function vipLevelOf({ vipCode = '', vipLevel, vipName }: Partial<UserInfo>): VipLevel {
  const isJoint = isJointMember({ vipCode })
  const entry = vipLevelConfig[isJoint ? stepKey(Number(vipLevel) || 1) : vipCode] ?? vipLevelConfig.vip1!
  return { ...entry, vipName: vipName || entry.vipName, vipLv: isJoint ? vipLevel ?? '' : '' }
}

/** Applies the server's id, name and price to a level. Undefined if the server doesn't sell it. */
export function withOffer<Entry extends Level>(entry: Entry, offers: VipOffer[] = []): Entry | undefined {
  const offer = offers.find(({ code }) => code === entry.vipCode)
  return offer && { ...entry, vipId: offer.id, vipName: offer.name, vipPrice: offer.price }
}
