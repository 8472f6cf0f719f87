import { isSame } from './isSame'

/** What is to be saved of a record that others may have saved meanwhile: every field that still is as it `was` is taken as it `is` by now. */
export function asNow<Form extends object>(form: Form, was: Form, is: Form): Form {
  const keys = Object.keys(form) as (keyof Form)[]
  return { ...form, ...Object.fromEntries(keys.filter(key => isSame(form[key], was[key])).map(key => [key, is[key]])) }
}
