import type { User } from '../people/users'
import type { Numeric } from '../route'
import type { Bill, Wish } from '../wallet/money'
import type { World } from '../world'
import type { ServiceSeed } from './services.seed'
import { find, refuse } from '../route'
import { notifyShopStaff } from '../selling/subjects'
import { DAY } from '../time'
import { calculateBill, SHARES } from '../wallet/money'
import { openPayment, refundMoney } from '../wallet/payments'
import { changeBalance } from '../wallet/wallets'

/** The price of a call in cents, the same for all providers. */
const CALL_PRICE = 2000

/** States: 1 waiting for a provider, 2 paid, 3 done, 4 cancelled, 5 refund requested, 6 refunded, 7 payment due. */
const TRANSITIONS = {
  take: { from: [1], to: 7 },
  pay: { from: [1, 7], to: 2 },
  finish: { from: [2], to: 3 },
  cancel: { from: [1, 7, 2], to: 4 },
  requestRefund: { from: [2], to: 5 },
  refund: { from: [5], to: 6 },
}

/** The field that stores the time of a transition. */
const TIME_FIELDS: Partial<Record<keyof typeof TRANSITIONS, 'finishTime' | 'cancelTime' | 'applyRefundTime' | 'finishRefundTime'>>
  = { finish: 'finishTime', cancel: 'cancelTime', requestRefund: 'applyRefundTime', refund: 'finishRefundTime' }

export interface Place { wordAddr: string, wordAddrLat?: Numeric, wordAddrLon?: Numeric }

/** A provider's offer for a demand. */
export interface Offer { id: number, shopId: number, cents: number }

/** An order of a home service: a voice call, a demand in the quote hall, or a booking. */
export interface ServiceOrder extends Place {
  id: number
  kind: 'call' | 'demand' | 'booking'
  state: number
  userId: number
  createTime: number
  serInfo: string
  serRemark: string
  /** The recording of a call. */
  serSound?: string
  categoryId?: number
  offers: Offer[]
  /** When the sandbox assigns a provider to a call. */
  matchTime?: number
  /** The chosen provider. */
  shopId?: number
  /** The booked service, and a copy of the chosen kind of work. */
  serviceId?: number
  work?: ServiceSeed['types'][0]
  preTime?: number | string
  wordDuration?: number
  bill?: Bill
  paymentNo?: string
  finishTime?: number
  cancelTime?: number
  applyRefundTime?: number
  finishRefundTime?: number
}

type NewServiceOrder = Partial<ServiceOrder> & Place & Pick<ServiceOrder, 'kind'>

export function addServiceOrder(world: World, user: User, fields: NewServiceOrder) {
  const order: ServiceOrder = { id: world.nextId(), state: 1, userId: user.id, createTime: world.now(), serInfo: '', serRemark: '', offers: [], ...fields }
  world.serviceOrders.push(order)
  return order
}

export function transitionService(world: World, order: ServiceOrder, name: keyof typeof TRANSITIONS) {
  const { from, to } = TRANSITIONS[name]
  if (!from.includes(order.state))
    refuse('订单状态已变更，请刷新后重试')
  order.state = to
  const time = TIME_FIELDS[name]
  if (time)
    order[time] = world.now()
  // The provider must learn at once that the buyer cancelled or wants a refund.
  if (name === 'cancel' || name === 'requestRefund')
    notifyShopStaff(world, order.shopId)
}

/** Books hours of a kind of work. Wallet money is taken at once, cash is paid later. */
export function bookService(world: World, user: User, { typeId, hours, wish, ...fields }: Place & { typeId: Numeric, hours: Numeric, wish: Wish, preTime: string, serRemark: string }) {
  const service = world.services.find(({ isOff, types }) => !isOff && types.some(({ id }) => `${id}` === `${typeId}`)) ?? refuse('服务不存在或已下架')
  const type = find(service.types, typeId)
  const wordDuration = Number(hours)
  if (!(wordDuration > 0))
    refuse('服务时长不正确')
  const bill = calculateBill({ goods: Math.round(type.price * wordDuration), freight: 0, deductible: 0 }, user.wallet, wish)
  const order = addServiceOrder(world, user, { kind: 'booking', state: bill.cash ? 7 : 2, ...fields, wordDuration, serviceId: service.id, work: { ...type }, shopId: service.shopId, bill })
  SHARES.forEach(account => changeBalance(world, user, account, -bill[account], '预约服务抵扣'))
  service.turnover++
  if (!bill.cash)
    notifyShopStaff(world, order.shopId)
  return order
}

const cashBill = (cash: number): Bill => ({ goods: cash, freight: 0, offset: 0, use: 0, money: 0, gift: 0, cash })

/** Opens the cash payment of a call or a booking. */
export function payService(world: World, user: User, order: ServiceOrder) {
  if (order.state !== 7)
    refuse('订单已支付或已取消')
  const bill = order.bill ?? cashBill(CALL_PRICE)
  return openPayment(world, user, bill.cash, '上门服务', (paymentNo) => {
    transitionService(world, order, 'pay')
    Object.assign(order, { bill, paymentNo })
    notifyShopStaff(world, order.shopId)
  })
}

/** Pays an offer and thereby chooses it. Wallet money is taken after the cash has arrived. */
export function payOffer(world: World, user: User, order: ServiceOrder, offerId: Numeric, wish: Wish) {
  if (order.state !== 1)
    refuse('该需求已选择服务方或已取消')
  const { shopId, cents } = order.offers.find(({ id }) => `${id}` === `${offerId}`) ?? refuse('服务方已重新报价，请重新选择')
  const bill = calculateBill({ goods: cents, freight: 0, deductible: 0 }, user.wallet, wish)
  const settle = (paymentNo?: string) => {
    if (SHARES.some(account => user.wallet[account] < bill[account]))
      refuse('账户余额不足')
    transitionService(world, order, 'pay')
    SHARES.forEach(account => changeBalance(world, user, account, -bill[account], '上门服务抵扣'))
    Object.assign(order, { shopId, bill, paymentNo })
    notifyShopStaff(world, shopId)
  }
  if (bill.cash)
    return openPayment(world, user, bill.cash, '上门服务', settle)
  settle()
  return ''
}

/** The provider's income after the deduction, which is 10% unless the kind of work sets `buckleProfit`. */
export const serviceIncome = ({ bill, work }: ServiceOrder) => Math.floor((bill?.goods ?? 0) * (100 - (work?.buckleProfit ?? 10)) / 100)

function returnPayment(world: World, order: ServiceOrder) {
  if (order.bill)
    refundMoney(world, order, order.bill, '上门服务返还')
}

export function cancelService(world: World, order: ServiceOrder) {
  transitionService(world, order, 'cancel')
  returnPayment(world, order)
}

function refundService(world: World, order: ServiceOrder) {
  transitionService(world, order, 'refund')
  returnPayment(world, order)
}

/** Adds an offer or replaces the provider's old one. A changed price gets a new id, so that a buyer can't pay a price that wasn't shown. */
export function makeOffer(world: World, order: ServiceOrder, shopId: number, cents: number) {
  if (order.kind !== 'demand' || order.state !== 1)
    refuse('该需求已不能报价')
  const offer = { id: world.nextId(), shopId, cents }
  const oldIndex = order.offers.findIndex(offer => offer.shopId === shopId)
  if (order.offers[oldIndex]?.cents === cents)
    return
  order.offers.splice(oldIndex < 0 ? order.offers.length : oldIndex, 1, offer)
}

/** Plays the provider's next step: accepts a call, makes an offer, finishes the work or refunds the money. */
export function advanceService(world: World, order: ServiceOrder) {
  const providers = world.shops.filter(({ type }) => type === 3)
  const next = providers[(order.id + order.offers.length) % providers.length]
  if (order.state === 5)
    return refundService(world, order)
  if (order.state === 2)
    return transitionService(world, order, 'finish')
  if (order.kind === 'demand')
    return makeOffer(world, order, next.id, 8000 + order.offers.length * 1500)
  transitionService(world, order, 'take')
  order.shopId = next.id
}

/** Assigns waiting calls to a provider that doesn't belong to the buyer, and alerts its staff. */
export function matchCalls(world: World) {
  for (const order of world.serviceOrders) {
    if (order.state !== 1 || !order.matchTime || order.matchTime > world.now())
      continue
    const shop = world.shops.find(({ type, businessId }) => type === 3 && world.subjects.some(({ id, ownerId }) => id === businessId && ownerId !== order.userId)) ?? world.shops.find(({ type }) => type === 3)!
    transitionService(world, order, 'take')
    order.shopId = shop.id
    notifyShopStaff(world, shop.id, 'callout')
  }
}

/** Cancels orders that wait for a provider or a payment for four days. */
export function cancelStaleServices(world: World) {
  world.serviceOrders
    .filter(({ state, createTime }) => (state === 1 || state === 7) && world.now() - createTime >= 4 * DAY)
    .forEach(order => cancelService(world, order))
}
