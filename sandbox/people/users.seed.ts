import type { User } from './users'
import { DAY } from '../time'
import { PEOPLE } from './people.seed'
import { defaultUser } from './users'

const YEAR = 365 * DAY

/** The first user has data in every list and invited the next eight. */
export function seedUsers(now: number): User[] {
  return PEOPLE.map(({ vip, ...person }, index) => ({
    ...defaultUser(person.id),
    ...person,
    vipCode: `vip${vip}`,
    vipStep: vip === 4 ? 1 : 0,
    vipEndTime: vip > 1 ? now + YEAR : undefined,
    ...(index > 0 && index < 9 && { referrerId: PEOPLE[0].id, referredTime: now - index * YEAR / 12 }),
    ...(index === 0 && {
      idcard: '330106199203150027',
      birthdayTime: Date.UTC(1992, 2, 15),
      likeTag: '1,2,5',
      wallet: { money: 128_650, use: 36_800, offset: 82_000, lValue: 1_280, gift: 66_600, creditMax: 500_000, credit: 500_000 },
    }),
  }))
}

/** Each user follows four others; some follow each other. */
export function seedFollows() {
  return PEOPLE.flatMap(({ id: userId }, index) =>
    [1, 2, 5, PEOPLE.length - 1].map(step => ({ userId, followedId: PEOPLE[(index + step) % PEOPLE.length].id })))
}
