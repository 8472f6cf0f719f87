import type { OrderAction } from '@/features/orders/useOrderActions'
import type { Numeric } from '@/records/common'
import { readAddressBook } from '@/app/addressBook'
import { sameId } from '@/app/api/readers'
import { isEqual } from '@/app/isEqual'
import { hasPendingRefund } from '@/features/orders/lineTexts'
import { pickAddress } from '@/features/places/pickAddress'
import { toast } from '@/platform/feedback'

// Actions that several kinds of orders share.

type Change = Extract<OrderAction<{ id: Numeric }>, { change: unknown }>
/** A server call that takes the id of an order. */
interface Call { http: (order: { id: Numeric }) => Promise<unknown> }

export const cancelOrder = ({ http }: Call): Change => ({ name: '取消订单', change: ({ id }) => http({ id }), done: '订单已取消' })
export const sureReceipt = ({ http }: Call, done = '商品已收货'): Change => ({ name: '确认收货', change: ({ id }) => http({ id }), done })

interface Refundable { refundState?: Numeric }

/** Opens the refund request for one line or the whole order. True: the refund was requested. */
export const openRefund = (screen: string, { id }: { id: Numeric }, part: 'line' | 'order') => $askPage<true>($urlEncode({ id, isd: part === 'line' ? 1 : 2 }, screen))

/**
 * Requests a refund of the whole order, unless one of its lines has a pending refund. The table of states of each kind
 * decides when the buyer sees this action.
 */
export function requestRefund<Order extends { id: Numeric }>(screen: string, linesOf: (order: Order) => Refundable[] | undefined): OrderAction<Order> {
  return {
    name: '申请退款',
    open: (order, showMessage) => linesOf(order)?.some(hasPendingRefund)
      ? showMessage('该订单退款已申请')
      : openRefund(screen, order, 'order'),
  }
}

export function updateAddress(save: (change: { id: Numeric, buyerAddressId: Numeric }) => Promise<unknown>): OrderAction<{ id: Numeric }> {
  return {
    name: '修改地址',
    async change({ id }) {
      const address = await pickAddress()
      if (!address)
        return false
      // The buyer may have edited this address on another phone. If it can't be read, nothing was sent.
      const addresses = await readAddressBook().catch(() => Promise.reject())
      const current = addresses.find(({ id }) => sameId(id, address.id))
      if (isEqual(current, address))
        return save({ id, buyerAddressId: address.id })
      toast('收货地址有变动，请重新选择')
      return false
    },
    done: '地址已修改',
  }
}

export const lookLogistics: OrderAction<{ id: Numeric, orderNo: string }> = {
  name: '查看物流',
  open: ({ orderNo }) => $navigateToPage($urlEncode({ orderSn: orderNo }, '/pages/commonUse/logistics/logistics')),
}

export const showSuccess = () => $toolTipBox({ content: '操作成功！', delCancel: true }).catch(() => {})
