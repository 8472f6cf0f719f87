import type { NewShipment } from '@/records/orders'
import { openSheet } from '@/kit/sheets/openSheet'
import ParcelDialog from './parcel-dialog.vue'

/** The courier and the tracking number. */
export type Parcel = Pick<NewShipment, 'courierName' | 'courierCode' | 'courierNumber'>
export const newParcel = (): Parcel => ({ courierName: '', courierCode: '', courierNumber: '' })

/** Asks the seller for the courier and the tracking number. The dialog stays open until `send` succeeds. Undefined: the seller closed it. */
export const sendParcel = (send: (parcel: Parcel) => Promise<unknown>) => openSheet<Parcel>(ParcelDialog, { send })
