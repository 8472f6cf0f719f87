import type { ReceiveAddress } from '@/records/user'
import { handover } from '@/kit/screen/handover'

/** The entry that the editor opens; none for a new one. */
export const editAddressData = handover<ReceiveAddress>('editAddressData')
