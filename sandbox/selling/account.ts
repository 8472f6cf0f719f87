import type { Line, Order } from '../orders/orders'
import type { Numeric } from '../route'
import type { World } from '../world'
import type { Subject } from './subjects'
import { linesWithoutRefund } from '../orders/refunds'
import { stateMachineOf } from '../orders/stateMachines'
import { redeemSmsCode } from '../people/users'
import { refuse } from '../route'
import { serviceIncome } from '../services/services'
import { dayOf } from '../time'
import { cents, sum, yuan } from '../wallet/money'
import { createWithdrawal, payoutAfterTax, withdrawalsOf } from '../wallet/withdrawals'

/** The supply price of the lines. Project parties pay for the buyer's deduction money themselves. */
export function supplyValue({ kind, bill }: Order, lines: Line[]) {
  return sum(lines.map(({ purchase, count }) => purchase * count)) - (kind === 'project' && lines.length ? bill.offset : 0)
}

/** Whether the buyer has received the order or still can. False for cancelled, declined and expired orders. */
function isReceivable(order: Order) {
  const { transitions: steps } = stateMachineOf(order)
  return order.status === steps.receive.to || Object.values(steps).some(({ from }) => from.includes(order.status))
}

const soldLines = (world: World, order: Order) => isReceivable(order) ? linesWithoutRefund(world, order) : []

/** The supplier's income from an order, without refunded lines. */
export const incomeOf = (world: World, order: Order) => supplyValue(order, soldLines(world, order))

/** The commission of a community store for selling the regional company's goods. */
export function commissionOf(world: World, order: Order) {
  return sum(soldLines(world, order).map(({ commission = 0, count }) => commission * count))
}

/** The seller's income is settled when the buyer has received the order. */
export function settlementState(order: Order): 'settled' | 'waiting' | undefined {
  if (order.status === stateMachineOf(order).transitions.receive.to)
    return 'settled'
  return order.payTime && isReceivable(order) ? 'waiting' : undefined
}

/** Calculates the shared account of a company's shops from their orders. No balance is stored. */
export function accountOf(world: World, { id }: Subject) {
  const shopIds = world.shops.filter(({ businessId, type }) => businessId === id && type < 6).map(({ id }) => id)
  const orders = world.orders.filter(({ shopId }) => shopIds.includes(shopId))
  const services = world.serviceOrders.filter(({ shopId }) => shopIds.includes(shopId!))
  const incomeIn = (stage: 'settled' | 'waiting', state: number) =>
    sum(orders.filter(order => settlementState(order) === stage).map(order => incomeOf(world, order)))
    + sum(services.filter(order => order.state === state).map(serviceIncome))
  const withdrawals = withdrawalsOf(world, id)
  const total = (states: number[]) => sum(withdrawals.filter(({ state }) => states.includes(state)).map(({ cents }) => cents))
  const settled = incomeIn('settled', 3)
  return { settled, pending: incomeIn('waiting', 2), withdrawn: total([3]), balance: settled - total([1, 3]), pendingWithdrawals: withdrawals.filter(({ state }) => state === 1).length }
}

/** `sysCode` is the purpose for which the SMS code was sent. */
export function saveBankAccount(world: World, subject: Subject, { name, bank, card, mobile }: Record<keyof NonNullable<Subject['account']>, unknown>, sysCode: number, smsCode: string) {
  if (!name || !bank || !card)
    refuse('请填写完整的账户信息')
  redeemSmsCode(world, `${mobile}`, sysCode, smsCode)
  subject.account = { name: `${name}`, bank: `${bank}`, card: `${card}`, mobile: `${mobile}` }
}

const STATES: Record<number, string> = { 1: '处理中', 2: '已拒绝', 3: '已打款' }

export function withdrawalInfo(world: World, subject: Subject) {
  const { balance, pendingWithdrawals } = accountOf(world, subject)
  const { name, bank, card } = subject.account ?? {}
  return { accMoney: yuan(balance), accName: name, card, takIngNum: pendingWithdrawals, backUserName: name, backName: bank }
}

export function withdrawBalance(world: World, subject: Subject, money: Numeric) {
  const { card } = subject.account ?? refuse('请添加结算账户')
  const amount = cents(money)
  if (!(amount >= 10_000 && amount <= 5_000_000) || amount % 100)
    refuse('提现金额须为100至50000之间的整数')
  if (amount > accountOf(world, subject).balance)
    refuse('提现的金额不能大于余额')
  const withdrawal = createWithdrawal(world, { holderId: subject.id, type: 1, bankCard: card, cents: amount })
  return { applyTime: withdrawal.time, money: yuan(payoutAfterTax(withdrawal)), orderNo: withdrawal.orderNo }
}

/** The withdrawals of one month. */
export function withdrawalRows(world: World, { id, account }: Subject, { year, month }: Record<string, string>) {
  return withdrawalsOf(world, id)
    .filter(({ time }) => dayOf(time).startsWith(`${year}-${month}`))
    .map(({ time, state, orderNo, bankCard, cents }) => ({ time, stateMsg: STATES[state], orderNo, accName: account?.name, card: bankCard, money: yuan(cents) }))
}
