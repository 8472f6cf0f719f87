import { del, get, post } from './endpoint'

/** Global search and its history. */
export const search = {
  addSearchHistory: post('/app/region/appRegionSearch', '添加搜索历史')(),
  getSearchHistory: get('/app/region/appRegionSearch', '查询搜索历史')(),
  delSearchHistory: del('/app/region/appRegionSearch/deleteAll', '删除搜索历史')(),
  searchAll: get('/app/search/searchAll', '首页全部搜索')(),
}
