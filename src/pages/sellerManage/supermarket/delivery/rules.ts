import type { DeliveryRule, PickUpRule } from '@/records/seller'
import type { Numeric } from '@/records/user'

// 2 is on and 1 off in both rules.

export function pickUpForm({ id = '', isSelfPickup = 2, runTime = '', startPrice = '', lon = '', lat = '', address = '' }: Partial<PickUpRule> = {}) {
  return { id, isSelfPickup, runTime, startPrice, lon, lat, address }
}

export function deliveryForm(rule: Partial<DeliveryRule> = {}) {
  const { id = '', isSellDelivery = 2, runTime = '', startPrice = '', basicDistance = '', basicDeliveryFee = '', perKilometerPrice = '', longestDeliveryDistance = '', extraPrice = '' } = rule
  const [price03 = '', price36 = ''] = `${extraPrice}`.split(',').map(band => band.split('-')[2])
  return { id, isSellDelivery, runTime, startPrice, basicDistance, basicDeliveryFee, perKilometerPrice, longestDeliveryDistance, price03: price03 as Numeric, price36: price36 as Numeric }
}
export type DeliveryForm = ReturnType<typeof deliveryForm>

/** The hours at night cost more: both bands always go together. */
export const extraPrice = ({ price03, price36 }: Pick<DeliveryForm, 'price03' | 'price36'>) => `0-3-${price03 || 0},3-6-${price36 || 0}`

export const AMOUNTS: [group: string, rows: [label: string, field: Exclude<keyof DeliveryForm, 'id' | 'isSellDelivery' | 'runTime'>, placeholder: string, unit: string][]][] = [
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

/** What is typed must be a number from 0 on: "-5" would make the bands unreadable. */
export function deliveryComplaint(form: DeliveryForm) {
  const wrong = AMOUNTS.flatMap(([, rows]) => rows).find(([, field]) => form[field] !== '' && !/^\d+(?:\.\d+)?$/.test(`${form[field]}`))
  return wrong && `${wrong[0]}有误`
}
