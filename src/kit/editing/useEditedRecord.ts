import type { Query } from '@/shell/query'
import { computed, reactive, shallowRef } from 'vue'
import { useRecord } from '@/kit/loading/useRecord'
import { mergeChanges } from './mergeChanges'

interface Options<Form> {
  /** The parts of the address without which the screen goes back. */
  needed?: string[]
  /** Puts earlier changes into the loaded record. */
  restore?: (form: Form) => Promise<Form>
}

/** A record to be edited, and whether it has been changed since it was loaded or `kept`. */
export function useEditedRecord<Form extends object>(read: (query: Query) => Promise<Form | null>, { needed = [], restore = async form => form }: Options<Form> = {}) {
  const query = useQuery()
  const saved = shallowRef('')
  const loader = useRecord(async (query) => {
    const form = await read(query)
    saved.value = JSON.stringify(form)
    return form && (reactive(await restore(form)) as Form)
  }, ...needed)
  const { record: form } = loader
  const savedForm = (): Form => JSON.parse(saved.value)
  return {
    loader,
    form,
    isChanged: computed(() => !!form.value && JSON.stringify(form.value) !== saved.value),
    /** As it was before anybody changed it here. */
    savedForm,
    markSaved: () => void (saved.value = JSON.stringify(form.value)),
    /** Takes over what others have changed meanwhile, wherever nobody has touched it here; what they have left is handed back. `merge` is for records with parts of their own. */
    async mergeServerChanges(merge: (mine: Form, was: Form, is: Form) => Form | Promise<Form> = mergeChanges) {
      const now = await read(query)
      if (!now || !form.value)
        return now
      Object.assign(form.value, await merge(form.value, savedForm(), now))
      saved.value = JSON.stringify(now)
      return now
    },
  }
}
