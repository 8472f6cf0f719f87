import type { Figure } from '@/features/selling/editor/figures'
import type { Numeric } from '@/records/common'
import type { Freight, FreightForm } from '@/records/seller'
import { commaList } from '@/app/api/readers'

interface Part { before?: string, after: string, kind: Figure }
const pieces = (after: string, before?: string): Part => ({ before, after, kind: 'count' })
const yuan = (after: string, before?: string): Part => ({ before, after, kind: 'amount' })

/** The text around the numbers of each kind of freight rule. Keys are `isFreeShipp-calculateWay`. */
export const RULE_TEXTS: Record<string, Part[]> = {
  '1-0': [pieces('件为'), yuan('元'), pieces('件包邮', '满')],
  '1-2': [yuan('元内'), yuan('元'), yuan('元包邮', '满')],
  '0-0': [pieces('件内'), yuan('元'), pieces('件增加运费', '每增加'), yuan('元')],
}

type RuleKind = Pick<FreightForm, 'isFreeShipp' | 'calculateWay'>
export const ruleKey = ({ isFreeShipp, calculateWay }: RuleKind) => `${isFreeShipp}-${calculateWay}`

/** Numbers for every kind of rule, so that switching kinds loses nothing. A 0 becomes blank: a 1 typed before it would make 10. */
function numbersOf(template?: Freight): Record<string, Numeric[]> {
  const savedNumbers = (key: string) => template && key === ruleKey(template) ? template.defaultFreight.split('-') : []
  return Object.fromEntries(Object.entries(RULE_TEXTS).map(([key, parts]) => [key, parts.map((_, index) => `${Number(savedNumbers(key)[index]) || ''}`)]))
}

/** Names of the cities without delivery. */
export const excludedCities = (template?: Freight) => template?.area ?? template?.specifyArea ?? ''

/** The default is free delivery by the piece. Templates with an outdated kind of rule start with "by the piece", too. */
export function toDraft(template?: Freight) {
  const kind = { isFreeShipp: Number(template?.isFreeShipp ?? 1), calculateWay: Number(template?.calculateWay ?? 0) }
  return {
    name: template?.name ?? '',
    /** One object, so a merge never mixes the kind that one user has chosen with the numbers of another. */
    rule: { ...ruleKey(kind) in RULE_TEXTS ? kind : { ...kind, calculateWay: 0 }, numbers: numbersOf(template) },
    area: { cityIds: commaList(template?.rationSalesArea), names: excludedCities(template) },
  }
}

export function toForm({ name, rule: { numbers, ...kind }, area }: ReturnType<typeof toDraft>): FreightForm {
  return { name, type: 1, ...kind, defaultFreight: numbers[ruleKey(kind)].map(Number).join('-'), rationSalesArea: area.cityIds.join(',') }
}

/** Returns a text such as "按件数包邮". */
export function freightText({ isFreeShipp, calculateWay }: RuleKind) {
  return `${{ 0: '按件数', 2: '按金额' }[Number(calculateWay)] ?? ''}${{ 0: '计价', 1: '包邮' }[Number(isFreeShipp)] ?? ''}`
}
