import type { Ref } from 'vue'
import type { Paging } from '@/records/common'
import type { Numeric } from '@/records/user'
import { computed, ref, shallowRef, toRaw } from 'vue'
import { sameId } from '@/app/api/readers'
import { $throw } from '@/app/errors'

export interface Options<Row, Reply> {
  pageSize?: number
  /** Where the reply keeps its rows; most keep them in `datas`. */
  rows?: (reply: Reply) => Row[] | undefined
  /** What tells a row from another, so that none is listed twice; undefined for rows that may repeat. */
  id?: (row: Row) => Numeric | undefined
  /** The server sends all rows at once, without pages. */
  isWhole?: boolean
  /** What tells that no page follows; an empty page does, unless the server counts its pages. */
  isLast?: (reply: Reply, page: number) => boolean
}

/** An `isLast` for lists that are often short: a first page that isn't full is the only one. */
export const endsOnShortPage = (reply: { datas?: unknown[] } | undefined, page: number) => !reply?.datas?.length || (page === 1 && reply.datas.length < 10)
/** An `isLast` for lists whose pages the server counts. */
export const endsByPageCount = (reply: { pageTotal?: Numeric } | null | undefined, page: number) => page >= Number(reply?.pageTotal ?? 0)

/** The first pages of lists that began anew, not of those that were only loaded again. A page itself goes to the server as it is, and has no room for that. */
const beginnings = new WeakSet<Paging>()
export const isNewSearch = (page: Paging) => beginnings.has(page)

export type PagedList<Row = any> = ReturnType<typeof usePagedList<{ datas?: Row[] }, Row>>

/**
 * A list that loads page by page until the server sends an empty one.
 *
 *     const fans = usePagedList(page => $API.user.getFansList.http({ ...page, userId }))
 *     onLoad(fans.loadFirstPage)
 *
 * What stands under it (`<list-foot>`, in every view of a list) asks for the next page when its end is in sight.
 * What the call takes from the screen (a tab, a search text) may change at any time: call `loadFirstPage` then, and
 * an answer to the earlier question is dropped. The same question still under way is joined, not sent twice.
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
  const asking = ref(false)
  /** Raised by a view that still measures the rows of a page: only then is the page there. */
  const measuring = ref(0)
  const loading = computed(() => asking.value || measuring.value > 0)
  /** Counts the pages that have brought rows. */
  const loadCount = ref(0)
  let lastIds = ''
  /** How often in a row a page has brought nothing but the rows of the one before. */
  let repeats = 0
  const failed = ref(false)
  /** Only the server's word ends a list, never a page that is merely short. */
  const ended = ref(false)
  /** As many rows as the server counts, where it does. */
  const total = ref(0)
  const turn = shallowRef<object>()
  /** The next one. */
  let page = 1
  /** What is shown couldn't be read anew. */
  let isOld = false

  /** So many pages from the first one on, in place of what is shown; or the next one, after it. */
  async function load(pages?: number, isAnew = false) {
    const from = pages ? 1 : page
    const asked = Array.from({ length: pages ?? 1 }, (_, index): Paging => ({ page: from + index, pageSize }))
    if (isAnew)
      beginnings.add(asked[0])
    const mine = turn.value = {}
    asking.value = true
    failed.value = false
    try {
      const replies = await Promise.all(asked.map(page => call(page)))
      if (turn.value !== mine)
        return
      const found = replies.flatMap(reply => rows(reply) ?? [])
      // The rows as they are by now: one may have been taken out meanwhile.
      const keep = pages ? [] : toRaw(list.value)
      const known = new Set(keep.map(id))
      const added = found.filter((row) => {
        const isNew = id(row) === undefined || !known.has(id(row))
        known.add(id(row))
        return isNew
      })
      list.value = [...keep, ...added]
      // Known rows come again when others were put in front of them: those below are still to come. But a server that
      // knows no pages sends the same ones for ever.
      const ids = found.map(id).join()
      repeats = added.length || ids !== lastIds ? 0 : repeats + 1
      lastIds = ids
      if (added.length || (ids && repeats < 2))
        loadCount.value++
      ended.value = isLast(replies.at(-1)!, asked.at(-1)!.page)
      total.value = Number((replies[0] as { total?: Numeric } | undefined)?.total) || 0
      page = (pages ? 1 : page) + replies.filter(reply => rows(reply)?.length).length
      isOld = false
    }
    catch (reason) {
      if (turn.value === mine) {
        failed.value = true
        isOld = !!pages
      }
      $throw(reason)
    }
    finally {
      if (turn.value === mine)
        asking.value = false
    }
  }

  /** From the first page; the rows shown go at once. */
  function loadFirstPage() {
    list.value = []
    page = 1
    ended.value = false
    return load(1, true)
  }

  /** All pages shown, anew: the rows stay until the new ones are there, and whoever is far down stays there. At the top one page is enough. */
  function refresh(pages = Math.max(page - 1, 1)) {
    ended.value = false
    return load(pages)
  }

  /** The next page, or after a failure the same again. */
  async function loadMore() {
    if (!loading.value && !ended.value && turn.value)
      await (isOld ? refresh() : load())
  }

  return {
    list,
    /** An id never changes: a list of thousands needn't watch each. */
    keyOf: (row: Row, index: number) => `${id(toRaw(row)) ?? index}`,
    loading,
    measuring,
    loadCount,
    failed,
    ended,
    total,
    /** Nothing to show, and nothing to come. */
    empty: computed(() => ended.value && !list.value.length && !loading.value),
    loadFirstPage,
    refresh,
    loadMore,
    /** The same row as it stands now, however often the list has been loaded since; undefined once it has gone. */
    currentRow(row: Row) {
      return list.value.find(other => sameId(id(other), id(row)))
    },
    /** Takes out a row that the server has lost, too; the one that moves up to its last page comes in. */
    async remove(row: Row) {
      // Loaded anew since, perhaps for another tab: only the server knows whether it belongs here.
      if (!list.value.includes(row))
        return refresh()
      list.value = list.value.filter(other => !sameId(id(other), id(row)))
      page = Math.max(page - 1, 1)
      await loadMore()
    },
  }
}
