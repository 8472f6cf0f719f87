/*
 * Carries convenience store goods through editing: `toDraft` prepares them, `validate` looks for
 * errors, and `toForm` builds what is saved. Delivery types are a list in the draft and a
 * comma-separated string outside it. `distributeId` isn't part of the draft, so the caller passes
 * it in both to validate and to save.
 */
import type { ValidationError } from '@/features/selling/editor/goodsBasics'
import type { Numeric } from '@/records/common'
import type { EditedStoreGoods, SellerSpec, StoreGoodsForm } from '@/records/seller'
import { commaList } from '@/app/api/readers'
import { basicsForm, mainPicture, missingBasics, newSpec, priceError, toGoodsBasics } from '@/features/selling/editor/goodsBasics'
import { editableSpec, specValidationError } from '@/features/selling/editor/priceRules'

/** Goods of a convenience store have a single spec. */
type StoreGoodsDraft = ReturnType<typeof toDraft>

export function toDraft(goods: Partial<EditedStoreGoods>) {
  const basics = toGoodsBasics(goods)
  // Missing, null or empty `shopGoods` still gives one spec to edit. A first spec without a
  // picture takes the main one.
  const [first = newSpec(), ...others] = goods.shopGoods ?? []
  return {
    ...basics,
    goodsCreateTime: goods.goodsCreateTime ?? '',
    goodsExpireTime: goods.goodsExpireTime ?? '',
    specs: [{ ...first, img: first.img || mainPicture(basics) }, ...others].map(editableSpec),
    distributeType: commaList(goods.distributeType),
  }
}

export function toForm({ goodsCreateTime, goodsExpireTime, specs, distributeType, ...basics }: StoreGoodsDraft, distributeId: Numeric): Omit<StoreGoodsForm, 'id' | 'moveShopId'> {
  return { ...basicsForm(basics), goodsCreateTime, goodsExpireTime, shopGoodsVoList: specs, distributeType: distributeType.join(','), distributeId }
}

/**
 * Only the first spec with an error is reported, and `broken` counts only if `missing` is unset.
 */
function specError(specs: SellerSpec[]): ValidationError | undefined {
  const validationError = specs.map(spec => specValidationError(spec)).find(Boolean)
  return validationError && priceError(`${validationError.missing ?? validationError.broken}`)
}

/** Returns the first error that prevents saving. */
export function validate(draft: StoreGoodsDraft, distributeId: Numeric) {
  // Each check must return undefined or null to let the next one run. A `distributeId` of 0 or ''
  // counts as missing.
  return missingBasics(draft)
    ?? specError(draft.specs)
    ?? (draft.distributeType.length ? undefined : '请选择交付方式')
    ?? (distributeId ? undefined : '请完善配送管理')
}
