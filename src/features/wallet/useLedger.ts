import type { timeParts } from '@/app/time'
import type { Numeric, Paging } from '@/records/common'
import type { LogDay, LogRow, LogType } from '@/records/person'
import { computed, shallowRef } from 'vue'
import { usePagedList } from '@/kit/lists/usePagedList'

/** Shows all business types. */
export const ANY_BUSINESS: LogType = { code: '', lable: '业务类型' }
const ANY_TYPE: LogType = { code: '', lable: '财务类型', subs: [ANY_BUSINESS] }

type Day = Pick<ReturnType<typeof timeParts>, 'YMD' | 'Y' | 'M' | 'D'>

export type Ledger = ReturnType<typeof useLedger>

/**
 * The income and the expenses of an account, filtered by day and by type. `types` has two levels: finance types, and
 * their business types.
 *
 *     const ledger = useLedger((page, kind) => $API.user.getUserMoneylogList.http({ ...page, ...kind }), () => types.value)
 *     onLoad(ledger.log.loadFirstPage)
 */
export function useLedger(
  call: (page: Paging & LogDay, kind: { type: Numeric, code: Numeric }) => Promise<{ datas?: LogRow[] }>,
  types: () => LogType[] | null | undefined,
) {
  const columns = computed(() => [ANY_TYPE, ...types() ?? []])
  const kind = shallowRef([ANY_TYPE, ANY_BUSINESS])
  const day = shallowRef<Day>()

  const log = usePagedList((page) => {
    const { Y: year = '', M: month = '', D: date = '' } = day.value ?? {}
    const [type, business] = kind.value
    return call({ ...page, year, month, day: date }, { type: type.code, code: business.code })
  })

  /** Ignores a finance type without business types. */
  function chooseKind([type, business]: (LogType | undefined)[]) {
    if (type && business)
      kind.value = [type, business]
    return log.loadFirstPage()
  }

  /** Undefined: all days. */
  function chooseDay(chosen?: Day) {
    day.value = chosen
    return log.loadFirstPage()
  }

  return { columns, kind, day, log, chooseKind, chooseDay }
}
