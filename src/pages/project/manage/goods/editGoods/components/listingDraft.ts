/*
 * Converts a project listing between the server's form and the draft that the editor changes, and
 * checks the draft before it is saved. toDraft fills gaps with defaults, so a new and a stored
 * listing are edited alike. toForm turns the draft back and sends only the fields that suit the
 * chosen delivery ways; the draft itself keeps the rest. toForm checks nothing, so validate has to
 * run first and return undefined.
 */
import type { ValidationError } from '@/features/selling/editor/goodsBasics'
import type { Combination, Matrix } from '@/features/selling/editor/spec-matrix/matrix'
import type { Block, Media, Named, Numeric } from '@/records/common'
import type { Listing, ListingForm, ListingSpec, Shares } from '@/records/projects'
import { commaList, jsonList } from '@/app/api/readers'
import { jsonText, priceError } from '@/features/selling/editor/goodsBasics'
import { firstNamed, joinIds, namedList } from '@/features/selling/editor/namedList'
import { isFilled } from '@/features/selling/editor/priceRules'
import { firstValidationError } from '@/kit/editing/firstValidationError'
import { firstBrokenRule } from './listingPrices'

export type ListingDraft = ReturnType<typeof toDraft>

// Codes of the delivery ways.
export const SHIPPED = '1'
/**
 * Also the way that a listing starts with if it has none yet.
 */
export const AT_VENUE = '2'

/** The parties that get a share of each sale, in the order of their fields. */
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
/**
 * This list drives both the type of a row and the conversion in toRow. A numeric field missing
 * here would stay a number in the draft.
 */
const FIGURES = ['purchasePrice', 'price', 'stock', 'depositPrice', ...Object.keys(SHARES) as (keyof Shares)[]] as const

/** A row of the matrix while it is edited. Blank fields hold an empty text. */
export type SpecRow = Omit<ListingSpec, typeof FIGURES[number]> & Record<typeof FIGURES[number], Numeric>

/** Converts numbers to text, like the fields do. Otherwise a field would change the draft without any input. */
function toRow(spec: Omit<ListingSpec, typeof FIGURES[number]> & Partial<ListingSpec>) {
  // Null and undefined become empty text, but 0 becomes '0', so a stock of 0 stays different from
  // a blank one.
  return { ...spec, ...Object.fromEntries(FIGURES.map(key => [key, `${spec[key] ?? ''}`])) } as SpecRow
}
/**
 * A combination brings no prices or stock of its own, so those fields start blank.
 */
export const newRow = (combination: Combination, img: string) => toRow({ ...combination, img })

/**
 * Accepts an empty object for a new listing. Only null and undefined get a default, so an empty
 * distributeType remains a listing without a delivery way.
 */
export function toDraft(listing: Partial<Listing>) {
  const matrix: Matrix<SpecRow> = { names: listing.specsList ?? [], rows: (listing.specs ?? []).map(toRow), isNew: false }
  return {
    media: jsonList<Media>(listing.imgs),
    code: listing.code ?? '',
    name: listing.name ?? '',
    category: firstNamed(listing.categoryId, listing.category),
    labels: namedList(listing.lableIds, listing.lables),
    info: listing.info ?? '',
    ways: commaList(listing.distributeType ?? AT_VENUE),
    period: [listing.cancelStartDate, listing.cancelEndDate].filter(Boolean) as string[],
    venue: {
      /** Holds the province, the city and the district. */
      regions: ([1, 2, 3] as const).flatMap((level): Named[] => {
        // A level without an id is skipped, so the list may hold fewer than three regions.
        // validate relies on this and demands exactly three.
        const id = listing[`cancelCity${level}`]
        return id ? [{ id, name: listing[`cancelCity${level}Str`] ?? '' }] : []
      }),
      address: listing.cancelAddr ?? '',
    },
    freight: firstNamed(listing.distributeId, listing.distribute),
    matrix,
    isDeductible: `${listing.deduct}` === '2',
    isRefundable: `${listing.refund}` === '2',
    description: jsonList<Block>(listing.details),
  }
}

/**
 * Spreading false adds nothing, so the fields of an unselected way are absent rather than empty.
 * The deposit is left out as soon as shipping is among the ways, even if the venue is selected
 * too. Blank shares become null, while '0' is non-empty text and stays '0'.
 */
export function toForm(draft: ListingDraft): ListingForm {
  const { ways, period, venue: { regions, address }, matrix } = draft
  const isShipped = ways.includes(SHIPPED)
  return {
    imgs: jsonText(draft.media),
    code: draft.code,
    name: draft.name,
    categoryId: draft.category?.id ?? '',
    lableIds: joinIds(draft.labels),
    info: draft.info,
    distributeType: ways.join(','),
    ...ways.includes(AT_VENUE) && {
      cancelStartDate: period[0],
      cancelEndDate: period[1],
      cancelCity1: regions[0]?.id,
      cancelCity2: regions[1]?.id,
      cancelCity3: regions[2]?.id,
      cancelAddr: address,
    },
    ...isShipped && { distributeId: draft.freight?.id },
    specs: matrix.rows.map(({ depositPrice, ...spec }) => ({
      ...spec,
      ...Object.fromEntries(Object.keys(SHARES).map(key => [key, spec[key as keyof Shares] || null])) as Shares,
      // Buyers pay the full price if the project is shipped.
      ...!isShipped && { depositPrice },
    })),
    deduct: draft.isDeductible ? 2 : 1,
    refund: draft.isRefundable ? 2 : 1,
    details: jsonText(draft.description),
  }
}

/**
 * The order decides which figure is reported first if several are blank.
 */
const NEEDED = [['purchasePrice', '请填写供应结算价'], ['price', '请填写售价'], ['stock', '请填写库存']] as const

/** Returns the first error that prevents saving. */
export function validate(draft: ListingDraft): ValidationError | undefined {
  // The listing's own fields are checked before its specs. Rules for a way that isn't selected
  // pass at once, so leftover or missing data of that way can't block saving.
  const { ways, venue, matrix: { rows } } = draft
  const [isAtVenue, isShipped] = [ways.includes(AT_VENUE), ways.includes(SHIPPED)]
  const missing = firstValidationError([
    [draft.media.length, '请选择项目图视'],
    [draft.name, '请输入项目名称'],
    [draft.category, '请选择项目分类'],
    [draft.info, '请输入项目简介'],
    [ways.length, '请选择交付方式'],
    [!isAtVenue || draft.period.length === 2, '请输入选择核销期限'],
    [!isAtVenue || venue.regions.length === 3, '请输入选择核销地址'],
    [!isAtVenue || venue.address, '请输入选择核销详细地址'],
    [!isShipped || draft.freight, '请输入选择运费模板'],
    [rows.length, '请添加规格'],
  ])
  if (missing)
    return missing
  // Stops at the first faulty row, so the user sees one error at a time.
  for (const spec of rows) {
    // Blank figures are caught before the price rules, which compare numbers. In a shipped listing
    // with price 100 and purchase price 100, all figures are filled, so the rule that the price
    // must exceed the purchase price is the one reported.
    const specError = NEEDED.find(([key]) => !isFilled(spec[key]))?.[1] ?? firstBrokenRule(spec, isShipped, true)
    if (specError)
      return priceError(`${spec.properties}（${specError}）`)
  }
}
