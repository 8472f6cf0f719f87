import type { Query } from '@/shell/query'
import { toast } from '@/platform/feedback'
import { oneAtATime } from './oneAtATime'
import { useEdited } from './useEdited'
import { useLeaveGuard } from './useLeaveGuard'

interface Settings<Form> {
  read: (query: Query) => Promise<Form>
  /** What is still missing, as the person is told. */
  complaint?: (form: Form) => string | false | undefined
  send: (form: Form) => Promise<unknown>
  thanks: string
}

/**
 * What can be set about one thing, on a screen that stays open. Nothing can be saved before it has loaded; then once
 * per tap. Whoever leaves with something unsaved is asked.
 *
 *     const { form, of, save } = useSettings({ read: …, send: form => …, thanks: '已保存' })
 *     <load-state v-if="!form" :of="of" />
 */
export function useSettings<Form extends object>({ read, complaint, send, thanks }: Settings<Form>) {
  const { of, form, isChanged, kept } = useEdited(read)

  const save = oneAtATime(async () => {
    if (!form.value)
      return
    const reason = complaint?.(form.value)
    if (reason)
      return toast(reason, { duration: 1000 })
    await send(form.value)
    kept()
    toast(thanks, { duration: 1000 })
  })
  useLeaveGuard(() => isChanged.value, save.busy)

  return { form, of, save, busy: save.busy, isChanged }
}
