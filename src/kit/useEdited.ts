import type { Query } from '@/shell/query'
import { computed, reactive, shallowRef } from 'vue'
import { useRecord } from './useRecord'

/** A record to be edited, and whether it has been changed since it was loaded or `kept`. */
export function useEdited<Form extends object>(read: (query: Query) => Promise<Form | null>) {
  const saved = shallowRef('')
  const of = useRecord(async (query) => {
    const form = await read(query)
    saved.value = JSON.stringify(form)
    return form && (reactive(form) as Form)
  })
  const { record: form } = of
  return {
    of,
    form,
    isChanged: computed(() => !!form.value && JSON.stringify(form.value) !== saved.value),
    kept: () => void (saved.value = JSON.stringify(form.value)),
  }
}
