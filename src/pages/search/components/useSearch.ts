import type { Kind } from './tabs'
import type { Options } from '@/kit/lists/usePagedList'
import type { SearchResult } from '@/records/works'
import { ref, watch } from 'vue'
import { createNearMe } from '@/features/places/useNearMe'
import { usePagedList } from '@/kit/lists/usePagedList'

/** Looks for a page's keyword among one kind of things, or among all; for each new keyword from the start. */
export function useSearch<Row>(type: '' | Kind, keyword: () => string, options: Options<Row, SearchResult>) {
  /** Until the first keyword there is nothing to look for. */
  const isAsked = ref(false)
  const found = usePagedList(page => $API.search.searchAll.http({ ...page, ...createNearMe(), type, keyWord: keyword() }), options)
  watch(keyword, (now, before) => {
    if (!now && before === undefined)
      return
    isAsked.value = true
    void found.first()
  }, { immediate: true })
  return { found, isAsked }
}
