/*
 * Gives the seeded world a past by moving its clock back, calling the ordinary wallet and
 * membership functions there, and setting the clock to the starting time again at the end. Incomes
 * therefore pass through `changeBalance` and appear in the movement log like later ones.
 * Withdrawals are written directly with a past time instead, since they need a final state.
 */
import type { Wallet } from '../people/users'
import type { World } from '../world'
import { upgradeMembership } from '../people/membership'
import { DAY } from '../time'
import { sum } from './money'
import { changeBalance } from './wallets'

/** Incomes by account, one every `every` days. Amounts in yuan. */
const INCOME: Record<string, { every: number, rows: [title: string, yuan: number][] }> = {
  money: { every: 6, rows: [['电商带货', 86.4], ['项目分润', 120], ['电商带货', 32.5], ['社区运营', 60], ['推荐奖励', 30], ['电商带货', 18.8], ['项目分润', 88], ['推荐奖励', 30], ['社区运营', 45.2], ['电商带货', 9.9]] },
  use: { every: 20, rows: [['会员赠送', 300], ['签到奖励', 5]] },
  offset: { every: 30, rows: [['会员赠送', 200], ['购物返还', 20]] },
  gift: { every: 25, rows: [['福利赠送', 300], ['福利赠送', 300]] },
  lValue: { every: 40, rows: [['购物累计', 8.6], ['活动奖励', 2]] },
  projectPrice: { every: 5, rows: [['管理分润', 210], ['月度分红', 96], ['绩效分润', 1000], ['销售分润', 560.5], ['服务分润', 75], ['总监分润', 42]] },
  communityPrice: { every: 30, rows: [['社区便利店', 168.2]] },
  shopCommercePrice: { every: 9, rows: [['图文带货', 42], ['视频带货', 103.6]] },
  posterPrice: { every: 12, rows: [['广告分成', 6.6]] },
  commercePrice: { every: 4, rows: [['团购佣金', 12.5], ['团购佣金', 36], ['团长奖励', 20], ['团购佣金', 8.8]] },
  cover: { every: 21, rows: [['代购佣金', 15]] },
  wagesPrice: { every: 30, rows: [['月度绩效', 1800]] },
}

/** The seeded balances of these accounts already include the incomes. */
const SEEDED_BALANCES = new Set(['money', 'use', 'offset', 'gift', 'lValue'])

/** Creates earnings, withdrawals and upgrades of the first user, and upgrades of a joint member. */
export function seedEarnings(world: World) {
  const [user] = world.users
  const start = world.now()
  // Measures from the fixed `start`, not from the current clock, so jumps can come in any order:
  // going from 6 to 12 days ago advances the clock by minus 6 days.
  const setTime = (daysAgo: number) => world.advanceClock(start - daysAgo * DAY - world.now())

  for (const [account, { every, rows }] of Object.entries(INCOME)) {
    const incomes = rows.map(([title, yuan]) => ({ title, cents: Math.round(yuan * 100) }))
    // Taking the sum off first lets the replay end at the seeded balance: `offset` loses 22,000
    // cents here and regains 20,000 and 2,000 below. The seeded balance should cover the sum, or
    // `changeBalance` may refuse a row.
    if (SEEDED_BALANCES.has(account))
      user.wallet[account as keyof Wallet] -= sum(incomes.map(({ cents }) => cents))
    incomes.forEach(({ title, cents }, index) => {
      // The first row is the most recent: the ten `money` incomes fall 6, 12 and so on up to 60
      // days before the start.
      setTime((index + 1) * every)
      changeBalance(world, user, account, cents, title)
    })
  }

  const payee = { id: world.nextId(), userId: user.id, type: 3, backCard: '13800000001', username: user.realName }
  world.payees.push(payee)
  // Runs from oldest to newest, because `unshift` then leaves the newest first, as
  // `createWithdrawal` does.
  for (const [daysAgo, cents, state] of [[64, 20_000, 3], [35, 5000, 2], [8, 12_000, 3]]) {
    const id = world.nextId()
    world.withdrawals.unshift({ id, orderNo: `T${id}`, holderId: user.id, type: 3, bankCard: payee.backCard, cents, time: start - daysAgo * DAY, state })
  }

  setTime(700)
  upgradeMembership(world, user, 'vip2', 30_000)
  setTime(160)
  upgradeMembership(world, user, 'vip3', 300_000)
  const joint = world.users.find(({ vipCode }) => vipCode === 'vip4')!
  for (const daysAgo of [300, 120, 20]) {
    setTime(daysAgo)
    upgradeMembership(world, joint, 'vip4', 1_000_000)
  }
  // Without this, everything created afterwards would be dated 20 days in the past.
  setTime(0)
}
