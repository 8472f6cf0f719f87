import type { Figure } from '@/features/selling/editor/figures'
import type { Freight, FreightForm } from '@/records/seller'
import type { Numeric } from '@/records/user'
import { commaList } from '@/app/api/readers'

interface Part { before?: string, after: string, kind: Figure }
const pieces = (after: string, before?: string): Part => ({ before, after, kind: 'count' })
const yuan = (after: string, before?: string): Part => ({ before, after, kind: 'amount' })

/** What each form of a freight rule reads like, around its numbers: by `isFreeShipp` and `calculateWay`. */
export const FORMS: Record<string, Part[]> = {
  '1-0': [pieces('件为'), yuan('元'), pieces('件包邮', '满')],
  '1-2': [yuan('元内'), yuan('元'), yuan('元包邮', '满')],
  '0-0': [pieces('件内'), yuan('元'), pieces('件增加运费', '每增加'), yuan('元')],
}

type Way = Pick<FreightForm, 'isFreeShipp' | 'calculateWay'>
export const formKey = ({ isFreeShipp, calculateWay }: Way) => `${isFreeShipp}-${calculateWay}`

/** The numbers of every form: switching from one to another loses nothing. A 0 is blank: a 1 typed in front of it would be 10. */
function numbersOf(template?: Freight): Record<string, Numeric[]> {
  const known = (key: string) => template && key === formKey(template) ? template.defaultFreight.split('-') : []
  return Object.fromEntries(Object.entries(FORMS).map(([key, parts]) => [key, parts.map((_, index) => `${Number(known(key)[index]) || ''}`)]))
}

/** The names of the cities that aren't served. */
export const excludedCities = (template?: Freight) => template?.area ?? template?.specifyArea ?? ''

/** What is filled in; a new template ships free by the piece. One that goes by a way of old begins by the piece, too. */
export function toDraft(template?: Freight) {
  const way = { isFreeShipp: Number(template?.isFreeShipp ?? 1), calculateWay: Number(template?.calculateWay ?? 0) }
  return {
    name: template?.name ?? '',
    ...formKey(way) in FORMS ? way : { ...way, calculateWay: 0 },
    numbers: numbersOf(template),
    cityIds: commaList(template?.rationSalesArea),
    areaNames: excludedCities(template),
  }
}

/** What is saved of it. The way and its numbers mean something only together. */
export function toForm({ name, isFreeShipp, calculateWay, numbers, cityIds }: ReturnType<typeof toDraft>) {
  const way = { isFreeShipp, calculateWay }
  return { name, rule: { ...way, defaultFreight: numbers[formKey(way)].map(Number).join('-') }, rationSalesArea: cityIds.join(',') }
}

/** "按件数包邮". */
export function freightText({ isFreeShipp, calculateWay }: Way) {
  return `${{ 0: '按件数', 2: '按金额' }[Number(calculateWay)] ?? ''}${{ 0: '计价', 1: '包邮' }[Number(isFreeShipp)] ?? ''}`
}
