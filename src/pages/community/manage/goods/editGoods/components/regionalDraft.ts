/*
 * Turns regional goods into a draft for the editor, checks the draft and turns it back into the
 * form for saving. `toDraft` fills missing values so that the editor can also start from nothing,
 * and `toForm` restores the server's field names. The form lacks `cityId`, which the caller has to
 * add.
 */
import type { BasicGoods, ValidationError } from '@/features/selling/editor/goodsBasics'
import type { RegionalGoods, RegionalGoodsForm } from '@/records/community'
import type { SellerSpec } from '@/records/seller'
import { jsonText, mainPicture, missingBasics, newSpec, priceError, toGoodsBasics } from '@/features/selling/editor/goodsBasics'
import { editableSpec, firstBrokenRule, isFilled, missingFigure } from '@/features/selling/editor/priceRules'

/** Regional goods have a single spec, and every user can promote them for a commission. */
interface RegionalDraft extends BasicGoods { goodsCreateTime: string, goodsExpireTime: string, specs: SellerSpec[] }

export function toDraft(goods: Partial<RegionalGoods>): RegionalDraft {
  // The regional category is passed under the store's field names so that `toGoodsBasics` can read
  // it. The specs are withheld because they are built below.
  const { categories: _, tags: __, ...basics } = toGoodsBasics({ ...goods, shopGoods: undefined, shopStoreCategoryId: goods.coreCategoryId, shopStoreCategoryName: goods.coreCategoryName })
  const { hasPub: ___, ...blank } = newSpec()
  // Missing specs and an empty list both lead to one blank spec.
  const [first = blank, ...others] = goods.shopGoods ?? []
  return {
    ...basics,
    goodsCreateTime: goods.goodsCreateTime ?? '',
    goodsExpireTime: goods.goodsExpireTime ?? '',
    specs: [{ ...first, img: first.img || mainPicture(basics) }, ...others].map(spec => editableSpec(spec as SellerSpec)),
  }
}

export function toForm({ media, goodsGroupCode, name, storeCategory, goodsCreateTime, goodsExpireTime, specs, description }: RegionalDraft): Omit<RegionalGoodsForm, 'cityId'> {
  return {
    loopImg: jsonText(media),
    goodsGroupCode,
    name,
    coreCategoryId: storeCategory?.id ?? '',
    goodsCreateTime,
    goodsExpireTime,
    shopGoodsVoList: specs as RegionalGoodsForm['shopGoodsVoList'],
    goodsInfo: jsonText(description),
  }
}

/**
 * A missing figure comes first, then a missing commission, then the price rules. With a purchase
 * price of 10, a price of 10.49 and no commission, the commission is reported.
 */
function specError(spec: SellerSpec) {
  return missingFigure(spec)
    ?? (isFilled(spec.pubHirePrice) ? firstBrokenRule(spec, ['luckyPrice', 'price', 'pubHirePrice'], { isFinal: true, inCents: true }) : '请填写佣金')
}

/** Returns the first error that prevents saving. */
export function validate(draft: RegionalDraft): ValidationError | undefined {
  const content = draft.specs.map(specError).find(Boolean)
  // Missing basics win over a price error, even though the specs have been checked by then.
  return missingBasics(draft) ?? (content ? priceError(content) : undefined)
}
