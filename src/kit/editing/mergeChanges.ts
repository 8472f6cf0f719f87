import { isEqual } from '@/app/isEqual'

/** `edited` is the user's form, `base` the record before the user's changes, and `current` the record that the server has now. */
export type Merge<Form> = (edited: Form, base: Form, current: Form) => Form

/**
 * Merges a form with the record that others may have saved meanwhile. Fields that the user has changed keep the user's
 * value. All other fields get the `current` value of the server.
 */
export function mergeChanges<Form extends object>(edited: Form, base: Form | undefined, current: Form | undefined): Form {
  if (!base || !current)
    return edited
  const keys = Object.keys(edited) as (keyof Form)[]
  return { ...edited, ...Object.fromEntries(keys.filter(key => isEqual(edited[key], base[key])).map(key => [key, current[key]])) }
}

/**
 * Merges a form whose last save may have got no reply. `bases` are the record before the user's changes and the form of
 * that save. A value only counts as unchanged if it equals both, so a change that the user has undone is saved, too.
 */
export function mergeWithBases<Form>(merge: Merge<Form>, edited: Form, bases: Form[], current: Form) {
  return bases.reduce((merged, base) => merge(edited, base, merged), current)
}
