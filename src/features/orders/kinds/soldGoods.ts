/*
 * Builds a seller's order list in which rows may be orders or refunds. Each row is tested with
 * isSellerRefund, and the result picks the customer name, the buttons and the screen to open. The
 * caller supplies the tabs, state table, line reader and refund decisions.
 */
import type { OrderCard, OrderKind } from '@/features/orders/order-list/orderKind'
import type { OrderStates } from '@/features/orders/orderStates'
import type { OrderAction } from '@/features/orders/useOrderActions'
import type { Numeric } from '@/records/common'
import type { Order, OrderLine, SellerRefundRow } from '@/records/orders'
import { priceTag } from '@/app/money'
import { goodsLine } from '@/features/orders/lineTexts'
import { customerText } from '@/features/orders/order-detail/customerText'
import { isRefundPending, isSellerRefund } from '@/features/orders/refund/sellerRefund'

// Shared by the order lists of sellers of goods.

export interface Seller { shopId: Numeric, businessId: Numeric }

type Sold = Order | SellerRefundRow

interface SoldGoods<Bought extends Order> extends Pick<OrderKind<Bought | SellerRefundRow>, 'tabs'> {
  states: OrderStates<Bought>
  decisions: OrderAction<{ id: Numeric }>[]
  linesOf: (row: Bought | SellerRefundRow) => OrderLine[] | undefined
  /**
   * Actions are left out because the buttons come from the state table; this result is spread last
   * and would otherwise replace them.
   */
  read?: (order: Bought) => Omit<Partial<OrderCard<Bought>>, 'actions'>
  open: (order: Bought) => unknown
  openRefund: (refund: SellerRefundRow) => unknown
}

export function soldGoods<Bought extends Order>({ tabs, states, decisions, linesOf, read, open, openRefund }: SoldGoods<Bought>): OrderKind<Bought | SellerRefundRow> {
  return {
    isDesk: true,
    tabs,
    // A refund offers the decisions only while pending. An order takes the seller list of its
    // status; an unknown status, or one without a seller part, falls through the optional chain to
    // an empty array.
    read: row => ({
      heading: customerText(isSellerRefund(row) ? row.cname : row.buyerName),
      state: row.orderNoText,
      lines: linesOf(row)?.map(line => ({ ...goodsLine(line), ...isSellerRefund(row) && { label: undefined }, price: priceTag(line.goodsPurchasePrice, '￥'), count: priceTag(line.goodsNum, '共', '件') })),
      ...isSellerRefund(row)
        ? { actions: isRefundPending(row) ? decisions : [] }
        : { actions: states[Number(row.orderStatus)]?.seller?.list as OrderAction<Sold>[] | undefined ?? [], ...read?.(row) },
    }),
    open: row => isSellerRefund(row) ? openRefund(row) : open(row),
  }
}
