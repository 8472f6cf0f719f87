import type { Merge } from './mergeChanges'
import type { Query } from '@/shell/query'
import { computed, reactive, shallowRef } from 'vue'
import { isEqual } from '@/app/isEqual'
import { useRecord } from '@/kit/loading/useRecord'
import { onRefusal } from '@/kit/saving/onRefusal'
import { confirmOverwrite } from './confirmOverwrite'
import { mergeChanges, mergeWithBases } from './mergeChanges'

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
  /** The record before the user's changes and the form of a save that may have got no reply, as JSON. */
  const knownJson = shallowRef<string[]>([])
  const setKnown = (...forms: (Form | null | undefined)[]) => void (knownJson.value = forms.map(form => JSON.stringify(form)))
  const loader = useRecord(async (query) => {
    const form = await read(query)
    setKnown(form)
    return form && (reactive(await restore(form)) as Form)
  }, ...needed)
  const { record: form } = loader
  const bases = () => knownJson.value.map(json => JSON.parse(json) as Form)
  return {
    loader,
    form,
    /** Whether the server may have another record than the form shows. */
    isChanged: computed(() => !!form.value && bases().some(base => !isEqual(base, form.value))),
    /** Returns the record before the user's changes, and the form of a save that may have got no reply. */
    bases,
    markSaved: () => setKnown(form.value),
    /** Takes a save, including its call of `mergeServerChanges`, and forgets the form if the server refuses it. */
    trackRefusal<Reply>(save: Promise<Reply>) {
      const before = knownJson.value
      return onRefusal(save, () => {
        // Before the merge, the second form is that of an earlier save, whose reply was lost.
        if (knownJson.value !== before)
          knownJson.value = knownJson.value.slice(0, 1)
      })
    },
    /**
     * Call it before saving: it reads the record again and adds what others have changed since. Fields that the user has
     * changed stay. Returns the record of the server. It rejects if the user doesn't want to overwrite the changes of others.
     */
    async mergeServerChanges(merge: Merge<Form> = mergeChanges, hasSameRows?: (one: any[], other: any[]) => boolean) {
      const current = await read(query)
      if (!current || !form.value)
        return current
      await confirmOverwrite(form.value, bases(), current, hasSameRows)
      Object.assign(form.value, mergeWithBases(merge, form.value, bases(), current))
      setKnown(current, form.value)
      return current
    },
  }
}
