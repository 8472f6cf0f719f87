import type { Order } from '@/records/orders'

type Addressed = Pick<Order, 'buyerName' | 'buyerMobile' | 'buyerAddress'>

const label = ({ buyerName = '', buyerMobile = '', buyerAddress = '' }: Addressed) => `${buyerName} ${buyerMobile}\n${buyerAddress}`

/**
 * A parcel bears what stood here when it was packed, and its buyer may have named another address since. Whoever
 * sends it is asked then, and keeps it by rejecting.
 */
export async function confirmNewReceiver(packed: Addressed, now: Addressed) {
  if (packed.buyerAddress && label(packed) !== label(now))
    await $toolTipBox({ content: `顾客已修改收货信息，请核对包裹\n${label(now)}`, confirmVal: '继续发货' })
}
