import type { Query } from '@/shell/query'
import { watch } from 'vue'
import { asNow } from './asNow'
import { useEdited } from './useEdited'
import { useLeaveGuard } from './useLeaveGuard'
import { useSubmit } from './useSubmit'
import { useUnfinished } from './useUnfinished'

/**
 * For screens on which something is made or changed: nothing can be saved before it is there (`<load-state :of>`
 * stands in), it is saved once, and whoever leaves it changed is asked. Before a change is sent, `catchUp` takes over what
 * others have changed meanwhile. What takes long to write is also there when the phone has ended the app, whatever
 * others have changed beside it: `keptAs` names what it is about. `merge` is for records with parts of their own.
 *
 *     const draft = useDraft(async ({ id }) => draftOf(id && await $API.video.videoDetail.http({ id })))
 *     const { record: form, isLocked, submit } = draft
 */
export function useDraft<Draft extends object>(load: (query: Query) => Promise<Draft | null>, keptAs?: string, merge: (mine: Draft, was: Draft, is: Draft) => Draft = asNow) {
  const { of, form, isChanged, was, catchUp } = useEdited(load)
  if (keptAs) {
    const unfinished = useUnfinished(keptAs, () => isChanged.value ? { mine: form.value!, was: was() } : undefined)
    watch(form, draft => draft && unfinished && Object.assign(draft, merge(unfinished.mine, unfinished.was, draft)), { once: true, flush: 'sync' })
  }
  const { isLocked, submit } = useSubmit()
  useLeaveGuard(() => isChanged.value, isLocked)
  return { ...of, catchUp: () => catchUp(merge), isLocked, submit }
}
