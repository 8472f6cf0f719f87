/*
 * Fills the pickup and delivery forms from partly known rules and packs the two night surcharges
 * into one string. `deliveryForm` unpacks the string that `extraPrice` builds, so both must keep
 * the same order of bands, with the price as the third part. `AMOUNTS` groups the delivery amounts
 * under titles and ties each row to its field by name.
 */
import type { Numeric } from '@/records/common'
import type { DeliveryRule, PickUpRule } from '@/records/seller'

// `isSelfPickup` and `isSellDelivery`: 2 means on, 1 means off.

export function pickUpForm({ id = '', isSelfPickup = 2, runTime = '', startPrice = '', lon = '', lat = '', address = '' }: Partial<PickUpRule> = {}) {
  return { id, isSelfPickup, runTime, startPrice, lon, lat, address }
}

/** "0-3-5,3-6-8": 5 yuan more from 0 to 3 o'clock, 8 yuan more from 3 to 6. */
export const extraPrice = ({ price03, price36 }: Pick<DeliveryForm, 'price03' | 'price36'>) => `0-3-${price03 || 0},3-6-${price36 || 0}`

export function deliveryForm(rule: Partial<DeliveryRule> = {}) {
  const { id = '', isSellDelivery = 2, runTime = '', startPrice = '', basicDistance = '', basicDeliveryFee = '', perKilometerPrice = '', longestDeliveryDistance = '', extraPrice = '' } = rule
  // The position of a band decides its field; its hours aren't read. "0-3-5,3-6-8" gives '5' and
  // '8'. An empty string has no third part, so both prices become ''.
  const [price03 = '', price36 = ''] = extraPrice.split(',').map((band): Numeric => band.split('-')[2])
  return { id, isSellDelivery, runTime, startPrice, basicDistance, basicDeliveryFee, perKilometerPrice, longestDeliveryDistance, price03, price36 }
}
type DeliveryForm = ReturnType<typeof deliveryForm>

type Amount = 'startPrice' | 'basicDistance' | 'basicDeliveryFee' | 'perKilometerPrice' | 'longestDeliveryDistance' | 'price03' | 'price36'
export const AMOUNTS: [title: string, rows: [label: string, field: Amount, placeholder: string, unit: string][]][] = [
  ['营业规则', [['起送价', 'startPrice', '请输入起送价', '元']]],
  ['配送规则', [
    ['基础距离', 'basicDistance', '请输入基础距离', 'km'],
    ['基础配送费', 'basicDeliveryFee', '请输入基础配送费', '元'],
    ['每百米计费', 'perKilometerPrice', '请输入每百米计费', '元'],
    ['最远配送距离', 'longestDeliveryDistance', '请输入最远配送距离', 'km'],
    ['0-3点加价', 'price03', '请输入0-3点加价金额', '元/单'],
    ['3-6点加价', 'price36', '请输入3-6点加价金额', '元/单'],
  ]],
]
