import type { OrderAction } from './useOrderActions'
import type { ProjectOrder } from '@/records/orders'
import * as orders from './orderActions'

// What a buyer can do with the order of a project, in the list and on the order's own screen.

export const cancelOrder = orders.cancelOrder($API.project.client.cancelOrder)
export const sureReceipt = orders.sureReceipt($API.project.client.confirmOrder, '项目已验收')
export const applyRefund = orders.applyRefund('/pages/mine/order/items/refund', (order: ProjectOrder) => order.projectOrderGoodsList)

export const hasDeposit = ({ depositPrice }: ProjectOrder) => Number(depositPrice) > 0

export const surePay = {
  name: '确认支付',
  pay: order => ({
    // The rest is paid at the venue.
    price: hasDeposit(order) ? order.depositPrice! : order.totalRealPrice,
    orderApi: 'project.client.payOrder',
    orderParams: { id: order.id },
  }),
} satisfies OrderAction<ProjectOrder>
