import type { Query } from '@/shell/query'
import { isEqual } from '@/app/isEqual'
import { oneAtATime } from '@/kit/saving/oneAtATime'
import { toastBriefly } from '@/platform/feedback'
import { useEditedRecord } from './useEditedRecord'
import { useLeaveGuard } from './useLeaveGuard'

interface Settings<Form> {
  read: (query: Query) => Promise<Form>
  /** The message for the user if the form can't be saved yet. */
  validationError?: (form: Form) => string | false | undefined
  /** `current` is the record that the server had just before. */
  send: (form: Form, current: Form) => Promise<unknown>
  thanks: string
  /** Saves either the user's fields or, if the user has changed none, those of others. Set it if the fields depend on each other. */
  isWhole?: boolean
}

const mergeWhole = <Form>(edited: Form, base: Form, current: Form) => isEqual(edited, base) ? current : edited

/**
 * A settings form that stays open after it was saved. `save` keeps the changes of others, and the user is asked before
 * unsaved changes are lost.
 *
 *     const { form, loader, save } = useSettings({ read: …, send: form => …, thanks: '已保存' })
 *     <load-state v-if="!form" :of="loader" />
 */
export function useSettings<Form extends object>({ read, validationError, send, thanks, isWhole }: Settings<Form>) {
  const { loader, form, isChanged, markSaved, mergeServerChanges, trackRefusal } = useEditedRecord(read)

  const save = oneAtATime(async () => {
    if (!form.value)
      return
    const reason = validationError?.(form.value)
    if (reason)
      return toastBriefly(reason)
    const merging = mergeServerChanges(isWhole ? mergeWhole : undefined)
    await trackRefusal(merging.then(current => send(form.value!, current ?? form.value!)))
    markSaved()
    toastBriefly(thanks)
  })
  useLeaveGuard(() => isChanged.value, save.busy)

  return { form, loader, save, busy: save.busy, isChanged }
}
