import type { OrderCard, OrderKind } from './kind'
import type { OrderedLine } from '@/features/goods/orderedLine'
import type { OrderAction } from '@/features/orders/useOrderActions'
import type { Page } from '@/kit/usePagedList'
import type { Order, OrderLine } from '@/records/orders'
import { priceTag } from '@/app/money'
import { payUntil } from '@/kit/useCountdown'

// Orders of goods look alike in the list of whoever bought them. Codes, words and buttons are each kind's own.

/** What the amount is called in one state of an order, and what can be done with it there. */
interface State<Bought> { amountName: string, actions: OrderAction<Bought>[] }

export const state = <Bought>(amountName: string, ...actions: OrderAction<Bought>[]): State<Bought> => ({ amountName, actions })

/** Refunds stand among the orders in a tab of their own, with these states. */
const REFUND_CODES = '90,91,92,93'
export const REFUNDS: Record<number, State<any>> = {
  90: state('待还现金'),
  91: state('待还现金'),
  92: state('拒还现金'),
  93: state('返还现金'),
}

interface Lists<Bought> { orders: Ask<Bought>, refunds?: Ask<Bought> }
type Ask<Bought> = (query: Page & { orderStatus: string }) => Promise<{ datas?: Bought[] }>

/** A name for each choice of states, whose codes are joined by ",". */
export function statusTabs<Bought>({ orders, refunds = orders }: Lists<Bought>, tabs: [name: string, orderStatus: string][]) {
  return tabs.map(([name, orderStatus]) => {
    const ask = orderStatus === REFUND_CODES ? refunds : orders
    return { name, load: (page: Page) => ask({ ...page, orderStatus }) }
  })
}

function lineWith(sign: string, times: string) {
  return (line: OrderLine): OrderedLine => ({
    id: line.id,
    img: line.goodsImg,
    name: line.goodsName,
    spec: line.goodsSpecItem,
    price: priceTag(line.goodsPrice, sign),
    count: `${times}${line.goodsNum}`,
  })
}
/** One of the goods, in a list and on the order's own screen. */
export const goodsLine = lineWith('¥', 'x')
export const detailLine = lineWith('￥', 'X ')

interface GoodsOrders<Bought> extends Pick<OrderKind<Bought & Order>, 'tabs' | 'cancel'> {
  states: Record<number, State<Bought>>
  read: (order: Bought) => Partial<OrderCard<Bought>>
  open: (order: Bought, isRefund: boolean) => unknown
}

export function goodsOrders<Bought extends Order>({ states, read, open, ...kind }: GoodsOrders<Bought>): OrderKind<Bought> {
  return {
    ...kind,
    read: order => ({ state: order.orderNoText, amount: priceTag(order.totalRealPrice), ...states[Number(order.orderStatus)] ?? state(''), ...read(order) }),
    open: order => open(order, Number(order.orderStatus) in REFUNDS),
    payUntil: order => Number(order.orderStatus) === 10 ? payUntil(order.createTime) : undefined,
  }
}

/** Leads to the screen about an order or a refund. */
export const openOrder = ({ id }: Pick<Order, 'id'>, screen: string) => $navigateToPage($urlEncode({ id }, screen))
