import type { ReceiveAddress } from '@/records/user'

/** Opens the address book to choose from. Undefined when the person leaves it without a choice. */
export const pickAddress = () => $askPage<ReceiveAddress>('/pages/mine/set/address/list?sign=choose')

/** Where orders go at the moment; undefined as long as there is no such address. */
export function receiveAddress() {
  const address = $store.sysConfig.getReceiveAddress
  return address.id ? address as ReceiveAddress : undefined
}
