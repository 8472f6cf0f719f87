import type { Query } from '@/shell/query'
import { useEdited } from './useEdited'
import { useLeaveGuard } from './useLeaveGuard'
import { useSubmit } from './useSubmit'

/**
 * For screens on which something is made or changed: nothing can be saved before it is there (`<load-state :of>`
 * stands in), it is saved once, and whoever leaves it changed is asked. Before a change is sent, `catchUp` takes over what
 * others have changed meanwhile.
 *
 *     const draft = useDraft(async ({ id }) => draftOf(id && await $API.video.videoDetail.http({ id })))
 *     const { record: form, isLocked, submit } = draft
 */
export function useDraft<Draft extends object>(load: (query: Query) => Promise<Draft | null>) {
  const { of, isChanged, catchUp } = useEdited(load)
  const { isLocked, submit } = useSubmit()
  useLeaveGuard(() => isChanged.value, isLocked)
  return { ...of, catchUp, isLocked, submit }
}
