/*
 * Fills a world with past orders by replaying them, not by writing finished records. The tables
 * give each order's goods, age and steps; seedOrders sets the clock, places the order and runs its
 * steps through the functions that change orders elsewhere, so payments, shipments and refunds
 * arise in the usual way. Each row is finished before the next begins, which matters because a
 * refund decision applies to the newest refund. At the end the clock returns to its start and the
 * first user's cart is filled.
 */
import type { User } from '../people/users'
import type { World } from '../world'
import type { Order } from './orders'
import type { OrderKind } from './stateMachines'
import { find } from '../route'
import { HOUR } from '../time'
import { receivePayment } from '../wallet/payments'
import { cancelOrder, declineOrder, payOrders, transitionOrder } from './orders'
import { placeOrders } from './placing'
import { decideRefund, requestRefund } from './refunds'
import { shipLines } from './shipping'

/**
 * Ages are given in hours, so 35 * DAYS is 840 hours.
 */
const DAYS = 24

/** `steps` are transitions or `SPECIAL_STEPS`, spread evenly over the time since the order. */
type PastOrder = [goodsIds: number[], hoursAgo: number, steps?: string]

/** The first user's purchases: all kinds of orders in all states. */
const PURCHASES: Record<OrderKind, PastOrder[]> = {
  eCommerce: [
    [[6001], 240, 'pay ship receive'],
    [[6022], 200, 'cancel'],
    [[6043], 120, 'pay ask agree'],
    [[6071], 96, 'pay ask refuse'],
    [[6103], 70, 'pay ship'],
    [[6120], 20, 'pay ask'],
    [[6152], 6, 'pay'],
    [[6102, 6103], 30, 'pay shipPart'],
    [[6014], 0, 'pay ask agree'],
    [[6035], 0],
    // Paid with welfare coupons.
    [[6322], 50, 'pay ship'],
    [[6326], 3, 'pay'],
  ],
  supermarket: [
    [[6205, 6206], 50, 'pay accept pack send arrive receive'],
    [[6213], 46, 'cancel'],
    [[6216], 40, 'pay ask agree'],
    [[6217], 30, 'pay accept pack send arrive'],
    [[6209], 28, 'pay ask refuse'],
    [[6210], 9, 'pay ask'],
    [[6203, 6204], 4, 'pay accept pack send'],
    [[6212], 3, 'pay accept pack'],
    [[6201, 6202], 2, 'pay accept offer'],
    [[6211], 1, 'pay accept'],
    [[6218], 0.5, 'pay'],
    [[6207, 6208], 0],
  ],
  // Goods from the store, then group purchases (from 783000 on).
  community: [
    [[781103, 781116], 90, 'pay accept offer receive'],
    [[781112], 70, 'cancel'],
    [[781117], 60, 'pay decline'],
    [[781118], 50, 'pay ask agree'],
    [[781101, 781107], 8, 'pay accept offer'],
    [[781111], 3, 'pay accept'],
    [[781104], 1, 'pay'],
    [[781105], 0],
    [[783400], 35 * DAYS, 'pay accept offer receive'],
    [[783200, 783201], 20, 'pay accept offer'],
    [[783100], 5, 'pay'],
    [[783102], 0],
  ],
  project: [
    [[8401], 100 * DAYS, 'pay'], // Never used.
    [[8413], 25 * DAYS, 'pay payRest'],
    [[8403], 20 * DAYS, 'pay'], // The rest was never paid.
    [[8417], 400, 'pay receive'],
    [[8414], 300, 'pay ship receive'],
    [[8416], 200, 'cancel'],
    [[8419], 150, 'pay ask agree'],
    [[8412], 100, 'pay ask refuse'],
    [[8411], 60, 'pay ship'],
    [[8403], 26, 'pay'],
    [[8418], 22, 'pay ask'],
    [[8404], 10, 'pay'],
    [[8414], 4, 'pay'],
    [[8421], 0, 'pay ask agree'],
    [[8413], 0],
    [[8406], 0],
  ],
}

/** Other users' purchases in the first user's shops. */
const SALES: Partial<Record<OrderKind, PastOrder[]>> = {
  eCommerce: [
    [[6111, 6118], 75 * DAYS, 'pay ship receive'],
    [[6113], 68 * DAYS, 'pay ship receive'],
    [[6114, 6116], 41 * DAYS, 'pay ship receive'],
    [[6111], 33 * DAYS, 'pay ship receive'],
    [[6181], 26 * DAYS, 'pay ship receive'],
    [[6113, 6117], 19 * DAYS, 'pay ship receive'],
    [[6111], 12 * DAYS, 'pay ship receive'],
    [[6115], 9 * DAYS, 'pay ask agree'],
    [[6145], 8 * DAYS, 'pay ask refuse'],
    [[6114], 5 * DAYS, 'pay ship receive'],
    [[6106], 4 * DAYS, 'cancel'],
    [[6118, 6120], 70, 'pay ship'],
    [[6116, 6117, 6145], 44, 'pay shipPart'],
    [[6113], 30, 'pay ship ask'],
    [[6181, 6115], 21, 'pay'],
    [[6102], 7, 'pay ask'],
    [[6104, 6105, 6103], 3, 'pay'],
    [[6111], 1, 'pay'],
    [[6120], 0],
  ],
  supermarket: [
    [[6232, 6231], 90, 'pay accept offer receive'],
    [[6235], 60, 'pay accept pack send arrive receive'],
    [[6236], 26, 'pay ask agree'],
    [[6234], 5, 'pay ask'],
    [[6235, 6236], 4, 'pay accept pack send'],
    [[6233], 2, 'pay accept offer'],
    [[6231, 6232], 1, 'pay accept'],
    [[6234, 6233], 0.4, 'pay'],
    [[6232], 0.2, 'pay'],
  ],
  project: [
    [[8408], 40 * DAYS, 'pay receive'],
    [[8409], 28 * DAYS, 'pay payRest'],
    [[8423], 21 * DAYS, 'pay ship receive'],
    [[8408], 12 * DAYS, 'pay ask agree'],
    [[8408], 6 * DAYS, 'pay receive'],
    [[8409], 40, 'pay'],
    [[8423], 30, 'pay ship'],
    [[8408], 20, 'pay ask'],
    [[8423], 8, 'pay'],
    [[8408], 5, 'pay'],
    [[8423], 2, 'pay ask'],
  ],
  community: [
    [[781203, 781216], 50, 'pay accept offer receive'],
    [[781212], 8, 'pay accept offer'],
    [[781217, 781201], 3, 'pay accept'],
    [[781211], 1, 'pay ask'],
    [[781218], 0.5, 'pay'],
  ],
}

/**
 * All replayed shipments share this parcel.
 */
const PARCEL = { courierName: '顺丰速运', courierNumber: 'SF1390041287755' }
/** The community store where buyers pick up group purchases. */
const NEAR_HOME = 7811

/** Steps that need more than a transition. */
const SPECIAL_STEPS: Record<string, (world: World, order: Order) => void> = {
  // Orders with cash due are paid with way 20, the others with 99, as in the mall's checkout. If
  // payOrders returns payment info, the money still has to arrive, and receivePayment plays that
  // part.
  pay(world, order) {
    const orderInfo = payOrders(world, find(world.users, order.userId), [order], order.bill.cash ? 20 : 99)
    if (orderInfo)
      receivePayment(world, orderInfo)
  },
  cancel: cancelOrder,
  decline: declineOrder,
  ship: (world, order) => shipLines(world, order, PARCEL),
  // Only the first line is sent, so the order needs at least two lines to end up partly shipped.
  shipPart: (world, order) => shipLines(world, order, PARCEL, [order.lines[0].id]),
  // The refund covers all lines of the order.
  ask: (world, order) => requestRefund(world, order, order.lines, '不要了'),
  // Takes the newest refund, which is the one the same row has just asked for. `agree` and
  // `refuse` must therefore come after `ask`.
  agree: world => decideRefund(world, world.refunds.at(-1)!, true),
  refuse: world => decideRefund(world, world.refunds.at(-1)!, false),
}

/** Replays past orders by setting the clock back and carrying out each step. */
export function seedOrders(world: World) {
  // The first user makes all PURCHASES and the others make the SALES, so the world needs at least
  // two users.
  const [user, ...others] = world.users
  const startTime = world.now()
  // advanceClock takes a difference, so the present clock is subtracted from the target. If the
  // last row stopped 80 hours ago and the next starts 200 hours ago, the clock moves back by 120
  // hours.
  const setClock = (hoursAgo: number) => world.advanceClock(startTime - hoursAgo * HOUR - world.now())

  function buy(buyer: User, kind: OrderKind, goodsIds: number[], isPacked: boolean) {
    const choices = goodsIds.map((id, index) => {
      const goods = find(world.goods, id)
      // The first spec is always taken, and the count grows with the position: for 6205 and 6206,
      // one of the first and two of the second. Goods without a shop, such as group purchases, go
      // to the store near home.
      return { goods, spec: goods.specs[0], shop: find(world.shops, goods.shopId || NEAR_HOME), count: 1 + index }
    })
    // Decides between delivery and pickup. A supermarket order with a 'pack' step is sent, while
    // one that goes from 'accept' to 'offer' is picked up.
    const isSent = kind === 'eCommerce' || isPacked || choices[0].goods.project?.ways[0] === 1
    // Only area and mall goods are partly paid from the wallet's balances.
    const wish = ['area', 'mall'].includes(choices[0].goods.kind) ? { use: 500, money: 1000 } : { use: 0, money: 0 }
    const address = world.addresses.find(({ userId }) => userId === buyer.id)
    // A pickup mobile is passed only for orders that aren't sent. Only the first order is
    // returned, so the goods of a row must fit into one order for the steps to cover them all.
    return placeOrders(world, buyer, { kind, choices, address, pickupMobile: isSent ? undefined : buyer.mobile, wish })[0]
  }

  function replay(pastOrders: Partial<Record<OrderKind, PastOrder[]>>, buyerOf: (index: number) => User) {
    for (const [kind, rows] of Object.entries(pastOrders) as [OrderKind, PastOrder[]][]) {
      rows.forEach(([goodsIds, hoursAgo, stepText = ''], index) => {
        // The clock must be set before buying, because the order takes its creation time from it.
        setClock(hoursAgo)
        // Splitting an empty text gives one empty string. The filter removes it, so a row without
        // steps stays unpaid.
        const steps = stepText.split(' ').filter(Boolean)
        const order = buy(buyerOf(index), kind, goodsIds, steps.includes('pack'))
        steps.forEach((name, index) => {
          // Spreads the steps over the order's age: three steps from 240 hours ago run at 240, 160
          // and 80 hours ago. The first step shares the order's time, and for an age of 0 all of
          // them happen now.
          setClock(hoursAgo * (1 - index / steps.length))
          // Names such as 'accept' or 'receive' have no special step and go to the state machine
          // as transitions.
          if (name in SPECIAL_STEPS)
            SPECIAL_STEPS[name](world, order)
          else
            transitionOrder(world, order, name)
        })
      })
    }
  }
  replay(PURCHASES, () => user)
  // The other users take turns by row, and the count starts again for each kind of order.
  replay(SALES, index => others[index % others.length])
  // The last row leaves the clock in the past, so it is set back to the start before anything else
  // uses it.
  setClock(0)

  // Fill the first user's cart with goods of each kind.
  const kinds = ['area', 'mall', 'supermarket'].map(kind => world.goods.filter(goods => goods.kind === kind))
  // Takes the first, second and last goods of each kind, so a kind with only two goods would
  // contribute its second one twice.
  const cartGoods = kinds.flatMap(goods => [goods[0], goods[1], goods.at(-1)!])
  // Three goods from each of three kinds give nine entries, with quantities alternating between 1
  // and 2.
  world.cart = cartGoods.map(({ specs }, index) => ({ cartId: world.nextId(), userId: user.id, specId: specs[0].id, number: 1 + index % 2 }))
}
