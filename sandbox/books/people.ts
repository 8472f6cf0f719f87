/*
 * Builds the people whom the world starts with: one with a running membership and a filled wallet,
 * one with zero balances. The caller passes the time, so the membership ends a year after that
 * moment.
 */
import type { User } from './users'

/**
 * In milliseconds, without regard to leap years.
 */
const YEAR = 365 * 24 * 3_600_000

/** Who can sign in from the start. The first one has something in every list. */
export function seedUsers(now: number): User[] {
  // Spread first into each person, so that fields written after it win over these defaults.
  const person = { icon: '', backIcon: '', idcard: '', likeTag: '', personalitySign: '', vipStep: 0, joinNum: 0, vipOffer: 0 }
  return [
    {
      ...person,
      id: 1001,
      mobile: '13800000001',
      nickName: '林小满',
      realName: '林小满',
      idcard: '330106199203150027',
      sex: 2,
      birthdayTime: Date.UTC(1992, 2, 15),
      home: '浙江 杭州',
      likeTag: '1,2,5',
      personalitySign: '认真吃饭，慢慢生活',
      ddNum: 880001,
      vipCode: 'vip3',
      vipEndTime: now + YEAR,
      wallet: { money: 128_650, use: 36_800, offset: 52_000, lValue: 1_280, gift: 66_600, creditMax: 500_000, credit: 500_000 },
    },
    { ...person, id: 1002, mobile: '13800000002', nickName: '老周', realName: '周建国', sex: 1, home: '浙江 桐庐', ddNum: 880002, vipCode: 'vip1', wallet: { money: 0, use: 0, offset: 0, gift: 0 } },
  ]
}
