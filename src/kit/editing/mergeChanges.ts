import { isEqual } from '@/app/isEqual'

/**
 * Merges a form with the record that others may have saved meanwhile. Fields that the user has changed keep the user's
 * value. All other fields get the `current` value of the server. `base` is the record before the user's changes.
 */
export function mergeChanges<Form extends object>(form: Form, base: Form | undefined, current: Form | undefined): Form {
  if (!base || !current)
    return form
  const keys = Object.keys(form) as (keyof Form)[]
  return { ...form, ...Object.fromEntries(keys.filter(key => isEqual(form[key], base[key])).map(key => [key, current[key]])) }
}
