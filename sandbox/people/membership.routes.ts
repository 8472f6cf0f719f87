/*
 * Sells memberships for wallet money, credit or an outside payment, and lets users pay back
 * credit. Amounts are cents inside and become yuan only in responses. Each purchase first works
 * out a bill and puts the changes into a `settle` closure. It runs at once if nothing is left to
 * pay, and otherwise goes to `openPayment` with the remaining amount, so opening a payment doesn't
 * yet touch the wallet or the membership.
 */
import type { Numeric } from '../route'
import type { Bill } from '../wallet/money'
import type { World } from '../world'
import type { User } from './users'
import { find, get, post, refuse } from '../route'
import { calculateBill, readWish, yuan } from '../wallet/money'
import { openPayment } from '../wallet/payments'
import { changeBalance } from '../wallet/wallets'
import { LEVELS, upgradeMembership } from './membership'
import { memberLevel, VIP_NAMES } from './users'

interface Purchase { vipid: Numeric, dePrices?: Parameters<typeof readWish>[0], payType?: Numeric }

/**
 * Shared by the preview and the purchase, so both work out the price in the same way from the
 * user's current wallet.
 */
function billOf({ wallet }: User, { vipid, dePrices }: Purchase) {
  const level = find(LEVELS, vipid, '会员等级')
  return { level, bill: calculateBill({ goods: level.cents, freight: 0, deductible: 0 }, wallet, readWish(dePrices)) }
}

function chargeWallet(world: World, user: User, { use, money }: Pick<Bill, 'use' | 'money'>, title: string) {
  // Checks again although the bill was made from the wallet, because a payment can finish later,
  // when the balance has dropped. Both accounts are tested before either changes, so a refusal
  // leaves no half charge.
  if (user.wallet.use < use || user.wallet.money < money)
    refuse('账户余额不足')
  changeBalance(world, user, 'use', -use, title)
  changeBalance(world, user, 'money', -money, title)
}

/** Pays an upgrade from the credit account. `cash` is the part that the credit can't cover. */
function creditUpgrade(world: World, user: User, code: string) {
  const { cents } = LEVELS.find(level => level.code === code) ?? refuse('会员等级不存在')
  // `vip3` gives 3. The level must be higher than the current one, so credit can't renew a
  // membership as `buyVip` can.
  if (Number(code.slice(3)) <= memberLevel(user))
    refuse('您已是该等级会员')
  // For a level of 30000 cents and a credit of 20000, 20000 is borrowed and 10000 remains as
  // `cash`.
  const borrowed = Math.min(cents, user.wallet.credit ?? 0)
  // Moves the same amount from credit to debt, so their sum stays equal. Repaying does the
  // reverse.
  const settle = () => {
    changeBalance(world, user, 'credit', -borrowed, '信用升级')
    changeBalance(world, user, 'debt', borrowed, '信用升级')
    upgradeMembership(world, user, code, cents)
  }
  return { cash: cents - borrowed, settle }
}

export default [
  get('/app/user/buyVips', ({ visitor }) => LEVELS.map(({ id, code, name, cents }) =>
    ({ id, code, name, price: yuan(cents), lv: code === 'vip4' ? (visitor?.vipStep ?? 0) + 1 : undefined }))),
  post<Purchase>('/app/user/buyVipInfo', ({ user, input }) => {
    const { bill } = billOf(user, input)
    return {
      totalPrice: yuan(bill.goods),
      deductPrice: yuan(bill.use + bill.money),
      payPrice: yuan(bill.cash),
      deductPrices: [
        { deVal: yuan(bill.use), orgVal: yuan(user.wallet.use) },
        { deVal: yuan(bill.money), orgVal: yuan(user.wallet.money) },
      ],
    }
  }),
  post<Purchase>('/app/user/buyVip', ({ world, user, input }) => {
    const { level, bill } = billOf(user, input)
    // The current level is allowed: buying it again renews it, and for `vip4` it climbs a step.
    if (level.id < memberLevel(user))
      refuse('不能购买低于当前等级的会员')
    const settle = () => {
      chargeWallet(world, user, bill, '购买会员')
      upgradeMembership(world, user, level.code, bill.goods)
    }
    if (bill.cash)
      return { orderInfo: openPayment(world, user, bill.cash, level.name, settle) }
    settle()
  }),
  get('/app/user/buyVipRecord', ({ world, user, page }) => page(world.memberships
    .filter(({ userId }) => userId === user.id)
    .map(({ cents, ...record }) => ({ ...record, vipName: VIP_NAMES[record.vipCode], price: yuan(cents) })))),

  get('/app/user/creditUpIndex', ({ user }) => ({
    credit: yuan(user.wallet.credit ?? 0),
    vips: LEVELS.filter(({ id }) => id > memberLevel(user)).map(({ code, name, cents }) => ({ vipCode: code, vipName: name, money: yuan(cents) })),
  })),
  post('/app/user/creditUp', ({ world, user, input: { vipCode, payType } }) => {
    const { cash, settle } = creditUpgrade(world, user, vipCode)
    // A way to pay is needed only when the credit falls short.
    if (cash && !payType)
      refuse('信用账户余额不足')
    if (cash)
      return { orderInfo: openPayment(world, user, cash, '信用升级', settle) }
    settle()
  }),
  post('/app/user/creditRepay', ({ world, user, input: { payType } }) => {
    const debt = user.wallet.debt ?? 0
    if (!debt)
      refuse('没有待偿还的金额')
    // Offers the whole debt as the wish for both accounts and leaves the split to `calculateBill`.
    const bill = calculateBill({ goods: debt, freight: 0, deductible: 0 }, user.wallet, { use: debt, money: debt })
    // The amount is fixed here, so a later settlement clears the debt as it was when the payment
    // was opened.
    const settle = () => {
      chargeWallet(world, user, bill, '信用还款')
      changeBalance(world, user, 'debt', -debt, '信用还款')
      changeBalance(world, user, 'credit', debt, '信用还款')
    }
    if (bill.cash && !payType)
      refuse('账户余额不足，请支付差价')
    if (bill.cash)
      return { orderInfo: openPayment(world, user, bill.cash, '信用还款', settle) }
    settle()
  }),
]
