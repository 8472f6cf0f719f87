import type { User } from '../people/users'
import type { Call, Route } from '../route'
import type { Purchase } from '../wallet/purchases'
import type { World } from '../world'
import { regionPrice } from '../orders/orders.records'
import { post, refuse } from '../route'
import { calculateBill, sum, wishOf, yuan } from '../wallet/money'
import { cancelPurchase, createPurchase, payPurchase } from '../wallet/purchases'

/** Something that nobody needs twice: a place at an activity, somebody's number. */
interface Single<Row extends Purchase> {
  subject: string
  cents: number
  /** What the order says beyond its price. */
  facts: Omit<Row, keyof Purchase>
  /** The buyer's own orders for it. */
  earlier: Row[]
  /** Said to whoever has it already. */
  had: string
}

/** What the accounts hold once an order that wasn't paid has made room for a new one. */
function freed({ wallet }: User, earlier: Purchase[]) {
  const held = earlier.filter(({ state }) => state === 'unpaid')
  return { ...wallet, use: wallet.use + sum(held.map(({ bill }) => bill.use)), money: wallet.money + sum(held.map(({ bill }) => bill.money)) }
}

/** Price, order and payment of such a thing. */
export function singlePurchaseEndpoints<Row extends Purchase>(base: string, rows: (world: World) => Row[], find: (call: Call) => Single<Row>): Route[] {
  const billOf = ({ cents }: Single<Row>, wallet: User['wallet'], { dePrices }: Call['input']) =>
    calculateBill({ goods: cents, freight: 0, deductible: 0 }, wallet, wishOf(dePrices))
  return [
    post(`${base}/nowCalculatePrice`, (call) => {
      const single = find(call)
      const wallet = freed(call.user, single.earlier)
      const bill = billOf(single, wallet, call.input)
      return { ...regionPrice(bill, { ...call.user, wallet }), deToPrice: yuan(bill.use + bill.money) }
    }),
    post(`${base}/buyNowSubmitOrder`, (call) => {
      const { world, user, input } = call
      const single = find(call)
      const { subject, facts, earlier, had } = single
      if (earlier.some(({ state }) => state === 'paid'))
        refuse(had)
      earlier.forEach(purchase => cancelPurchase(world, purchase))
      const purchase = createPurchase(world, user, subject, billOf(single, user.wallet, input), facts)
      rows(world).push(purchase as unknown as Row)
      return { price: yuan(purchase.bill.cash), orderNo: purchase.orderNo }
    }),
    post(`${base}/payOrder`, ({ world, user, input }) => {
      const purchase = rows(world).find(({ userId, orderNo }) => userId === user.id && orderNo === input.orderId) ?? refuse('订单不存在')
      return { orderInfo: payPurchase(world, user, purchase, input.payType) }
    }),
  ]
}
