import type { World } from '../world'
import { refuse } from '../route'
import { DAY, HOUR, MINUTE } from '../time'

/** The user's accounts in cents. */
export interface Wallet {
  /** Balance. */
  money: number
  /** Consumption money. */
  use: number
  /** Deduction money, which the server applies by itself. */
  offset: number
  /** Welfare coupons. */
  gift: number
  [account: string]: number
}

export interface User {
  id: number
  /** Missing until a user who signed in with the chat app binds a number. */
  mobile?: string
  /** The chat-app account that signs this user in. */
  chatAccount?: string
  nickName: string
  icon: string
  backIcon: string
  realName: string
  idcard: string
  /** 1 male, 2 female. */
  sex: number
  birthdayTime?: number
  home: string
  /** Ids of interest tags, joined by ",". */
  likeTag: string
  personalitySign: string
  ddNum: number
  vipCode: string
  /** The step of a joint member (vip4), from 1; 0 for other members. */
  vipStep: number
  vipEndTime?: number
  /** The number of projects that a joint member may join. */
  joinNum: number
  /** The contribution value. */
  vipOffer: number
  /** Missing for seeded users. */
  registeredTime?: number
  /** The user who invited this one. */
  referrerId?: number
  referredTime?: number
  /** When the user deleted the account. Signing in within 15 days restores it. */
  cancelledTime?: number
  wallet: Wallet
}

export interface Session {
  token: string
  userId: number
  since: number
  /** The next token. Replies carry it from the session's second hour on. */
  next?: string
}

export const VIP_NAMES: Record<string, string> = { vip1: '注册会员', vip2: '福利会员', vip3: '发展会员', vip4: '联营会员' }

export const TAGS = ['美食', '旅行', '摄影', '读书', '电影', '健身', '亲子', '手工', '园艺', '数码', '音乐', '户外']
  .map((name, index) => ({ id: index + 1, name }))

/** 1 to 4. A visitor counts as a new member. */
export const memberLevel = (user?: Pick<User, 'vipCode'>) => Number(user?.vipCode.slice(3) ?? 1)

/** The user's own record, as the app stores it. */
export function userRecord({ wallet, chatAccount, cancelledTime, ...user }: User) {
  const tags = user.likeTag.split(',')
  return {
    ...user,
    ...Object.fromEntries(Object.entries(wallet).map(([account, cents]) => [account, cents / 100])),
    likeTagName: tags.map(id => TAGS.find(tag => `${tag.id}` === id)?.name).join(','),
    vipName: VIP_NAMES[user.vipCode],
    vipId: memberLevel(user),
    vipLevel: user.vipCode === 'vip4' ? user.vipStep : memberLevel(user),
  }
}

/** The record without private data, for other users. */
export function publicRecord(user: User) {
  const { mobile, realName, idcard, birthdayTime, ...record } = userRecord(user)
  return Object.fromEntries(Object.entries(record).filter(([field]) => !(field in user.wallet)))
}

export function defaultUser(id: number) {
  return {
    id,
    nickName: `用户${`${id}`.slice(-4)}`,
    icon: '',
    backIcon: '',
    realName: '',
    idcard: '',
    sex: 1,
    home: '',
    likeTag: '',
    personalitySign: '',
    ddNum: 880_000 + id,
    vipCode: 'vip1',
    vipStep: 0,
    joinNum: 0,
    vipOffer: 0,
    wallet: { money: 0, use: 0, offset: 0, gift: 0 },
  }
}

/** Also removes accounts that were deleted 15 days ago. */
export function findUserByMobile(world: World, mobile: string) {
  world.users = world.users.filter(({ cancelledTime = Infinity }) => world.now() - cancelledTime < 15 * DAY)
  return world.users.find(user => user.mobile === mobile)
}

export function addUser(world: World, fields: Pick<User, 'mobile' | 'chatAccount'>): User {
  const user = { ...defaultUser(world.nextId()), ...fields, registeredTime: world.now() }
  world.users.push(user)
  return user
}

const SESSION_DURATION = 30 * DAY

/** Signs the user in and returns the data of a login reply. */
export function openSession(world: World, user: User) {
  user.cancelledTime = undefined
  const session = { token: crypto.randomUUID(), userId: user.id, since: world.now() }
  world.sessions.push(session)
  return { user: userRecord(user), token: session.token }
}

/** Finds the user of a token. `renewed` is the token that the app should use from now on. */
export function readSession(world: World, token: string | null | undefined) {
  const session = world.sessions.find(session => session.token === token && world.now() - session.since < SESSION_DURATION)
  const user = session && world.users.find(user => user.id === session.userId)
  if (!session || !user)
    return {}
  if (!session.next && world.now() - session.since > HOUR)
    session.next = openSession(world, user).token
  return { user, renewed: session.next }
}

export interface SmsCode {
  mobile: string
  /** The purpose: 1001 sign in, 1002 bind a number, 1003 change the number, 1004 and 1006 settlement accounts. */
  sysCode: number
  code: string
  time: number
}

/** Accepts a code once, for its purpose, within five minutes. */
export function redeemSmsCode(world: World, mobile: string, sysCode: number, code: string) {
  const sent = world.smsCodes.findLast(sent => sent.mobile === `${mobile}` && sent.sysCode === sysCode)
  if (!sent || sent.code !== `${code}`)
    refuse('验证码错误')
  if (world.now() - sent.time > 5 * MINUTE)
    refuse('验证码已过期，请重新获取')
  world.smsCodes.splice(world.smsCodes.indexOf(sent), 1)
}
