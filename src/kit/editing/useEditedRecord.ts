import type { Query } from '@/shell/query'
import { computed, reactive, shallowRef } from 'vue'
import { useRecord } from '@/kit/loading/useRecord'
import { mergeChanges } from './mergeChanges'

interface Options<Form> {
  /** Values that the address must contain. Without them, the screen closes. */
  needed?: string[]
  /** Adds the user's stored changes to the loaded record. */
  restore?: (form: Form) => Promise<Form>
}

/**
 * Loads a record to edit, and knows whether the user has changed it since. Most screens use `useDraft` (the screen closes
 * after saving) or `useSettings` (it stays open) instead.
 *
 *     const { loader, form, isChanged, markSaved } = useEditedRecord(({ id }) => $API.….http({ id }), { needed: ['id'] })
 */
export function useEditedRecord<Form extends object>(read: (query: Query) => Promise<Form | null>, { needed = [], restore = async form => form }: Options<Form> = {}) {
  const query = useQuery()
  /** The record before the user's changes, as JSON. */
  const savedJson = shallowRef('')
  const loader = useRecord(async (query) => {
    const form = await read(query)
    savedJson.value = JSON.stringify(form)
    return form && (reactive(await restore(form)) as Form)
  }, ...needed)
  const { record: form } = loader
  const savedForm = (): Form => JSON.parse(savedJson.value)
  return {
    loader,
    form,
    isChanged: computed(() => !!form.value && JSON.stringify(form.value) !== savedJson.value),
    /** Returns the record before the user's changes. */
    savedForm,
    markSaved: () => void (savedJson.value = JSON.stringify(form.value)),
    /**
     * Call it before saving: it reads the record again and adds what others have changed since. Fields that the user has
     * changed stay. Returns the record of the server.
     */
    async mergeServerChanges(merge: (edited: Form, base: Form, current: Form) => Form | Promise<Form> = mergeChanges) {
      const current = await read(query)
      if (!current || !form.value)
        return current
      Object.assign(form.value, await merge(form.value, savedForm(), current))
      savedJson.value = JSON.stringify(current)
      return current
    },
  }
}
