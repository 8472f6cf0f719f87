import type { MallOrder, NewShipment } from '@/records/orders'
import { commaList } from '@/app/api/readers'

/** Who carries a parcel, and under which number. */
export type Parcel = Pick<NewShipment, 'courierName' | 'courierCode' | 'courierNumber'>
export const newParcel = (): Parcel => ({ courierName: '', courierCode: '', courierNumber: '' })

/** What an order still holds for further parcels. */
export function unsentLines({ shopMallOrderGoodsList, appRegionDispatchBillList = [] }: MallOrder) {
  const sent = appRegionDispatchBillList.flatMap(({ orderGoodsIds }) => commaList(orderGoodsIds))
  return shopMallOrderGoodsList.filter(({ id }) => !sent.includes(`${id}`))
}
