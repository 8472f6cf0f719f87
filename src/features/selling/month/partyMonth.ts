/*
 * Six figures of a project for the month, in display order: label, field, and whether it's a count
 * or an amount.
 */
import type { FigureLabel } from '@/kit/frame/figureLabel'
import type { ProjectFigures } from '@/records/projects'

export const PARTY_FIGURES: FigureLabel<ProjectFigures>[] = [
  ['参观人数', 'lookNum', 'count'],
  ['联营人数', 'jointNum', 'count'],
  ['项目销量', 'saleNum', 'count'],
  ['营业额', 'salePrice', 'amount'],
  ['实收金额', 'realPrice', 'amount'],
  ['退款金额', 'refundPrice', 'amount'],
]
