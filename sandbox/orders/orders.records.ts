import type { User } from '../people/users'
import type { Bill } from '../wallet/money'
import type { World } from '../world'
import type { Line, Order } from './orders'
import type { Refund } from './refunds'
import { timeText } from '../time'
import { yuan } from '../wallet/money'
import { REFUND_TEXTS, refundAmounts, refundedLines, refundOf } from './refunds'
import { stateMachineOf } from './stateMachines'

// How prices, orders and refunds look to the app: the same figures under the names of each dialect.

const deducted = ({ offset, use, money }: Bill) => offset + use + money

/** The price of a checkout as most of them read it. */
export function regionPrice(bill: Bill, { wallet }: User) {
  return {
    goodsPrice: yuan(bill.goods || bill.gift),
    freight: yuan(bill.freight),
    useDeductPrice: yuan(bill.offset),
    useUsePrice: yuan(bill.use),
    usePrice: yuan(wallet.use),
    useAccPrice: yuan(bill.money),
    accPrice: yuan(wallet.money),
    orderPrice: yuan(bill.goods + bill.freight),
    deTotalPrice: yuan(deducted(bill)),
    practicalPrice: yuan(bill.cash),
  }
}

export function mallPrice(bill: Bill, { wallet }: User) {
  return {
    goodsTotalPrice: yuan(bill.goods),
    fastPrice: yuan(bill.freight),
    useDeofferPrice: yuan(bill.offset),
    useDeUsePrice: yuan(bill.use),
    orgUsePrice: yuan(wallet.use),
    useDeAccmonyPrice: yuan(bill.money),
    orgAccmonyPrice: yuan(wallet.money),
    payTotalPrice: yuan(bill.goods + bill.freight),
    deTotalPrice: yuan(deducted(bill)),
    payRealPrice: yuan(bill.cash),
  }
}

export function billRecord(bill: Bill) {
  return {
    goodsTotalPrice: yuan(bill.goods),
    fastTotalPrice: yuan(bill.freight),
    totalPrice: yuan(bill.goods + bill.freight),
    totalDePrice: yuan(deducted(bill)),
    totalDeOfferPrice: yuan(bill.offset),
    totalDeUsePrice: yuan(bill.use),
    totalDeAccMonyPrice: yuan(bill.money),
    totalRealPrice: yuan(bill.cash),
    giftPrice: yuan(bill.gift),
  }
}

function projectLine({ bill }: Order, line: Line, refundState: number) {
  return {
    id: line.id,
    projectImg: line.img,
    projectName: line.name,
    projectSpecItem: line.specsName,
    specs: line.specsName,
    projectNum: line.count,
    projectPrice: yuan(line.price),
    projectTotalPrice: yuan(line.price * line.count),
    projectDeOfferPrice: yuan(bill.offset),
    refundState,
  }
}

export function lineRecord(world: World, order: Order, line: Line) {
  const refund = refundOf(world, line)
  // A community's store that takes an order has said no to what was asked back, and that is the end of it.
  const refundState = refund && !(order.kind === 'community' && refund.state === 92) ? 2 : 1
  if (order.kind === 'project')
    return projectLine(order, line, refundState)
  const isGift = order.goodsKind === 'welfare'
  return {
    id: line.id,
    goodsId: line.specId,
    goodsName: line.name,
    goodsImg: line.img,
    goodsSpecItem: line.specsName,
    goodsNum: line.count,
    goodsPrice: isGift ? 0 : yuan(line.price),
    giftPrice: isGift ? yuan(line.price) : 0,
    channelId: line.channelId,
    goodsSource: world.shops.find(({ id }) => id === order.shopId)?.businessId,
    refundState,
  }
}

/** The code with which an order is fetched or used. */
export const pickupCodeRecord = ({ pickupCode }: Order) => ({ qrCode: pickupCode, qrCodeUrl: pickupCode && `/media/pickup/${pickupCode}` })

/** What every kind's order record has in common; its lines come under a name of the kind's own. */
export function orderRecord(world: World, order: Order) {
  // A shop that has closed down leaves its orders behind.
  const shop = world.shops.find(({ id }) => id === order.shopId)
  return {
    id: order.id,
    orderNo: order.orderNo,
    orderStatus: order.status,
    orderNoText: stateMachineOf(order).texts[order.status],
    goodsSource: order.goodsKind === 'welfare' ? 3 : 1,
    createTime: order.createTime,
    payFinnishTime: order.payTime,
    shopId: shop?.id,
    shopName: shop?.shopName,
    shopTep: shop?.tep,
    buyerName: order.receiver.name,
    buyerMobile: order.receiver.mobile,
    buyerAddress: order.receiver.address,
    buyerRemark: order.remark,
    ...billRecord(order.bill),
    appRegionDispatchBillList: order.shipments.map(({ lineIds, courierName, courierNumber, time }) => ({ courierName, courierNumber, deliveryTime: timeText(time), orderGoodsIds: lineIds.join(',') })),
  }
}

function backRecord(order: Order, back: Refund['back']) {
  return {
    orderPrice: yuan(order.bill.goods + order.bill.freight),
    realPrice: yuan(order.bill.cash),
    reOffer: yuan(back.offset),
    reUse: yuan(back.use),
    reAccMoney: yuan(back.money),
    reReal: yuan(back.cash),
  }
}

function shopOf(world: World, order: Order) {
  const shop = world.shops.find(({ id }) => id === order.shopId)
  return { shopName: shop?.shopName, shopMobile: shop?.tep, projectName: shop?.shopName, projectMobile: shop?.tep }
}

/** What a refund of these lines would bring, before it is applied for. */
export function refundPreview(world: World, order: Order, lines: Line[]) {
  return {
    ...shopOf(world, order),
    refundGoodsList: lines.map(line => lineRecord(world, order, line)),
    ...backRecord(order, refundAmounts(world, order, lines)),
  }
}

export function refundRecord(world: World, order: Order, refund: Refund) {
  return {
    id: refund.id,
    refundOrderId: refund.id,
    state: refund.state,
    refundNo: refund.refundNo,
    refundRemark: refund.remark,
    ...shopOf(world, order),
    goods: refundedLines(order, refund).map(line => lineRecord(world, order, line)),
    ...backRecord(order, refund.back),
    orderNo: order.orderNo,
    createTimeL: order.createTime,
    payTimeL: order.payTime,
    refundTimeL: refund.time,
    workTimeL: refund.decideTime,
  }
}

/** A refund among orders: the row has the refund's own id and state, and only the lines that it covers. */
export function refundRow(order: Order, refund: Refund, record: (order: Order) => object) {
  return {
    ...record({ ...order, lines: refundedLines(order, refund) }),
    id: refund.id,
    orderStatus: refund.state,
    orderNoText: REFUND_TEXTS[refund.state],
    totalRealPrice: yuan(refund.back.cash),
    giftPrice: yuan(refund.back.gift),
  }
}
