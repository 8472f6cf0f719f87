/*
 * Serves a company's account: balance, bank details and withdrawals, plus the order counts of a
 * home service when a shop id is sent. The first two endpoints take the company from `seller`,
 * while the withdrawal endpoints find the one the signed-in user owns through `own`. A bank
 * account must be saved before money can be withdrawn, because the withdrawal needs its card.
 * Amounts are compared in cents and pass through `yuan` on the way out.
 */
import type { User } from '../people/users'
import type { World } from '../world'
import { useCode } from '../people/users'
import { get, post, refuse } from '../route'
import { dayOf } from '../time'
import { cents, yuan } from '../wallet/money'
import { paidOut, withdraw, withdrawalsOf } from '../wallet/withdrawals'
import { accountOf } from './account'
import { merchantsOf } from './subjects'

const STATES: Record<number, string> = { 1: '处理中', 2: '已拒绝', 3: '已打款' }

/** Withdrawals name no company: nobody owns two. */
const own = (world: World, user: User) => merchantsOf(world, user).find(({ ownerId }) => ownerId === user.id) ?? refuse('您还未入驻')

export default [
  // One path for two questions: a company's money, and what waits in a shop for home services.
  get('/app/shopSerB/shopSerBIndex', ({ world, seller, input }) => {
    if (input.shopId) {
      const { id } = seller.shop
      // Demands in state 1 are counted across all shops, and `offered` is the part this shop has
      // made an offer for. With 5 demands and 2 offers, `waitNum` is 3 and `alreadNum` is 2.
      const demands = world.serviceOrders.filter(({ kind, state }) => kind === 'demand' && state === 1)
      const offered = demands.filter(({ offers }) => offers.some(({ shopId }) => shopId === id))
      const inState = (state: number) => world.serviceOrders.filter(order => order.shopId === id && order.state === state).length
      return { waitNum: demands.length - offered.length, alreadNum: offered.length, ingNum: inState(2), waitPayNum: inState(7) }
    }
    // Access through `seller` is not enough for the money figures; the user must also be the
    // owner.
    const { subject, isOwner } = seller
    if (!isOwner)
      refuse('只有商家本人可以查看账户')
    const { settled, waiting, taken, balance } = accountOf(world, subject)
    return {
      accMoney: yuan(balance),
      alreadMoney: yuan(settled),
      waitMoney: yuan(waiting),
      takeMoney: yuan(taken),
      bankAccName: subject.account?.name,
      bankCard: subject.account?.card,
    }
  }),

  post('/app/store/moveInfo/updateMoveInfo', ({ world, seller: { subject, isOwner }, input }) => {
    const { bankAccName, bankName, bankCard, bankMobile, smsCode } = input
    if (!isOwner)
      refuse('只有商家本人可以修改结算账户')
    if (!bankAccName || !bankName || !bankCard)
      refuse('请填写完整的账户信息')
    // Runs after the field checks, so an incomplete form leaves the SMS code untouched, and before
    // the account is replaced.
    useCode(world, bankMobile, 1006, smsCode)
    subject.account = { name: `${bankAccName}`, bank: `${bankName}`, card: `${bankCard}`, mobile: `${bankMobile}` }
  }),

  get('/app/shopSerB/moveTakeInfo', ({ world, user }) => {
    const subject = own(world, user)
    const { balance, underWay } = accountOf(world, subject)
    // The empty object lets a company without a bank account still see its balance, with the bank
    // fields undefined.
    const { name, bank, card } = subject.account ?? {}
    return { accMoney: yuan(balance), accName: name, card, takIngNum: underWay, backUserName: name, backName: bank }
  }),
  post('/app/shopSerB/moveTake', ({ world, user, input }) => {
    const subject = own(world, user)
    const { card } = subject.account ?? refuse('请添加结算账户')
    const amount = cents(input.money)
    // The limits are 100 and 50000 yuan in cents. The negated range also refuses NaN, for which
    // both comparisons are false. The remainder refuses parts of a yuan: 150.50 is 15050 cents and
    // leaves 50.
    if (!(amount >= 10_000 && amount <= 5_000_000) || amount % 100)
      refuse('提现金额须为100至50000之间的整数')
    if (amount > accountOf(world, subject).balance)
      refuse('提现的金额不能大于余额')
    const withdrawal = withdraw(world, { holderId: subject.id, type: 1, bankCard: card, cents: amount })
    return { applyTime: withdrawal.time, money: yuan(paidOut(withdrawal)), orderNo: withdrawal.orderNo }
  }),
  get('/app/shopSerB/moveTakeLog', ({ world, user, input, page }) => {
    const { id, account } = own(world, user)
    // Year 2024 and month 03 keep the days that start with "2024-03". Filtering comes before
    // paging, so the totals cover that month alone.
    return page(withdrawalsOf(world, id)
      .filter(({ time }) => dayOf(time).startsWith(`${input.year}-${input.month}`))
      .map(({ time, state, orderNo, bankCard, cents }) => ({ time, stateMsg: STATES[state], orderNo, accName: account?.name, card: bankCard, money: yuan(cents) })))
  }),
]
