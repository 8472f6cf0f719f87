import type { Kind } from './tabs'
import type { SearchResult } from '@/app/api/types/works'
import type { Options } from '@/composables/usePagedList'
import { ref, watch } from 'vue'
import { nearMe } from '@/composables/useNearMe'
import { usePagedList } from '@/composables/usePagedList'

/** Looks for a page's keyword among one kind of things, or among all; for each new keyword from the start. */
export function useSearch<Row>(type: '' | Kind, keyword: () => string, options: Options<Row, SearchResult>) {
  /** Until the first keyword there is nothing to look for. */
  const isAsked = ref(false)
  const found = usePagedList(page => $API.search.searchAll.http({ ...page, ...nearMe(), type, keyWord: keyword() }), options)
  watch(keyword, (now, before) => {
    if (!now && before === undefined)
      return
    isAsked.value = true
    void found.first()
  }, { immediate: true })
  return { found, isAsked }
}
