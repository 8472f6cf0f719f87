/*
 * Fills the world with sample orders by running the regular order functions at past times, so that
 * states, bills and times fit together. Small helpers for calls, demands and bookings first set
 * the clock back and then create the order; payments, transitions and cancellations then bring it
 * to the wanted state. The clock isn't moved between these steps, so they all fall at the time of
 * the order's creation. The last step sets the clock back to the start.
 */
import type { World } from '../world'
import type { ServiceOrder } from './services'
import { find } from '../route'
import { HOUR, midnight } from '../time'
import { receivePayment } from '../wallet/payments'
import { addServiceOrder, advanceService, bookService, cancelService, payOffer, payService, transitionService } from './services'

const SOUND = '/static/audio/callout.mp3'

/** The text that the app sends as the time of a booking. */
function bookingTime(time: number, hour: number) {
  // The shift by eight hours lets the UTC methods read the date of UTC+8 on a computer in any time
  // zone. For example, 20:00 UTC on 31 May becomes 04:00 on 1 June, which gives 06月01日.
  const day = new Date(time + 8 * HOUR)
  const [, month, date] = day.toISOString().split(/[-T]/)
  return `${month}月${date}日(周${'日一二三四五六'[day.getUTCDay()]})${hour}:00-${hour + 1}:00`
}

/** Creates orders of each kind in every state for the first user, as buyer and as provider, and demands of neighbours. */
export function seedServiceOrders(world: World) {
  const [user, ...neighbours] = world.users
  const [{ addressDetail }] = world.addresses
  const home = { wordAddr: addressDetail, wordAddrLat: '30.276300', wordAddrLon: '120.131900' }
  const start = world.now()
  // `advanceClock` takes a step, not a target, so the difference to the present clock is computed.
  // Going from 0 to 400 hours ago is a step of -400 hours.
  const setTime = (hoursAgo: number) => world.advanceClock(start - hoursAgo * HOUR - world.now())

  const pay = (orderInfo: string) => orderInfo && receivePayment(world, orderInfo)
  // `payService` accepts only state 7, so a call must have been taken before it gets here, and a
  // booking must have cash left to pay.
  const payForOrder = (order: ServiceOrder) => {
    pay(payService(world, find(world.users, order.userId, '用户'), order))
    return order
  }

  const call = (hoursAgo: number, serInfo: string, buyer = user, place = home) => {
    setTime(hoursAgo)
    return addServiceOrder(world, buyer, { kind: 'call', ...place, serInfo, serSound: SOUND })
  }
  const acceptedCall = (...args: Parameters<typeof call>) => {
    const order = call(...args)
    advanceService(world, order)
    return order
  }
  transitionService(world, payForOrder(acceptedCall(300, '我妈膝盖不好，想找人陪她去趟医院')), 'finish')
  cancelService(world, call(170, '家里断电了，能不能来看一下'))
  payForOrder(acceptedCall(20, '下水道堵了，厨房的'))
  acceptedCall(2, '我想要找一个保姆，会做杭帮菜，周末也能来')
  call(0, '空调不制冷，今天下午有人能来吗')

  const demand = (hoursAgo: number, categoryId: number, serInfo: string, serRemark: string, buyer = user, place = home) => {
    setTime(hoursAgo)
    const order = addServiceOrder(world, buyer, { kind: 'demand', ...place, categoryId, serInfo, serRemark, preTime: midnight(world.now(), 2) + 10 * HOUR, wordDuration: 3 })
    advanceService(world, order)
    // The second step adds a second offer. The provider's index grows with the number of offers,
    // so another shop makes it, at 9500 cents after 8000.
    advanceService(world, order)
    return order
  }
  const paidDemand = (...args: Parameters<typeof demand>) => {
    const order = demand(...args)
    // Chooses the first offer without wallet money. The first user pays, which fits because each
    // demand created through this helper is that user's own.
    pay(payOffer(world, user, order, order.offers[0].id, { use: 0, money: 0 }))
    return order
  }
  transitionService(world, paidDemand(400, 1, '新房开荒，九十平米', '窗户很脏，多带几块布'), 'finish')
  const refunded = paidDemand(320, 7, '搬一架钢琴，六楼没有电梯', '琴凳也要搬')
  // A refund takes two steps: the request leads from state 2 to 5, and `advanceService` then acts
  // as the provider and leads on to 6.
  transitionService(world, refunded, 'requestRefund')
  advanceService(world, refunded)
  cancelService(world, demand(200, 2, '换三盏吸顶灯', '灯已经买好'))
  transitionService(world, paidDemand(60, 1, '沙发和床垫除螨', '家里有猫'), 'requestRefund')
  paidDemand(30, 3, '陪爷爷下楼走走，每次两小时', '他耳朵不太好，请大声一点')
  demand(5, 1, '擦玻璃，十二扇', '有两扇在楼梯间，要带梯子')

  const neighbourDemands = [['西湖区 文化路 138 弄 6 幢 301', 2, '马桶一直流水', '来之前请打个电话'], ['西湖区 桂花苑 11 幢 702', 4, '周三早上陪我拔智齿', '拔完可能说不了话'], ['拱墅区 运河新村 3 幢 1204', 7, '从三楼搬到十二楼，同一幢', '东西不多，书多']] as const
  const neighbourHomes = neighbourDemands.map(([address]) => ({ ...home, wordAddr: `浙江省 杭州市 ${address}` }))
  // The demands are 4, 3 and 2 hours old. At least three neighbours are needed: a missing one
  // would be undefined, which triggers the default and makes the first user the buyer.
  neighbourDemands.forEach(([, categoryId, serInfo, serRemark], index) => demand(4 - index, categoryId, serInfo, serRemark, neighbours[index], neighbourHomes[index]))

  const book = (hoursAgo: number, typeId: number, hours: number, use = 0, buyer = user, place = home) => {
    setTime(hoursAgo)
    // The appointment is 48 hours after the booking, not after the start. A booking made 26 hours
    // ago is thus due on the day 22 hours ahead.
    const preTime = bookingTime(start + (48 - hoursAgo) * HOUR, 14)
    return bookService(world, buyer, { ...place, typeId, preTime, hours, wish: { use, money: 0 }, serRemark: '到了请打电话，门铃坏了' })
  }
  transitionService(world, payForOrder(book(500, 87121, 1)), 'finish')
  cancelService(world, book(250, 87060, 1))
  const refundedBooking = payForOrder(book(150, 87020, 1))
  transitionService(world, refundedBooking, 'requestRefund')
  advanceService(world, refundedBooking)
  transitionService(world, payForOrder(book(50, 87110, 2)), 'requestRefund')
  payForOrder(book(26, 87071, 4, 2000))
  book(1, 87010, 3, 500)

  const [{ shopId }] = world.services
  const callToOwnShop = (hoursAgo: number, serInfo: string, index: number) => {
    const order = call(hoursAgo, serInfo, neighbours[index], neighbourHomes[index])
    // Takes the call directly, because `advanceService` would choose the provider by the order's
    // id instead of this shop.
    transitionService(world, order, 'take')
    return Object.assign(order, { shopId })
  }
  transitionService(world, payForOrder(callToOwnShop(90, '两张床和一个衣柜，想搬到楼上去', 2)), 'finish')
  payForOrder(callToOwnShop(22, '奶奶要洗澡，想找一位阿姨搭把手', 1))
  callToOwnShop(1, '厨房水槽下面漏水，今天能来吗', 0)
  transitionService(world, payForOrder(book(120, 87020, 2, 0, neighbours[1], neighbourHomes[1])), 'finish')
  payForOrder(book(20, 87011, 3, 0, neighbours[2], neighbourHomes[2]))
  // Without this the world would stay 20 hours in the past, where the last booking left the clock.
  setTime(0)
}
