import type { Query } from '@/shell/query'
import { oneAtATime } from '@/kit/saving/oneAtATime'
import { toastBriefly } from '@/platform/feedback'
import { useEditedRecord } from './useEditedRecord'
import { useLeaveGuard } from './useLeaveGuard'

interface Settings<Form> {
  read: (query: Query) => Promise<Form>
  /** What is still missing, as the person is told. */
  validationError?: (form: Form) => string | false | undefined
  /** `now` is what the server had just before. */
  send: (form: Form, now: Form) => Promise<unknown>
  thanks: string
  /** Its fields mean something only together: they are saved as they are seen, whatever others have changed meanwhile. */
  isWhole?: boolean
}

/**
 * What can be set about one thing, on a screen that stays open. Nothing can be saved before it has loaded; then once
 * per tap, and what others have changed meanwhile stays. Whoever leaves with something unsaved is asked.
 *
 *     const { form, loader, save } = useSettings({ read: …, send: form => …, thanks: '已保存' })
 *     <load-state v-if="!form" :of="loader" />
 */
export function useSettings<Form extends object>({ read, validationError, send, thanks, isWhole }: Settings<Form>) {
  const { loader, form, isChanged, markSaved, mergeServerChanges } = useEditedRecord(read)

  const save = oneAtATime(async () => {
    if (!form.value)
      return
    const reason = validationError?.(form.value)
    if (reason)
      return toastBriefly(reason)
    const now = isWhole ? undefined : await mergeServerChanges()
    await send(form.value, now ?? form.value)
    markSaved()
    toastBriefly(thanks)
  })
  useLeaveGuard(() => isChanged.value, save.busy)

  return { form, loader, save, busy: save.busy, isChanged }
}
