import type { Paging } from '@/records/common'
import type { NearMe } from '@/records/films'
import type { SearchResult } from '@/records/works'
import { endpointWithSuffix, get, post } from './endpoint'

/** Global search and its history. */
export const search = {
  addSearchHistory: post('/app/region/appRegionSearch', '添加搜索历史')(),
  getSearchHistory: get('/app/region/appRegionSearch', '查询搜索历史')(),
  delSearchHistory: endpointWithSuffix('DELETE', '/app/region/appRegionSearch/deleteAll', '删除搜索历史')(),
  /** An empty `type` searches all kinds of content. */
  searchAll: get('/app/search/searchAll', '首页全部搜索')<Paging & NearMe & { type: '' | keyof SearchResult, keyWord: string }, SearchResult>(),
}
