import type { ReceiveAddress } from '@/records/user'

/** Opens the address book. Returns undefined if the user leaves it without choosing. */
export const pickAddress = () => $askPage<ReceiveAddress>('/pages/mine/set/address/list?sign=choose')

/** The current delivery address, or undefined if there is none. */
export function receiveAddress() {
  const address = $store.sysConfig.getReceiveAddress
  return address.id ? address as ReceiveAddress : undefined
}
