import type { ValidationError } from '@/features/selling/editor/goodsBasics'
import type { Media } from '@/records/common'
import type { RegionalChain, RegionalChainForm, RegionalGoods } from '@/records/community'
import { jsonList } from '@/app/api/readers'
import { jsonText } from '@/features/selling/editor/goodsBasics'
import { isFilled } from '@/features/selling/editor/priceRules'
import { firstValidationError } from '@/kit/editing/firstValidationError'

export type ChainGoods = RegionalChainForm['communityCoreSolitaireGoodsList'][number]
/** A group purchase as it is edited. */
export type ChainDraft = ReturnType<typeof toDraft>

/** Of a group purchase as the server has it, or of a new one. Figures are text: so no field changes them by showing them. */
export function toDraft(chain: Partial<RegionalChain>) {
  return {
    media: jsonList<Media>(chain.img),
    name: chain.name ?? '',
    startTime: chain.startTime ?? '',
    endTime: chain.endTime ?? '',
    num: `${chain.num ?? ''}`,
    info: chain.info ?? '',
    goods: (chain.communityCoreSolitaireGoodsList ?? []).map((goods): ChainGoods =>
      ({ ...goods, subTitle: goods.subTitle ?? '', purchasePrice: `${goods.purchasePrice ?? ''}`, price: `${goods.price ?? ''}` })),
  }
}

export function toForm({ media, goods, ...facts }: ChainDraft): Omit<RegionalChainForm, 'cityId'> {
  return { ...facts, img: jsonText(media), communityCoreSolitaireGoodsList: goods }
}

/** A chosen goods of the region, for which the prices are still to come. */
export function offered({ name, coreCategoryName, shopGoodsVoList }: RegionalGoods): ChainGoods {
  const { id, img, price } = shopGoodsVoList![0]
  return { goodsId: id!, name, img, categoryName: coreCategoryName, goodsPrice: price, subTitle: '', purchasePrice: '', price: '' }
}

/** The first thing for which it can't be saved. */
export function validate({ media, name, startTime, endTime, num, info, goods }: ChainDraft): ValidationError | undefined {
  const missing = firstValidationError([
    [media.length, '请选择活动图视'],
    [name, '请输入活动名称'],
    [startTime && endTime, '请输入选择活动日期'],
    [num, '请输入活动人数'],
    [info, '请输入活动简介'],
    [goods.length, '请添加接龙商品'],
  ])
  if (missing)
    return missing
  const place = goods.findIndex(({ purchasePrice, price }) => !isFilled(purchasePrice) || !isFilled(price))
  return goods[place] && { title: `商品${place + 1}未完善`, content: isFilled(goods[place].purchasePrice) ? '请填写接龙特惠价' : '请填写供应结算价' }
}
