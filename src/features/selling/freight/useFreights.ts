import type { Freight } from '@/records/seller'
import type { Numeric } from '@/records/user'
import { usePagedList } from '@/kit/lists/usePagedList'
import { oneAtATime } from '@/kit/saving/oneAtATime'

interface Ways {
  read: () => Promise<Freight[]>
  /** The screen that makes and changes one. */
  editor: string
  remove?: (ids: Numeric[]) => Promise<unknown>
}

/** A seller's freight templates, for `<freight-list :of>`. */
export function useFreights({ read, editor, remove }: Ways) {
  const templates = usePagedList(read, { rows: rows => rows, isWhole: true })
  // What was made or changed from here shows on return, also when nobody has heard that it was stored.
  onShow(templates.refresh)
  return {
    templates,
    /** Makes one where none is given. */
    edit: (template?: Freight) => $askPage<true>(editor, template),
    remove: remove && oneAtATime(({ id }: Freight) => remove([id]).finally(templates.refresh), ({ id }) => id),
  }
}
