import type { ReceiveAddress } from '@/store/types'
import { handover } from '@/composables/handover'

/** The entry that the editor opens; none for a new one. */
export const editAddressData = handover<ReceiveAddress>('editAddressData')
