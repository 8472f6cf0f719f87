import type { Ref } from 'vue'
import type { Numeric, Paging } from '@/records/common'
import { computed, ref, shallowRef, toRaw } from 'vue'
import { sameId } from '@/app/api/readers'
import { $throw } from '@/app/errors'

export interface Options<Row, Reply> {
  pageSize?: number
  /** Reads the rows from a reply. The default is `datas`. */
  rows?: (reply: Reply) => Row[] | undefined
  /** Identifies a row, so that no row is shown twice. Undefined for rows that may repeat. */
  id?: (row: Row) => Numeric | undefined
  /** The server sends all rows at once, without pages. */
  isWhole?: boolean
  /** Whether this was the last page. By default, the list ends with an empty page. */
  isLast?: (reply: Reply, page: number) => boolean
}

/** An `isLast` for lists that are often short: a first page that isn't full is also the last. */
export const endsOnShortPage = (reply: { datas?: unknown[] } | undefined, page: number) => !reply?.datas?.length || (page === 1 && reply.datas.length < 10)
/** An `isLast` for replies that contain the number of pages. */
export const endsByPageCount = (reply: { pageTotal?: Numeric } | null | undefined, page: number) => page >= Number(reply?.pageTotal ?? 0)

/** Requests of `loadFirstPage`. They are marked here because every field of a request is sent to the server. */
const newSearches = new WeakSet<Paging>()
/** Whether `loadFirstPage` sends this request. `refresh` and `loadMore` continue the earlier search. */
export const isNewSearch = (page: Paging) => newSearches.has(page)

export type PagedList<Row = any> = ReturnType<typeof usePagedList<{ datas?: Row[] }, Row>>

/**
 * Loads a list page by page. `<paged-list>` shows it, and loads the next page when the user reaches the end.
 *
 *     const fans = usePagedList(page => $API.user.getFansList.http({ ...page, userId }))
 *     onLoad(fans.loadFirstPage)
 *     <paged-list v-slot="{ row }" :of="fans">
 *
 * When a tab or a search text changes, call `loadFirstPage` again: stale replies are dropped.
 */
export function usePagedList<Reply, Row = Reply extends { datas?: (infer R)[] } ? R : any>(
  call: (page: Paging) => Promise<Reply>,
  {
    pageSize = 10,
    rows = reply => (reply as { datas?: Row[] } | undefined)?.datas,
    id = row => (row as { id?: Numeric }).id,
    isWhole = false,
    isLast = reply => isWhole || !rows(reply)?.length,
  }: Options<Row, Reply> = {},
) {
  const list = ref([]) as Ref<Row[]>
  const isRequesting = ref(false)
  /** How many pages the view still measures before it can show them. */
  const measuring = ref(0)
  const loading = computed(() => isRequesting.value || measuring.value > 0)
  /** Changes when a page with rows has arrived. `<list-foot>` then checks whether the end is still in view. */
  const loadCount = ref(0)
  let lastIds = ''
  /** How many replies in a row contained the same rows as the one before. */
  let repeats = 0
  const failed = ref(false)
  const ended = ref(false)
  /** The number of all rows, if the server sends it. */
  const total = ref(0)
  const latestLoad = shallowRef<object>()
  let nextPage = 1
  /** A refresh is running or has failed. */
  let isStale = false
  /** The first page whose rows have moved up on the server. */
  let movedFrom = Infinity

  /** Replaces the rows with this number of pages. Without a number, it reads moved pages again, or adds the next page. */
  async function load(pages?: number, isSearch = false) {
    const from = pages ? 1 : Math.min(movedFrom, nextPage)
    const hasMoved = from < nextPage && !pages
    const requests = Array.from({ length: pages ?? (nextPage - from || 1) }, (_, index): Paging => ({ page: from + index, pageSize }))
    if (isSearch)
      newSearches.add(requests[0])
    const thisLoad = latestLoad.value = {}
    isRequesting.value = true
    failed.value = false
    isStale ||= !!pages
    try {
      const replies = await Promise.all(requests.map(page => call(page)))
      if (latestLoad.value !== thisLoad)
        return
      const received = replies.flatMap(reply => rows(reply) ?? [])
      // Read the list after the request: a row may have been removed meanwhile.
      const shown = pages ? [] : toRaw(list.value)
      const knownIds = new Set(shown.map(id))
      const added = received.filter((row) => {
        const isNew = id(row) === undefined || !knownIds.has(id(row))
        knownIds.add(id(row))
        return isNew
      })
      list.value = [...shown, ...added]
      // New rows at the top of the list move known rows to the next page, and more rows follow. But a server without
      // pages sends the same rows forever.
      const ids = received.map(id).join()
      repeats = added.length || ids !== lastIds ? 0 : repeats + 1
      lastIds = ids
      if (added.length || (ids && repeats < 2))
        loadCount.value++
      ended.value = isLast(replies.at(-1)!, requests.at(-1)!.page) || (hasMoved && ended.value)
      total.value = Number((replies[0] as { total?: Numeric } | undefined)?.total) || 0
      nextPage = from + replies.filter(reply => rows(reply)?.length).length
      isStale = false
      movedFrom = Infinity
    }
    catch (reason) {
      if (latestLoad.value === thisLoad)
        failed.value = true
      $throw(reason)
    }
    finally {
      if (latestLoad.value === thisLoad)
        isRequesting.value = false
    }
  }

  /** Clears the list and loads page 1. */
  function loadFirstPage() {
    list.value = []
    nextPage = 1
    ended.value = false
    return load(1, true)
  }

  /** Reloads all pages that are shown. The rows stay visible meanwhile, and the user keeps the scroll position. */
  function refresh(pages = Math.max(nextPage - 1, 1)) {
    ended.value = false
    return load(pages)
  }

  /** Loads the next page, or repeats a load that failed. */
  async function loadMore() {
    if (!loading.value && (!ended.value || failed.value) && latestLoad.value)
      await (isStale ? refresh() : load())
  }

  /**
   * Call it when the server's list has lost a row: loads the row that has moved up to the last page. If a page has loaded
   * since the server removed the row, the moved row is on the page before it, so this reads both.
   */
  async function loadMovedRows() {
    if (isWhole)
      return
    movedFrom = Math.min(movedFrom, Math.max(nextPage - 2, 1))
    // These pages are read again on purpose.
    lastIds = ''
    await (isStale ? refresh() : load())
  }

  return {
    list,
    /** `toRaw` avoids watching the id of every row: ids never change. */
    keyOf: (row: Row, index: number) => `${id(toRaw(row)) ?? index}`,
    loading,
    measuring,
    loadCount,
    failed,
    ended,
    total,
    empty: computed(() => ended.value && !list.value.length && !loading.value),
    loadFirstPage,
    refresh,
    loadMore,
    loadMovedRows,
    /** Finds the row again after a reload. Undefined if the list no longer contains it. */
    currentRow(row: Row) {
      return list.value.find(other => sameId(id(other), id(row)))
    },
    /** Removes a row after the server has deleted it. */
    async remove(row: Row) {
      // The list was reloaded meanwhile, perhaps for another tab.
      if (!list.value.includes(row))
        return refresh()
      list.value = list.value.filter(other => !sameId(id(other), id(row)))
      void loadMovedRows()
    },
  }
}
