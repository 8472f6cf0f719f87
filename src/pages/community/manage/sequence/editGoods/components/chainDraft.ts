/*
 * Converts a chain between the server's record and an editable draft, and checks the draft before
 * it is saved. toDraft replaces absent values with empty text or lists, toForm folds the draft
 * back into the shape of the request, and toChainGoods makes a new row for the draft's goods.
 * validate reads the same draft and reports one problem at a time, the chain's own fields before
 * its goods.
 */
import type { ValidationError } from '@/features/selling/editor/goodsBasics'
import type { Media } from '@/records/common'
import type { RegionalChain, RegionalChainForm, RegionalGoods } from '@/records/community'
import { jsonList } from '@/app/api/readers'
import { jsonText } from '@/features/selling/editor/goodsBasics'
import { isFilled } from '@/features/selling/editor/priceRules'
import { firstValidationError } from '@/kit/editing/firstValidationError'

export type ChainGoods = RegionalChainForm['communityCoreSolitaireGoodsList'][number]
export type ChainDraft = ReturnType<typeof toDraft>

/** Holds numbers as text, like the fields do. Otherwise a field would change the draft without any input. */
export function toDraft(chain: Partial<RegionalChain>) {
  return {
    media: jsonList<Media>(chain.img),
    name: chain.name ?? '',
    /** One object, so a merge never mixes two people's dates. */
    days: { startTime: chain.startTime ?? '', endTime: chain.endTime ?? '' },
    num: `${chain.num ?? ''}`,
    info: chain.info ?? '',
    goods: (chain.communityCoreSolitaireGoodsList ?? []).map((goods): ChainGoods =>
      ({ ...goods, subTitle: goods.subTitle ?? '', purchasePrice: `${goods.purchasePrice ?? ''}`, price: `${goods.price ?? ''}` })),
  }
}

export function toForm({ media, days, goods, ...facts }: ChainDraft): Omit<RegionalChainForm, 'cityId'> {
  return { ...facts, ...days, img: jsonText(media), communityCoreSolitaireGoodsList: goods }
}

/** The user enters both prices later. */
export function toChainGoods({ name, coreCategoryName, shopGoodsVoList }: RegionalGoods): ChainGoods {
  // The first entry supplies the id, picture and price, so the goods must have at least one; an
  // absent or empty list throws here.
  const { id, img, price } = shopGoodsVoList![0]
  return { goodsId: id!, name, img, categoryName: coreCategoryName, goodsPrice: price, subTitle: '', purchasePrice: '', price: '' }
}

/** Returns the first error that prevents saving. */
export function validate({ media, name, days, num, info, goods }: ChainDraft): ValidationError | undefined {
  const missing = firstValidationError([
    [media.length, '请选择活动图视'],
    [name, '请输入活动名称'],
    [days.startTime && days.endTime, '请输入选择活动日期'],
    [num, '请输入活动人数'],
    [info, '请输入活动简介'],
    [goods.length, '请添加接龙商品'],
  ])
  if (missing)
    return missing
  // findIndex gives -1 if both prices are filled in every row; goods[-1] is then undefined, which
  // means no error. If the second row is the first incomplete one, the index is 1 and the title
  // names 商品2.
  const index = goods.findIndex(({ purchasePrice, price }) => !isFilled(purchasePrice) || !isFilled(price))
  return goods[index] && { title: `商品${index + 1}未完善`, content: isFilled(goods[index].purchasePrice) ? '请填写接龙特惠价' : '请填写供应结算价' }
}
