/*
 * Defines how the three kinds of service order are listed and shown. An entry pairs the state
 * filters and the page request with two functions that turn one order into labelled rows. The code
 * 2 is 待服务 and 3 is 已完成 in all three kinds, while the other states differ.
 */
import type { Numeric, Page, Paging } from '@/records/common'
import type { ServiceShopOrder } from '@/records/seller'
import type { ServiceOrderQuery } from '@/records/services'
import { priceTag } from '@/app/money'
import { formatTime } from '@/app/time'

interface ServiceOrderKind {
  name: string
  states: [name: string, state: string][]
  list: { http: (query: Paging & ServiceOrderQuery & { shopId: Numeric }) => Promise<Page<ServiceShopOrder>> }
  /** Facts without a value stay hidden. */
  facts: (order: ServiceShopOrder) => [name: string, value: string | undefined][]
  amounts: (order: ServiceShopOrder) => [name: string, value: string][]
}

/**
 * A missing duration or the number 0 gives an empty text, and 2 gives 2小时.
 */
const hours = (duration?: Numeric) => duration ? `${duration}小时` : ''

const { callOrdersPage, hallOrdersPage, preOrdersPage } = $API.merchant.serve

export const SERVICE_ORDER_KINDS: ServiceOrderKind[] = [
  {
    name: '语音呼叫单',
    states: [['待付款', '7'], ['待服务', '2'], ['已完成', '3']],
    list: callOrdersPage,
    facts: () => [],
    amounts: () => [],
  },
  {
    name: '服务需求单',
    states: [['已报价', '1'], ['待服务', '2'], ['已完成', '3']],
    list: hallOrdersPage,
    facts: ({ preTime, wordDuration, serRemark }) => [['预约时间', formatTime(preTime)], ['服务时长', hours(wordDuration)], ['服务备注', serRemark]],
    amounts: ({ price, serPrice }) => [['报价金额', priceTag(price)], ['服务收益', priceTag(serPrice) || '待用户选择']],
  },
  {
    name: '预约服务单',
    states: [['待服务', '2'], ['已完成', '3']],
    list: preOrdersPage,
    // Without the default, a missing `preTime` would become the text undefined, which counts as a
    // value.
    facts: ({ serCategory, preTime = '', wordDuration, serRemark }) => [['服务类型', serCategory], ['预约时间', `${preTime}`], ['服务时长', hours(wordDuration)], ['订单备注', serRemark]],
    amounts: ({ shopPrice }) => [['服务收益', priceTag(shopPrice)]],
  },
]
