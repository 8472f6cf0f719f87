import type { User } from '../people/users'
import type { Numeric } from '../route'
import type { Bill, Wish } from '../wallet/money'
import type { World } from '../world'
import type { ServiceSeed } from './services.seed'
import { find, refuse } from '../route'
import { notifyShopStaff } from '../selling/subjects'
import { DAY } from '../time'
import { calculateBill, SHARES } from '../wallet/money'
import { openPayment, returnMoney } from '../wallet/payments'
import { changeBalance } from '../wallet/wallets'

/** What a call costs, whoever takes it. In cents. */
const CALL_PRICE = 2000

/** 1 nobody has been chosen yet, 7 to be paid, 2 to be served, 3 done, 4 cancelled, 5 money asked back, 6 paid back. */
const STEPS = {
  take: { from: [1], to: 7 },
  pay: { from: [1, 7], to: 2 },
  finish: { from: [2], to: 3 },
  cancel: { from: [1, 7, 2], to: 4 },
  askBack: { from: [2], to: 5 },
  payBack: { from: [5], to: 6 },
}

/** When a step was taken, under the name that the app reads. */
const TIMES: Partial<Record<keyof typeof STEPS, 'finishTime' | 'cancelTime' | 'applyRefundTime' | 'finishRefundTime'>>
  = { finish: 'finishTime', cancel: 'cancelTime', askBack: 'applyRefundTime', payBack: 'finishRefundTime' }

export interface Place { wordAddr: string, wordAddrLat?: Numeric, wordAddrLon?: Numeric }

/** What a provider would do it for. */
export interface Offer { id: number, shopId: number, cents: number }

/** Somebody comes to the buyer: called by voice, found by a demand in the hall, or booked. */
export interface ServiceOrder extends Place {
  id: number
  kind: 'call' | 'demand' | 'booking'
  state: number
  userId: number
  createTime: number
  /** What the buyer said or wrote. */
  serInfo: string
  serRemark: string
  /** The recording of a call. */
  serSound?: string
  categoryId?: number
  offers: Offer[]
  /** When the platform finds somebody who takes a call. */
  matchTime?: number
  /** Who does it, once that is known. */
  shopId?: number
  /** What was booked: a service, and its kind of work as it was then. */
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

type Asked = Partial<ServiceOrder> & Place & Pick<ServiceOrder, 'kind'>

export function addServiceOrder(world: World, user: User, asked: Asked) {
  const order: ServiceOrder = { id: world.nextId(), state: 1, userId: user.id, createTime: world.now(), serInfo: '', serRemark: '', offers: [], ...asked }
  world.serviceOrders.push(order)
  return order
}

export function takeStep(world: World, order: ServiceOrder, name: keyof typeof STEPS) {
  const { from, to } = STEPS[name]
  if (!from.includes(order.state))
    refuse('订单状态已变更，请刷新后重试')
  order.state = to
  const time = TIMES[name]
  if (time)
    order[time] = world.now()
  // Nobody sets out for whoever doesn't want them any more.
  if (name === 'cancel' || name === 'askBack')
    notifyShopStaff(world, order.shopId)
}

/** A booked kind of work, for so many hours. What the buyer's accounts give is taken at once; the cash follows. */
export function bookService(world: World, user: User, { typeId, hours, wish, ...asked }: Place & { typeId: Numeric, hours: Numeric, wish: Wish, preTime: string, serRemark: string }) {
  const service = world.services.find(({ isOff, types }) => !isOff && types.some(({ id }) => `${id}` === `${typeId}`)) ?? refuse('服务不存在或已下架')
  const type = find(service.types, typeId)
  const wordDuration = Number(hours)
  if (!(wordDuration >= 0))
    refuse('服务时长不正确')
  const bill = calculateBill({ goods: Math.round(type.price * wordDuration), freight: 0, deductible: 0 }, user.wallet, wish)
  const order = addServiceOrder(world, user, { kind: 'booking', state: bill.cash ? 7 : 2, ...asked, wordDuration, serviceId: service.id, work: { ...type }, shopId: service.shopId, bill })
  SHARES.forEach(account => changeBalance(world, user, account, -bill[account], '预约服务抵扣'))
  service.turnover++
  if (!bill.cash)
    notifyShopStaff(world, order.shopId)
  return order
}

const cashOnly = (cash: number): Bill => ({ goods: cash, freight: 0, offset: 0, use: 0, money: 0, gift: 0, cash })

/** The cash of a call or a booking. */
export function payService(world: World, user: User, order: ServiceOrder) {
  if (order.state !== 7)
    refuse('订单已支付或已取消')
  const bill = order.bill ?? cashOnly(CALL_PRICE)
  return openPayment(world, user, bill.cash, '上门服务', (paymentNo) => {
    takeStep(world, order, 'pay')
    Object.assign(order, { bill, paymentNo })
    notifyShopStaff(world, order.shopId)
  })
}

/** Chooses an offer by paying it. The buyer's accounts give their part only when the cash has come. */
export function payOffer(world: World, user: User, order: ServiceOrder, offerId: Numeric, wish: Wish) {
  if (order.state !== 1)
    refuse('该需求已选择服务方或已取消')
  const { shopId, cents } = order.offers.find(({ id }) => `${id}` === `${offerId}`) ?? refuse('服务方已重新报价，请重新选择')
  const bill = calculateBill({ goods: cents, freight: 0, deductible: 0 }, user.wallet, wish)
  const settle = (paymentNo?: string) => {
    if (SHARES.some(account => user.wallet[account] < bill[account]))
      refuse('账户余额不足')
    takeStep(world, order, 'pay')
    SHARES.forEach(account => changeBalance(world, user, account, -bill[account], '上门服务抵扣'))
    Object.assign(order, { shopId, bill, paymentNo })
    notifyShopStaff(world, shopId)
  }
  if (bill.cash)
    return openPayment(world, user, bill.cash, '上门服务', settle)
  settle()
  return ''
}

/** What the provider is paid, without the part that is given up: for a booked kind of work the provider has named it. */
export const serviceIncome = ({ bill, work }: ServiceOrder) => Math.floor((bill?.goods ?? 0) * (100 - (work?.buckleProfit ?? 10)) / 100)

/** Nothing was taken before there was a bill. */
function giveBack(world: World, order: ServiceOrder) {
  if (order.bill)
    returnMoney(world, order, order.bill, '上门服务返还')
}

export function cancelService(world: World, order: ServiceOrder) {
  takeStep(world, order, 'cancel')
  giveBack(world, order)
}

function payServiceBack(world: World, order: ServiceOrder) {
  takeStep(world, order, 'payBack')
  giveBack(world, order)
}

/** A provider names a price, or another one than before. That is a new offer: whoever pays the earlier one saw another price. */
export function makeOffer(world: World, order: ServiceOrder, shopId: number, cents: number) {
  if (order.kind !== 'demand' || order.state !== 1)
    refuse('该需求已不能报价')
  const offer = { id: world.nextId(), shopId, cents }
  const earlier = order.offers.findIndex(offer => offer.shopId === shopId)
  if (order.offers[earlier]?.cents === cents)
    return
  order.offers.splice(earlier < 0 ? order.offers.length : earlier, 1, offer)
}

/** The provider's next move: takes a call, makes an offer, has done the work, or the money goes back. */
export function advanceService(world: World, order: ServiceOrder) {
  const providers = world.shops.filter(({ type }) => type === 3)
  const next = providers[(order.id + order.offers.length) % providers.length]
  if (order.state === 5)
    return payServiceBack(world, order)
  if (order.state === 2)
    return takeStep(world, order, 'finish')
  if (order.kind === 'demand')
    return makeOffer(world, order, next.id, 8000 + order.offers.length * 1500)
  takeStep(world, order, 'take')
  order.shopId = next.id
}

/** A call goes to the provider who is a merchant here, and rings at everybody who works there. */
export function matchCalls(world: World) {
  for (const order of world.serviceOrders) {
    if (order.state !== 1 || !order.matchTime || order.matchTime > world.now())
      continue
    const shop = world.shops.find(({ type, businessId }) => type === 3 && world.subjects.some(({ id, ownerId }) => id === businessId && ownerId !== order.userId)) ?? world.shops.find(({ type }) => type === 3)!
    takeStep(world, order, 'take')
    order.shopId = shop.id
    notifyShopStaff(world, shop.id, 'callout')
  }
}

/** Nobody waits longer than four days. */
export function cancelStaleServices(world: World) {
  world.serviceOrders
    .filter(({ state, createTime }) => (state === 1 || state === 7) && world.now() - createTime >= 4 * DAY)
    .forEach(order => cancelService(world, order))
}
