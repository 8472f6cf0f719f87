import type { OrderedLine } from '@/features/goods/orderedLine'
import type { OrderCard, OrderKind } from '@/features/orders/order-list/orderKind'
import type { OrderStates } from '@/features/orders/orderStates'
import type { Paging } from '@/records/common'
import type { Order } from '@/records/orders'
import { priceTag } from '@/app/money'
import { paymentDeadline } from '@/features/checkout/paymentDeadline'

// Orders of goods look alike in the list of whoever bought them.

/** Refunds stand among the orders in a tab of their own, with these states: it asks for them by this very text. */
export const REFUND_CODES = '90,91,92,93'
const REFUNDS: OrderStates<any> = {
  90: { amountName: '待还现金' },
  91: { amountName: '待还现金' },
  92: { amountName: '拒还现金' },
  93: { amountName: '返还现金' },
}

const isRefund = ({ orderStatus }: Order) => Number(orderStatus) in REFUNDS
/** Among refunds, nothing needs to say that it was asked back. */
const withoutLabels = (lines?: OrderedLine[]) => lines?.map(line => ({ ...line, label: undefined }))

interface Lists<Bought> { orders: Ask<Bought>, refunds?: Ask<Bought> }
type Ask<Bought> = (query: Paging & { orderStatus: string }) => Promise<{ datas?: Bought[] }>

/** A name for each choice of states, whose codes are joined by ",". */
export function statusTabs<Bought>({ orders, refunds = orders }: Lists<Bought>, tabs: [name: string, orderStatus: string][]) {
  return tabs.map(([name, orderStatus]) => {
    const ask = orderStatus === REFUND_CODES ? refunds : orders
    return { name, load: (page: Paging) => ask({ ...page, orderStatus }) }
  })
}

interface GoodsOrders<Bought> extends Pick<OrderKind<Bought & Order>, 'tabs' | 'cancel'> {
  states: OrderStates<Bought>
  read: (order: Bought) => Partial<OrderCard<Bought>>
  open: (order: Bought, isRefund: boolean) => unknown
}

export function goodsOrders<Bought extends Order>({ states, read, open, ...kind }: GoodsOrders<Bought>): OrderKind<Bought> {
  return {
    ...kind,
    read(order) {
      const { amountName, list = [] } = { ...REFUNDS, ...states }[Number(order.orderStatus)] ?? {}
      const card = { logo: $store.dataConfig.getStoreDefaultIcon, state: order.orderNoText, amountName, amount: priceTag(order.totalRealPrice), actions: list, ...read(order) }
      return isRefund(order) ? { ...card, lines: withoutLabels(card.lines) } : card
    },
    open: order => open(order, isRefund(order)),
    paymentDeadline: order => Number(order.orderStatus) === 10 ? paymentDeadline(order.createTime) : undefined,
  }
}

/** Leads to the screen about an order or a refund. */
export const openOrder = ({ id }: Pick<Order, 'id'>, screen: string) => $navigateToPage($urlEncode({ id }, screen))
