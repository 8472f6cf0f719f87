import type { ReceiveAddress } from '@/store/types'

/** Opens the address book to choose from. Undefined when the person leaves it without a choice. */
export const pickAddress = () => $askPage<ReceiveAddress>('/pages/mine/set/address/list?sign=choose')
