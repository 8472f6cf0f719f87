import { isEqual } from '@/app/isEqual'

/**
 * What is to be saved of a record that others may have saved meanwhile: every field that still is as it `was` is taken
 * as it `is` by now. What isn't there any more, or is new, stays as it is here.
 */
export function mergeChanges<Form extends object>(form: Form, was: Form | undefined, is: Form | undefined): Form {
  if (!was || !is)
    return form
  const keys = Object.keys(form) as (keyof Form)[]
  return { ...form, ...Object.fromEntries(keys.filter(key => isEqual(form[key], was[key])).map(key => [key, is[key]])) }
}
