/*
 * Converts a service from the server into a draft for its editor, checks the draft, and builds the
 * form to save. Lists that the server keeps as JSON or comma-separated text become arrays in the
 * draft, and `toForm` turns them back into text.
 */
import type { Block, Media, Named } from '@/records/common'
import type { EditedService, ServiceType } from '@/records/seller'
import type { ServiceCategory } from '@/records/services'
import { commaList, jsonList, sameId } from '@/app/api/readers'
import { jsonText } from '@/features/selling/editor/goodsBasics'
import { isFilled } from '@/features/selling/editor/priceRules'
import { firstValidationError } from '@/kit/editing/firstValidationError'

export type Community = NonNullable<EditedService['communityInfoList']>[0]
export const newType = (): ServiceType => ({ name: '', price: '', buckleProfit: '' })

/**
 * Each type is copied, so editing its fields leaves the loaded service unchanged. A service
 * without types gets one empty row to fill in.
 */
export function toDraft(service: Partial<EditedService>, categories: ServiceCategory[]) {
  return {
    media: jsonList<Media>(service.loopImg),
    code: service.code ?? '',
    name: service.name ?? '',
    category: categories.find(({ id }) => sameId(id, service.categoryId)) as Named | undefined,
    communities: service.communityInfoList ?? [] as Community[],
    tags: commaList(service.tags),
    types: service.types?.length ? service.types.map(type => ({ ...type })) : [newType()],
    description: jsonList<Block>(service.info),
  }
}
export type ServiceDraft = ReturnType<typeof toDraft>

/**
 * The category and the communities are reduced to their ids; a missing category is sent as an
 * empty string.
 */
export function toForm({ media, code, name, category, communities, tags, types, description }: ServiceDraft) {
  return {
    loopImg: jsonText(media),
    code,
    name,
    categoryId: category?.id ?? '',
    communityInfoId: communities.map(({ id }) => id).join(','),
    tags: tags.join(','),
    types,
    info: jsonText(description),
  }
}

/**
 * Pairs a condition with its message, in order of importance to the form. A share of 100 passes
 * and 100.5 doesn't. The filled check precedes the limit because Number('') is 0 and would pass
 * it.
 */
export function validate({ media, name, category, communities, types }: ServiceDraft) {
  return firstValidationError([
    [media.length, '请选择服务图视'],
    [name, '请输入服务名称'],
    [category, '请选择服务类目'],
    [communities.length, '请选择所属社区'],
    ...types.flatMap(({ name, price, buckleProfit }, index): [unknown, string][] => [
      [name, `服务类型${index + 1}（请填写类型名称）`],
      [isFilled(price), `服务类型${index + 1}（请填写服务价格）`],
      [isFilled(buckleProfit), `服务类型${index + 1}（请填写服务让利）`],
      [Number(buckleProfit) <= 100, `服务类型${index + 1}（服务让利不能超过100%）`],
    ]),
  ])
}
