import type { ReceiveAddress } from '@/records/user'
import { handover } from '@/kit/screen/handover'

/** The address to edit. Empty for a new one. */
export const editAddressData = handover<ReceiveAddress>('editAddressData')
