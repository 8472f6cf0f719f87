import type { NewShipment } from '@/records/orders'
import { openSheet } from '@/kit/sheets/openSheet'
import ParcelDialog from './parcel-dialog.vue'

/** Who carries a parcel, and under which number. */
export type Parcel = Pick<NewShipment, 'courierName' | 'courierCode' | 'courierNumber'>
export const newParcel = (): Parcel => ({ courierName: '', courierCode: '', courierNumber: '' })

/**
 * Asks in what parcel an order leaves, and stays until `send` has taken it. What is filled in belongs to that order
 * alone. Undefined when it was closed before.
 */
export const sendParcel = (send: (parcel: Parcel) => Promise<unknown>) => openSheet<Parcel>(ParcelDialog, { send })
