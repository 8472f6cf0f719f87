import type { Numeric } from '@/records/common'
import type { Freight } from '@/records/seller'
import { usePagedList } from '@/kit/lists/usePagedList'
import { oneAtATime } from '@/kit/saving/oneAtATime'
import { warnIfUnanswered } from '@/kit/saving/warnIfUnanswered'

interface FreightOptions {
  read: () => Promise<Freight[]>
  /** Route of the screen that creates and edits templates. */
  editor: string
  remove?: (ids: Numeric[]) => Promise<unknown>
}

/** Loads the freight templates of a seller for `<freight-list :of>`. */
export function useFreights({ read, editor, remove }: FreightOptions) {
  const templates = usePagedList(read, { rows: rows => rows, isWhole: true })
  // Reloads on any return, because a template may be saved although the reply was lost.
  onShow(templates.refresh)
  return {
    templates,
    /** Creates a template if none is given. */
    edit: (template?: Freight) => $askPage<true>(editor, template),
    remove: remove && oneAtATime(({ id }: Freight) => warnIfUnanswered(remove([id])).finally(templates.refresh), ({ id }) => id),
  }
}
