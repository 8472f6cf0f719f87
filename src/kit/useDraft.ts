import type { UnwrapNestedRefs } from 'vue'
import type { Query } from '@/shell/query'
import { reactive } from 'vue'
import { useLeaveGuard } from './useLeaveGuard'
import { useRecord } from './useRecord'
import { useSubmit } from './useSubmit'

/**
 * For screens on which something is made or changed: nothing can be saved before it is there (`<load-state :of>`
 * stands in), it is saved once, and whoever leaves it changed is asked.
 *
 *     const draft = useDraft(async ({ id }) => draftOf(id && await $API.video.videoDetail.http({ id })))
 *     const { record: form, isLocked, submit } = draft
 */
export function useDraft<Draft extends object>(load: (query: Query) => Promise<Draft | null>) {
  let saved = ''
  const found = useRecord(async (query) => {
    const draft = await load(query)
    saved = JSON.stringify(draft)
    return draft && reactive(draft) as UnwrapNestedRefs<Draft>
  })
  const { record } = found
  const { isLocked, submit } = useSubmit()
  useLeaveGuard(() => record.value && JSON.stringify(record.value) !== saved, isLocked)
  return { ...found, isLocked, submit }
}
