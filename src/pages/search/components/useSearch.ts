import type { Kind } from './tabs'
import type { Options } from '@/kit/lists/usePagedList'
import type { SearchResult } from '@/records/works'
import { ref, watch } from 'vue'
import { createNearMe } from '@/features/places/useNearMe'
import { usePagedList } from '@/kit/lists/usePagedList'

/** Searches one kind, or all kinds if `type` is empty, whenever the keyword changes. */
export function useSearch<Row>(type: '' | Kind, keyword: () => string, options: Options<Row, SearchResult>) {
  /** False until the first search. */
  const hasSearched = ref(false)
  const results = usePagedList(page => $API.search.searchAll.http({ ...page, ...createNearMe(), type, keyWord: keyword() }), options)
  watch(keyword, (now, before) => {
    if (!now && before === undefined)
      return
    hasSearched.value = true
    void results.loadFirstPage()
  }, { immediate: true })
  return { results, hasSearched }
}
