import type { User } from '../people/users'
import type { Call, Route } from '../route'
import type { Purchase } from '../wallet/purchases'
import type { World } from '../world'
import { orderPriceRecord } from '../orders/orders.records'
import { post, refuse } from '../route'
import { calculateBill, readWish, sum, yuan } from '../wallet/money'
import { cancelPurchase, createPurchase, payPurchase } from '../wallet/purchases'

/** An item that a user buys only once, such as a place at an activity. */
interface SingleItem<Row extends Purchase> {
  subject: string
  cents: number
  /** Further fields of the stored order. */
  orderFields: Omit<Row, keyof Purchase>
  /** The buyer's previous orders for this item. */
  previousOrders: Row[]
  /** The error message if the buyer has paid for it before. */
  alreadyPaidMessage: string
}

/** The buyer's balances plus the amounts reserved by unpaid orders, because a new order cancels those. */
function walletAfterCancelling({ wallet }: User, previousOrders: Purchase[]) {
  const unpaid = previousOrders.filter(({ state }) => state === 'unpaid')
  return { ...wallet, use: wallet.use + sum(unpaid.map(({ bill }) => bill.use)), money: wallet.money + sum(unpaid.map(({ bill }) => bill.money)) }
}

/** Creates the endpoints for the price, the order and the payment of a `SingleItem`. */
export function singlePurchaseEndpoints<Row extends Purchase>(base: string, rows: (world: World) => Row[], find: (call: Call) => SingleItem<Row>): Route[] {
  const billOf = ({ cents }: SingleItem<Row>, wallet: User['wallet'], { dePrices }: Call['input']) =>
    calculateBill({ goods: cents, freight: 0, deductible: 0 }, wallet, readWish(dePrices))
  return [
    post(`${base}/nowCalculatePrice`, (call) => {
      const single = find(call)
      const wallet = walletAfterCancelling(call.user, single.previousOrders)
      const bill = billOf(single, wallet, call.input)
      return { ...orderPriceRecord(bill, { ...call.user, wallet }), deToPrice: yuan(bill.use + bill.money) }
    }),
    post(`${base}/buyNowSubmitOrder`, (call) => {
      const { world, user, input } = call
      const single = find(call)
      const { subject, orderFields, previousOrders, alreadyPaidMessage } = single
      if (previousOrders.some(({ state }) => state === 'paid'))
        refuse(alreadyPaidMessage)
      previousOrders.forEach(purchase => cancelPurchase(world, purchase))
      const purchase = createPurchase(world, user, subject, billOf(single, user.wallet, input), orderFields)
      rows(world).push(purchase as unknown as Row)
      return { price: yuan(purchase.bill.cash), orderNo: purchase.orderNo }
    }),
    post(`${base}/payOrder`, ({ world, user, input }) => {
      const purchase = rows(world).find(({ userId, orderNo }) => userId === user.id && orderNo === input.orderId) ?? refuse('订单不存在')
      return { orderInfo: payPurchase(world, user, purchase, input.payType) }
    }),
  ]
}
