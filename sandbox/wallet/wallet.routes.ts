/*
 * Serves the wallet pages: balances and totals, the filtered movement logs, the accounts for
 * withdrawals, and the withdrawals themselves. The log requests share one path: account codes
 * become account names, `movementsOf` picks the user's movements, and `movementRows` filters,
 * sorts and converts them to yuan before paging. `logTypes` offers the filter options whose codes
 * `movementRows` later receives back, so both must build them with `directionOf` and `typeKey`.
 * Amounts stay in cents until a reply is built.
 */
import type { User } from '../people/users'
import type { Numeric } from '../route'
import type { World } from '../world'
import type { Movement } from './wallets'
import { redeemGrant } from '../outside/deviceServices'
import { find, get, post, refuse } from '../route'
import { dayOf } from '../time'
import { cents, sum, yuan } from './money'
import { changeBalance } from './wallets'
import { createWithdrawal, payoutAfterTax, withdrawalsOf } from './withdrawals'

/** The accounts by the codes that the app uses in its log requests. */
const ACCOUNTS: Record<string, string> = {
  '1-1': 'money',
  '1-2': 'projectPrice',
  '1-3': 'communityPrice',
  '1-4': 'corePrice',
  '1-5': 'shopCommercePrice',
  '1-6': 'wagesPrice',
  '2-1': 'use',
  '3-1': 'offset',
  '3-3': 'posterPrice',
  '4-1': 'credit',
  '4-2': 'creditMax',
  '6-1': 'gift',
  '7-1': 'lValue',
  '8-1': 'cover',
}

interface Filter { type?: Numeric, code?: string, year?: string, month?: string, day?: string }

/**
 * Accepts several codes at once: "3-1,3-3" gives `offset` and `posterPrice`. An unknown code
 * becomes undefined, which matches no movement.
 */
const accountsOf = (codes: string) => codes.split(',').map(code => ACCOUNTS[code])

/**
 * Without `accounts` the movements of all accounts are returned, whereas an empty list would match
 * none.
 */
function movementsOf(world: World, userId: number, accounts?: string[]) {
  return world.movements.filter(movement => movement.userId === userId && (!accounts || accounts.includes(`${movement.account}`)))
}

/** The accounts to which the user can withdraw. */
const payeesOf = (world: World, { id }: User) => world.payees.filter(({ userId }) => userId === id)

/**
 * Zero needs no case of its own, because `changeBalance` logs no zero amounts.
 */
const directionOf = (cents: number) => cents > 0 ? 1 : 2

/** The key includes the account, because the app sends only this key when the user filters by type. */
const typeKey = ({ account, title }: Movement) => `${account}/${title}`

/** The options of the filter above an account's log. */
function logTypes(world: World, userId: number, accounts: string[]) {
  return [{ code: 1, lable: '收入' }, { code: 2, lable: '支出' }].map((type) => {
    const movements = movementsOf(world, userId, accounts).filter(({ cents }) => directionOf(cents) === type.code)
    // The map keeps one option per key, so several incomes with the same account and title appear
    // once in the filter.
    const labels = new Map(movements.map(movement => [typeKey(movement), movement.title]))
    return { ...type, subs: [...labels].map(([code, lable]) => ({ code, lable })) }
  })
}

function movementRows(movements: World['movements'], { type, code, year, month, day }: Filter) {
  // Joins the given parts into a prefix of the day text: "2026" and "03" give "2026-03", which
  // matches "2026-03-01". The month and day need two digits. Without any part, every day matches.
  const date = [year, month, day].filter(Boolean).join('-')
  return movements
    .filter(movement => (!type || `${directionOf(movement.cents)}` === `${type}`) && (!code || typeKey(movement) === code) && dayOf(movement.time).startsWith(date))
    .sort((one, other) => other.time - one.time)
    .map(({ id, time, cents, title }) => ({ id, time, type: directionOf(cents), codeText: title, price: yuan(Math.abs(cents)) }))
}

export default [
  get('/app/userTake/userMoneyIndex', ({ world, user }) => {
    const withdrawals = withdrawalsOf(world, user.id)
    // Expenses count as zero in the income total, so movements of 500 and -200 cents give 5 yuan.
    // The withdrawn total adds up paid withdrawals before tax.
    return {
      money: yuan(user.wallet.money),
      alreadClearMoney: yuan(sum(movementsOf(world, user.id, ['money']).map(({ cents }) => Math.max(cents, 0)))),
      waitClearMoney: 0,
      waitRepayMoney: yuan(user.wallet.debt ?? 0),
      alreadTakeMoney: yuan(sum(withdrawals.filter(({ state }) => state === 3).map(({ cents }) => cents))),
      takingNum: withdrawals.filter(({ state }) => state === 1).length,
      moneyLogTypes: logTypes(world, user.id, ['money']),
    }
  }),
  get('/app/money/moneyLog', ({ world, user, input, page }) => page(movementRows(movementsOf(world, user.id, ['money']), input))),
  get('/app/userTake/userMoneyIndexV2', ({ world, user, input }) => ({ moneyLogTypes: logTypes(world, user.id, accountsOf(input.type)) })),
  get('/app/money/moneyLogType', ({ world, user, input, page }) =>
    page(movementRows(movementsOf(world, user.id, input.wallTypeS && accountsOf(input.wallTypeS)), input))),
  get('/app/money/communityMoneyLog', ({ world, user, input, page }) => page(movementRows(movementsOf(world, user.id, ['commercePrice']), input))),

  get('/app/userTake/userTakeList', ({ world, user }) => payeesOf(world, user)),
  post('/app/login/getOpenId', ({ world, user: _, input: { code } }) => redeemGrant(world, code).chatAccount),
  post('/app/userTake/bindBankCard', ({ world, user, input: { type, backCard, username } }) => {
    if (!backCard)
      refuse('请输入账户')
    // Each user can have one account per type. The type is converted because stored types are
    // numbers.
    if (payeesOf(world, user).some(payee => payee.type === Number(type)))
      refuse('已绑定该类账户，请先解绑')
    world.payees.push({ id: world.nextId(), userId: user.id, type: Number(type), backCard, username })
  }),
  post('/app/userTake/unbindWalletAccount', ({ world, user, input }) => {
    // Searches only the user's own accounts, so an id that belongs to someone else isn't matched.
    const payee = find(payeesOf(world, user), input.id, '提现账户')
    world.payees.splice(world.payees.indexOf(payee), 1)
  }),
  post('/app/userTake/userTake', ({ world, user, input }) => {
    const { type, backCard } = find(payeesOf(world, user), input.cardId, '提现账户')
    // Fractions of a cent are dropped, so 12.345 yuan becomes 1234 cents. Text that isn't a number
    // becomes 0 and is refused below.
    const amount = cents(input.money)
    if (amount <= 0)
      refuse('提现金额不正确')
    if (type === 2 && amount > 50_000)
      refuse('微信提现的最大金额为500')
    // Must come before `createWithdrawal`, which stores its record at once. If only
    // `changeBalance` noticed the shortage, a withdrawal would remain that nobody paid for.
    if (amount > user.wallet.money)
      refuse('账户余额不足')
    // Comes before the deduction because it refuses a second withdrawal on the same day, and the
    // balance must then stay unchanged.
    const withdrawal = createWithdrawal(world, { holderId: user.id, type, bankCard: backCard, cents: amount })
    changeBalance(world, user, 'money', -amount, '提现')
    // The wallet loses the full amount, but the reply shows the payout: a withdrawal of 100 yuan
    // returns 90.
    return { time: withdrawal.time, money: yuan(payoutAfterTax(withdrawal)), orderNo: withdrawal.orderNo }
  }),
  get('/app/userTake/takeMoneyLogPage', ({ world, user, page }) => page(withdrawalsOf(world, user.id).map(({ cents, ...record }) => ({ ...record, money: yuan(cents) })))),
]
