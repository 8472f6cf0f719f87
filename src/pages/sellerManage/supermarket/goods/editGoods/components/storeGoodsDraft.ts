import type { Complaint } from '@/features/selling/editor/goodsBasics'
import type { EditedStoreGoods, SellerSpec, StoreGoodsForm } from '@/records/seller'
import type { Numeric } from '@/records/user'
import { commaList } from '@/app/api/readers'
import { aboutPrices, basicsForm, basicsOf, mainPicture, missingBasics, newSpec } from '@/features/selling/editor/goodsBasics'
import { editableSpec, specComplaint } from '@/features/selling/editor/priceRules'

/** A convenience store's goods as it is edited, tab by tab. It has a single spec. */
type StoreGoodsDraft = ReturnType<typeof draftOf>

/** Of a goods as the server has it, or of a new one. */
export function draftOf(goods: Partial<EditedStoreGoods>) {
  const basics = basicsOf(goods)
  const [first = newSpec(), ...others] = goods.shopGoods ?? []
  return {
    ...basics,
    goodsCreateTime: goods.goodsCreateTime ?? '',
    goodsExpireTime: goods.goodsExpireTime ?? '',
    specs: [{ ...first, img: first.img || mainPicture(basics) }, ...others].map(editableSpec),
    distributeType: commaList(goods.distributeType),
  }
}

export function formOf({ goodsCreateTime, goodsExpireTime, specs, distributeType, ...basics }: StoreGoodsDraft, distributeId: Numeric): Omit<StoreGoodsForm, 'id' | 'moveShopId'> {
  return { ...basicsForm(basics), goodsCreateTime, goodsExpireTime, shopGoodsVoList: specs, distributeType: distributeType.join(','), distributeId }
}

function wrongSpec(specs: SellerSpec[]): Complaint | undefined {
  const complaint = specs.map(spec => specComplaint(spec)).find(Boolean)
  return complaint && aboutPrices(`${complaint.missing ?? complaint.broken}`)
}

/** The first thing for which it can't be saved. */
export function complaintAbout(draft: StoreGoodsDraft, distributeId: Numeric) {
  return missingBasics(draft)
    ?? wrongSpec(draft.specs)
    ?? (draft.distributeType.length ? undefined : '请选择交付方式')
    ?? (distributeId ? undefined : '请完善配送管理')
}
