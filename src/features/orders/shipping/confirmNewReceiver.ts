import type { Order } from '@/records/orders'

type Receiver = Pick<Order, 'buyerName' | 'buyerMobile' | 'buyerAddress'>

const label = ({ buyerName = '', buyerMobile = '', buyerAddress = '' }: Receiver) => `${buyerName} ${buyerMobile}\n${buyerAddress}`

/** Asks the seller before shipping if the buyer has changed the address since the order was shown. Rejects if the seller cancels. */
export async function confirmNewReceiver(shown: Receiver, current: Receiver) {
  if (shown.buyerAddress && label(shown) !== label(current))
    await $toolTipBox({ content: `顾客已修改收货信息，请核对包裹\n${label(current)}`, confirmVal: '继续发货' })
}
