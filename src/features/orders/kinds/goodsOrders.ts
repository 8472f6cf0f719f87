import type { OrderedLine } from '@/features/goods/orderedLine'
import type { OrderCard, OrderKind } from '@/features/orders/order-list/orderKind'
import type { OrderStates } from '@/features/orders/orderStates'
import type { Order } from '@/records/orders'
import { priceTag } from '@/app/money'
import { paymentDeadline } from '@/features/checkout/paymentDeadline'

// Shared by the buyer's lists of goods orders.

/** The state codes of refunds, as their tab sends them to the server. */
export const REFUND_CODES = '90,91,92,93'
const REFUNDS: OrderStates<any> = {
  90: { amountName: '待还现金' },
  91: { amountName: '待还现金' },
  92: { amountName: '拒还现金' },
  93: { amountName: '返还现金' },
}

const isRefund = ({ orderStatus }: Order) => Number(orderStatus) in REFUNDS
/** The list of refunds needs no refund labels. */
const withoutLabels = (lines?: OrderedLine[]) => lines?.map(line => ({ ...line, label: undefined }))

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

/** Opens the detail of an order or a refund. */
export const openOrder = ({ id }: Pick<Order, 'id'>, screen: string) => $navigateToPage($urlEncode({ id }, screen))
