import type { ValidationError } from '@/features/selling/editor/goodsBasics'
import type { Combination, Matrix } from '@/features/selling/editor/spec-matrix/matrix'
import type { Block, Media, Named } from '@/records/common'
import type { Listing, ListingForm, ListingSpec, Shares } from '@/records/projects'
import type { Numeric } from '@/records/user'
import { commaList, jsonList } from '@/app/api/readers'
import { jsonText, priceError } from '@/features/selling/editor/goodsBasics'
import { firstNamed, joinIds, namedList } from '@/features/selling/editor/namedList'
import { isFilled } from '@/features/selling/editor/priceRules'
import { firstValidationError } from '@/kit/editing/firstValidationError'
import { firstBrokenRule } from './listingPrices'

/** A listing as it is edited, tab by tab. */
export type ListingDraft = ReturnType<typeof toDraft>

/** How a project reaches its buyer. */
export const SENT = '1'
export const USED = '2'

/** Who gets a part of each sale, in the order in which it is asked. The monthly dividend stands after the first five. */
export const SHARES: Record<keyof Shares, string> = {
  sys: '平台预留',
  hatch: '孵化团队',
  career: '联营事业部',
  runer: '运营总监',
  careerCorp: '区域分公司',
  regVip: '注册会员',
  welfareVip: '福利会员',
  developVip: '发展会员',
  jointVip: '联营会员',
  channel: '商业渠道',
}
const FIGURES = ['purchasePrice', 'price', 'stock', 'depositPrice', ...Object.keys(SHARES) as (keyof Shares)[]] as const

/** A row of the matrix while somebody fills it in: what isn't filled in is empty. */
export type SpecRow = Omit<ListingSpec, typeof FIGURES[number]> & Record<typeof FIGURES[number], Numeric>

/** With its figures as text: so no field changes them by showing them. */
function rowOf(spec: Omit<ListingSpec, typeof FIGURES[number]> & Partial<ListingSpec>) {
  return { ...spec, ...Object.fromEntries(FIGURES.map(key => [key, `${spec[key] ?? ''}`])) } as SpecRow
}
export const newRow = (combination: Combination, img: string) => rowOf({ ...combination, img })

/** Of a listing as the server has it, or of a new one. */
export function toDraft(found: Partial<Listing>) {
  const matrix: Matrix<SpecRow> = { names: found.specsList ?? [], rows: (found.specs ?? []).map(rowOf), isNew: false }
  return {
    media: jsonList<Media>(found.imgs),
    code: found.code ?? '',
    name: found.name ?? '',
    category: firstNamed(found.categoryId, found.category),
    labels: namedList(found.lableIds, found.lables),
    info: found.info ?? '',
    ways: commaList(found.distributeType ?? USED),
    period: [found.cancelStartDate, found.cancelEndDate].filter(Boolean) as string[],
    venue: {
      /** Province, city and district. */
      regions: ([1, 2, 3] as const).flatMap((level): Named[] => {
        const id = found[`cancelCity${level}`]
        return id ? [{ id, name: found[`cancelCity${level}Str`] ?? '' }] : []
      }),
      address: found.cancelAddr ?? '',
    },
    freight: firstNamed(found.distributeId, found.distribute),
    matrix,
    isDeductible: `${found.deduct}` === '2',
    isRefundable: `${found.refund}` === '2',
    description: jsonList<Block>(found.details),
  }
}

export function toForm(draft: ListingDraft): ListingForm {
  const { ways, period, venue: { regions, address }, matrix } = draft
  const isSent = ways.includes(SENT)
  return {
    imgs: jsonText(draft.media),
    code: draft.code,
    name: draft.name,
    categoryId: draft.category?.id ?? '',
    lableIds: joinIds(draft.labels),
    info: draft.info,
    distributeType: ways.join(','),
    ...ways.includes(USED) && {
      cancelStartDate: period[0],
      cancelEndDate: period[1],
      cancelCity1: regions[0]?.id,
      cancelCity2: regions[1]?.id,
      cancelCity3: regions[2]?.id,
      cancelAddr: address,
    },
    ...isSent && { distributeId: draft.freight?.id },
    specs: matrix.rows.map(({ depositPrice, ...spec }) => ({
      ...spec,
      ...Object.fromEntries(Object.keys(SHARES).map(key => [key, spec[key as keyof Shares] || null])) as Shares,
      // What is sent has been paid in full.
      ...!isSent && { depositPrice },
    })),
    deduct: draft.isDeductible ? 2 : 1,
    refund: draft.isRefundable ? 2 : 1,
    details: jsonText(draft.description),
  }
}

const NEEDED = [['purchasePrice', '请填写供应结算价'], ['price', '请填写售价'], ['stock', '请填写库存']] as const

/** The first thing for which it can't be saved. */
export function validate(draft: ListingDraft): ValidationError | undefined {
  const { ways, venue, matrix: { rows } } = draft
  const [isUsed, isSent] = [ways.includes(USED), ways.includes(SENT)]
  const missing = firstValidationError([
    [draft.media.length, '请选择项目图视'],
    [draft.name, '请输入项目名称'],
    [draft.category, '请选择项目分类'],
    [draft.info, '请输入项目简介'],
    [ways.length, '请选择交付方式'],
    [!isUsed || draft.period.length === 2, '请输入选择核销期限'],
    [!isUsed || venue.regions.length === 3, '请输入选择核销地址'],
    [!isUsed || venue.address, '请输入选择核销详细地址'],
    [!isSent || draft.freight, '请输入选择运费模板'],
    // Nobody could buy it.
    [rows.length, '请添加规格'],
  ])
  if (missing)
    return missing
  for (const spec of rows) {
    const wrong = NEEDED.find(([key]) => !isFilled(spec[key]))?.[1] ?? firstBrokenRule(spec, isSent, true)
    if (wrong)
      return priceError(`${spec.properties}（${wrong}）`)
  }
}
