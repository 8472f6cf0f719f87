/*
 * Connects the account endpoints to the functions in `./account`, which hold the rules for bank
 * details and withdrawals. Handlers take the company from `seller`, which refuses users without
 * access, and then require its owner, except for the home service counts.
 */
import type { Seller } from './subjects'
import { get, post, refuse } from '../route'
import { yuan } from '../wallet/money'
import { accountOf, saveBankAccount, withdrawalInfo, withdrawalRows, withdrawBalance } from './account'

/**
 * `refuse` never returns, so callers get a subject without a further check.
 */
const ownSubject = ({ subject, isOwner }: Seller) => isOwner ? subject : refuse('只有商家本人可以查看账户')

export default [
  // With a shop id, this path returns the order counts of a home service. Otherwise it returns a company's balance.
  get('/app/shopSerB/shopSerBIndex', ({ world, seller, input }) => {
    if (input.shopId) {
      const { id } = seller.shop
      // These demands belong to no particular shop yet in this count. If 8 are in state 1 and this
      // shop has made offers for 3, `waitNum` is 5 and `alreadNum` is 3.
      const demands = world.serviceOrders.filter(({ kind, state }) => kind === 'demand' && state === 1)
      const offered = demands.filter(({ offers }) => offers.some(({ shopId }) => shopId === id))
      const inState = (state: number) => world.serviceOrders.filter(order => order.shopId === id && order.state === state).length
      return { waitNum: demands.length - offered.length, alreadNum: offered.length, ingNum: inState(2), waitPayNum: inState(7) }
    }
    const subject = ownSubject(seller)
    const { settled, pending, withdrawn, balance } = accountOf(world, subject)
    return {
      accMoney: yuan(balance),
      alreadMoney: yuan(settled),
      waitMoney: yuan(pending),
      takeMoney: yuan(withdrawn),
      bankAccName: subject.account?.name,
      bankCard: subject.account?.card,
    }
  }),

  post('/app/store/moveInfo/updateMoveInfo', ({ world, seller: { subject, isOwner }, input }) => {
    // The names change to the keys under which `saveBankAccount` stores them. It also checks for
    // missing fields, so only ownership is checked here.
    const { bankAccName: name, bankName: bank, bankCard: card, bankMobile: mobile, smsCode } = input
    if (!isOwner)
      refuse('只有商家本人可以修改结算账户')
    saveBankAccount(world, subject, { name, bank, card, mobile }, 1006, smsCode)
  }),

  get('/app/shopSerB/moveTakeInfo', ({ world, seller }) => withdrawalInfo(world, ownSubject(seller))),
  post('/app/shopSerB/moveTake', ({ world, seller, input }) => withdrawBalance(world, ownSubject(seller), input.money)),
  get('/app/shopSerB/moveTakeLog', ({ world, seller, input, page }) => page(withdrawalRows(world, ownSubject(seller), input))),
]
