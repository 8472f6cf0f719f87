/*
 * Turns bills, orders, lines and refunds into the flat records that the app reads, converting
 * amounts with yuan on the way out. orderRecord is the base that each kind of order extends, and
 * it takes its totals from billRecord. Before a refund exists, refundPreview calculates the
 * amounts; afterwards refundRecord and refundRow read those stored with the refund. A shop may be
 * gone by then, so its fields can be undefined.
 */
import type { User } from '../people/users'
import type { Bill } from '../wallet/money'
import type { World } from '../world'
import type { Line, Order } from './orders'
import type { Refund } from './refunds'
import { timeText } from '../time'
import { yuan } from '../wallet/money'
import { REFUND_TEXTS, refundAmounts, refundedLines, refundOf } from './refunds'
import { stateMachineOf } from './stateMachines'

// Records of prices, orders and refunds. The app expects different field names for each kind of order.

const deducted = ({ offset, use, money }: Bill) => offset + use + money

/** The price record of most checkouts. The mall has its own. */
export function orderPriceRecord(bill: Bill, { wallet }: User) {
  // Goods paid as a gift have their price in `bill.gift`, which is shown if the goods price is 0.
  // The fields starting with `use...Price` are what this order takes, except usePrice, which like
  // accPrice is the wallet's whole balance.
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
  // The `org` fields are the wallet's whole balances, and the `useDe` fields are the parts this
  // order takes. payTotalPrice is the sum before deductions, payRealPrice the cash left to pay.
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
  // With goods 10000, freight 800, offset 300, use 500 and money 1000, the total is 10800 and the
  // deduction 1800, before conversion. The cash comes from the bill and isn't recalculated here.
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
  // The prices belong to the line: price 5000 and count 2 make a total of 10000 before conversion.
  // The offset is that of the whole bill.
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
  // The buyer of a community order can't request a rejected refund again, so the line counts as not refunded.
  const refundState = refund && !(order.kind === 'community' && refund.state === 92) ? 2 : 1
  // Project lines have their own field names, so they branch off once the refund state is known.
  // In both shapes, 2 marks a line with a refund and 1 a line without.
  if (order.kind === 'project')
    return projectLine(order, line, refundState)
  // Welfare goods show their price as giftPrice and 0 as goodsPrice; for other goods it is the
  // reverse. A line therefore never shows its price twice.
  const isGift = order.goodsKind === 'welfare'
  // `goodsId` carries the id of the chosen spec, not of the goods. `goodsSource` is the shop's
  // business id here, unlike the 3 or 1 in orderRecord.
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

/**
 * Without a code both fields stay empty; the check keeps the url from ending in 'undefined'.
 */
export const pickupCodeRecord = ({ pickupCode }: Order) => ({ qrCode: pickupCode, qrCodeUrl: pickupCode && `/media/pickup/${pickupCode}` })

/** The common fields of all order records. Each kind adds its lines under its own field name. */
export function orderRecord(world: World, order: Order) {
  // The shop may have been deleted since the order.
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

/**
 * The first two amounts always cover the whole order, even if only some lines are refunded. The
 * `re` fields are what goes back, split by where it was paid from.
 */
function refundAmountRecord(order: Order, amounts: Refund['amounts']) {
  return {
    orderPrice: yuan(order.bill.goods + order.bill.freight),
    realPrice: yuan(order.bill.cash),
    reOffer: yuan(amounts.offset),
    reUse: yuan(amounts.use),
    reAccMoney: yuan(amounts.money),
    reReal: yuan(amounts.cash),
  }
}

/**
 * The same name and mobile are given under shop and project names, so one record serves every kind
 * of order.
 */
function shopNameRecord(world: World, order: Order) {
  const shop = world.shops.find(({ id }) => id === order.shopId)
  return { shopName: shop?.shopName, shopMobile: shop?.tep, projectName: shop?.shopName, projectMobile: shop?.tep }
}

/** The amounts that the buyer sees before requesting a refund. */
export function refundPreview(world: World, order: Order, lines: Line[]) {
  // Nothing is stored yet, so the amounts are calculated from the given lines on each call.
  return {
    ...shopNameRecord(world, order),
    refundGoodsList: lines.map(line => lineRecord(world, order, line)),
    ...refundAmountRecord(order, refundAmounts(world, order, lines)),
  }
}

export function refundRecord(world: World, order: Order, refund: Refund) {
  // The amounts are read from the refund itself rather than calculated again. The id is sent under
  // two names.
  return {
    id: refund.id,
    refundOrderId: refund.id,
    state: refund.state,
    refundNo: refund.refundNo,
    refundRemark: refund.remark,
    ...shopNameRecord(world, order),
    goods: refundedLines(order, refund).map(line => lineRecord(world, order, line)),
    ...refundAmountRecord(order, refund.amounts),
    orderNo: order.orderNo,
    createTimeL: order.createTime,
    payTimeL: order.payTime,
    refundTimeL: refund.time,
    workTimeL: refund.decideTime,
  }
}

/** An order record with the id and state of the refund, and only the refunded lines. */
export function refundRow(order: Order, refund: Refund, record: (order: Order) => object) {
  // The record is built from a copy of the order, so the original keeps all its lines. The
  // refund's fields must follow the spread to win: refund 30 for one line of order 12 gives a row
  // with id 30, the refund's state and that single line.
  return {
    ...record({ ...order, lines: refundedLines(order, refund) }),
    id: refund.id,
    orderStatus: refund.state,
    orderNoText: REFUND_TEXTS[refund.state],
    totalRealPrice: yuan(refund.amounts.cash),
    giftPrice: yuan(refund.amounts.gift),
  }
}
